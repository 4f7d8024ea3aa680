import {ActivityIndicator, View} from 'react-native';
import {RetryNotice} from '../RetryNotice';

/** Covers a web page until there is something to see. */
export const PageLoading = () => (
  <View className="absolute inset-0 items-center justify-center bg-white">
    <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
  </View>
);

/** Covers a web page that could not be loaded. */
export const renderPageFailure = (retry: () => void) => (
  <View className="absolute inset-0 bg-white">
    <RetryNotice onRetry={retry} />
  </View>
);
