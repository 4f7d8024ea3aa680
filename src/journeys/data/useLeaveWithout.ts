import {useCallback} from 'react';
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';
import {useFailureText} from '@/ui/useFailureText';

/** Without its journey a screen has nothing to show. It waits for its turn: with another screen above it, that one would close. */
export function useLeaveWithout(isMissing: boolean) {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const reason = useFailureText();
  const leave = useStableCallback(() => {
    goBack();
    toast.show({type: 'error', text1: formatMessage(reason)});
  });
  useFocusEffect(
    useCallback(() => {
      if (isMissing) leave();
    }, [isMissing, leave]),
  );
}
