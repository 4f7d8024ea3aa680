import {centreOf} from '../search/geo';
import {countries} from './countries';
import {readRows} from './data';
import {locales, type Box, type Place, type Texts} from './model';
import {languageOf} from './words';

export interface Places {
  all: readonly Place[];
  byId: ReadonlyMap<number, Place>;
  /** In the order of `towns.tsv`, because `sites.tsv` refers to cities by their position there. */
  cities: readonly Place[];
  /** Finds a city by a name such as "FR Annecy". If several have this name, it is the largest. */
  cityNamed(name: string): Place;
  /** ISO 3166-2, such as "NL-UT". */
  regionCode(regionId: number): string;
}

const firstRegionId = 100;
const firstCityId = 10_000;

/** Regions far across the sea, which would make the box of their country too large. */
const remoteRegions = new Set(['ES-GC', 'ES-TF', 'PT-20', 'PT-30']);

export const buildPlaces = (): Places => {
  const countryPlaces = countries.map(({code}, index) => country(index + 1, code));
  const countryByCode = new Map(countryPlaces.map((place) => [place.countryCode, place]));
  const regionRows = readRows('regions.tsv');
  const regions = regionRows.map((row, index) => {
    const parent = countryByCode.get(row[0]!.slice(0, 2))!;
    const place = region(firstRegionId + index, row, parent);
    if (!remoteRegions.has(row[0]!)) widen(parent.box, place.box);
    return place;
  });
  for (const place of countryPlaces) Object.assign(place, centreOf(place.box));
  const translations = new Map(
    readRows('cityNames.tsv').map(([code, name, ...names]) => [`${code} ${name}`, toTexts(names)]),
  );
  const cities = readRows('towns.tsv').map((row, index) =>
    city(firstCityId + index, row, regions[Number(row[1])]!, translations),
  );
  const all = [...countryPlaces, ...regions, ...cities];
  // Reversed, because the largest city comes first, and a Map keeps the last entry of each name.
  const cityByName = new Map(
    cities.toReversed().map((place) => [`${place.countryCode} ${place.localName}`, place]),
  );
  return {
    all,
    cities,
    byId: new Map(all.map((place) => [place.id, place])),
    cityNamed: (name) => {
      const city = cityByName.get(name);
      if (!city) throw new Error(`No town is called "${name}"`);
      return city;
    },
    regionCode: (regionId) => regionRows[regionId - firstRegionId]![0]!,
  };
};

const country = (id: number, countryCode: string): Place => ({
  id,
  type: 'country',
  level: 100,
  localName: localCountryName(countryCode),
  names: Object.fromEntries(
    locales.map((locale) => [locale, countryNames[locale].of(countryCode)]),
  ) as Record<keyof Texts, string>,
  countryCode,
  parentIds: [],
  lat: 0,
  lon: 0,
  box: {north: -90, west: 180, south: 90, east: -180},
});

const countryNames = Object.fromEntries(
  locales.map((locale) => [locale, new Intl.DisplayNames([locale], {type: 'region'})]),
) as Record<keyof Texts, Intl.DisplayNames>;

const localCountryName = (code: string) =>
  new Intl.DisplayNames([languageOf(code)], {type: 'region'}).of(code)!;

const region = (id: number, row: string[], parent: Place): Place => {
  const [, west, south, east, north, localName, ...names] = row;
  const box = {north: Number(north), west: Number(west), south: Number(south), east: Number(east)};
  return {
    id,
    type: 'region',
    level: 201,
    localName: localName!,
    names: toTexts(names),
    countryCode: parent.countryCode,
    parentIds: [parent.id],
    ...centreOf(box),
    box,
  };
};

/** In the order of `locales`. */
const toTexts = ([nl, en, de, fr, es, it]: string[]): Texts => ({
  nl: nl!,
  en: en!,
  de: de!,
  fr: fr!,
  es: es!,
  it: it!,
});

const city = (
  id: number,
  row: string[],
  parent: Place,
  translations: ReadonlyMap<string, Texts>,
): Place => {
  const [name, , population, lat, lon] = row as [string, string, string, string, string];
  const place = {lat: Number(lat), lon: Number(lon)};
  return {
    id,
    type: 'city',
    level: 300,
    localName: name,
    // Several places can share a name, and only the large ones have translations.
    names: (Number(population) > 20_000 && translations.get(`${parent.countryCode} ${name}`)) || {
      nl: name,
      en: name,
      de: name,
      fr: name,
      es: name,
      it: name,
    },
    countryCode: parent.countryCode,
    parentIds: [parent.id, ...parent.parentIds],
    ...place,
    box: boxAround(place.lat, place.lon, cityRadius(Number(population))),
    population: Number(population),
  };
};

/** In kilometres: 1.5 for a village, 15 for a city of three million. */
const cityRadius = (population: number) => Math.min(18, 1 + Math.sqrt(population) / 120);

const boxAround = (lat: number, lon: number, kilometres: number): Box => {
  const high = kilometres / 111.2;
  const wide = high / Math.cos((lat * Math.PI) / 180);
  return {north: lat + high, west: lon - wide, south: lat - high, east: lon + wide};
};

const widen = (box: Box, by: Box) => {
  box.north = Math.max(box.north, by.north);
  box.west = Math.min(box.west, by.west);
  box.south = Math.min(box.south, by.south);
  box.east = Math.max(box.east, by.east);
};
