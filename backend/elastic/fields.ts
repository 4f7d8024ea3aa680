import type {SearchDocument} from '@/api/elastic/types.gen';
import {ADMINISTRATIVE_LEVELS, TYPES} from '@/core/constants';
import {isBookable} from '../search/filters';
import {
  allNames,
  parentNamesOf,
  pathOf,
  permalinkOf,
  placeWithParents,
  subtitleOf,
  translatedPermalinksOf,
} from '../search/names';
import {toCorners} from '../search/places';
import {eurosOf} from '../search/prices';
import {propertiesOf} from '../search/properties';
import {idOf, subscriptionLevelOf} from '../search/records';
import {relevanceOf} from '../search/sorting';
import {locales, type Locale, type Place, type Price, type Site} from '../world/model';
import {world} from '../world/world';

/** What documents depend on: the language of the index, and the URL of the pictures. */
export interface IndexContext {
  locale: Locale;
  origin: string;
}

/** The fields of a document, by path: each function reads one from a record. */
export type Fields<Kind> = Record<string, (record: Kind, context: IndexContext) => unknown>;

export const siteFields = {
  id: idOf,
  type: () => TYPES.POI,
  title: ({name}) => name,
  subtitle: (site, {locale}) => subtitleOf(site, locale),
  location: ({lat, lon}) => ({lat, lon}),
  sitecode: ({sitecode}) => sitecode,
  permalink: (site, {locale}) => permalinkOf(site, locale),
  translatedPermalinks: translatedPermalinksOf,
  thumbnail(site, {origin}) {
    const [cover] = world.photosOf(site);
    return cover && origin + cover.path;
  },
  subscriptionLevel: subscriptionLevelOf,
  'filters.poiType': ({type}) => type,
  'filters.isClaimed': ({hostId}) => hostId !== undefined,
  'filters.rating': ({rating}) => rating,
  'filters.numberOfReviews': ({reviewCount}) => reviewCount,
  'filters.prices': ({prices}) => prices.flatMap(toPeriods),
  'filters.maxDuvivoVavod': ({limits}) => limits.spots,
  'filters.isBookable': isBookable,
  // The fields below can be searched, but aren't returned.
  name: ({name}) => name,
  'name.raw': ({name}) => name,
  level: () => ADMINISTRATIVE_LEVELS.POI[0],
  parents: ({countryId, regionIds, cityId}) => [
    `country-${countryId}`,
    ...regionIds.map((id) => `region-${id}`),
    `city-${cityId}`,
  ],
  'translatedPermalinks.permalink.keyword': (site) =>
    translatedPermalinksOf(site).map(({permalink}) => permalink),
  'filters.relevance': relevanceOf,
  'filters.status': ({status}) => status,
  'filters.properties': (site) => [...propertiesOf(site)],
  'filters.maxCamperLength': ({limits}) => limits.length,
  'filters.maxHoursToStay': ({limits: {stay}}) =>
    stay === null ? undefined : (stays.get(stay) ?? `${stay}`),
} satisfies Fields<Site>;

export const placeFields = {
  id: ({id, type}) => `${type}-${id}`,
  type: ({type}) => type,
  title: ({names}, {locale}) => names[locale],
  subtitle: (place, {locale}) => parentNamesOf(place, locale),
  originalName: ({localName}) => localName,
  names: allNames,
  location: ({lat, lon}) => ({lat, lon}),
  boundingBox: ({box}) => toCorners(box),
  permalink: (place, {locale}) => pathIn(locale, place),
  name: ({names}, {locale}) => names[locale],
  'name.raw': ({names}, {locale}) => names[locale],
  level: ({level}) => level,
  parents: (place) =>
    placeWithParents(place)
      .slice(1)
      .map(({id, type}) => `${type}-${id}`),
} satisfies Fields<Place>;

/** Places for suggestions. All languages share them, so the title is the local name. */
export const namedPlaceFields = {
  ...placeFields,
  id: ({id, type}) => `${type}2-${id}`,
  type: ({type}) => `${type}2`,
  title: ({localName}) => localName,
  subtitle: (place) =>
    placeWithParents(place)
      .slice(1)
      .map(({localName}) => localName)
      .join(', '),
} satisfies Fields<Place>;

/** Places that have a page on the website. */
export const pageFields = {
  ...placeFields,
  slug: (place) => locales.map((locale) => ({path: pathIn(locale, place)})),
} satisfies Fields<Place>;

/** Cached: a search by name reads the paths of all places, and creating them takes a second. */
const pathIn = (locale: Locale, place: Place) => {
  const known = paths[locale].get(place) ?? pathOf(place, locale);
  paths[locale].set(place, known);
  return known;
};
const paths = Object.fromEntries(
  locales.map((locale) => [locale, new Map<Place, string>()]),
) as Record<Locale, Map<Place, string>>;

/** The fields that responses can contain. */
export const sourceFields: readonly string[] = [
  'id',
  'type',
  'title',
  'originalName',
  'names',
  'subtitle',
  'location',
  'boundingBox',
  'sitecode',
  'permalink',
  'thumbnail',
  'translatedPermalinks',
  'subscriptionLevel',
  'filters.poiType',
  'filters.isClaimed',
  'filters.rating',
  'filters.numberOfReviews',
  'filters.prices',
  'filters.maxDuvivoVavod',
  'filters.isBookable',
] satisfies (keyof SearchDocument | `filters.${string}`)[];

/** The index stores these numbers of hours as words. */
const stays = new Map([
  [0, 'forbidden'],
  [9999, 'unlimited'],
]);

/** A season over New Year is split in two, because all dates have the same year. */
const toPeriods = (season: Price) => {
  const {from, to} = season;
  const price = eurosOf(season) ?? undefined;
  const halves =
    from <= to
      ? [[from, to]]
      : [
          ['01-01', to],
          [from, '12-31'],
        ];
  return halves.map(([first, last]) => ({
    price,
    dateFrom: `1970-${first}`,
    dateTo: `1970-${last}`,
  }));
};
