import {ActivityIndicator, View} from 'react-native';

/** Stands in for a screen that can't show yet. */
export const Waiting = () => (
  <View className="flex-1 items-center justify-center bg-white">
    <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
  </View>
);
