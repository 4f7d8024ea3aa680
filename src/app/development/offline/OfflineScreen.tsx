import {useCallback, useEffect, useState} from 'react';
import {ScrollView} from 'react-native';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo, useUpdateNetworkMode} from '@/core/network/useNetworkInfo';
import {getAllPackages} from '@/offline/packages';
import type {PackageRow} from '@/offline/tables';
import {Text} from '@/ui/designSystem/Text';
import {Chip, Section} from '../parts';
import {Countries} from './Countries';
import {DriverComparison} from './DriverComparison';

/** For trying out how the app lives from the countries on the phone. */
export function OfflineScreen() {
  const {mode} = useNetworkInfo();
  const updateNetworkMode = useUpdateNetworkMode();
  const [packages, setPackages] = useState<PackageRow[]>([]);
  const readPackages = useCallback(() => getAllPackages().then(setPackages), []);
  useEffect(() => void readPackages(), [readPackages]);
  return (
    <ScrollView className="flex-1 bg-white" contentContainerClassName="gap-6 p-4">
      <Section title="Network mode">
        {[NetworkMode.ONLINE, NetworkMode.OFFLINE].map((each) => (
          <Chip key={each} isChosen={each === mode} onPress={() => updateNetworkMode(each)}>
            {each.toLowerCase()}
          </Chip>
        ))}
        <Text className="w-full">
          Take a country along at the end of this page, then go offline: the app lives from it.
        </Text>
      </Section>
      <DriverComparison packages={packages} />
      <Countries packages={packages} onChange={readPackages} />
    </ScrollView>
  );
}
