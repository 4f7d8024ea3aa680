import type {RootState} from '@/core/store/draftReducer';
import {getLocalizedStateSelector} from '@/core/store/localizedReducer';
import type {Pagination, SearchItem} from '../searchDriver';
import {initialState, reducer, toPageKey, type SearchState} from '../searchSlice';

/** A range of items in the search with this cache key. */
type PageProps = Pagination & {key: string};

const getLocalState = getLocalizedStateSelector(reducer);
/** In the current language. */
const getState = (state: RootState): SearchState => ({...initialState, ...getLocalState(state)});

const getSearchCacheSlice = (state: RootState, key: string) => {
  const entry = getState(state).searchCache[key];
  return typeof entry === 'object' ? entry : undefined;
};

export const getSuggestionsCount = (state: RootState, {key}: Pick<PageProps, 'key'>) =>
  getSearchCacheSlice(state, key)?.total;

/** The stored items of a page. Undefined until the search has a response. */
export const getPagedSuggestions = (state: RootState, props: PageProps) =>
  getPageItems(state, props)?.filter((item) => item !== undefined);

/** Whether a page needs no request: it was fetched before, or all its items are in the store. */
export const getIsPageFetched = (state: RootState, props: PageProps) =>
  getSearchCacheSlice(state, props.key)?.fetchedPages.includes(toPageKey(props)) ||
  getPageItems(state, props)?.every((item) => item !== undefined) ||
  false;

/** One entry for each item that the page should have, undefined if it isn't in the store. */
const getPageItems = (state: RootState, {key, from, size}: PageProps) => {
  const entry = getSearchCacheSlice(state, key);
  if (!entry) return undefined;
  const {suggestions} = getState(state);
  const length = Math.max(Math.min(size, entry.total - from), 0);
  return Array.from({length}, (_, i): SearchItem | undefined => {
    const id = entry.ids[from + i];
    return id === undefined ? undefined : suggestions[id];
  });
};

export const getCount = (state: RootState, {key}: Pick<PageProps, 'key'>) => {
  const count = getState(state).searchCache[key];
  return typeof count === 'number' ? count : undefined;
};

export const getSearchSuggestionById = (state: RootState, {id}: {id: string}) =>
  getState(state).suggestions[id] as SearchItem | undefined;
