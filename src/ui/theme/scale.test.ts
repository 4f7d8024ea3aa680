import {Dimensions} from 'react-native';

const loadScaleFor = (width: number, height: number) => {
  let scale!: typeof import('./scale');
  jest.isolateModules(() => {
    const {Dimensions: fresh} = require('react-native') as {Dimensions: typeof Dimensions};
    fresh.set({window: {width, height, scale: 2, fontScale: 1}});
    scale = require('./scale');
  });
  return scale;
};

it.each([
  ['the design window', 375, 667, 17, 18, 24],
  ['a large phone', 414, 896, 18.768, 24.18, 25.248],
  ['a large phone started in landscape', 896, 414, 18.768, 24.18, 25.248],
  ['a small phone', 360, 640, 16.32, 17.271, 23.52],
])('scales for %s', (_, width, height, horizontal, vertical, moderate) => {
  const {horizontalScale, verticalScale, moderateScale} = loadScaleFor(width, height);
  expect(horizontalScale(17)).toBeCloseTo(horizontal, 3);
  expect(verticalScale(18)).toBeCloseTo(vertical, 2);
  expect(moderateScale(24)).toBeCloseTo(moderate, 3);
});

it('applies the factor that is given to `moderateScale`', () => {
  const {horizontalScale, moderateScale} = loadScaleFor(414, 896);
  expect(moderateScale(17, 0)).toBe(17);
  expect(moderateScale(17, 1)).toBeCloseTo(horizontalScale(17), 10);
});
