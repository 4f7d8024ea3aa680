import type {LocationResponse} from '@/api/apiV2/types.gen';
import {createRecords} from './records/createRecords';

/** Sites as their hosts present them, by the id of `pois`. */
export const poisV2 = createRecords<LocationResponse>('pois-v2');

export const {reducer, getById: getPoiById, useById: useFetchPoiByIdNewApi} = poisV2;
