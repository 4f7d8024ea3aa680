import {useEffect, useRef} from 'react';
import {useRequestState} from '@/core/hooks/useRequestState';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {errorOf, type Action, type Request} from '@/core/store/actions';
import {useDispatch} from '@/core/store/hooks';

type Options = {
  /** Until then it counts as loading. */
  canAsk?: boolean;
  /** Another question may be asked again, unless the last one failed. */
  about?: unknown;
  /** Says in the log who has failed. */
  tag?: string;
};

/**
 * A value of the store as [value, isLoading, error]. The screen asks for it if the store lacks it, and
 * only once: opening the screen anew is how a traveller tries again.
 */
export function useFetchedOnce<Value>(
  value: Value | undefined,
  request: () => Action & Request<unknown>,
  {canAsk = true, about = 'anything', tag}: Options = {},
) {
  const isMissing = !value;
  const dispatch = useDispatch();
  const [isLoading, error, {doSetLoading, doSetError}] = useRequestState(isMissing);
  const asked = useRef<unknown>(undefined);
  const ask = useStableCallback(async () => {
    if (asked.current === about || error) return;
    asked.current = about;
    doSetLoading(true);
    try {
      await dispatch(request());
      doSetLoading(false);
    } catch (failure) {
      if (tag) log.error(tag, errorOf(failure));
      doSetError(errorOf(failure));
    }
  });
  const isDue = isMissing && canAsk;
  useEffect(() => {
    if (isDue) void ask();
  }, [isDue, about, ask]);
  return [value, isMissing && isLoading, isMissing ? error : undefined] as const;
}
