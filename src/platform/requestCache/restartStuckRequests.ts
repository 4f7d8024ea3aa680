import {useEffect} from 'react';
import {unstable_serialize, useSWRConfig, type Middleware} from 'swr';
import {STUCK_AFTER_MS} from './types';

/** The time when the latest request for each key was sent. */
const sentAt = new Map<string, number>();

/**
 * By default, SWR shares a running request with all components that need the same data. A traveller
 * who closes a page that loads for too long, and opens it again, would get the same stuck request.
 * This middleware sends a new request then.
 */
export const restartStuckRequests: Middleware = (useSWRNext) =>
  function useRestartedSWR(key, fetcher, config) {
    const {cache, mutate} = useSWRConfig();
    const cacheKey = unstable_serialize(key);
    const fetchAndNoteTime =
      fetcher &&
      ((...args: Parameters<typeof fetcher>) => {
        sentAt.set(cacheKey, Date.now());
        return fetcher(...args);
      });
    useEffect(() => {
      const isStuck = Date.now() - (sentAt.get(cacheKey) ?? Infinity) > STUCK_AFTER_MS;
      if (isStuck && cache.get(cacheKey)?.isValidating) void mutate(cacheKey);
    }, [cache, mutate, cacheKey]);
    return useSWRNext(key, fetchAndNoteTime as typeof fetcher, config);
  };
