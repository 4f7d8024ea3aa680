import {useRef} from 'react';
import type {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import type {AnimatedRef, SharedValue} from 'react-native-reanimated';
import {IS_IOS} from '@/core/platformFlags';

/** How long to wait for the sections above the prices to load. */
const FOLLOW_DURATION_MS = 3000;

/** Scrolls the page to its prices. Pass `priceRef` to the section that shows them. */
export function useScrollToPrice(
  page: AnimatedRef<Animated.ScrollView>,
  scrollY: SharedValue<number>,
) {
  const priceRef = useRef<View>(null);
  const followUntil = useRef(0);
  const scroll = () =>
    priceRef.current?.measureInWindow((_x, y) => {
      const roomForHeader = IS_IOS ? 120 : 70;
      page.current?.scrollTo({y: y - roomForHeader + scrollY.get()});
    });
  return {
    priceRef,
    scrollToPrice: () => {
      followUntil.current = Date.now() + FOLLOW_DURATION_MS;
      scroll();
    },
    /** For the scroll view: stays at the prices while sections above load, unless touched. */
    scrollViewProps: {
      onContentSizeChange: () => {
        if (Date.now() < followUntil.current) scroll();
      },
      onTouchStart: () => {
        followUntil.current = 0;
      },
    },
  };
}
