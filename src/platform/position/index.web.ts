import type {Coordinates, Permission, Position} from './types';

export const position: Position = {
  permission: async () => {
    if (!('geolocation' in navigator)) return 'unavailable';
    const {state} = await navigator.permissions.query({name: 'geolocation'});
    return permissions[state];
  },
  async askPermission() {
    const known = await position.permission();
    if (known !== 'denied') return known;
    try {
      // Browsers show their prompt only when a position is requested.
      await position.current();
      return 'granted';
    } catch {
      return position.permission();
    }
  },
  current: () =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        (location) => resolve(toCoordinates(location)),
        reject,
        {
          timeout: 10_000,
          maximumAge: 60_000,
        },
      );
    }),
  watch(onPosition, onError, {minDistanceInMetres = 0} = {}) {
    // Browsers report a position every second, even if the traveller doesn't move.
    let last: Coordinates | undefined;
    const id = navigator.geolocation.watchPosition((location) => {
      const coordinates = toCoordinates(location);
      if (last && metresBetween(last, coordinates) < minDistanceInMetres) return;
      last = coordinates;
      onPosition(coordinates);
    }, onError);
    return () => navigator.geolocation.clearWatch(id);
  },
};

/** After the traveller has denied it once, browsers don't show their prompt again. */
const permissions: Record<PermissionState, Permission> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

const toCoordinates = ({coords: {latitude, longitude}}: GeolocationPosition): Coordinates => ({
  latitude,
  longitude,
});

const METRES_PER_DEGREE = 111_195;

/** An approximation for distances of up to a few kilometres. */
const metresBetween = (from: Coordinates, to: Coordinates) => {
  const width = (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180);
  return Math.hypot(width, to.latitude - from.latitude) * METRES_PER_DEGREE;
};
