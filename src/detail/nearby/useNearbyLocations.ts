import useSWR from 'swr';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchNearby} from '@/api/search';
import {useSearchHeaders} from '@/search/useSearchHeaders';

type Place = {
  lat?: number;
  lon?: number;
  /** The site at this place, which isn't part of the result. */
  excludedSitecode?: number;
};

/** Sites around a place, the nearest first. */
export function useNearbyLocations({lat, lon, excludedSitecode}: Place) {
  const headers = useSearchHeaders();
  const {data, isLoading, error} = useSWR(
    lat === undefined || lon === undefined
      ? null
      : (['nearby-locations', {lat, lon, excludedSitecode}, headers] as const),
    ([, query, requestHeaders]) =>
      unwrapResponse(
        getSearchNearby({query, headers: requestHeaders}),
        'Error fetching nearby locations',
      ),
  );
  return {data, isLoading, error: error as Error | undefined};
}
