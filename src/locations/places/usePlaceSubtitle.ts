import type {Company, Poi} from '@/api/apiV1/types.gen';
import {useCompanyById} from '../hosts/companies';
import {formatSubtitle} from './formatSubtitle';
import {useGeolocationById, useGeolocationsByIds} from './geolocations';
import {usePoiById} from '../records/pois';

/**
 * @unused so far: the search service sends the subtitles of sites. This hook makes them from
 * places, such as "Delft, South Holland, Netherlands": [subtitle, isLoading].
 */
export function usePoiSubtitle(id: number | undefined) {
  const [poi, isLoading] = usePoiById(id);
  return useSubtitle(getPlaceIds(poi), isLoading);
}

/** @unused */
export function useCompanySubtitle(id: number | undefined) {
  const [company, isLoading] = useCompanyById(id);
  return useSubtitle(getPlaceIds(company), isLoading);
}

/** The region and country of the place, without the place itself. */
export function useGeolocationSubtitle(id: number | undefined) {
  const [place, isLoading] = useGeolocationById(id);
  return useSubtitle(place?.parents?.map((parent) => parent.id) ?? [], isLoading);
}

const getPlaceIds = ({cityId, regionIds = [], countryId}: Poi | Company = {}) =>
  [cityId, ...regionIds, countryId].filter((id) => id !== undefined);

/** Empty until all places are there. */
function useSubtitle(placeIds: readonly number[], isRecordLoading: boolean) {
  const [places, isLoading] = useGeolocationsByIds(placeIds);
  return [formatSubtitle(places), isRecordLoading || isLoading] as const;
}
