import useSWRImmutable from 'swr/immutable';
import {answerOf, ServiceError} from '@/api/answerOf';
import type {Poi} from '@/api/apiV1/types.gen';
import {getV1LocationsQuery} from '@/api/apiV2';
import {fetchInTime} from '@/api/timeouts';
import {get} from '@/core/configRegistry';
import {useIsLoggedIn, useIsLoggedInOrLoading} from '@/core/useAuth';
import {useIsAwaited} from '@/core/useIsAwaited';
import {useIntl} from '@/i18n/IntlProvider';
import {loadAuth} from '@/platform/auth';

/** A filter for SWR's `mutate`: finds the API v1 record of a site in all languages. */
export const isRecordOf = (poiId: number) => (key: unknown) =>
  Array.isArray(key) && key[0] === `/v1/locations/${poiId}`;

/** The same for the API v2 record, which contains the photos. */
export const isRecordAt = (sitecode: string | undefined) => (key: unknown) =>
  Array.isArray(key) && key[0] === '/v1/locations/query' && key[1] === sitecode;

/**
 * The records of a site from API v2 and API v1. The request cache keeps them for each language, and
 * separately for travellers with and without an account.
 */
export function useLocationBySitecode(sitecode: string) {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  // Without a user the requests would fail.
  const isWaiting = useIsAwaited(useIsLoggedInOrLoading() === undefined);
  const headers = {'Accept-Language': locale};

  const isAsked = !!sitecode && !isWaiting;
  const {data: poiV2, ...first} = useSWRImmutable(
    isAsked ? ['/v1/locations/query', sitecode, locale, isLoggedIn] : null,
    () => answerOf(getV1LocationsQuery({query: {sitecode}, headers}), 'Error fetching poiV2'),
  );
  const {data: poiV1, ...second} = useSWRImmutable(
    poiV2 ? [`/v1/locations/${poiV2.poiId}`, locale, isLoggedIn] : null,
    async () => {
      const url = `${get('API_URL')}/api/v1/pois/${poiV2?.poiId}?locale=${locale}`;
      const token = isLoggedIn && (await (await loadAuth()).getIdToken());
      const answer = await fetchInTime(url, {
        headers: token ? {...headers, Authorization: `Bearer ${token}`} : headers,
      });
      if (!answer.ok) throw new ServiceError(undefined, answer.status, 'Error fetching poiV1');
      return (await answer.json()) as Poi;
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
