import {useEffect, useRef} from 'react';
import {View} from 'react-native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {Paragraph} from '@/ui/text/Paragraph';
import type {EdgePadding} from './mapState';

type Props = {padding: EdgePadding; onRetry: () => void};

/** Stands where the map would be, and leaves by itself when the phone is connected again. */
export function MapFailure({padding, onRetry}: Props) {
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
      style={{
        paddingTop: padding.top,
        paddingBottom: padding.bottom,
      }}
    >
      <Paragraph style={{textAlign: 'center'}}>
        {isConnected === false ? 'error.connection' : 'error.general'}
      </Paragraph>
      <TRButton
        variant="secondary"
        title={formatMessage('general.button.retry')}
        onPress={onRetry}
      />
    </View>
  );
}
