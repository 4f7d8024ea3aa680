import type * as operations from '@/api/journeysSearch/sdk.gen';
import type {GetSearchData, JourneyHit} from '@/api/journeysSearch/types.gen';
import {serve} from '../contract/serve';
import type {ServiceRequest} from '../contract/handlers';
import {distanceBetween} from '../search/geo';
import type {Locale} from '../world/model';
import {authorOf} from './authors';
import {countriesOf, placeNamesOf, routePictureOf, pointOf} from './geography';
import type {Journey, Names, Stop} from './model';
import {countHearts, countReactions} from './reactions';
import {routeOf} from './findRoute';
import {journeysIn} from './store';
import {tagById} from './tags';

/** Finds public journeys. A search by ids also finds private ones: authors need their own. */
export const journeysSearch = serve<typeof operations>('contract/journeys-search.yaml', {
  getSearch: (request) => {
    const {state, query} = request;
    const all = journeysIn(state);
    const listed = all.filter(({isPublic, isDraft}) => isPublic && !isDraft);
    const ids = list(query.journeyIds);
    const hits = (ids ? all.filter(({id}) => ids.includes(id)) : listed)
      .map((journey) => ({journey, hit: toHit(journey, request)}))
      .filter(({journey, hit}) => matches(journey, hit, query))
      .map(({hit}) => hit)
      .sort(query.sortBy === 'newest' ? byAge : byLikes);
    return [200, {total: hits.length, journeys: hits, topCountries: countCountries(listed)}];
  },
});

type Query = NonNullable<GetSearchData['query']>;

/** An empty text means no filter. */
const list = (text?: string) => (text ? text.split(',') : undefined);

const matches = (journey: Journey, hit: JourneyHit, query: Query) => {
  const {distanceMin = 0, distanceMax = Infinity, durationMin = 0, durationMax = Infinity} = query;
  const {totalDistanceKm = 0, totalNights, startingPoint} = hit;
  const days = totalNights + 1;
  const codes = countriesOf(journey).map(({countryCode}) => countryCode);
  const identifiers = hit.tags.map(({identifier}) => identifier);
  const {lat, lon, maxDistanceFromStartingPoint: maxDistance} = query;
  const isNear =
    lat === undefined ||
    lon === undefined ||
    maxDistance === undefined ||
    (startingPoint && distanceBetween({lat, lon}, startingPoint) <= maxDistance * 1000);
  return (
    (list(query.countries)?.some((code) => codes.includes(code)) ?? true) &&
    (list(query.tags)?.every((tag) => identifiers.includes(tag)) ?? true) &&
    totalDistanceKm >= distanceMin &&
    totalDistanceKm <= distanceMax &&
    days >= durationMin &&
    days <= durationMax &&
    isNear
  );
};

const byAge = (a: JourneyHit, b: JourneyHit) => (a.createdAt < b.createdAt ? 1 : -1);
const byLikes = (a: JourneyHit, b: JourneyHit) => likesOf(b) - likesOf(a) || byAge(a, b);
const likesOf = ({stats}: JourneyHit) => stats.totalFavorites + stats.totalReactions;

/** Counts all listed journeys, so that choosing a country doesn't hide the others. */
const countCountries = (journeys: readonly Journey[]) => {
  const counts = new Map<string, number>();
  for (const {countryCode} of journeys.flatMap(countriesOf)) {
    if (countryCode) counts.set(countryCode, (counts.get(countryCode) ?? 0) + 1);
  }
  return [...counts]
    .sort(([a, n], [b, m]) => m - n || (a < b ? -1 : 1))
    .slice(0, MOST_COUNTRIES)
    .map(([code]) => code);
};
const MOST_COUNTRIES = 12;

const toHit = (
  journey: Journey,
  {state, locale, origin}: Pick<ServiceRequest, 'state' | 'locale' | 'origin'>,
): JourneyHit => {
  const {id, userId, stops, cover} = journey;
  const author = authorOf(state, journey);
  const countries = countriesOf(journey).map(({country}) => inLocale(country, locale)!);
  const {totalReactions, ...reactions} = countReactions(state, journey);
  const picture = routePictureOf(journey);
  const {distanceKm, durationMinutes} = journey.route ?? routeOf(journey) ?? {};
  return {
    id,
    name: journey.name,
    permalink: journey.links[0],
    userId,
    isPublic: journey.isPublic,
    isFeatured: journey.isFeatured ?? false,
    coverPhotoUrl: cover && origin + cover.path,
    totalNights: nightsOf(stops),
    totalDistanceKm: distanceKm,
    totalDurationMinutes: durationMinutes,
    startCountry: countries[0],
    startingPoint: stops[0] && pointOf(stops[0]),
    routePhotoUrl: picture && origin + picture,
    countries,
    numberOfDestinations: stops.length,
    createdAt: journey.createdAt,
    modifiedAt: journey.modifiedAt,
    tags: journey.tags.map((tag) => tagById(tag)!),
    destinations: stops.map((stop, index) => toShortStop(stop, index + 1, locale)),
    author: {
      id: userId,
      userName: author.username || undefined,
      firstName: author.firstName,
      country: author.country,
      profilePictureBasePath: author.picture && origin + author.picture,
    },
    reactions,
    stats: {...reactions, totalReactions, totalFavorites: countHearts(state, journey)},
  };
};

export const nightsOf = (stops: readonly Stop[]) =>
  stops.reduce((sum, {nights}) => sum + nights, 0);

/** Falls back to another language, because apps may send names in only some languages. */
export const inLocale = (names: Names | undefined, locale: Locale) =>
  names && (names[locale] ?? names.en ?? Object.values(names)[0]);

const toShortStop = (stop: Stop, order: number, locale: Locale) => {
  const {city, country} = placeNamesOf(stop);
  return {
    id: stop.id,
    locationId: stop.sitecode ?? stop.osmId ?? stop.id,
    locationName: stop.title,
    locationCity: inLocale(city, locale),
    locationCountry: inLocale(country, locale),
    order,
    nights: stop.nights,
  };
};
