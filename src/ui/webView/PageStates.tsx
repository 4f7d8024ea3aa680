import {ActivityIndicator, View} from 'react-native';
import {StatusCard} from '../StatusCard';
import {useLoadErrorMessageId} from '../useLoadErrorMessageId';

/** Covers a web page until there is something to see. */
export const PageLoading = () => (
  <View className="absolute inset-0 items-center justify-center bg-white">
    <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
  </View>
);

/** Covers a web page that could not be loaded. */
export const PageFailure = () => (
  <View className="absolute inset-0 bg-white p-4">
    <StatusCard type="error" title={useLoadErrorMessageId()} addTopPadding={false} />
  </View>
);
