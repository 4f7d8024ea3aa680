// No screen uses this file yet.

import type {Affiliate} from '@/api/apiV2/types.gen';
import {createRecords} from '../records/createRecords';

/** A partner's records of sites. Their keys are the ids of `pois`. */
export const affiliates = createRecords<Affiliate & {id: number}>('affiliates');

export const {reducer, useById: useAffiliateByPoiID} = affiliates;
