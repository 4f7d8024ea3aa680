import {ActivityIndicator, View} from 'react-native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {StatusCard} from '../StatusCard';

/** Covers a web page until there is something to see. */
export const PageLoading = () => (
  <View className="absolute inset-0 items-center justify-center bg-white">
    <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
  </View>
);

/** Covers a web page that could not be loaded. */
export function PageFailure() {
  const {isConnected} = useNetworkInfo();
  return (
    <View className="absolute inset-0 bg-white p-4">
      <StatusCard
        type="error"
        title={isConnected === false ? 'error.connection' : 'error.general'}
        addTopPadding={false}
      />
    </View>
  );
}
