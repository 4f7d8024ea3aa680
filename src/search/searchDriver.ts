import type {LatLon, SearchDocument} from '@/api/elastic/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import type {SORT_ORDER} from '@/core/constants';
import type {PriceRecord} from '@/locations/prices';
import type {FilterSet} from './filters';

/** Where a search gets its answers: from the services, or from the countries on the phone. */
export interface SearchDriver {
  /** The language of the searches and counts that follow. */
  setLocale(locale: Locale): void;
  /** One page; `query` is what the traveller typed, by which places are named. */
  fetchSuggestions(
    filters: FilterSet,
    options?: SearchOptions,
    pagination?: Partial<Pagination>,
    query?: string,
  ): Promise<SearchResult>;
  fetchPoiCount(filters: FilterSet, options?: SearchOptions): Promise<number>;
  /** One document, as the only one of `items`. */
  fetchById(id: string, index: string): Promise<Pick<SearchResult, 'items'>>;
  fetchSeoLocation(slug: string): Promise<Pick<SearchResult, 'items'>>;
}

export type SearchOptions = {
  sortBy?: SearchSort;
  sortOrder?: SortOrder;
  /** Sorting by distance starts there. */
  location?: LatLon;
  /** The centre of a "distance" filter; sites in the places of these names come first. */
  filterLocation?: FilterLocation;
  /** Only these fields of each item, where the driver can choose. */
  fields?: readonly string[];
};

type SearchSort = 'level' | 'relevance' | 'distance' | 'price' | 'rating' | 'created';
type SortOrder = (typeof SORT_ORDER)[keyof typeof SORT_ORDER];
type FilterLocation = LatLon & {names?: readonly string[]};

/** Positions of the result, counted from 0. */
export type Pagination = {from: number; size: number};

export type SearchResult = {
  items: SearchItem[];
  /** Of all pages. */
  total: number;
};

/** A site or place that was found. From the phone come only names, place and type, and what the card of a site shows. */
export type SearchItem = Omit<SearchDocument, 'filters'> & {
  id: string;
  filters?: Omit<NonNullable<SearchDocument['filters']>, 'prices'> & {
    prices?: PriceRecord[];
  };
  /** A copy of `filters.poiType`. */
  poiType?: string;
  /** What places from the phone have for a title. */
  name?: string;
  /** Records of the same place that stand as one. */
  multipleLocationsIds?: string[];
};
