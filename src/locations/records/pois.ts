import type {Poi} from '@/api/apiV1/types.gen';
import {clearSites} from './clearSites';
import {createRecords} from './createRecords';

/** Sites from API v1 or the phone's database, without their photos, reviews and hosts. */
export const pois = createRecords<Poi>('pois', {clearedBy: [clearSites]});

/** Screens only use `usePoiById` so far. */
export const {
  reducer,
  getById: getPoiById,
  getByIds: getPoisByIds,
  useById: usePoiById,
  useByIds: usePoisByIds,
} = pois;
