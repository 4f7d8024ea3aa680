import {formatDmsCoordinates, toDms} from './formatDmsCoordinates';

test.each([
  [52.3694, 'NS', `52° 22' 10" N`],
  [4.8936, 'EW', `4° 53' 37" E`],
  [-33.8568, 'NS', `33° 51' 24" S`],
  [-70.5, 'EW', `70° 30' 0" W`],
  [-0.25, 'EW', `0° 15' 0" W`],
  // With floating-point numbers, 4.1 - 4 is slightly less than six minutes.
  [4.1, 'EW', `4° 6' 0" E`],
  [9.9999, 'EW', `9° 59' 60" E`],
] as const)('formats %d (%s) as %s', (decimal, hemispheres, text) => {
  expect(formatDmsCoordinates(toDms(decimal, hemispheres))).toBe(text);
});
