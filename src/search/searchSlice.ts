import type {Locale} from '@/core/configs/configsSlice';
import {
  createActionDomain,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import {createLocalizedDraftReducer} from '@/core/store/localizedReducer';
import type {FilterSet} from './filters';
import type {Pagination, SearchItem, SearchOptions, SearchResult} from './searchDriver';

export type SearchState = {
  /** The found sites and places, by id. */
  suggestions: Record<string, SearchItem>;
  /** Searches and counts, by their keys. */
  searchCache: Record<string, SearchEntry | number>;
};

/** All pages of one search. */
type SearchEntry = {
  total: number;
  /** By position. Undefined where nothing was fetched. */
  ids: (string | undefined)[];
  /** The pages that were fetched. A page may have fewer items than `total` suggests. */
  fetchedPages: string[];
};

type SearchQuery = {filters: FilterSet; options: SearchOptions};
type PageQuery = SearchQuery & {pagination: Pagination};

const createRequest = createResolvableActionsDomain('search');

// Success actions carry the language of the response: the app's language may have changed since.
export const [fetchSearchSuggestions, fetchSearchSuggestionsSuccess] = createRequest(
  'fetchSearchSuggestions',
  {
    init: (
      filters: FilterSet,
      options: SearchOptions = {},
      {from = 0, size = 10}: Partial<Pagination> = {},
      locale?: Locale,
      query?: string,
    ) => ({filters, options, pagination: {from, size}, locale, query}),
    resolve: (
      {filters, options, pagination}: PageQuery,
      {items, total}: SearchResult,
      locale: Locale,
    ) => ({filters, options, pagination: {...pagination, total}, items, locale}),
    reject: ({filters, options, pagination}: PageQuery, error: unknown) => ({
      filters,
      options,
      pagination,
      error,
    }),
  },
);

export const [fetchCount, fetchCountSuccess] = createRequest('fetchCount', {
  init: (filters: FilterSet, options: SearchOptions = {}) => ({filters, options}),
  resolve: ({filters, options}: SearchQuery, count: number, locale: Locale) => ({
    filters,
    options,
    count,
    locale,
  }),
  reject: ({filters, options}: SearchQuery, error: unknown) => ({filters, options, error}),
});

type TranslationsQuery = {id: string; currentLocale: Locale};

/** No screen uses this yet. One site or place in all languages but the current one. */
export const [fetchTranslations] = createRequest('fetchTranslations', {
  init: (id: string, currentLocale: Locale) => ({id, currentLocale}),
  resolve: (
    {id, currentLocale}: TranslationsQuery,
    translations: readonly (Partial<SearchItem> & {lang: Locale})[],
  ) => ({id, currentLocale, translations}),
  reject: ({id, currentLocale}: TranslationsQuery, error: unknown) => ({
    id,
    currentLocale,
    error,
  }),
});

/** No screen uses this yet. */
export const [fetchSeoLocation] = createRequest('fetchSeoLocation', {
  init: (slug: string, locale: Locale) => ({slug, locale}),
  resolve: (_query: {slug: string}, items: readonly SearchItem[]) => ({items}),
  reject: (_query: {slug: string}, error: unknown) => ({error}),
});

/** Clears the results in all languages. */
export const clearCache = createActionDomain('search')('clearCache', () => ({}));

export const initialState: SearchState = {suggestions: {}, searchCache: {}};

export const reducer = createLocalizedDraftReducer<SearchState>(
  'search',
  {
    [String(fetchSearchSuggestionsSuccess)]: (
      {suggestions, searchCache},
      {filters, options, pagination, items}: ActionOf<typeof fetchSearchSuggestionsSuccess>,
    ) => {
      const key = getSearchCacheKey(filters, options);
      const entry = (searchCache[key] ??= {total: 0, ids: [], fetchedPages: []}) as SearchEntry;
      entry.total = pagination.total;
      entry.fetchedPages.push(toPageKey(pagination));
      items.forEach((item, i) => {
        entry.ids[pagination.from + i] = item.id;
        suggestions[item.id] = item;
      });
    },
    [String(fetchCountSuccess)]: (
      {searchCache},
      {filters, options, count}: ActionOf<typeof fetchCountSuccess>,
    ) => {
      searchCache[getCountCacheKey(filters, options)] = count;
    },
  },
  initialState,
  {clearedBy: [clearCache]},
);

/** All pages of a search share this key. It depends on the order of the members of `options`. */
export const getSearchCacheKey = (filters: FilterSet, options: SearchOptions = {}) =>
  JSON.stringify({filters, ...options});

export const getCountCacheKey = (filters: FilterSet, options?: SearchOptions) =>
  `${getSearchCacheKey(filters, options)}-count`;

export const toPageKey = ({from, size}: Pagination) => `${from}-${size}`;
