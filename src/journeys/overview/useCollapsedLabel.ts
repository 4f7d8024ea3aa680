import {useState} from 'react';
import {useWindowDimensions, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native';
import {useStableCallback} from '@/core/hooks/useStableCallback';

export type OverviewTab = 'discoverJourneys' | 'myJourneys';
export type OnScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** Hides the label of the floating button after scrolling down, separately for each tab. */
export function useCollapsedLabel(initialTab: OverviewTab) {
  const {height} = useWindowDimensions();
  const [activeTab, setActiveTab] = useState(initialTab);
  const [collapsed, setCollapsed] = useState({discoverJourneys: false, myJourneys: false});
  const onScroll = useStableCallback<Parameters<OnScroll>, void>(({nativeEvent}) => {
    const {contentOffset, layoutMeasurement} = nativeEvent;
    const isScrolledFar = contentOffset.y >= COLLAPSE_RATIO * (layoutMeasurement.height || height);
    setCollapsed((known) =>
      known[activeTab] === isScrolledFar ? known : {...known, [activeTab]: isScrolledFar},
    );
  });
  return {activeTab, setActiveTab, isCollapsed: collapsed[activeTab], onScroll};
}

/** Scrolling further than this part of the list's visible height hides the label. */
const COLLAPSE_RATIO = 0.3;
