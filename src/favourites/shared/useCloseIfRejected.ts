import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {isNotFound, isRejectedByService} from '@/api/unwrapResponse';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';

/** If the service refuses a shared list, tells the traveller so and closes the screen. */
export function useCloseIfRejected(error?: Error) {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const close = useStableCallback(() => {
    const message = isNotFound(error)
      ? 'share.favorites.list.not.found'
      : 'auth.error.genericError';
    toast.show({type: 'error', text1: formatMessage(message)});
    goBack();
  });
  const isRejected = isRejectedByService(error);
  useEffect(() => {
    if (isRejected) close();
  }, [isRejected, close]);
}
