import type {LatLon, SearchDocument} from '@/api/elastic/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import type {SORT_ORDER} from '@/core/constants';
import type {PriceRecord} from '@/locations/prices/prices';
import type {FilterSet} from './filters';

/** The source of search results: the search index, or the countries on the phone. */
export interface SearchDriver {
  /** Sets the language of later searches and counts. */
  setLocale(locale: Locale): void;
  /** Returns one page. `query` is the typed text; places get the name that matches it. */
  fetchSuggestions(
    filters: FilterSet,
    options?: SearchOptions,
    pagination?: Partial<Pagination>,
    query?: string,
  ): Promise<SearchResult>;
  fetchPoiCount(filters: FilterSet, options?: SearchOptions): Promise<number>;
  /** Returns one document, as the only element of `items`. */
  fetchById(id: string, index: string): Promise<Pick<SearchResult, 'items'>>;
  fetchSeoLocation(slug: string): Promise<Pick<SearchResult, 'items'>>;
}

export type SearchOptions = {
  sortBy?: SearchSort;
  sortOrder?: SortOrder;
  /** The point from which distances are measured for sorting. */
  location?: LatLon;
  /** The centre of a "distance" filter. By relevance, sites in places of these names come first. */
  filterLocation?: FilterLocation;
  /** Returns only these fields of each item. The phone ignores this. */
  fields?: readonly string[];
};

type SearchSort = 'level' | 'relevance' | 'distance' | 'price' | 'rating' | 'created';
type SortOrder = (typeof SORT_ORDER)[keyof typeof SORT_ORDER];
type FilterLocation = LatLon & {names?: readonly string[]};

/** The index of the first item, starting at 0, and the number of items. */
export type Pagination = {from: number; size: number};

export type SearchResult = {
  items: SearchItem[];
  /** The number of items on all pages. */
  total: number;
};

/** A site or place that was found. Offline, most fields are missing. */
export type SearchItem = Omit<SearchDocument, 'filters'> & {
  id: string;
  filters?: Omit<NonNullable<SearchDocument['filters']>, 'prices'> & {
    prices?: PriceRecord[];
  };
  /** A copy of `filters.poiType`. */
  poiType?: string;
  /** Places from the phone have this instead of `title`. */
  name?: string;
  /** The ids of all records that were merged into this place. */
  multipleLocationsIds?: string[];
};
