import {useMemo, useState} from 'react';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {getSearchParamsFromLocation, type SearchedPlace} from '@/map/geometry';
import type {Coordinate, MapRegion} from '@/map/mapState';
import type {FilterSet} from '../filters';
import {toAreaQuery} from '../results/searchArea';
import {useSearchRequest} from '../results/useSearchRequest';
import {
  useSearchResultsList,
  type ResultItem,
  type ResultList,
} from '../results/useSearchResultsList';
import {sortOptions, type SortOption, type SortType} from '../sortOptions';

/** The size of a page. */
const RESULTS_LIMIT = 50;

type Props = {
  selectedLocation?: SearchedPlace;
  /** The visible part of the map. Searched while no place is selected, and always offline. */
  region?: MapRegion;
  initialSortType?: SortType;
  filters: FilterSet;
  position?: Coordinate;
  /** Whether the traveller has moved the map by hand. */
  userInteracted?: boolean;
};

/** The results as one list that grows page by page. Any change of the search starts a new list. */
export function useSearchList({
  selectedLocation,
  region,
  initialSortType = 'RELEVANCE',
  filters,
  position,
  userInteracted,
}: Props) {
  const isOffline = useIsOffline();
  const [sortValue, setSortValue] = useState(() => getSortValue(initialSortType));
  const locationSearchParams = useMemo(
    () => getSearchParamsFromLocation(selectedLocation, region, isOffline),
    [selectedLocation, region, isOffline],
  );
  const request = useSearchRequest({...toAreaQuery(locationSearchParams), ...sortValue}, filters);
  const searchKey = JSON.stringify([isOffline, userInteracted, request]);

  // Keeps the position of the first page. Otherwise every step of the traveller would search again.
  const firstPage = {searchKey, offset: 0, sortLocation: toLatLng(position)};
  const [lastPage, setPage] = useState(firstPage);
  const page = lastPage.searchKey === searchKey ? lastPage : firstPage;
  if (page !== lastPage) setPage(page);

  const {offset, sortLocation} = page;
  const {results, isLoading, error, retry} = useSearchResultsList({
    locationSearchParams,
    sortLocation,
    filters,
    ...sortValue,
    ...(!isOffline && {offset, limit: RESULTS_LIMIT}),
  });
  const loadedItems = useItemsOfAllPages(results, isOffline || offset === 0);
  return {
    /** The current page; the items of all of them are in `loadedItems`. */
    results,
    loadedItems,
    isLoading,
    isLoadingMore: isLoading && offset > 0,
    error,
    hasNextPageFailed: error !== undefined && offset > 0,
    retry,
    sortValue,
    setSortValue,
    /** Changes whenever the list starts again. */
    searchKey,
    handleLoadMore: () => {
      const mayHaveMore = results?.items.length === RESULTS_LIMIT;
      if (!isOffline && mayHaveMore) setPage({...page, offset: offset + RESULTS_LIMIT});
    },
  };
}

const getSortValue = (type: SortType): SortOption['value'] =>
  sortOptions.find((option) => option.type === type)!.value;

const toLatLng = (position?: Coordinate) =>
  position && {lat: position.latitude, lon: position.longitude};

/** Keeps its items until the next response. A later page may repeat sites, which are dropped. */
function useItemsOfAllPages(results: ResultList | undefined, isFirstPage: boolean) {
  const [list, setList] = useState<{results?: ResultList; items: readonly ResultItem[]}>({
    items: [],
  });
  if (!results || results === list.results) return list.items;

  const {items} = results;
  const loadedIds = new Set(isFirstPage ? [] : list.items.map(({id}) => id));
  const next = isFirstPage ? items : [...list.items, ...items.filter(({id}) => !loadedIds.has(id))];
  setList({results, items: next});
  return next;
}
