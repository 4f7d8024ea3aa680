import {useRef} from 'react';
import type {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import type {AnimatedRef, SharedValue} from 'react-native-reanimated';
import {IS_IOS} from '@/core/platformFlags';

/** How long what lies above the prices may take to load. */
const SETTLING_MS = 3000;

/** The place of the prices on the page, which the section with them fills in, and the way there for the booking bar. */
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
      followUntil.current = Date.now() + SETTLING_MS;
      scroll();
    },
    /** For the page: sections that come late push the prices on, and travellers may scroll on themselves. */
    followPrice: {
      onContentSizeChange: () => {
        if (Date.now() < followUntil.current) scroll();
      },
      onTouchStart: () => {
        followUntil.current = 0;
      },
    },
  };
}
