import {useEffect} from 'react';
import {unstable_serialize, useSWRConfig, type Middleware} from 'swr';
import {STUCK_AFTER_MS} from './types';

/** The latest request for each key, until it ends. */
const latestRequests = new Map<string, {sentAt: number; response: unknown}>();
/** Set while a request is sent again whose older response would still be useful. */
let restartingKey: string | undefined;

/**
 * By default, SWR shares a running request with all components that need the same data. A traveller
 * who closes a page that loads for too long, and opens it again, would get the same stuck request.
 * This middleware sends a new request then. The first response counts: on a slow connection, the
 * older request may still succeed.
 */
export const restartStuckRequests: Middleware = (useSWRNext) =>
  function useRestartedSWR(key, fetcher, config) {
    const {cache, mutate} = useSWRConfig();
    const cacheKey = unstable_serialize(key);
    const sendRequest =
      fetcher &&
      ((...args: Parameters<typeof fetcher>) => {
        const stuckRequest = restartingKey === cacheKey ? latestRequests.get(cacheKey) : undefined;
        const newResponse = fetcher(...args);
        const response = stuckRequest
          ? Promise.any([stuckRequest.response, newResponse]).catch(() => newResponse)
          : newResponse;
        const request = {sentAt: Date.now(), response};
        latestRequests.set(cacheKey, request);
        const end = () => {
          if (latestRequests.get(cacheKey) === request) latestRequests.delete(cacheKey);
        };
        Promise.resolve(response).then(end, end);
        return response;
      });
    useEffect(() => {
      const {sentAt = Infinity} = latestRequests.get(cacheKey) ?? {};
      const isStuck = Date.now() - sentAt > STUCK_AFTER_MS;
      const {isValidating, data} = cache.get(cacheKey) ?? {};
      if (!isStuck || !isValidating) return;
      // Known data may contain a newer change by the traveller, which an older response lacks.
      // SWR calls `sendRequest` before `mutate` returns.
      if (data === undefined) restartingKey = cacheKey;
      void mutate(cacheKey);
      restartingKey = undefined;
    }, [cache, mutate, cacheKey]);
    return useSWRNext(key, sendRequest as typeof fetcher, config);
  };
