import type {ReactNode} from 'react';
import {View, type LayoutChangeEvent} from 'react-native';
import Animated, {useAnimatedStyle, type SharedValue} from 'react-native-reanimated';
import {AnimatedHeader} from '@/ui/overlays/AnimatedHeader';
import {HeaderItems} from '@/ui/overlays/HeaderItems';
import {EditDetailsButton} from './EditDetailsButton';
import {useJourney} from './JourneyContext';
import type {PageActions} from './usePageActions';

type Props = {
  actions: PageActions;
  scrollY: SharedValue<number>;
  /** The scroll offset at which this header covers the tabs of the page. */
  tabsPinnedAt: number;
  tabsHeight: number;
  /** Called for the row with the title. */
  onLayout: (event: LayoutChangeEvent) => void;
  /** A copy of the page's tabs, shown while this header covers them. */
  children: ReactNode;
};

/** Appears when the hero with its buttons scrolls out of sight. */
export function JourneyHeader({
  actions,
  scrollY,
  tabsPinnedAt,
  tabsHeight,
  onLayout,
  children,
}: Props) {
  const {journey, editMode} = useJourney();
  const tabs = useAnimatedStyle(() => {
    const isPinned = tabsPinnedAt > 0 && scrollY.get() >= tabsPinnedAt;
    return {height: isPinned ? tabsHeight : 0, visibility: isPinned ? 'visible' : 'hidden'};
  });
  return (
    <AnimatedHeader scrollY={scrollY}>
      <View onLayout={onLayout}>
        <HeaderItems
          title={journey.name ?? ''}
          goBack={actions.goBack}
          handleShare={editMode ? undefined : actions.share}
          handleFavourite={editMode ? undefined : actions.toggleFavorite}
          isFav={actions.isFav}
        >
          {editMode && <EditDetailsButton />}
        </HeaderItems>
      </View>
      <Animated.View className="overflow-hidden" style={tabs}>
        {children}
      </Animated.View>
    </AnimatedHeader>
  );
}
