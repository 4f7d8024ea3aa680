import {useRef, useState} from 'react';
import type {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import {useAnimatedRef, useScrollOffset} from 'react-native-reanimated';
import {TAB, type Tab} from './tabs';

/**
 * The chosen tab of a page, whose bar comes to the top of the screen with every choice, or as far below
 * it as `offset` says. `scroll` is for the `RoutePage`, `bar` for its `ScrollableTabBar`.
 */
export function useTabs(offset = 0) {
  const [selectedTab, setSelectedTab] = useState<Tab>(TAB.OVERVIEW);
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const bar = useRef<View>(null);
  const scrollY = useScrollOffset(scroll);
  const onTabChange = (tab: Tab) => {
    setSelectedTab(tab);
    // The content of the new tab may be longer, and so reach further up.
    requestAnimationFrame(() =>
      bar.current?.measureInWindow((_x, y) =>
        scroll.current?.scrollTo({y: y + scrollY.get() - offset}),
      ),
    );
  };
  return {selectedTab, onTabChange, scroll, bar};
}
