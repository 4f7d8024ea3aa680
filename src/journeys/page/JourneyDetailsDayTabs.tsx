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

/** One tab for each stop. Rendered in the page, and again in the header that covers them later. */
export function JourneyDetailsDayTabs({dayLabels, useSelection, onTabPress, ref}: Props) {
  // Deferred, so that scrolling stays smooth.
  const selected = useDeferredValue(useSelection().selected);
  return <TabStrip ref={ref} labels={dayLabels} selected={selected} onPress={onTabPress} />;
}
