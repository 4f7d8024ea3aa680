import {renderHook} from '@testing-library/react-native';
import * as platformFlags from '@/core/platformFlags';
import {useScrollToPrice} from './useScrollToPrice';

test.each([
  ['Android', false, 1130],
  ['an iPhone', true, 1080],
])('scrolls the prices to below the header on %s', (_, isIos, y) => {
  jest.replaceProperty(platformFlags, 'IS_IOS', isIos);
  const scrollTo = jest.fn();
  const page = {current: {scrollTo}} as never;
  const {result} = renderHook(() => useScrollToPrice(page, {get: () => 300} as never));
  result.current.scrollToPrice();
  expect(scrollTo).not.toHaveBeenCalled();

  const measureInWindow = (report: (x: number, y: number) => void) => report(12, 900);
  result.current.priceRef.current = {measureInWindow} as never;
  result.current.scrollToPrice();
  expect(scrollTo).toHaveBeenCalledWith({y});
});

test('keeps the prices in view while the content grows, until the traveller scrolls', () => {
  const scrollTo = jest.fn();
  const page = {current: {scrollTo}} as never;
  const {result} = renderHook(() => useScrollToPrice(page, {get: () => 0} as never));
  const {priceRef, scrollToPrice, scrollViewProps} = result.current;
  // Pressed before the section with the prices has mounted.
  scrollToPrice();
  let top = 500;
  priceRef.current = {
    measureInWindow: (report: (x: number, y: number) => void) => report(0, top),
  } as never;
  scrollViewProps.onContentSizeChange();
  top = 900;
  scrollViewProps.onContentSizeChange();
  expect(scrollTo.mock.calls).toEqual([[{y: 380}], [{y: 780}]]);

  scrollViewProps.onTouchStart();
  scrollViewProps.onContentSizeChange();
  expect(scrollTo).toHaveBeenCalledTimes(2);
});
