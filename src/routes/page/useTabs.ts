import {useRef, useState} from 'react';
import type {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import {useAnimatedRef, useScrollOffset} from 'react-native-reanimated';
import {TAB, type Tab} from './tabs';

/**
 * The selected tab of a page. Each selection scrolls the tab bar to the top of the screen, or to
 * `offset` points below it. Pass `scroll` to `RoutePage` and `bar` to `ScrollableTabBar`.
 */
export function useTabs(offset = 0) {
  const [selectedTab, setSelectedTab] = useState<Tab>(TAB.OVERVIEW);
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const bar = useRef<View>(null);
  const scrollY = useScrollOffset(scroll);
  const onTabChange = (tab: Tab) => {
    setSelectedTab(tab);
    // Wait for the new tab to render: with less content, the page can't scroll far enough.
    requestAnimationFrame(() =>
      bar.current?.measureInWindow((_x, y) =>
        scroll.current?.scrollTo({y: y + scrollY.get() - offset}),
      ),
    );
  };
  return {selectedTab, onTabChange, scroll, bar};
}
