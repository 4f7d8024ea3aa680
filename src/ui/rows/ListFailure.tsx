import {View} from 'react-native';
import {RetryNotice} from '../RetryNotice';

/** Takes the place of rows that couldn't be loaded. */
export const ListFailure = ({onRetry}: {onRetry: () => void}) => (
  <View role="alert" className="h-48">
    <RetryNotice onRetry={onRetry} />
  </View>
);
