import {useEffect, useRef} from 'react';
import {View} from 'react-native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {TRButton} from './buttons/TRButton';
import {Paragraph} from './text/Paragraph';
import {useLoadErrorMessageId} from './useLoadErrorMessageId';

type Props = {
  /** Height that the page's controls cover at the top and the bottom. */
  padding?: {top: number; bottom: number};
  /** What couldn't be loaded. Without a connection, the notice says that instead. */
  text?: MessageId;
  onRetry: () => void;
};

/** Replaces content that couldn't be loaded. Also calls `onRetry` when the connection returns. */
export function RetryNotice({padding, text, onRetry}: Props) {
  const {formatMessage} = useIntl();
  const {isConnected} = useNetworkInfo();
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (isConnected && !wasConnected.current) onRetry();
    wasConnected.current = isConnected;
  }, [isConnected, onRetry]);
  return (
    <View
      className="absolute inset-0 items-center justify-center gap-4 px-8"
      style={padding && {paddingTop: padding.top, paddingBottom: padding.bottom}}
    >
      <Paragraph style={{textAlign: 'center'}}>{useLoadErrorMessageId(text)}</Paragraph>
      <TRButton
        variant="secondary"
        title={formatMessage('general.button.retry')}
        onPress={onRetry}
      />
    </View>
  );
}
