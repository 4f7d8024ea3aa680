import {useRef} from 'react';
import type {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import type {AnimatedRef, SharedValue} from 'react-native-reanimated';
import {IS_IOS} from '@/core/platformFlags';

/** How far below the top of the window the prices come to stand: clear of the header. */
const ROOM_ABOVE = IS_IOS ? 120 : 70;

/** The place of the prices on the page, which the section with them fills in, and the way there. */
export function useScrollToPrice(
  page: AnimatedRef<Animated.ScrollView>,
  scrollY: SharedValue<number>,
) {
  const priceRef = useRef<View>(null);
  return {
    priceRef,
    scrollToPrice: () =>
      priceRef.current?.measureInWindow((_x, y) =>
        page.current?.scrollTo({y: y - ROOM_ABOVE + scrollY.get()}),
      ),
  };
}
