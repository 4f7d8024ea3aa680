import type {Geolocation} from '@/api/apiV1/types.gen';
import {createRecords} from '../records/createRecords';

/** Countries, regions and cities. */
export const geolocations = createRecords<Geolocation>('geolocations', {clearedBy: []});

/** Screens only use the hook so far. */
export const {
  reducer,
  getById: getGeolocationById,
  getByIds: getGeolocationsByIds,
  useByIds: useGeolocationsByIds,
} = geolocations;

/** Returns `knownPlace` if it is given, without a request. */
export function useGeolocationById(id: number | undefined, knownPlace?: Geolocation) {
  const loaded = geolocations.useById(knownPlace ? undefined : id);
  return knownPlace ? ([knownPlace, false, undefined] as const) : loaded;
}
