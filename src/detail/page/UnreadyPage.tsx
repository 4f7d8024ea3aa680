import {useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {letsTouchesThrough} from '@/ui/letsTouchesThrough';
import {SliderButtons} from '@/ui/media/SliderButtons';
import {RetryNotice} from '@/ui/RetryNotice';

type Props = {isLoading: boolean; retry: () => Promise<unknown>; goBack: () => void};

/** Shown while a site's page loads or after it failed. The back button is where the page has it. */
export function UnreadyPage({isLoading, retry, goBack}: Props) {
  const {top} = useSafeAreaInsets();
  const [isTrying, setTrying] = useState(false);
  const tryAgain = useStableCallback(async () => {
    setTrying(true);
    await retry();
    setTrying(false);
  });
  return (
    <View className="flex-1 justify-center bg-ui-surface-container">
      {isLoading || isTrying ? (
        <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
      ) : (
        <RetryNotice onRetry={tryAgain} />
      )}
      <View className="absolute inset-x-3 bottom-0" style={[letsTouchesThrough, {top: top + 12}]}>
        <SliderButtons onBack={goBack} />
      </View>
    </View>
  );
}
