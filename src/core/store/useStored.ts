import {useHeld} from '../hooks/useHeld';
import {useIsomorphicLayoutEffect} from '../hooks/useIsomorphicLayoutEffect';
import {useRequestState} from '../hooks/useRequestState';
import {getAsker} from '../lateAnswers';
import {getNetworkMode} from '../network/networkSlice';
import {errorOf, type Action, type Request} from './actions';
import {useDispatch, useSelector} from './hooks';

type Question = {
  /** Whether the store lacks the value and somebody wants it. */
  isMissing: boolean;
  request: () => Action & Request<unknown>;
  /** What the request is made of, as plain values. */
  about: readonly unknown[];
};

/**
 * The shape of every hook that shows something of the store: [value, isLoading, error].
 * Asks for a missing value: at first, once the store was emptied, and again for another question,
 * user, language or network mode. What is answered to an earlier question no longer counts.
 */
export function useStored<Value>(value: Value, {isMissing, request, about}: Question) {
  const dispatch = useDispatch();
  const asker = useSelector(getAsker);
  const mode = useSelector(getNetworkMode);
  const question = useHeld(request, [asker, mode, ...about]);
  const [isLoading, error, {doSetLoading, doSetError}] = useRequestState(isMissing);

  useIsomorphicLayoutEffect(() => {
    if (!isMissing) return undefined;
    let isLate = false;
    doSetLoading(true);
    dispatch(question()).then(
      () => !isLate && doSetLoading(false),
      (failure) => !isLate && doSetError(errorOf(failure)),
    );
    return () => {
      isLate = true;
    };
  }, [isMissing, question, dispatch, doSetLoading, doSetError]);

  return [value, isMissing && isLoading, isMissing ? error : undefined] as const;
}
