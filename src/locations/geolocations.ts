import type {Geolocation} from '@/api/apiV1/types.gen';
import {createRecords} from './records/createRecords';

/** Countries, regions and cities. */
export const geolocations = createRecords<Geolocation>('geolocations');

export const {
  reducer,
  getById: getGeolocationById,
  getByIds: getGeolocationsByIds,
  useByIds: useGeolocationsByIds,
} = geolocations;

/** Returns `known` if it is given, without a request. */
export function useGeolocationById(id: number | undefined, known?: Geolocation) {
  const loaded = geolocations.useById(known ? undefined : id);
  return known ? ([known, false, undefined] as const) : loaded;
}
