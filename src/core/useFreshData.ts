import useSWR, {type Key} from 'swr';
import {useRefetchOnReturn} from './navigation/useRefetchOnReturn';

/**
 * For data that can change on the server at any time. Returns what the request cache has, and fetches
 * it again whenever the screen or the app comes into view. An error is only returned without data.
 */
export function useFreshData<Data>(key: Key, fetchData: () => Promise<Data>) {
  const {data, isLoading, error, mutate} = useSWR<Data, Error>(key, fetchData);
  useRefetchOnReturn(() => mutate());
  return {
    data,
    // SWR retries failed requests in the background: keep showing the error meanwhile.
    isLoading: isLoading && !error,
    error: data === undefined ? error : undefined,
    mutate,
  };
}
