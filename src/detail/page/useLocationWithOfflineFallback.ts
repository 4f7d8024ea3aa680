import useSWR from 'swr';
import {isNotFound} from '@/api/unwrapResponse';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useLocationBySitecode} from '@/locations/records/useLocationBySitecode';
import {getPoiBySitecode} from '@/offline/getPoiById';

/**
 * The records for a site's page. In offline mode and after a failed request, the page shows the
 * record that is stored on the phone, until the service responds.
 */
export function useLocationWithOfflineFallback(sitecode: string) {
  const {poiV1, poiV2, isLoading, error, retry} = useLocationBySitecode(sitecode);
  const isMissing = isNotFound(error);
  const canUseStored = useIsOffline() || (!!error && !isMissing);
  const {data: stored, isLoading: isReading} = useSWR(
    canUseStored ? (['offline-site', sitecode] as const) : null,
    ([, code]) => getPoiBySitecode(code),
    // A retry can't help: the site isn't stored on the phone.
    {shouldRetryOnError: false},
  );
  return {
    poiV1: poiV1 ?? stored,
    poiV2,
    isLoading: isLoading || isReading,
    /** The site doesn't exist, so a retry can't help. */
    isMissing,
    retry,
  };
}
