import type {Geolocation, Poi} from '@/api/apiV1/types.gen';
import {storePackage} from './storePackage';
import type {PackageRow} from './tables';

/** For tests. */
export const testCountry: PackageRow = {
  id: 7,
  lastUpdatedDate: '2030-06-01T12:00:00.000Z',
  name: 'Luxembourg',
  usedSpace: 0,
  tilesDir: '/tiles/7',
  photosDir: '/photos/7',
  boundingBox: '5.7239,49.4422,6.5341,50.1857,',
};

/** For tests: replaces the records of `testCountry`. */
export const storeTestCountry = (pois: readonly Poi[], places: readonly Geolocation[] = []) =>
  storePackage(testCountry, {places: places.length ? [places] : [], pois: [pois]});
