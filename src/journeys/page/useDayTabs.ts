import {useEffect, useRef, useState} from 'react';
import type {ScrollView, View} from 'react-native';
import type {AnimatedRef, SharedValue} from 'react-native-reanimated';
import {create} from 'zustand';

export type TabSelection = ReturnType<typeof useDayTabs>['useSelection'];

type Measures = {
  /** Above the page: the status bar. */
  top: number;
  /** Of what lies over the page: the header and the tabs. */
  cover: number;
  /** How far the page is scrolled. Its last event may come only when another screen covers it, and say 0. */
  scrollY: Pick<SharedValue<number>, 'get'>;
};

/** One tab a stop: the pressed one scrolls the page there, and the scrolled page selects its tab. */
export function useDayTabs(scroll: AnimatedRef<ScrollView>, {top, cover, scrollY}: Measures) {
  const tabsRef = useRef<View>(null);
  const destinationRefs = useRef<(View | null)[]>([]);
  const positions = useRef<number[]>([]);
  const pressed = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Apart from the page, which would be drawn anew with each stop that is scrolled by.
  const [useSelection] = useState(() => create(() => ({selected: 0})));
  const select = (selected: number) => {
    if (useSelection.getState().selected !== selected) useSelection.setState({selected});
  };
  const [tabsY, setTabsY] = useState(0);
  useEffect(() => () => clearTimeout(pressed.current), []);

  /** Nothing while another screen covers the page: browsers measure its views as nothing then. */
  const find = (view: View | null, use: (y: number) => void) =>
    view?.measureInWindow((_x, y, _width, height) => height && use(y - top + scrollY.get()));

  /** For a page that has changed its height. */
  const measure = () => {
    find(tabsRef.current, setTabsY);
    const starts: number[] = [];
    const views = destinationRefs.current.filter((view) => !!view);
    views.forEach((view, index) =>
      find(view, (y) => {
        starts[index] = y;
        if (index < views.length - 1) return;
        positions.current = starts;
        follow(scrollY.get());
      }),
    );
  };
  const follow = (y: number) => {
    if (pressed.current) return;
    const reached = y + Math.max(cover, MARGIN - top + 1);
    select(
      Math.max(
        positions.current.findLastIndex((start) => reached >= start),
        0,
      ),
    );
  };
  const press = (index: number) => {
    clearTimeout(pressed.current);
    // The tabs in between would light up on the way.
    pressed.current = setTimeout(() => (pressed.current = undefined), 600);
    select(index);
    find(destinationRefs.current[index] ?? null, (y) =>
      scroll.current?.scrollTo({y: y + top - MARGIN, animated: true}),
    );
  };
  return {tabsRef, destinationRefs, tabsY, useSelection, measure, follow, press};
}

/** Between the top of the window and the chosen stop, which has to count as reached there. */
const MARGIN = 160;
