import useSWRImmutable from 'swr/immutable';
import {unwrapResponse, ServiceError} from '@/api/unwrapResponse';
import {LOCALE_MAPPING} from '@/api/localeMapping';
import type {Poi} from '@/api/apiV1/types.gen';
import {getV1LocationsQuery} from '@/api/apiV2';
import {fetchInTime} from '@/api/timeouts';
import {get} from '@/core/configRegistry';
import {useIsLoggedInOrLoading} from '@/core/useAuth';
import {useIsLoadingWithTimeout} from '@/core/useIsLoadingWithTimeout';
import {useIntl} from '@/i18n/IntlProvider';
import {loadAuth} from '@/platform/auth';

/**
 * The records of a site from API v2 and API v1. The request cache keeps them for each language, and
 * separately for travellers with and without an account.
 */
export function useLocationBySitecode(sitecode: string) {
  const {locale} = useIntl();
  // Without a user the requests fail. They are repeated for the user who is signed in later, because
  // the keys contain this.
  const isLoggedIn = useIsLoggedInOrLoading();
  const isWaiting = useIsLoadingWithTimeout(isLoggedIn === undefined);
  const headers = {'Accept-Language': locale};

  const canFetch = !!sitecode && !isWaiting;
  const {data: poiV2, ...first} = useSWRImmutable(
    canFetch ? ['/v1/locations/query', sitecode, locale, isLoggedIn] : null,
    () => unwrapResponse(getV1LocationsQuery({query: {sitecode}, headers}), 'Error fetching poiV2'),
  );
  const {data: poiV1, ...second} = useSWRImmutable(
    poiV2 ? [`/v1/locations/${poiV2.poiId}`, locale, isLoggedIn] : null,
    async () => {
      const language = LOCALE_MAPPING[locale].apiV1;
      const url = `${get('API_URL')}/api/v1/pois/${poiV2?.poiId}?locale=${language}`;
      const token = isLoggedIn && (await (await loadAuth()).getIdToken());
      const response = await fetchInTime(url, {
        headers: token ? {...headers, Authorization: `Bearer ${token}`} : headers,
      });
      if (!response.ok) throw new ServiceError(undefined, response.status, 'Error fetching poiV1');
      return (await response.json()) as Poi;
    },
  );

  const error = (first.error ?? second.error) as Error | undefined;
  return {
    poiV1,
    poiV2,
    // SWR retries failed requests in the background: keep showing the error meanwhile.
    isLoading: !!sitecode && !error && (isWaiting || first.isLoading || second.isLoading),
    error,
    /** Repeats the failed request. Resolves when it has finished. */
    retry: () => (first.error ? first : second).mutate(),
  };
}
