import {useState} from 'react';
import {isRejectedByService, ServiceError} from '@/api/unwrapResponse';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {failureTexts, type FailureMessage} from './failureTexts';
import {UnsentError} from './queue/UnsentError';

type Options<Args extends unknown[]> = {
  /** Replaces the usual toast. `text` is the general error message for this change. */
  onFailure?: (failure: unknown, text: string) => void;
  /**
   * Called when a request fails without a refusal: the service may have made the change anyway.
   * Fetches the current data. If it resolves with true, the change was made and no error is shown.
   */
  refetch?: (...args: Args) => void | Promise<boolean>;
};

/** For a request that changes something. If it fails, this shows a toast and returns undefined. */
export function useMutation<Args extends unknown[], Result>(
  message: FailureMessage,
  sendRequest: (...args: Args) => Promise<Result>,
  {onFailure, refetch}: Options<Args> = {},
) {
  const {formatMessage} = useIntl();
  const showFailure = useShowFailure(message);
  const [running, setRunning] = useState(0);
  /** @unused so far: toasts tell travellers about failures. */
  const [error, setError] = useState<Error | null>(null);
  const run = useStableCallback(async (...args: Args) => {
    setRunning((count) => count + 1);
    setError(null);
    try {
      return await sendRequest(...args);
    } catch (failure) {
      if (!isRejectedByService(failure) && (await refetch?.(...args))) return undefined;
      (onFailure ?? showFailure)(failure, formatMessage(failureTexts[message]));
      setError(toError(message, failure));
      return undefined;
    } finally {
      setRunning((count) => count - 1);
    }
  });
  return [run, {isLoading: running > 0, error}] as const;
}

/** Logs a failure and shows a toast with the service's reason, or else a general message. */
export function useShowFailure(message: FailureMessage) {
  const {formatMessage} = useIntl();
  return useStableCallback((failure: unknown) => {
    const reason = failure instanceof ServiceError ? failure.reason : undefined;
    log.error(`${message}:`, reason?.code ?? failure);
    if (failure instanceof UnsentError) {
      toast.show({text1: formatMessage('journeys.unsent.kept')});
      return;
    }
    const text1 = reason?.message || formatMessage(failureTexts[message]);
    toast.show({type: 'error', text1, text2: reason?.details ?? ''});
  });
}

/** The service's message is meant for the user. Callers get a general error instead. */
export const toError = (message: string, failure: unknown) => {
  if (failure instanceof ServiceError) return new Error(message, {cause: failure});
  return failure instanceof Error ? failure : new Error(String(failure));
};
