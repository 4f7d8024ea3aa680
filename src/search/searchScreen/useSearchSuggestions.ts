import {useRef} from 'react';
import useSWR from 'swr';
import {getSearchSuggestions} from '@/api/search';
import type {GetSearchSuggestionsData} from '@/api/search/types.gen';
import {log} from '@/core/log';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {getOfflineSearchDriver} from '../drivers/offline/offlineSearchDriver';
import {useSearchHeaders} from '../useSearchHeaders';
import type {SearchedItem} from './items';

type Question = GetSearchSuggestionsData['query'];
type Suggestions = {
  suggestions?: readonly SearchedItem[];
  isLoading: boolean;
  error?: Error;
};

/**
 * What a typed text may mean, from the search service or from the countries on the phone.
 * Until the answer to a new text is there, the last ones stay.
 */
export function useSearchSuggestions({
  includePois = true,
  includeOsmTypes = false,
  ...rest
}: Question): Suggestions {
  const {mode} = useNetworkInfo();
  const question = {...rest, includePois, includeOsmTypes};
  const online = useSearchSuggestionsOnline(question, mode === NetworkMode.ONLINE);
  const offline = useSearchSuggestionsOffline(question.query, mode === NetworkMode.OFFLINE);
  return mode === NetworkMode.OFFLINE ? offline : online;
}

function useSearchSuggestionsOnline(question: Question, isEnabled: boolean): Suggestions {
  const headers = useSearchHeaders();
  const running = useRef<AbortController>(undefined);
  const isAsked = isEnabled && question.query !== '';

  const {data, error, isLoading} = useSWR(
    isAsked ? (['/search/suggestions', headers, question] as const) : null,
    ([, ...asked]) => {
      running.current?.abort();
      running.current = new AbortController();
      return fetchSuggestions(...asked, running.current.signal);
    },
    {...lastAnswerStays, revalidateIfStale: false},
  );
  return {suggestions: isAsked && !error ? data : undefined, isLoading, error};
}

function useSearchSuggestionsOffline(query: string, isEnabled: boolean): Suggestions {
  const {data, error, isLoading} = useSWR(
    isEnabled && query !== '' ? (['offline-suggestions', query] as const) : null,
    ([, text]) => readSuggestions(text),
    // The phone won't know better a moment later; countries may have come or gone since last time.
    {...lastAnswerStays, shouldRetryOnError: false},
  );
  return {suggestions: isEnabled ? data : undefined, isLoading, error};
}

const lastAnswerStays = {
  keepPreviousData: true,
  revalidateOnFocus: false,
  revalidateOnReconnect: false,
  // Who returns to a text whose request was cancelled needs a new one at once.
  dedupingInterval: 0,
};

/** Nothing when it was cancelled, so that the same text is asked again next time. */
const fetchSuggestions = async (
  headers: GetSearchSuggestionsData['headers'],
  query: Question,
  signal: AbortSignal,
): Promise<readonly SearchedItem[] | undefined> => {
  try {
    const {data} = await getSearchSuggestions({query, headers, signal});
    if (Array.isArray(data)) return data;
  } catch (error) {
    if (!signal.aborted) throw error;
  }
  if (signal.aborted) return undefined;
  throw new Error('Error fetching suggestions');
};

const readSuggestions = async (query: string): Promise<readonly SearchedItem[]> => {
  try {
    const filters = [{field: 'name', value: query}];
    return (await getOfflineSearchDriver().fetchSuggestions(filters, {}, {})).items;
  } catch (error) {
    log.error('Error fetching suggestions:', error);
    throw error;
  }
};
