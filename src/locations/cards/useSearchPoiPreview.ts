import useSWR from 'swr';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchResultsPreview} from '@/api/search';
import type {LocationDetailed} from '@/api/search/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {getPoiById} from '@/offline/getPoiById';
import {fromOfflinePoi, fromSearchResult} from './poiPreview';

/** What a site's card shows, from the search service or the phone. `poiId` is like "poi-123". */
export function useSearchPoiPreview({poiId}: {poiId?: string}) {
  const {mode} = useNetworkInfo();
  const {locale} = useIntl();
  const online = useSWR(
    poiId && mode === NetworkMode.ONLINE ? (['poi-preview', poiId, locale] as const) : null,
    ([, id, language]) => fetchPreview(id, language),
  );
  const offline = useSWR(
    poiId && mode === NetworkMode.OFFLINE ? (['offline-poi-preview', poiId] as const) : null,
    ([, id]) => readPreview(id),
    // A retry can't help: the site isn't stored on the phone.
    {shouldRetryOnError: false},
  );
  const {data: location, isLoading, error} = mode === NetworkMode.OFFLINE ? offline : online;
  return {location, isLoading, error: error as Error | undefined};
}

async function fetchPreview(poiId: string, locale: Locale) {
  const headers = {'accept-language': locale};
  const request = getSearchResultsPreview({query: {poi_id: poiId}, headers});
  const site = await unwrapResponse(request, `Error fetching the preview of ${poiId}`);
  return site && fromSearchResult(site as LocationDetailed);
}

async function readPreview(poiId: string) {
  try {
    return fromOfflinePoi(await getPoiById(poiId));
  } catch (error) {
    log.error('Error fetching POI:', error);
    throw error;
  }
}
