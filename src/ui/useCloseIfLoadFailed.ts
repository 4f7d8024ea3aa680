import {useCallback} from 'react';
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {toast} from './toast';
import {useLoadErrorMessageId} from './useLoadErrorMessageId';

/**
 * Closes the screen with an error toast if its data can't be loaded. Waits until the screen is
 * focused: if another screen lies on top, `goBack` would close that one. Without a connection, the
 * toast says that instead of `text`.
 */
export function useCloseIfLoadFailed(hasLoadFailed: boolean, text?: MessageId) {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const reason = useLoadErrorMessageId(text);
  const close = useStableCallback(() => {
    goBack();
    toast.show({type: 'error', text1: formatMessage(reason)});
  });
  useFocusEffect(
    useCallback(() => {
      if (hasLoadFailed) close();
    }, [hasLoadFailed, close]),
  );
}
