import type {Point} from '../world/model';

/** A trip that somebody has made or plans. What it says is in the language of its author. */
export interface Journey {
  id: string;
  /** Stands at the end of its links. */
  number: number;
  userId: string;
  /** Username of an invented author, who has no account. */
  by?: string;
  name: string;
  /** Public paths, such as "anna/journeys/along-the-loire-12": the present one first, then those of former names, so that old links stay good. */
  links: readonly string[];
  /** Others stay out of the lists, but whoever has the link can read them. */
  isPublic: boolean;
  isDraft: boolean;
  isFeatured?: boolean;
  /** Nobody finds it any more. */
  isDeleted?: boolean;
  cover?: Photo;
  /** Ids. */
  tags: readonly string[];
  avoid: RouteOptions;
  /** As its author's app has calculated it. Without it the way by road counts. */
  route?: {distanceKm: number; durationMinutes: number};
  copiedFrom?: string;
  copyCount: number;
  stops: readonly Stop[];
  /** What invented readers thought of it. */
  crowd?: Crowd;
  createdAt: string;
  modifiedAt: string;
}

/** Its place in the list is its order. */
export interface Stop extends Spot {
  nights: number;
  activities: readonly Activity[];
}

export interface Activity extends Spot {
  createdAt: string;
  modifiedAt: string;
}

/** A site, a place of the map, a point or, for activities, only a title. */
export interface Spot {
  id: string;
  title: string;
  description?: string;
  sitecode?: string;
  osmId?: string;
  point?: Point;
  /** What the app knows about the place with the `osmId`. */
  names?: PlaceNames;
  photos: readonly Photo[];
  crowd?: Crowd;
}

export interface PlaceNames {
  city?: Names;
  region?: Names;
  country?: Names;
  countryCode?: string;
}
/** By language; apps don't have to know all of them. */
export type Names = Readonly<Record<string, string>>;

export interface Photo {
  id: string;
  /** Path at this server. */
  path: string;
}

export const REACTIONS = ['cool', 'super', 'awesome', 'fun', 'traveling'] as const;
export type Crowd = Readonly<Record<(typeof REACTIONS)[number] | 'hearts', number>>;

export interface RouteOptions {
  avoidMotorway: boolean;
  avoidToll: boolean;
  avoidFerry: boolean;
  avoidUnpaved: boolean;
  avoidCashOnlyTolls: boolean;
  avoidTunnel: boolean;
}
