import {useCallback, useRef} from 'react';
import {useFocusEffect} from '@react-navigation/native';
import useSWR, {type Key} from 'swr';

/**
 * For data that can change on the server at any time. Returns what the request cache has, and fetches
 * it again whenever the screen or the app comes into view. An error is only returned without data.
 */
export function useFreshData<Data>(key: Key, fetchData: () => Promise<Data>) {
  const {data, isLoading, error, mutate} = useSWR<Data, Error>(key, fetchData);
  const hasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // SWR itself fetches when the screen opens.
      if (hasOpened.current) void mutate();
      hasOpened.current = true;
    }, [mutate]),
  );
  return {
    data,
    // SWR retries failed requests in the background: keep showing the error meanwhile.
    isLoading: isLoading && !error,
    error: data === undefined ? error : undefined,
    mutate,
  };
}
