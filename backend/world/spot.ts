import type {Country} from './countries';
import type {Landscape} from './landscapes';
import type {Place, Point, Site} from './model';

/** What names, facilities and texts need to know about a place beyond what the services tell. */
export interface Surroundings extends Point {
  water: 'sea' | 'lake' | 'river' | undefined;
  landscape: Landscape | undefined;
  country: Country;
  city: Place;
  /** From the middle of the city, in kilometres. */
  distance: number;
  /** What people speak there. */
  language: string;
}

/** What kind of spot it is. It decides the name, the facilities, the price and what is written. */
export type Setting =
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

export interface Spot extends Surroundings {
  setting: Setting;
  site: Site;
}

export const day = 24 * 60 * 60 * 1000;
