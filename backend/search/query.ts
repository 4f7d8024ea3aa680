import type {GetSearchResultsListData, GetSearchResultsMapData} from '@/api/search/types.gen';
import type {Box, Point} from '../world/model';
import {refuse} from '../contract/refuse';
import type {Range, SiteFilters} from './filters';
import {nightsBetween} from './seasons';

type Query = NonNullable<GetSearchResultsListData['query']> | GetSearchResultsMapData['query'];

/** Turns the query parameters of the map and the list into filters for sites. */
export const readFilters = (query: Query): SiteFilters => ({
  sitecodes: query.sitecodes ?? (query.sitecode ? [query.sitecode] : undefined),
  types: query.poiType && [query.poiType],
  price: query.price ? readPrice(query.price) : undefined,
  nights: readNights(query),
  rating: query.rating,
  reviewCount: query.numberOfReviews,
  spots: query.maxDuvivoVavod,
  length: query.maxCamperLength,
  stay: query.maxStay && stays[query.maxStay],
  isBookable: query.isBookable,
  ...readProperties(query),
});

/** In hours. */
const stays: Record<NonNullable<Query['maxStay']>, Range> = {
  forbidden: [0, 0],
  oneDay: [1, 24],
  twoToSixDays: [25, 167],
  unlimited: [168, Infinity],
};

/** The full range of the app's price slider means no filter. */
const readPrice = (text: string): Range | undefined => {
  const [least, most] = text.split('-').map(Number);
  return least <= 0 && most >= HIGHEST_PRICE ? undefined : [least, most];
};
const HIGHEST_PRICE = 100;

/** The applied travel dates (`fromDate` and `toDate`) take precedence over the filter's `date`. */
const readNights = ({fromDate, toDate, date}: Query) => {
  if (fromDate && toDate) return nightsBetween(fromDate, toDate);
  return date ? nightsBetween(...readPeriod(date)) : undefined;
};

const readPeriod = (text: string): [from: string, to: string] => {
  try {
    const {fromDate, toDate} = JSON.parse(text);
    if (Date.parse(fromDate) && Date.parse(toDate)) return [fromDate, toDate];
  } catch {
    // Invalid JSON is refused below, like a period without dates.
  }
  return refuse(400, 0, '`date` is no travel period', text);
};

const readProperties = (
  query: Query,
): Pick<SiteFilters, 'requiredProperties' | 'excludedProperties'> => {
  const requiredProperties = (
    ['amenities', 'terrain', 'surroundings', 'discounts'] as const
  ).flatMap((group) => (query[group] ?? []).map((name) => `${prefixes[group]}.${name}`));
  const excludedProperties: string[] = [];
  for (const [property, isWanted] of [
    ['amenity.campingBehaviour', query.campingBehaviourAllowed],
    ['amenity.nudism', query.nudityAllowed],
    ['amenity.dogsAllowed', query.dogsAllowed],
  ] as const) {
    if (isWanted !== undefined) (isWanted ? requiredProperties : excludedProperties).push(property);
  }
  return {requiredProperties, excludedProperties};
};

const prefixes = {
  amenities: 'amenity',
  terrain: 'terrain',
  surroundings: 'surroundings',
  discounts: 'discount',
};

/** The box between the two corners in the query, if there are any. */
export const readBox = (query: Query): Box | undefined => {
  const {topleft_lat, topleft_lon, bottomright_lat, bottomright_lon} = query;
  if (topleft_lat === undefined || topleft_lon === undefined) return undefined;
  if (bottomright_lat === undefined || bottomright_lon === undefined) return undefined;
  return {north: topleft_lat, west: topleft_lon, south: bottomright_lat, east: bottomright_lon};
};

export const readPoint = (lat?: number, lon?: number): Point | undefined =>
  lat === undefined || lon === undefined ? undefined : {lat, lon};
