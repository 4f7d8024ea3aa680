const packageReference =
  'INTEGER NOT NULL REFERENCES Packages (id) ON DELETE CASCADE ON UPDATE CASCADE';
const records = {
  id: 'TEXT PRIMARY KEY NOT NULL',
  data: 'TEXT NOT NULL',
  package_id: packageReference,
};

/** Created in this order: foreign keys refer to earlier tables only. */
export const tables = {
  Packages: {
    id: 'INTEGER PRIMARY KEY NOT NULL',
    lastUpdatedDate: 'TEXT NOT NULL',
    name: 'TEXT NOT NULL',
    usedSpace: 'INTEGER NOT NULL',
    tilesDir: 'TEXT NOT NULL',
    photosDir: 'TEXT NOT NULL',
    boundingBox: 'TEXT NOT NULL',
  },
  Geolocations: records,
  Pois: records,
  Suggestions: {
    id: 'TEXT PRIMARY KEY NOT NULL',
    level: 'INTEGER',
    latitude: 'REAL NOT NULL',
    longitude: 'REAL NOT NULL',
    title: 'TEXT NOT NULL',
    folded_title: 'TEXT',
    subtitle: 'TEXT',
    parents: 'TEXT',
    short_name: 'TEXT',
    type: 'TEXT NOT NULL',
    site_code: 'INTEGER',
    thumbnail: 'TEXT',
    properties: 'TEXT',
    rating: 'REAL',
    relevance: 'REAL',
    number_of_reviews: 'INTEGER',
    max_camper_spots: 'INTEGER',
    max_camper_length: 'INTEGER',
    max_hours_to_stay: 'INTEGER',
    poi_type: 'TEXT',
    average_price: 'REAL',
    package_id: packageReference,
  },
  Prices: {
    id: 'INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL',
    date_from: 'TEXT NOT NULL',
    date_to: 'TEXT NOT NULL',
    // Null: the site is open, but nobody knows what it costs.
    price: 'REAL',
    currency: 'TEXT',
    suggestion_id: 'TEXT NOT NULL REFERENCES Suggestions (id) ON UPDATE CASCADE ON DELETE CASCADE',
  },
};

/** Foreign keys need an index, or each deletion scans the whole table that refers to the row. */
export const indexes = {
  geolocationsOfPackage: 'Geolocations (package_id)',
  poisOfPackage: 'Pois (package_id)',
  suggestionsOfPackage: 'Suggestions (package_id)',
  pricesOfSuggestion: 'Prices (suggestion_id)',
  suggestionsByPosition: 'Suggestions (latitude, longitude)',
};

/** A country on the phone. */
export type PackageRow = {
  id: number;
  /** When it was downloaded, in ISO 8601. */
  lastUpdatedDate: string;
  name: string;
  /** The size of its files, in bytes. */
  usedSpace: number;
  tilesDir: string;
  photosDir: string;
  /** Lowest longitude, lowest latitude, highest longitude, highest latitude, a comma after each. */
  boundingBox: string;
};

/** A place ("region-12") or site ("poi-1000") with its whole record as JSON text. */
export type RecordRow = {id: string; data: string; package_id: number};

/** The fields of a place or site that searches read. */
export type SuggestionRow = {
  id: string;
  /** One of `suggestionsLevels`. */
  level: number | null;
  latitude: number;
  longitude: number;
  title: string;
  /** The title in lower case and without accents, for searches by name (see `foldText`). */
  folded_title: string;
  subtitle: string | null;
  /** The places that contain it, such as "country-1 region-4 city-77". */
  parents: string | null;
  short_name: string | null;
  /** "poi", or the kind of place. */
  type: string;
  site_code: number | null;
  thumbnail: string | null;
  /** JSON text of a list such as ["amenity.water"]. */
  properties: string | null;
  rating: number | null;
  relevance: number | null;
  number_of_reviews: number | null;
  max_camper_spots: number | null;
  max_camper_length: number | null;
  /** 0: no overnight stay. */
  max_hours_to_stay: number | null;
  poi_type: string | null;
  average_price: number | null;
  package_id: number;
};

/** A period that comes back every year. */
export type PriceRow = {
  date_from: string;
  date_to: string;
  price: number | null;
  /** The currency code, such as "CHF". */
  currency: string | null;
  suggestion_id: string;
};

export const suggestionsLevels = {COUNTRY: 100, REGION: 200, CITY: 300, POI: 400} as const;
