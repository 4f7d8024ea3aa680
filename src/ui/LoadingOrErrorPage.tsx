import {useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {MessageId} from '@/i18n/messageIds';
import {pointerEventsBoxNone} from './pointerEventsBoxNone';
import {SliderButtons} from './media/SliderButtons';
import {RetryNotice} from './RetryNotice';
import {Paragraph} from './text/Paragraph';

type Props = {
  goBack: () => void;
  /** Only given if loading has failed. */
  retry?: () => unknown;
  /** Given if a retry can't help, because there is nothing to load. */
  finalError?: MessageId;
};

/**
 * Shown while a page loads or after it failed. The back button has the same position as on the
 * loaded page.
 */
export function LoadingOrErrorPage({goBack, retry, finalError}: Props) {
  const {top} = useSafeAreaInsets();
  const [isTrying, setTrying] = useState(false);
  const tryAgain = useStableCallback(async () => {
    setTrying(true);
    await retry?.();
    setTrying(false);
  });
  return (
    <View className="flex-1 justify-center bg-ui-surface-container">
      {finalError ? (
        <Paragraph style={{textAlign: 'center', marginHorizontal: 32}}>{finalError}</Paragraph>
      ) : retry && !isTrying ? (
        <RetryNotice onRetry={tryAgain} />
      ) : (
        <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
      )}
      <View className="absolute inset-x-3 bottom-0" style={[pointerEventsBoxNone, {top: top + 12}]}>
        <SliderButtons onBack={goBack} />
      </View>
    </View>
  );
}
