import type {ScrollView, View} from 'react-native';
import {act, renderHook} from '@testing-library/react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import {useDayTabs} from './useDayTabs';

test.each([
  {phone: 'with a status bar', top: 47, coveredTop: 108},
  {phone: 'without one', top: 0, coveredTop: 108},
  {phone: 'with large letters', top: 0, coveredTop: 190},
])('keeps a pressed tab selected after scrolling to its stop, $phone', ({top, coveredTop}) => {
  jest.useFakeTimers();
  let offset = 0;
  let height = 700;
  const scrollTo = ({y}: {y: number}) => (offset = y);
  const scroll = {current: {scrollTo}} as unknown as AnimatedRef<ScrollView>;
  const {result} = renderHook(() => {
    const tabs = useDayTabs(scroll, {top, coveredTop, scrollY: {get: () => offset}});
    return {...tabs, ...tabs.useSelection()};
  });
  const tabs = () => result.current;
  const starts = [400, 1200, 2000];
  tabs().destinationRefs.current = starts.map(
    (start) =>
      ({measureInWindow: (tell) => tell(0, height && top + start - offset, 366, height)}) as View,
  );
  act(() => tabs().measure());

  act(() => {
    tabs().pressTab(1);
    jest.runAllTimers();
    // The last scroll event of a long scroll animation.
    tabs().followScroll(offset);
  });
  expect(tabs().selected).toBe(1);
  act(() => tabs().followScroll(offset - 400));
  expect(tabs().selected).toBe(0);

  // Another screen covers the page and closes again.
  height = 0;
  act(() => tabs().measure());
  act(() => tabs().followScroll(0));
  height = 700;
  act(() => tabs().measure());
  expect(tabs().selected).toBe(1);
  jest.useRealTimers();
});
