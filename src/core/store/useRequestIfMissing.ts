import {useReducer} from 'react';
import {useStore} from 'react-redux';
import {useIsomorphicLayoutEffect} from '../hooks/useIsomorphicLayoutEffect';
import {useRequestState} from '../hooks/useRequestState';
import {useStableCallback} from '../hooks/useStableCallback';
import {getRequestContext} from '../requestContext';
import {getNetworkMode} from '../network/networkSlice';
import {errorOf, type Action, type RequestAction} from './actions';
import type {RootState} from './draftReducer';
import {useDispatch, useSelector} from './hooks';

type Options = {
  /** Whether the value is needed but isn't in the store. */
  isMissing: boolean;
  /**
   * Default: `isMissing`. Pass true if the value changes on the server: it is then requested whenever
   * the component mounts. The stored value is returned until the response, and also after an error.
   */
  shouldRequest?: boolean;
  /**
   * Whether the store contains the response. Only for slices that may be cleared before the
   * component has rendered the response: the value is then requested again.
   */
  isStored?: (state: RootState) => boolean;
  request: () => Action & RequestAction<unknown>;
  /** The values that `request` depends on. They are compared by identity. */
  dependencies: readonly unknown[];
};

/**
 * For hooks that read a value from the store and request it if it is missing. Returns
 * [value, isLoading, error, retry]. Requests the value again if the store was cleared, or if one of
 * the `dependencies`, the user, the language or the network mode changes. Responses to earlier
 * requests are then ignored.
 */
export function useRequestIfMissing<Value>(
  value: Value,
  {isMissing, shouldRequest = isMissing, isStored, request, dependencies}: Options,
) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const requestContext = useSelector(getRequestContext);
  const mode = useSelector(getNetworkMode);
  const sendRequest = useStableCallback(() => dispatch(request()));
  const isResponseStored = useStableCallback(() => !!isStored?.(store.getState()));
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  const [isLoading, error, {doSetLoading, doSetError}] = useRequestState(isMissing);

  useIsomorphicLayoutEffect(() => {
    if (!shouldRequest) return undefined;
    let isOutdated = false;
    doSetLoading(true);
    sendRequest().then(
      () => {
        if (isOutdated) return;
        doSetLoading(false);
        // Sends the request again if the store is cleared before the next render. Only if there was
        // a response to store: otherwise it would go on forever.
        if (isResponseStored()) retry();
      },
      (failure) => !isOutdated && doSetError(errorOf(failure)),
    );
    return () => {
      isOutdated = true;
    };
  }, [shouldRequest, attempt, requestContext, mode, ...dependencies]);

  return [value, isMissing && isLoading, isMissing ? error : undefined, retry] as const;
}
