import {ScrollView} from 'react-native';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo, useUpdateNetworkMode} from '@/core/network/useNetworkInfo';
import {usePackages} from '@/offline/usePackages';
import {Text} from '@/ui/designSystem/Text';
import {Chip, Section} from '../parts';
import {DriverComparison} from './DriverComparison';

/** To test the app with downloaded countries only. */
export function OfflineScreen() {
  const {mode} = useNetworkInfo();
  const updateNetworkMode = useUpdateNetworkMode();
  const packages = usePackages().filter(({isDownloaded}) => isDownloaded);
  return (
    <ScrollView className="flex-1 bg-white" contentContainerClassName="gap-6 p-4">
      <Section title="Network mode">
        {[NetworkMode.ONLINE, NetworkMode.OFFLINE].map((each) => (
          <Chip key={each} isChosen={each === mode} onPress={() => updateNetworkMode(each)}>
            {each.toLowerCase()}
          </Chip>
        ))}
        <Text className="w-full">
          Download a country under Account → Offline locations, then go offline: the app lives from
          it.
        </Text>
      </Section>
      <DriverComparison packages={packages} />
    </ScrollView>
  );
}
