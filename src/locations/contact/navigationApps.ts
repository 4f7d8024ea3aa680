export type NavigationApp = {name: string; toUrl: (lat: number, lon: number) => string};

export const appleMaps: NavigationApp = {
  name: 'Apple Maps',
  toUrl: (lat, lon) => `https://maps.apple.com/?daddr=${lat},${lon}`,
};

/** Declare each URL scheme in `app.json`. Otherwise phones say that the app isn't installed. */
export const navigationApps: readonly NavigationApp[] = [
  {
    name: 'Google Maps',
    toUrl: (lat, lon) =>
      `comgooglemaps-x-callback://?saddr=&daddr=${lat},${lon}&directionsmode=driving`,
  },
  appleMaps,
  {
    name: 'TomTom Go Navigation',
    toUrl: (lat, lon) => `tomtomgo://x-callback-url/navigate?destination=${lat},${lon}`,
  },
  {
    name: 'Waze',
    toUrl: (lat, lon) => `https://waze.com/ul?ll=${lat},${lon}&navigate=yes&zoom=17`,
  },
  {name: 'Sygic', toUrl: (lat, lon) => `com.sygic.aura://coordinate|${lon}|${lat}|drive`},
  {
    name: 'CoPilot',
    toUrl: (lat, lon) => `copilot://mydestination?type=LOCATION&action=VIEW&lat=${lat}&long=${lon}`,
  },
  {name: 'Maps.ME', toUrl: (lat, lon) => `mapswithme://map?ll=${lat},${lon}`},
  {name: 'OsmAnd', toUrl: (lat, lon) => `https://osmand.net/go?lat=${lat}&lon=${lon}&z=8`},
  {name: 'Magic Earth', toUrl: (lat, lon) => `magicearth://?drive_to&lat=${lat}&lon=${lon}`},
  {name: 'MyRoute', toUrl: (lat, lon) => `mra-mobile://route?geo=${lat},${lon}`},
  {name: 'HERE WeGo', toUrl: (lat, lon) => `here-route://mylocation/${lat},${lon}`},
];

/** For `geo:` URLs, Android itself lets the traveller choose an app. */
export const androidAppChooser: NavigationApp = {
  name: 'geo',
  toUrl: (lat, lon) => `geo:0,0?q=${lat},${lon}`,
};
