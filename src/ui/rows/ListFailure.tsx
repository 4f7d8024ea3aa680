import {View} from 'react-native';
import {RetryNotice} from '@/ui/RetryNotice';

export const ListFailure = ({onRetry}: {onRetry: () => void}) => (
  <View className="h-48">
    <RetryNotice onRetry={onRetry} />
  </View>
);
