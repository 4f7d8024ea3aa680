import {View} from 'react-native';
import {useIsOfflineDespiteConnection} from '@/core/network/useNetworkInfo';
import {StatusCard} from '@/ui/StatusCard';

/** The notice in place of a screen that needs the network. */
export function UnavailableOfflineScreen() {
  const title = useIsOfflineDespiteConnection() ? 'error.offlineMode' : 'error.connection';
  return (
    <View className="flex-1 items-center bg-white px-4 pt-4">
      <StatusCard type="error" title={title} addTopPadding={false} />
    </View>
  );
}
