import {kmToZoomLevel, roundHalf, zoomLeveltoKm} from './zoomLevels';

it.each([
  [10.2, 10],
  [10.25, 10.5],
  [10.74, 10.5],
  [10.75, 11],
  [-0.25, -0.5],
])('rounds %d to the half %d', (x, half) => expect(roundHalf(x)).toBe(half));

it.each([
  [49.8, 10.5],
  [5, 13],
  [20_000, 2],
  [750, undefined],
  [NaN, 2],
])('shows %d km at zoom %s', (km, zoom) => expect(kmToZoomLevel(km)).toBe(zoom));

it.each([
  [10.3, '50km'],
  [12.4, '15km'],
  [1, '10000km'],
  [18, '10km'],
  [9.5, undefined],
  [NaN, '10km'],
])('searches at zoom %d within %s', (zoom, km) => expect(zoomLeveltoKm(zoom)).toBe(km));
