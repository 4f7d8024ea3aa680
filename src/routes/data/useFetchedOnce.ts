import {useEffect, useRef} from 'react';
import {useRequestState} from '@/core/hooks/useRequestState';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {errorOf, type Action, type RequestAction} from '@/core/store/actions';
import {useDispatch} from '@/core/store/hooks';

type Options = {
  /** While false, nothing is requested, and the value counts as loading. */
  canFetch?: boolean;
  /** A different value allows a new request, unless the last one failed. */
  requestKey?: unknown;
  /** Starts the log entry of a failed request. Without it, nothing is logged. */
  tag?: string;
};

/**
 * Returns a value of the store as [value, isLoading, error]. If it is missing, it is requested, but
 * only once: to retry, travellers open the screen again.
 */
export function useFetchedOnce<Value>(
  value: Value | undefined,
  request: () => Action & RequestAction<unknown>,
  {canFetch = true, requestKey = 'anything', tag}: Options = {},
) {
  const isMissing = !value;
  const dispatch = useDispatch();
  const [isLoading, error, {doSetLoading, doSetError}] = useRequestState(isMissing);
  const requestedKey = useRef<unknown>(undefined);
  const fetchOnce = useStableCallback(async () => {
    if (requestedKey.current === requestKey || error) return;
    requestedKey.current = requestKey;
    doSetLoading(true);
    try {
      await dispatch(request());
      doSetLoading(false);
    } catch (failure) {
      if (tag) log.error(tag, errorOf(failure));
      doSetError(errorOf(failure));
    }
  });
  const shouldFetch = isMissing && canFetch;
  useEffect(() => {
    if (shouldFetch) void fetchOnce();
  }, [shouldFetch, requestKey, fetchOnce]);
  return [value, isMissing && isLoading, isMissing ? error : undefined] as const;
}
