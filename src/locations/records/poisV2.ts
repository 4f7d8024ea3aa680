import type {LocationResponse} from '@/api/apiV2/types.gen';
import {clearSites} from './clearSites';
import {createRecords} from './createRecords';

/** Sites from API v2, with what their hosts add. Their keys are the ids of `pois`. */
export const poisV2 = createRecords<LocationResponse>('pois-v2', {clearedBy: [clearSites]});

export const {reducer, getById: getPoiById, useById: useFetchPoiByIdNewApi} = poisV2;
