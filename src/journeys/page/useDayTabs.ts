import {useEffect, useRef, useState} from 'react';
import type {ScrollView, View} from 'react-native';
import type {AnimatedRef, SharedValue} from 'react-native-reanimated';
import {create} from 'zustand';

export type TabSelection = ReturnType<typeof useDayTabs>['useSelection'];

type Measures = {
  /** The height of the status bar above the page. */
  top: number;
  /** The height of the header and tabs that cover the top of the page. */
  coveredTop: number;
  /** The scroll offset. Scroll events aren't reliable: the last one may arrive late with 0. */
  scrollY: Pick<SharedValue<number>, 'get'>;
};

/** One tab for each stop. A press scrolls to the stop, and scrolling selects the tab. */
export function useDayTabs(scroll: AnimatedRef<ScrollView>, {top, coveredTop, scrollY}: Measures) {
  const tabsRef = useRef<View>(null);
  const destinationRefs = useRef<(View | null)[]>([]);
  const positions = useRef<number[]>([]);
  const ignoreScrollTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A store, because with state the whole page would re-render at each stop while scrolling.
  const [useSelection] = useState(() => create(() => ({selected: 0})));
  const select = (selected: number) => {
    if (useSelection.getState().selected !== selected) useSelection.setState({selected});
  };
  const [tabsY, setTabsY] = useState(0);
  useEffect(() => () => clearTimeout(ignoreScrollTimer.current), []);

  /** Does nothing while another screen covers the page: browsers then measure a height of 0. */
  const measureOffset = (view: View | null, use: (y: number) => void) =>
    view?.measureInWindow((_x, y, _width, height) => height && use(y - top + scrollY.get()));

  /** Has to be called when the height of the page changes. */
  const measure = () => {
    measureOffset(tabsRef.current, setTabsY);
    const starts: number[] = [];
    const views = destinationRefs.current.filter((view) => !!view);
    views.forEach((view, index) =>
      measureOffset(view, (y) => {
        starts[index] = y;
        if (index < views.length - 1) return;
        positions.current = starts;
        followScroll(scrollY.get());
      }),
    );
  };
  const followScroll = (y: number) => {
    if (ignoreScrollTimer.current) return;
    const reached = y + Math.max(coveredTop, MARGIN - top + 1);
    select(
      Math.max(
        positions.current.findLastIndex((start) => reached >= start),
        0,
      ),
    );
  };
  const pressTab = (index: number) => {
    clearTimeout(ignoreScrollTimer.current);
    // Ignore scroll events for now. Otherwise each tab in between would be selected for a moment.
    ignoreScrollTimer.current = setTimeout(() => (ignoreScrollTimer.current = undefined), 600);
    select(index);
    measureOffset(destinationRefs.current[index] ?? null, (y) =>
      scroll.current?.scrollTo({y: y + top - MARGIN, animated: true}),
    );
  };
  return {
    tabsRef,
    destinationRefs,
    tabsY,
    useSelection,
    measure,
    followScroll,
    pressTab,
  };
}

/**
 * A press on a tab scrolls its stop to this distance from the top of the window. There,
 * `followScroll` has to treat the stop as reached.
 */
const MARGIN = 160;
