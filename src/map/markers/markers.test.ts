import {drawings, pinImage} from './imageNames';
import {images} from './images';
import {bubbleWidth, rankOf} from './pinLooks';
import {toFeatures} from './siteStyle';

it.each([
  [9, 36],
  [10, 42],
  [998, 42],
  [999, 50],
  [9998, 50],
  [9999, 56],
])('gives a count of %d a bubble %d wide', (count, width) => {
  expect(bubbleWidth(count)).toBe(width);
});

it.each([
  ['a favourite before what the host paid for', {isFavorite: true, subscriptionLevel: 40}, 'heart'],
  ['the best listing', {subscriptionLevel: 35}, 'crown'],
  ['a good listing', {subscriptionLevel: 30}, 'rosette'],
  ['a plain listing', {subscriptionLevel: 20}, undefined],
  ['a site without any of it', {}, undefined],
])('marks %s', (_, site, badge) => {
  expect(pinImage({type: 'camping', ...site})).toBe(badge ? `camping-${badge}` : 'camping');
});

it('lays selected pins above sights, and sights above sites', () => {
  expect(rankOf({id: 'poi-12', type: 'camping'})).toBe(23);
  expect(rankOf({id: 'poi-12', type: 'camping'}, true)).toBe(1022);
  expect(rankOf({id: 'sight-3', type: 'sight'})).toBe(139);
  expect(rankOf({id: 112, type: 'unheard-of'})).toBe(13);
});

it('lets a press find the pin that lies above the others', () => {
  const here = {latitude: 45.7, longitude: 4.8};
  const pins = ['route-end', 'camping', 'camperplace'].map((type) => ({id: type, type, ...here}));
  const {features} = toFeatures(pins, [], String);
  expect(features.at(-1)?.properties?.id).toBe('route-end');
});

it('has a file for phones of all that browsers draw', () => {
  expect(Object.keys(images).sort()).toEqual(Object.keys(drawings).sort());
});
