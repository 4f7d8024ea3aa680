import {useState} from 'react';
import {useSelector} from '@/core/store/hooks';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {
  getCount,
  getIsPageFetched,
  getPagedSuggestions,
  getSearchSuggestionById,
  getSuggestionsCount,
} from './data/searchSelectors';
import {isValidFilterSet} from './drivers/filterOperators';
import type {FilterSet} from './filters';
import type {Pagination, SearchItem, SearchOptions} from './searchDriver';
import {
  fetchCount,
  fetchSearchSuggestions,
  getCountCacheKey,
  getSearchCacheKey,
} from './searchSlice';

type Options = Omit<SearchOptions, 'fields'>;

/**
 * One page of a search as [items, total, isLoading, error, fetchedOnce]. Items and total are
 * undefined until the response arrives. Filters are compared by content, so a new array is no new
 * search. The hook of the same name in `searchScreen/` finds suggestions for a typed text instead.
 */
export function useSearchSuggestions(
  filters: FilterSet,
  {query, ...given}: Options & {query?: string} = {},
  {from = 0, size = 10}: Partial<Pagination> = {},
) {
  const options = withFixedKeyOrder(given);
  const key = getSearchCacheKey(filters, options);
  const props = {key, from, size};
  const items = useSelector((state) => getPagedSuggestions(state, props), [key, from, size]);
  const total = useSelector((state) => getSuggestionsCount(state, props), [key]);
  const isFetched = useSelector((state) => getIsPageFetched(state, props), [key, from, size]);
  const isQueryEmpty = query === '';
  const [, isLoading, error] = useRequestIfMissing(items, {
    isMissing: !isFetched && !isQueryEmpty && isValidFilterSet(filters, options),
    request: () => fetchSearchSuggestions(filters, options, {from, size}, undefined, query),
    dependencies: [key, from, size],
  });
  const fetchedOnce = useHasBeenTrue(isFetched || error !== undefined);
  return isQueryEmpty
    ? ([NO_ITEMS, 0, false, undefined, true] as const)
    : ([items, total, isLoading, error, fetchedOnce] as const);
}

/**
 * @unused so far: the search tab uses `useSearchList`. The same for a growing list: also returns
 * the items of all earlier pages that were fetched.
 */
export function usePagedSearchSuggestions(
  filters: FilterSet,
  options: Options = {},
  {from = 0, size = 10}: Partial<Pagination> = {},
) {
  const [, ...pageState] = useSearchSuggestions(filters, options, {from, size});
  const props = {
    key: getSearchCacheKey(filters, withFixedKeyOrder(options)),
    from: 0,
    size: from + size,
  };
  const items = useSelector((state) => getPagedSuggestions(state, props), Object.values(props));
  return [items ?? NO_ITEMS, ...pageState] as const;
}

/** @unused so far: the search tab uses `useSearchList`. Returns [count, isLoading, error]. */
export function useSuggestionCount(filters: FilterSet, given: Omit<Options, 'location'> = {}) {
  const options = withFixedKeyOrder(given);
  const key = getCountCacheKey(filters, options);
  const count = useSelector((state) => getCount(state, {key}), [key]);
  return useRequestIfMissing(count, {
    isMissing: count === undefined && isValidFilterSet(filters, options),
    request: () => fetchCount(filters, options),
    dependencies: [key],
  });
}

/** @unused */
export const useSuggestionById = (id: string) =>
  useSelector((state) => getSearchSuggestionById(state, {id}), [id]);

const NO_ITEMS: readonly SearchItem[] = [];

/** The cache key depends on the order of the members. */
const withFixedKeyOrder = ({sortBy, sortOrder, location, filterLocation}: Options): Options => ({
  sortBy,
  sortOrder,
  location,
  filterLocation,
});

/** Stays true once `isTrue` has been true. */
const useHasBeenTrue = (isTrue: boolean) => {
  const [hasBeenTrue, setHasBeenTrue] = useState(isTrue);
  if (isTrue && !hasBeenTrue) setHasBeenTrue(true);
  return hasBeenTrue || isTrue;
};
