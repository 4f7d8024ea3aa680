import {renderHook} from '@testing-library/react-native';
import * as platformFlags from '@/core/platformFlags';
import {useScrollToPrice} from './useScrollToPrice';

test.each([
  ['Android', false, 1130],
  ['an iPhone', true, 1080],
])('the prices come to stand clear of the header on %s', (_, isIos, y) => {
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

test('prices that are pushed on are followed until the traveller scrolls', () => {
  const scrollTo = jest.fn();
  const page = {current: {scrollTo}} as never;
  const {result} = renderHook(() => useScrollToPrice(page, {get: () => 0} as never));
  const {priceRef, scrollToPrice, followPrice} = result.current;
  // Pressed before the section with the prices has mounted.
  scrollToPrice();
  let top = 500;
  priceRef.current = {
    measureInWindow: (report: (x: number, y: number) => void) => report(0, top),
  } as never;
  followPrice.onContentSizeChange();
  top = 900;
  followPrice.onContentSizeChange();
  expect(scrollTo.mock.calls).toEqual([[{y: 380}], [{y: 780}]]);

  followPrice.onTouchStart();
  followPrice.onContentSizeChange();
  expect(scrollTo).toHaveBeenCalledTimes(2);
});
