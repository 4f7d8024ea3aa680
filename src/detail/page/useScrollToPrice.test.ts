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
