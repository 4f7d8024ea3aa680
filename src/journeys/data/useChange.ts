import {useState} from 'react';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {toast} from '@/ui/toast';
import {ServiceError} from './answerOf';

type Options<Args extends unknown[]> = {
  /** In place of the usual toast. */
  tell?: (failure: unknown) => void;
  /** Looks what the service holds: without an answer it may have done it all the same. */
  lookAgain?: (...args: Args) => void;
};

/**
 * A change at the service. Says itself when it fails, and gives nothing then. `failed` is what the
 * traveller reads if the service gives no reason.
 */
export function useChange<Args extends unknown[], Result>(
  failed: string,
  change: (...args: Args) => Promise<Result>,
  {tell = (failure) => tellFailure(failed, failure), lookAgain}: Options<Args> = {},
) {
  const [running, setRunning] = useState(0);
  const [error, setError] = useState<Error | null>(null);
  const run = useStableCallback(async (...args: Args) => {
    setRunning((count) => count + 1);
    setError(null);
    try {
      return await change(...args);
    } catch (failure) {
      tell(failure);
      if (!(failure instanceof ServiceError)) lookAgain?.(...args);
      setError(toError(failed, failure));
      return undefined;
    } finally {
      setRunning((count) => count - 1);
    }
  });
  return [run, {isLoading: running > 0, error}] as const;
}

export function tellFailure(failed: string, failure: unknown) {
  const reason = failure instanceof ServiceError ? failure.reason : undefined;
  log.error(`${failed}:`, reason?.code ?? failure);
  toast.show({type: 'error', text1: reason?.message || failed, text2: reason?.details ?? ''});
}

/** What the service says is for the traveller: callers get the same error for every reason. */
export const toError = (failed: string, failure: unknown) => {
  if (failure instanceof ServiceError) return new Error(failed, {cause: failure});
  return failure instanceof Error ? failure : new Error(String(failure));
};
