import {View} from 'react-native';
import {StatusCard} from '@/ui/StatusCard';

/** The notice in place of a screen that needs the network. */
export const UnavailableOfflineScreen = () => (
  <View className="flex-1 items-center bg-white px-4 pt-4">
    <StatusCard type="error" title="error.connection" addTopPadding={false} />
  </View>
);
