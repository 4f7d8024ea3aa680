import type {MessageId} from '@/i18n/messageIds';

/** One condition of a search. */
export type FilterValue = {
  /** A field of the search index, such as "filters.rating", or a name of our own: "boundingBox". */
  field: string;
  /** Its type depends on the field. Undefined or null means "no preference". */
  value?: FilterContent;
  /** Which property a condition on "filters.properties" is about, such as "amenity.water". */
  property?: string;
  /** The message id of the filter's name, for analytics. */
  label?: MessageId;
};

export type FilterContent =
  | string
  | number
  | boolean
  | null
  | readonly unknown[]
  | Readonly<Record<string, unknown>>;

/** In the order in which the traveller chose. */
export type FilterSet = readonly FilterValue[];

/** The value of "boundingBox", in degrees. */
export type CompassBoundingBox = {north: number; west: number; south: number; east: number};

/** The fields that aren't properties. All properties share the field "filters.properties". */
export const FiltersFieldTypes = {
  POI: 'filters.poiType',
  PRICE: 'filters.price',
  BOOKABLE: 'filters.isBookable',
  DATE: 'filters.price.date',
  RATING: 'filters.rating',
  REVIEWS: 'filters.numberOfReviews',
  CAMPINGB: 'filters.campingBehaviour',
  MAX_CAMPER_SPOTS: 'filters.maxDuvivoVavod',
  MAX_CAMPER_LENGTH: 'filters.maxCamperLength',
  MAX_HOURS_TO_STAY: 'filters.maxHoursToStay',
} as const;

/**
 * The fields that the filter screen can set, apart from properties. `results/mapFilters` needs a
 * parameter for each. `CAMPINGB` is missing because the screen sets it as a property.
 */
export type FilterField = Exclude<
  (typeof FiltersFieldTypes)[keyof typeof FiltersFieldTypes],
  typeof FiltersFieldTypes.CAMPINGB
>;

/** The first part of a property's name. The search service has a parameter for each. */
export type PropertyKind = 'amenity' | 'terrain' | 'surroundings' | 'discount';
export type PropertyName = `${PropertyKind}.${string}`;

export const PropertiesTypes = {DOGS: 'amenity.dogsAllowed', NUDE: 'amenity.nudism'} as const;

/** The values of properties that travellers can also exclude. */
export const PROPERTIES_FILTER_VALUES = {
  NO_PREFERENCE: undefined,
  INCLUDE: 'INCLUDE',
  EXCLUDE: 'EXCLUDE',
} as const;

/** In hours. They are strings because the search index stores them as strings. */
export const MAXIMUM_STAY_VALUES = {
  NO_PREFERENCE: undefined,
  SEVEN_DAYS_OR_MORE: ['168', '9999', 'unlimited'],
  TWO_TO_SIX_DAYS: ['48', '72', '96', '120', '144'],
  ONE_DAY: ['12', '17', '24'],
  FORBIDDEN: 'forbidden',
} as const;

/** In euros. The whole range filters nothing, so that sites without a price stay. */
export const PRICE_RANGE = {min: 0, max: 100} as const;
export const isWholePriceRange = (min: unknown, max: unknown) =>
  Number(min) <= PRICE_RANGE.min && Number(max) >= PRICE_RANGE.max;

/** One control of the filter screen. */
export type FilterDefinition =
  | ChoiceDefinition
  | PropertyDefinition
  | SectionDefinition
  | {type: 'toggle' | 'period'; field: FilterField; label: MessageId; property?: undefined}
  | {type: 'range'; field: FilterField; label: MessageId; options: {min: number; max: number}};

/** A filter with several options, one of which can be chosen. */
export type ChoiceDefinition = {
  type: 'poiType' | 'rating' | 'review' | 'dropdown';
  field: FilterField;
  label: MessageId;
  options: readonly FilterOption[];
};

export type FilterOption = {
  /** Numbers are shown as they are. Messages may use {min} and {max}, or {value}. */
  label: MessageId | number;
  /** Absent: no preference. */
  value?: FilterContent;
};

/** "inlineProperty" uses the values of `PROPERTIES_FILTER_VALUES`, the other types use true. */
export type PropertyDefinition = {
  type: 'checkbox' | 'toggle' | 'inlineProperty';
  field: 'filters.properties';
  label: MessageId;
  property: PropertyName;
};

/** Several controls under one title. */
export type SectionDefinition = {
  type: 'section';
  id: string;
  label: MessageId;
  options: {children: readonly (PropertyDefinition | ChoiceDefinition)[]};
  field?: undefined;
};
