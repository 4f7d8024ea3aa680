import useSWR from 'swr';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useLocationBySitecode} from '@/locations/useLocationBySitecode';
import {getPoiBySitecode} from '@/offline/getPoiById';

/** What the page of a site is made of. Offline, the phone's own record stands in for what its services don't give. */
export function useSiteRecords(sitecode: string) {
  const {poiV1, poiV2, isLoading, error, retry} = useLocationBySitecode(sitecode);
  const isOffline = useIsOffline();
  const {data: stored, isLoading: isReading} = useSWR(
    isOffline && error ? (['offline-site', sitecode] as const) : null,
    ([, code]) => getPoiBySitecode(code),
    // The phone won't have it later either.
    {shouldRetryOnError: false},
  );
  return {poiV1: poiV1 ?? stored, poiV2, isLoading: isLoading || isReading, retry};
}
