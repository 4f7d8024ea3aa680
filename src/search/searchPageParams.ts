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

/** The parameters for opening a search. Links pass numbers as strings. */
export type SearchPageParams = {
  data?: PickedItem;
  selectedMarkerId?: MarkerId;
  name?: string;
  lat?: string | number;
  lon?: string | number;
  zoom?: string | number;
  boundingBox?: Partial<BoundingBox>;
  sort?: string;
  /** The link that opened the page, such as "/en/france". Browsers keep it as the page's URL. */
  pageUrl?: string;
  /** Filters in the format of a URL. Each can also be a separate parameter. */
  filters?: Record<string, unknown>;
  [filter: `filters.${string}`]: unknown;
};

declare module '@/core/screens' {
  interface RouteParams {
    rootSearchPage: SearchPageParams | undefined;
  }
}
