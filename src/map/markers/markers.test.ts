import {svgImages, getPinImageName} from './imageNames';
import {images} from './images';
import {getBubbleWidth, getRank} from './pinStyles';
import {toFeatures} from './siteStyle';

it.each([
  [9, 36],
  [10, 42],
  [998, 42],
  [999, 50],
  [9998, 50],
  [9999, 56],
])('draws a cluster of %d sites as a bubble of width %d', (count, width) => {
  expect(getBubbleWidth(count)).toBe(width);
});

it.each([
  ['a favourite with a paid listing', {isFavorite: true, subscriptionLevel: 40}, 'heart'],
  ['the best listing', {subscriptionLevel: 35}, 'crown'],
  ['a good listing', {subscriptionLevel: 30}, 'rosette'],
  ['a plain listing', {subscriptionLevel: 20}, undefined],
  ['a site without a listing level', {}, undefined],
])('chooses the badge of %s', (_, site, badge) => {
  expect(getPinImageName({type: 'camping', ...site})).toBe(badge ? `camping-${badge}` : 'camping');
});

it('draws selected pins above sights, and sights above sites', () => {
  expect(getRank({id: 'poi-12', type: 'camping'})).toBe(23);
  expect(getRank({id: 'poi-12', type: 'camping'}, true)).toBe(1022);
  expect(getRank({id: 'sight-3', type: 'sight'})).toBe(139);
  expect(getRank({id: 112, type: 'unheard-of'})).toBe(13);
});

it('puts the topmost pin last, so that presses find it', () => {
  const here = {latitude: 45.7, longitude: 4.8};
  const pins = ['route-end', 'camping', 'camperplace'].map((type) => ({id: type, type, ...here}));
  const {features} = toFeatures(pins, [], String);
  expect(features.at(-1)?.properties?.id).toBe('route-end');
});

it('has an image file for everything that browsers draw', () => {
  expect(Object.keys(images).sort()).toEqual(Object.keys(svgImages).sort());
});
