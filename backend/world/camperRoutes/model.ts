import type {Point} from '../model';

/** Routes are written in these languages alone. */
export type RouteTexts = Readonly<Record<'nl' | 'en' | 'de' | 'fr', string>>;

export interface CamperRoute {
  id: number;
  title: RouteTexts;
  intro: RouteTexts;
  description: RouteTexts;
  /** Good to know: HTML, as the editors write it. */
  extra?: RouteTexts;
  /** Codes, in the order of travel. */
  countries: readonly string[];
  days: readonly RouteDay[];
  /** How many pictures of its own it has, beside those of its days. */
  photos: number;
}

export interface RouteDay {
  title: RouteTexts;
  description: RouteTexts;
  /** Country and name of a town. Who stays where they are goes from there to there. */
  from: string;
  to: string;
  kilometres: number;
  hasPhoto?: false;
  /** In the order in which the road passes them. */
  sights: readonly RouteSight[];
}

export interface RouteSight {
  title: RouteTexts;
  description: RouteTexts;
  /** The nearest village. */
  place?: string;
  /** Some can't be pinned down. */
  at?: Point;
  website?: string;
  phone?: string;
  hasPhoto?: false;
}

/** For names that are the same everywhere. */
export const everywhere = (name: string): RouteTexts => ({nl: name, en: name, de: name, fr: name});
