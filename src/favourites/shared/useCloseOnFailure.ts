import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {ServiceError} from '@/api/unwrapResponse';
import {useErrorSinceMount} from '@/core/hooks/useErrorSinceMount';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';

/** Tells the traveller why a shared list can't be shown, and closes it. */
export function useCloseOnFailure(error?: Error) {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const close = useStableCallback((failure: Error) => {
    const isGone = failure instanceof ServiceError && failure.status === 404;
    const message = isGone ? 'share.favorites.list.not.found' : 'auth.error.genericError';
    toast.show({type: 'error', text1: formatMessage(message)});
    goBack();
  });
  const newError = useErrorSinceMount(error);
  useEffect(() => {
    if (newError) close(newError);
  }, [newError, close]);
}
