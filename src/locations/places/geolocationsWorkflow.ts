import type {Geolocation} from '@/api/apiV1/types.gen';
import {request} from '@/api/requestV1';
import {geolocations} from './geolocations';
import {loadInBatches} from '../records/loadInBatches';

/** Places come from API v1 in every network mode. */
export function* geolocationsWorkflow() {
  yield* loadInBatches(geolocations, function* (id, {locale}) {
    try {
      const url = `/api/v1/geolocations/${id}`;
      return (yield* request<Geolocation>('GET', url, {params: {locale}})).data;
    } catch {
      // Without a place a site only lacks its subtitle: no error for that.
      return {};
    }
  });
}
