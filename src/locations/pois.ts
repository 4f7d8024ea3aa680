import type {Poi} from '@/api/apiV1/types.gen';
import {createRecords} from './records/createRecords';

/** Sites as API v1 or the phone's own database knows them. Their photos, reviews and hosts lie elsewhere. */
export const pois = createRecords<Poi>('pois');

export const {
  reducer,
  getById: getPoiById,
  getByIds: getPoisByIds,
  useById: usePoiById,
  useByIds: usePoisByIds,
} = pois;
