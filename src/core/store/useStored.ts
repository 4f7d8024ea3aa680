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
  /** Whether the store lacks the value and somebody wants it. */
  isMissing: boolean;
  /** For stores that are emptied at any time: perhaps before a screen has seen the answer. */
  isStored?: (state: RootState) => boolean;
  request: () => Action & Request<unknown>;
  /** What the request is made of, as plain values. */
  about: readonly unknown[];
};

/**
 * The shape of every hook that shows something of the store: [value, isLoading, error].
 * Asks for a missing value: at first, once the store was emptied, and again for another question,
 * user, language or network mode. What is answered to an earlier question no longer counts.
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
