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

/** With a place already at hand, that one is given and nothing is asked. */
export function useGeolocationById(id: number | undefined, known?: Geolocation) {
  const loaded = geolocations.useById(known ? undefined : id);
  return known ? ([known, false, undefined] as const) : loaded;
}
