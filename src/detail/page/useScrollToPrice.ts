import {useRef} from 'react';
import type {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import type {AnimatedRef, SharedValue} from 'react-native-reanimated';
import {IS_IOS} from '@/core/platformFlags';

/** The place of the prices on the page, which the section with them fills in, and the way there for the booking bar. */
export function useScrollToPrice(
  page: AnimatedRef<Animated.ScrollView>,
  scrollY: SharedValue<number>,
) {
  const priceRef = useRef<View>(null);
  return {
    priceRef,
    scrollToPrice: () =>
      priceRef.current?.measureInWindow((_x, y) => {
        const roomForHeader = IS_IOS ? 120 : 70;
        page.current?.scrollTo({y: y - roomForHeader + scrollY.get()});
      }),
  };
}
