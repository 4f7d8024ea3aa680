/** The data about an invented Europe. The services convert it into their own formats. */
export const locales = ['nl', 'en', 'de', 'fr', 'es', 'it'] as const;
export type Locale = (typeof locales)[number];
export type Texts = Readonly<Record<Locale, string>>;

export interface Point {
  lat: number;
  lon: number;
}
export interface Box {
  north: number;
  west: number;
  south: number;
  east: number;
}

export interface Place extends Point {
  id: number;
  type: 'country' | 'region' | 'city';
  /** 100 country, 201 region, 300 city. */
  level: 100 | 201 | 300;
  names: Texts;
  /** The name in the local language, which is used in addresses. */
  localName: string;
  countryCode: string;
  /** The ids of the region and the country in which the place lies, in this order. */
  parentIds: readonly number[];
  box: Box;
  population?: number;
}

/** "MM-DD", without a year, because seasons repeat every year. A season can run over New Year. */
export type DayOfYear = string;

export interface Price {
  from: DayOfYear;
  to: DayOfYear;
  perNight: number | null;
  total: number | null;
  touristTax: number | null;
  currency: string;
}

export interface Photo {
  id: string;
  /** The path on this server, or the URL of a video elsewhere. `?width=` makes photos smaller. */
  path: string;
  displayType: 'cover_photo' | 'owner_generated' | 'user_generated' | 'about_us';
  type: 'photo' | 'video';
  videoType?: 'youtube' | 'native';
  by?: Person;
  addedAt: string;
}

export interface Person {
  name: string;
  avatar?: string;
}

export interface Review {
  id: string;
  siteId: number;
  rating: 1 | 2 | 3 | 4 | 5;
  originalLocale: Locale;
  texts: Texts;
  by: Person;
  createdAt: string;
  modifiedAt: string;
  reply?: {id: string; originalLocale: Locale; texts: Texts; createdAt: string};
  isPinned?: boolean;
}

export interface RentalUnit {
  id: string;
  names: Texts;
  type: 'BED' | 'BOAT' | 'CAMPER_SPOT' | 'CAMPING_PITCH' | 'HOME' | 'ROOM' | 'TENT';
  minGuests: number;
  maxGuests: number;
  squareMetres: number;
  petsAllowed: number;
  perNight: number;
  photo: string;
}

export interface Site extends Point {
  /** The number that the services use. Travellers only see the `sitecode`. */
  id: number;
  sitecode: number;
  uuid: string;
  name: string;
  type: 'camping' | 'camperplace' | 'serviceplace' | 'microcamping';
  status: 'active' | 'new' | 'imported';
  cityId: number;
  regionIds: readonly number[];
  countryId: number;
  address: {street: string; houseNumber: string; postalCode: string};
  contact: {email?: string; phone?: string; website?: string};
  /** Average of its reviews, one decimal; 0 without any. */
  rating: number;
  reviewCount: number;
  amenities: readonly {
    type: string;
    priceStatus: 'free' | 'paid' | 'unknown';
    ampere?: number;
  }[];
  terrain: readonly string[];
  surroundings: readonly string[];
  discounts: readonly string[];
  limits: {
    /** 999: nobody has counted them. */
    spots: number | null;
    /** In hours. 0: no overnight stay, 9999: as long as you like. */
    stay: number | null;
    /** In metres. 9999: any length. */
    length: number | null;
  };
  prices: readonly Price[];
  bookingSystem: 'TRAVEL_BASE' | 'BEXORA' | 'BOOKING_REQUEST' | 'CAMPSPACE' | 'NONE';
  subscription:
    | 'free'
    | 'bronze'
    | 'basic'
    | 'bookable'
    | 'boost'
    | 'silver'
    | 'premium'
    | 'ultimate';
  /** Set if a host has claimed the site. */
  hostId?: number;
  hasGreenKey: boolean;
  createdAt: string;
  modifiedAt: string;
}

export interface Host {
  id: number;
  person: Person;
  about: Texts;
}

export interface Company extends Point {
  id: number;
  name: string;
  cityId: number;
  regionIds: readonly number[];
  countryId: number;
  photo?: string;
}

/** The invented data, the same at every start. Long texts are only created when needed. */
export interface World {
  sites: readonly Site[];
  siteById(id: number): Site | undefined;
  siteBySitecode(sitecode: number): Site | undefined;
  places: readonly Place[];
  placeById(id: number): Place | undefined;
  /** Finds a city by a name such as "FR Annecy". If several have this name, it is the largest. */
  cityNamed(name: string): Place;
  companies: readonly Company[];
  companyById(id: number): Company | undefined;
  hostById(id: number): Host | undefined;
  describe(site: Site): Texts;
  /** Newest first. */
  reviewsOf(site: Site): readonly Review[];
  /** The cover first. Empty for a site without photos. */
  photosOf(site: Site): readonly Photo[];
  rentalUnitsOf(site: Site): readonly RentalUnit[];
}
