import {View} from 'react-native';
import {RetryNotice} from '@/ui/RetryNotice';

/** Stands in a list that could not be loaded. */
export const ListFailure = ({onRetry}: {onRetry: () => void}) => (
  <View className="h-48">
    <RetryNotice onRetry={onRetry} />
  </View>
);
