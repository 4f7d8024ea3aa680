// No screen uses this file yet.

import type {Affiliate} from '@/api/apiV2/types.gen';
import {clearSites} from '../records/clearSites';
import {createRecords} from '../records/createRecords';

/** A partner's records of sites. Their keys are the ids of `pois`. */
export const affiliates = createRecords<Affiliate & {id: number}>('affiliates', {
  clearedBy: [clearSites],
});

export const {reducer, useById: useAffiliateByPoiID} = affiliates;
