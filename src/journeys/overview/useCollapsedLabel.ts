import {useState} from 'react';
import {useWindowDimensions, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native';
import {useStableCallback} from '@/core/hooks/useStableCallback';

export type OverviewTab = 'discoverJourneys' | 'myJourneys';
export type OnScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** Who has scrolled down a list wants to read: the button over it loses its label, in each tab by itself. */
export function useCollapsedLabel(initialTab: OverviewTab) {
  const {height} = useWindowDimensions();
  const [activeTab, setActiveTab] = useState(initialTab);
  const [collapsed, setCollapsed] = useState({discoverJourneys: false, myJourneys: false});
  const onScroll = useStableCallback<Parameters<OnScroll>, void>(({nativeEvent}) => {
    const {contentOffset, layoutMeasurement} = nativeEvent;
    const isFar = contentOffset.y >= SHARE * (layoutMeasurement.height || height);
    setCollapsed((known) => (known[activeTab] === isFar ? known : {...known, [activeTab]: isFar}));
  });
  return {activeTab, setActiveTab, isCollapsed: collapsed[activeTab], onScroll};
}

/** Of what is seen of the list. */
const SHARE = 0.3;
