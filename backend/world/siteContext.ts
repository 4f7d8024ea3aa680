import type {Country} from './countries';
import type {Landscape} from './landscapes';
import type {Place, Point, Site} from './model';

/** What names, facilities and texts depend on, in addition to the data that the services return. */
export interface Surroundings extends Point {
  water: 'sea' | 'lake' | 'river' | undefined;
  landscape: Landscape | undefined;
  country: Country;
  city: Place;
  /** From the middle of the city, in kilometres. */
  distance: number;
  /** The local language. */
  language: string;
}

/** The kind of site. It determines the name, the facilities, the prices and the texts. */
export type SiteKind =
  | 'town'
  | 'park'
  | 'farm'
  | 'winery'
  | 'marina'
  | 'inn'
  | 'spa'
  | 'golf'
  | 'gate'
  | 'viewpoint'
  | 'campsite'
  | 'service'
  | 'garden';

export interface SiteContext extends Surroundings {
  siteKind: SiteKind;
  site: Site;
}

export const day = 24 * 60 * 60 * 1000;
