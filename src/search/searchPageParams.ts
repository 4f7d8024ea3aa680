import type {BoundingBox, LatLng} from '@/api/search/types.gen';
import type {MarkerId} from '@/map/mapState';

/** What a traveller chose in the search screen: a place or a site. */
export type PickedItem = {
  id: string;
  /** A place has a name, a site a title. */
  name?: string;
  title?: string;
  type?: string;
  location?: LatLng | null;
  boundingBox?: BoundingBox | null;
  sitecode?: string | number | null;
};

/** How others open a search. Links bring all of it as text. */
export type SearchPageParams = {
  data?: PickedItem;
  selectedMarkerId?: MarkerId;
  name?: string;
  lat?: string | number;
  lon?: string | number;
  zoom?: string | number;
  boundingBox?: Partial<BoundingBox>;
  sort?: string;
  /** What browsers show as the page's address: the link to a country or town that led here. */
  address?: string;
  /** Filters as a web address writes them; each may also be a parameter of its own. */
  filters?: Record<string, unknown>;
  [filter: `filters.${string}`]: unknown;
};

declare module '@/core/screens' {
  interface RouteParams {
    rootSearchPage: SearchPageParams | undefined;
  }
}
