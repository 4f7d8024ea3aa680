import {useState} from 'react';
import {useStore} from 'react-redux';
import {useHeld} from '../hooks/useHeld';
import {useIsomorphicLayoutEffect} from '../hooks/useIsomorphicLayoutEffect';
import {useRequestState} from '../hooks/useRequestState';
import {getAsker} from '../lateAnswers';
import {getNetworkMode} from '../network/networkSlice';
import {errorOf, type Action, type Request} from './actions';
import type {RootState} from './draftReducer';
import {useDispatch, useSelector} from './hooks';

type Question = {
  /** Whether the value is needed but isn't in the store. */
  isMissing: boolean;
  /**
   * Whether the response is in the store. Only for slices that may be cleared before the component
   * has rendered the response: the value is then requested again.
   */
  isStored?: (state: RootState) => boolean;
  request: () => Action & Request<unknown>;
  /** The values that `request` depends on. They are compared by identity. */
  about: readonly unknown[];
};

/**
 * For hooks that read a value from the store and request it if it is missing. Returns
 * [value, isLoading, error]. Requests the value again if the store was cleared, or if `about`, the
 * user, the language or the network mode changes. Responses to earlier requests are then ignored.
 */
export function useStored<Value>(value: Value, {isMissing, isStored, request, about}: Question) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const asker = useSelector(getAsker);
  const mode = useSelector(getNetworkMode);
  const question = useHeld({request, isStored}, [asker, mode, ...about]);
  const [storedAnswers, setStoredAnswers] = useState(0);
  const [isLoading, error, {doSetLoading, doSetError}] = useRequestState(isMissing);

  useIsomorphicLayoutEffect(() => {
    if (!isMissing) return undefined;
    let isLate = false;
    doSetLoading(true);
    dispatch(question.request()).then(
      () => {
        if (isLate) return;
        doSetLoading(false);
        if (question.isStored?.(store.getState())) setStoredAnswers((count) => count + 1);
      },
      (failure) => !isLate && doSetError(errorOf(failure)),
    );
    return () => {
      isLate = true;
    };
  }, [isMissing, storedAnswers, question, dispatch, store, doSetLoading, doSetError]);

  return [value, isMissing && isLoading, isMissing ? error : undefined] as const;
}
