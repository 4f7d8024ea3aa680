import type {Point} from '../model';

/** Routes are written in these languages alone. */
export type RouteTexts = Readonly<Record<'nl' | 'en' | 'de' | 'fr', string>>;

export interface CamperRoute {
  id: number;
  title: RouteTexts;
  intro: RouteTexts;
  description: RouteTexts;
  /** The section "Good to know", as HTML. */
  extra?: RouteTexts;
  /** Codes, in the order of travel. */
  countries: readonly string[];
  days: readonly RouteDay[];
  /** The number of photos of the whole route, not counting those of its days. */
  photos: number;
}

export interface RouteDay {
  title: RouteTexts;
  description: RouteTexts;
  /** A town, such as "FR Blois". On a rest day, `from` and `to` are the same. */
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
  /** Missing if the sight has no fixed position. */
  at?: Point;
  website?: string;
  phone?: string;
  hasPhoto?: false;
}

/** For names that are the same in all languages. */
export const sameInAllLanguages = (name: string): RouteTexts => ({
  nl: name,
  en: name,
  de: name,
  fr: name,
});
