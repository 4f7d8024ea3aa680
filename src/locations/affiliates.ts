import type {Affiliate} from '@/api/apiV2/types.gen';
import {createRecords} from './records/createRecords';

/** Sites as a partner's platform lists them, by the id of `pois`. */
export const affiliates = createRecords<Affiliate & {id: number}>('affiliates');

export const {reducer, useById: useAffiliateByPoiID} = affiliates;
