import {useRef} from 'react';
import useSWR from 'swr';
import {getSearchSuggestions} from '@/api/search';
import type {GetSearchSuggestionsData} from '@/api/search/types.gen';
import {log} from '@/core/log';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {getOfflineSearchDriver} from '../drivers/offline/offlineSearchDriver';
import {useSearchHeaders} from '../useSearchHeaders';
import type {SuggestedItem} from './suggestedItem';

type SuggestionsQuery = GetSearchSuggestionsData['query'];
type Suggestions = {
  suggestions?: readonly SuggestedItem[];
  isLoading: boolean;
  error?: Error;
  retry: () => void;
};

/**
 * Suggestions for a typed text, from the search service or from the countries on the phone. The
 * previous ones stay until the new ones arrive.
 */
export function useSearchSuggestions({
  includePois = true,
  includeOsmTypes = false,
  ...rest
}: SuggestionsQuery): Suggestions {
  const {mode} = useNetworkInfo();
  const searchQuery = {...rest, includePois, includeOsmTypes};
  const online = useSearchSuggestionsOnline(searchQuery, mode === NetworkMode.ONLINE);
  const offline = useSearchSuggestionsOffline(searchQuery.query, mode === NetworkMode.OFFLINE);
  return mode === NetworkMode.OFFLINE ? offline : online;
}

function useSearchSuggestionsOnline(
  searchQuery: SuggestionsQuery,
  isEnabled: boolean,
): Suggestions {
  const headers = useSearchHeaders();
  const running = useRef<AbortController>(undefined);
  const shouldFetch = isEnabled && searchQuery.query !== '';

  const {data, error, isLoading, mutate} = useSWR(
    shouldFetch ? (['/search/suggestions', headers, searchQuery] as const) : null,
    ([, ...args]) => {
      running.current?.abort();
      running.current = new AbortController();
      return fetchSuggestions(...args, running.current.signal);
    },
    {...swrOptions, revalidateIfStale: false},
  );
  return {
    suggestions: shouldFetch && !error ? data : undefined,
    isLoading,
    error,
    retry: () => void mutate(),
  };
}

function useSearchSuggestionsOffline(query: string, isEnabled: boolean): Suggestions {
  const {data, error, isLoading, mutate} = useSWR(
    isEnabled && query !== '' ? (['offline-suggestions', query] as const) : null,
    ([, text]) => fetchOfflineSuggestions(text),
    // A retry would fail again. Revalidation stays on: countries may have been added or deleted.
    {...swrOptions, shouldRetryOnError: false},
  );
  return {
    suggestions: isEnabled ? data : undefined,
    isLoading,
    error,
    retry: () => void mutate(),
  };
}

const swrOptions = {
  keepPreviousData: true,
  revalidateOnFocus: false,
  revalidateOnReconnect: false,
  // A text whose request was cancelled needs a new request as soon as it is typed again.
  dedupingInterval: 0,
};

/** Returns undefined if cancelled, so that nothing is cached and the text can be fetched again. */
const fetchSuggestions = async (
  headers: GetSearchSuggestionsData['headers'],
  query: SuggestionsQuery,
  signal: AbortSignal,
): Promise<readonly SuggestedItem[] | undefined> => {
  try {
    const {data} = await getSearchSuggestions({query, headers, signal});
    if (Array.isArray(data)) return data;
  } catch (error) {
    if (!signal.aborted) throw error;
  }
  if (signal.aborted) return undefined;
  throw new Error('Error fetching suggestions');
};

const fetchOfflineSuggestions = async (query: string): Promise<readonly SuggestedItem[]> => {
  try {
    const filters = [{field: 'name', value: query}];
    return (await getOfflineSearchDriver().fetchSuggestions(filters, {}, {})).items;
  } catch (error) {
    log.error('Error fetching suggestions:', error);
    throw error;
  }
};
