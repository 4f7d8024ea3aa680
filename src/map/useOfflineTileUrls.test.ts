import type {PackageStateItem} from '@/offline/packageState';
import {findTileUrls} from './useOfflineTileUrls';

const country = (id: number, boundingBox: string, isDownloaded = true): PackageStateItem => ({
  id,
  boundingBox,
  isDownloaded,
  name: '',
  lastUpdatedDate: '',
  tilesDir: `/data/tiles/${id}`,
});
const norway = country(1, '4.5,57.9,31.2,71.2,');
const luxembourg = country(2, '5.7,49.4,6.5,50.2,');
const notYet = country(3, '6,49,7,50,', false);
const urls = (...ids: number[]) => ids.map((id) => `file:///data/tiles/${id}/{z}/{x}/{y}.png`);

it.each([
  ['of the nearest country first', {latitude: 50, longitude: 6}, [2, 1]],
  // With its mean latitude as centre, Norway would be nearer. On a map its centre is further north.
  ['by distance from the centre that the map shows', {latitude: 57.8, longitude: 9.4}, [2, 1]],
  ['in the given order without a position', undefined, [1, 2]],
])('returns the tile URLs %s', (_, point, ids) => {
  expect(findTileUrls([norway, luxembourg, notYet], point)).toEqual(urls(...ids));
});
