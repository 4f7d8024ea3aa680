import type {FilterSet} from '../filters';
import type {SearchOptions} from '../searchDriver';

/** How a field is compared with its value. Other fields must equal it, or one item of a list. */
const filterOperators = {
  'filters.properties': 'properties',
  'filters.price': 'price',
  'filters.rating': 'gte',
  'filters.numberOfReviews': 'gte',
  'filters.maxDuvivoVavod': 'range',
  'filters.maxHoursToStay': 'stayLength',
  'filters.maxCamperLength': 'gte',
  name: 'query',
  distance: 'distance',
  exclude: 'exclude',
  type: 'type',
  'filters.poiType': 'poiType',
  parents: 'parents',
  boundingBox: 'boundingBox',
  or: 'or',
  'filters.favourites': 'favourites',
  'filters.price.date': 'period',
  translatedPermalinks: 'permalink',
  polygons: 'polygons',
} as const;

export type Operator = (typeof filterOperators)[keyof typeof filterOperators];

export const operatorOf = (field: string): Operator | undefined =>
  (filterOperators as Record<string, Operator | undefined>)[field];

/** False for no filters, an empty name, or a distance without a centre: no driver is asked then. */
export const isValidFilterSet = (
  filters: FilterSet | undefined,
  {filterLocation}: Pick<SearchOptions, 'filterLocation'> = {},
) =>
  Array.isArray(filters) &&
  filters.length > 0 &&
  filters.every(({field, value}) => {
    const operator = operatorOf(field);
    if (operator === 'query') return typeof value === 'string' && value.length > 0;
    if (operator !== 'distance') return true;
    return Boolean(value) && isNumber(filterLocation?.lat) && isNumber(filterLocation?.lon);
  });

const isNumber = (value: unknown) => typeof value === 'number';
