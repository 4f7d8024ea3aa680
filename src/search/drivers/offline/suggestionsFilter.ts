import {foldText} from '@/core/foldText';
import type {SqlValue} from '@/platform/sql/types';
import {
  MAXIMUM_STAY_VALUES,
  PROPERTIES_FILTER_VALUES,
  type CompassBoundingBox,
  type FilterField,
  type FilterSet,
  type FilterValue,
} from '../../filters';
import {isAround, isInBox, isInPolygons, type Polygons, type Surroundings} from './areas';
import {isAtLeast, isBetween, isOneOf, toBounds, toText, type Condition} from './condition';
import {seasonsFilter} from './seasonsFilter';

/** The conditions for rows of `Suggestions`. Fields that aren't stored on the phone are ignored. */
export const suggestionsFilter = (filters: FilterSet): Condition[] => [
  ...filters.flatMap((filter) => {
    const {field, value} = filter;
    const hasPreference = value !== undefined && value !== null;
    return (hasPreference && conditions[field]?.(value, filter)) || [];
  }),
  ...seasonsFilter(filters),
];

type Value = NonNullable<FilterValue['value']>;
type ToCondition = (value: Value, filter: FilterValue) => Condition | undefined;

const atLeast =
  (column: string): ToCondition =>
  (value) =>
    isAtLeast(column, value);

const oneOf =
  (column: string, translate: (value: unknown) => SqlValue = String): ToCondition =>
  (value) =>
    isOneOf(column, (Array.isArray(value) ? value : [value]).map(translate));

/** False means that a switch was turned off again, which is no preference. */
const withProperty: ToCondition = (value, {property}) =>
  value && property
    ? {
        sql: `properties ${value === PROPERTIES_FILTER_VALUES.EXCLUDE ? 'NOT LIKE' : 'LIKE'} ?`,
        params: [`%"${property}"%`],
      }
    : undefined;

const toHours = (stay: unknown) => HOURS_BY_STAY[String(stay)] ?? Number(stay);
const HOURS_BY_STAY: Record<string, number> = {[MAXIMUM_STAY_VALUES.FORBIDDEN]: 0, unlimited: 9999};

const conditions: Record<string, ToCondition | undefined> = {
  name: (value) => {
    const text = `%${toText(value)}%`;
    return {
      // Countries from an earlier version of the app have no `folded_title`.
      sql: 'folded_title LIKE ? OR title LIKE ? OR site_code LIKE ?',
      params: [foldText(text), text, text],
    };
  },
  type: oneOf('type'),
  boundingBox: (value) => isInBox(value as CompassBoundingBox),
  polygons: (value) => isInPolygons(value as Polygons),
  location: (value) => isAround(value as Surroundings),
  'filters.poiType': oneOf('poi_type'),
  'filters.numberOfReviews': atLeast('number_of_reviews'),
  'filters.rating': atLeast('rating'),
  'filters.maxCamperLength': atLeast('max_camper_length'),
  'filters.maxDuvivoVavod': (value) => {
    const [min, max] = toBounds(value);
    return isBetween('max_camper_spots', min, max);
  },
  'filters.maxHoursToStay': oneOf('max_hours_to_stay', toHours),
  'filters.properties': withProperty,
  'filters.campingBehaviour': withProperty,
  // The phone doesn't know this, so the filter screen hides the filter offline.
  'filters.isBookable': undefined,
  // `seasonsFilter` handles these two, because they depend on each other.
  'filters.price': undefined,
  'filters.price.date': undefined,
} satisfies Record<FilterField, ToCondition | undefined> & Record<string, ToCondition | undefined>;
