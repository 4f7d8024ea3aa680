import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';

/** Without its journey a screen has nothing to show. */
export function useLeaveWithout(isMissing: boolean) {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const leave = useStableCallback(() => {
    goBack();
    toast.show({type: 'error', text1: formatMessage('error.general')});
  });
  useEffect(() => {
    if (isMissing) leave();
  }, [isMissing, leave]);
}
