import {ActivityIndicator, View} from 'react-native';

/** Shown in place of a screen that isn't ready. */
export const LoadingScreen = () => (
  <View className="flex-1 items-center justify-center bg-white">
    <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
  </View>
);
