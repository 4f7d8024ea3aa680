import {useState} from 'react';
import {isRefusal, ServiceError} from '@/api/answerOf';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {failures, type Failure} from './failures';
import {UnsentError} from './UnsentError';

type Options<Args extends unknown[]> = {
  /** In place of the usual toast. Gets its text, too. */
  tell?: (failure: unknown, text: string) => void;
  /**
   * Looks what the service holds: unless it has refused, it may have done it all the same. Where this
   * says so there is no failure to tell.
   */
  lookAgain?: (...args: Args) => void | Promise<boolean>;
};

/** A change at the service. Says itself when it fails, and gives nothing then. */
export function useChange<Args extends unknown[], Result>(
  failed: Failure,
  change: (...args: Args) => Promise<Result>,
  {tell, lookAgain}: Options<Args> = {},
) {
  const {formatMessage} = useIntl();
  const tellFailure = useTellFailure(failed);
  const [running, setRunning] = useState(0);
  const [error, setError] = useState<Error | null>(null);
  const run = useStableCallback(async (...args: Args) => {
    setRunning((count) => count + 1);
    setError(null);
    try {
      return await change(...args);
    } catch (failure) {
      if (!isRefusal(failure) && (await lookAgain?.(...args))) return undefined;
      (tell ?? tellFailure)(failure, formatMessage(failures[failed]));
      setError(toError(failed, failure));
      return undefined;
    } finally {
      setRunning((count) => count - 1);
    }
  });
  return [run, {isLoading: running > 0, error}] as const;
}

/** Tells the traveller what the service says, or else what has failed. */
export function useTellFailure(failed: Failure) {
  const {formatMessage} = useIntl();
  return useStableCallback((failure: unknown) => {
    const reason = failure instanceof ServiceError ? failure.reason : undefined;
    log.error(`${failed}:`, reason?.code ?? failure);
    if (failure instanceof UnsentError) {
      toast.show({text1: formatMessage('journeys.unsent.kept')});
      return;
    }
    const text1 = reason?.message || formatMessage(failures[failed]);
    toast.show({type: 'error', text1, text2: reason?.details ?? ''});
  });
}

/** What the service says is for the traveller: callers get the same error for every reason. */
export const toError = (failed: string, failure: unknown) => {
  if (failure instanceof ServiceError) return new Error(failed, {cause: failure});
  return failure instanceof Error ? failure : new Error(String(failure));
};
