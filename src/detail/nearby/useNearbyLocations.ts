import useSWR from 'swr';
import {answerOf} from '@/api/answerOf';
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
    ([, query, asked]) =>
      answerOf(getSearchNearby({query, headers: asked}), 'Error fetching nearby locations'),
  );
  return {data, isLoading, error: error as Error | undefined};
}
