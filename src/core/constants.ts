/** Kinds of places and search results. */
export const TYPES = {
  COUNTRY: 'country',
  REGION: 'region',
  /** A region of the suggestion index that has several names. */
  REGION2: 'region2',
  CITY: 'city',
  /** A city of the suggestion index that has several names. */
  CITY2: 'city2',
  POI: 'poi',
  COMPANY: 'company',
  SEARCH: 'search',
} as const;

export const POI_TYPES = {
  CAMPING: 'camping',
  CAMPERSPOT: 'camperplace',
  SERVICESPOT: 'serviceplace',
  MICROCAMPING: 'microcamping',
} as const;

/** The `level` of a place: the higher, the smaller the area. */
export const ADMINISTRATIVE_LEVELS = {
  COUNTRY: [100],
  REGION: [201, 202, 203, 206],
  CITY: [300],
  POI: [400],
} as const;

const SORT_BY = {
  LEVEL: 'level',
  DISTANCE: 'distance',
  PRICE: 'price',
  RATING: 'rating',
} as const;

export const SORT_ORDER = {ASC: 'asc', DESC: 'desc'} as const;

export const PRICE_STATUS = {PAID: 'paid', UNPAID: 'unpaid', UNKNOWN: 'unknown'} as const;

/** Both mean: added lately and not yet confirmed by the editors. */
export const POI_STATUS = {IMPORTED: 'imported', NEW: 'new'} as const;

/** Listing packages for owners. Compare the `subscriptionLevel` of a location with `level`. */
export const SUBSCRIPTION = {
  FREE: {name: 'free', level: 10},
  BRONZE: {name: 'bronze', level: 20},
  BASIC: {name: 'basic', level: 20},
  BOOKABLE: {name: 'bookable', level: 20},
  BOOST: {name: 'boost', level: 25},
  SILVER: {name: 'silver', level: 30},
  PREMIUM: {name: 'premium', level: 35},
  ULTIMATE: {name: 'ultimate', level: 40},
} as const;

/** The search service sends this as the number of camper spots if it doesn't know the number. */
export const DUVIVOVAVOD_UNKNOWN = 999;

/** @unused so far: each list has its own defaults. */
export const DEFAULT_PAGINATION_OPTIONS = {from: 0, size: 50} as const;
/** @unused so far: each list has its own defaults. */
export const DEFAULT_SORT_OPTIONS = {sortBy: 'relevance', sortOrder: SORT_ORDER.ASC} as const;

/** @unused */
export const SCHEME = {HTTP: 'http', HTTPS: 'https'} as const;

/** @unused so far: import the constants one by one. */
export const Constants = {
  TYPES,
  ADMINISTRATIVE_LEVELS,
  SORT_BY,
  SORT_ORDER,
  PRICE_STATUS,
  POI_TYPES,
};
