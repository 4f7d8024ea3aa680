import {useDeferredValue, type Ref} from 'react';
import type {View} from 'react-native';
import {TabStrip} from '@/ui/tabs/TabStrip';
import type {TabSelection} from './useDayTabs';

type Props = {
  dayLabels: readonly string[];
  useSelection: TabSelection;
  onTabPress: (index: number) => void;
  ref?: Ref<View>;
};

/** One tab a stop. They stand in the page, and below its header once that covers them. */
export function JourneyDetailsDayTabs({dayLabels, useSelection, onTabPress, ref}: Props) {
  // While the page is flung, its frames come first.
  const selected = useDeferredValue(useSelection().selected);
  return <TabStrip ref={ref} labels={dayLabels} selected={selected} onPress={onTabPress} />;
}
