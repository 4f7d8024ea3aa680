import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useDispatch} from '@/core/store/hooks';
import {useRefetchOutdated} from '@/core/useRefetchOutdated';
import {clearSites} from './clearSites';

/**
 * Returns a function to call after the traveller has changed a site, for example with a review. All
 * caches then get the site again. Resolves when the data on screen is up to date.
 */
export function useRefetchSite() {
  const dispatch = useDispatch();
  const refetchOutdated = useRefetchOutdated();
  return useStableCallback((poiId: number) => {
    dispatch(clearSites());
    const ids: unknown[] = [`${poiId}`, `poi-${poiId}`, `/v1/locations/${poiId}`];
    return refetchOutdated(
      (key, data) =>
        key.some((part) => ids.includes(part)) ||
        // The key of the record from API v2 has the site's other number, the sitecode.
        ids.includes((data as {poiId?: unknown} | undefined)?.poiId),
    );
  });
}
