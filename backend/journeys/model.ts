import type {Point} from '../world/model';

/** A trip that somebody has made or plans. Its texts are only in the language of its author. */
export interface Journey {
  id: string;
  /** A unique number at the end of the journey's links. */
  number: number;
  userId: string;
  /** Username of an invented author, who has no account. */
  by?: string;
  name: string;
  /**
   * Public paths, such as "anna/journeys/along-the-loire-12". The current one comes first, followed
   * by those with former names, so that old links keep working.
   */
  links: readonly string[];
  /** Private journeys aren't listed, but anyone who has the link can read them. */
  isPublic: boolean;
  isDraft: boolean;
  isFeatured?: boolean;
  /** Deleted journeys are kept: their numbers stay taken, and invented ones mustn't come back. */
  isDeleted?: boolean;
  cover?: Photo;
  /** Ids. */
  tags: readonly string[];
  avoid: RouteOptions;
  /** As calculated by the author's app. If absent, the backend calculates the route itself. */
  route?: {distanceKm: number; durationMinutes: number};
  copiedFrom?: string;
  copyCount: number;
  stops: readonly Stop[];
  /** Hearts and reactions of invented readers. */
  inventedReactions?: InventedReactions;
  createdAt: string;
  modifiedAt: string;
}

/** Stops have no field for their order: it is their position in the list. */
export interface Stop extends Visit {
  nights: number;
  activities: readonly Activity[];
}

export interface Activity extends Visit {
  createdAt: string;
  modifiedAt: string;
}

/** What stops and activities have in common: a site, a place or a point, or only a title. */
export interface Visit {
  id: string;
  title: string;
  description?: string;
  sitecode?: string;
  osmId?: string;
  point?: Point;
  /** The names that the app has sent for the place. */
  names?: PlaceNames;
  photos: readonly Photo[];
  inventedReactions?: InventedReactions;
}

export interface PlaceNames {
  city?: Names;
  region?: Names;
  country?: Names;
  countryCode?: string;
}
/** By language. Some languages can be missing. */
export type Names = Readonly<Record<string, string>>;

export interface Photo {
  id: string;
  /** Path at this server. */
  path: string;
}

export const REACTIONS = ['cool', 'super', 'awesome', 'fun', 'traveling'] as const;
export type InventedReactions = Readonly<Record<(typeof REACTIONS)[number] | 'hearts', number>>;

export interface RouteOptions {
  avoidMotorway: boolean;
  avoidToll: boolean;
  avoidFerry: boolean;
  avoidUnpaved: boolean;
  avoidCashOnlyTolls: boolean;
  avoidTunnel: boolean;
}
