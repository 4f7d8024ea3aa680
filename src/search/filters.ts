import type {MessageId} from '@/i18n/messageIds';

/** One condition of a search. */
export type FilterValue = {
  /** A path of the search index ("filters.rating"), or a plain one that the drivers know ("boundingBox"). */
  field: string;
  /** What it must be depends on the field. Absent or null: no preference. */
  value?: FilterContent;
  /** Which property a condition on "filters.properties" is about, such as "amenity.water". */
  property?: string;
  /** What lists of saved filters call it. */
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

/** The fields that a set holds once. All others are "filters.properties", told apart by their property. */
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
 * What a control of the filter screen can set. `results/mapFilters` has a parameter for each. Whether one may
 * camp outside is a property.
 */
export type FilterField = Exclude<
  (typeof FiltersFieldTypes)[keyof typeof FiltersFieldTypes],
  typeof FiltersFieldTypes.CAMPINGB
>;

/** How the names of properties begin. Each kind has its list in the query of the search service, too. */
export type PropertyKind = 'amenity' | 'terrain' | 'surroundings' | 'discount';
export type PropertyName = `${PropertyKind}.${string}`;

export const PropertiesTypes = {DOGS: 'amenity.dogsAllowed', NUDE: 'amenity.nudism'} as const;

/** The values of properties that one may also want to be absent. */
export const PROPERTIES_FILTER_VALUES = {
  NO_PREFERENCE: undefined,
  INCLUDE: 'INCLUDE',
  EXCLUDE: 'EXCLUDE',
} as const;

/** In hours, as texts: the search index keeps them so. */
export const MAXIMUM_STAY_VALUES = {
  NO_PREFERENCE: undefined,
  SEVEN_DAYS_OR_MORE: ['168', '9999', 'unlimited'],
  TWO_TO_SIX_DAYS: ['48', '72', '96', '120', '144'],
  ONE_DAY: ['12', '17', '24'],
  FORBIDDEN: 'forbidden',
} as const;

/** In euros. The whole range filters nothing, so that sites without a price stay. */
export const PRICE_RANGE = {min: 0, max: 100} as const;
export const isWholePriceRange = (least: unknown, most: unknown) =>
  Number(least) <= PRICE_RANGE.min && Number(most) >= PRICE_RANGE.max;

/** One control of the filter screen. */
export type FilterDefinition =
  | ChoiceDefinition
  | PropertyDefinition
  | SectionDefinition
  | {type: 'toggle' | 'period'; field: FilterField; label: MessageId; property?: undefined}
  | {type: 'range'; field: FilterField; label: MessageId; options: {min: number; max: number}};

/** One option of a list. */
export type ChoiceDefinition = {
  type: 'poiType' | 'rating' | 'review' | 'dropdown';
  field: FilterField;
  label: MessageId;
  options: readonly FilterOption[];
};

export type FilterOption = {
  /** Numbers are shown as they are. Texts may leave {min} and {max}, or {value}, to be filled. */
  label: MessageId | number;
  /** Absent: no preference. */
  value?: FilterContent;
};

/** An inline one takes the values of `PROPERTIES_FILTER_VALUES`, the others write true. */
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
