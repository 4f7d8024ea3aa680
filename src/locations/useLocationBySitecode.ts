import useSWRImmutable from 'swr/immutable';
import {answerOf, ServiceError} from '@/api/answerOf';
import type {Poi} from '@/api/apiV1/types.gen';
import {getV1LocationsQuery} from '@/api/apiV2';
import {get} from '@/core/configRegistry';
import {useIsLoggedIn, useIsLoggedInOrLoading} from '@/core/useAuth';
import {useIsAwaited} from '@/core/useIsAwaited';
import {useIntl} from '@/i18n/IntlProvider';
import {loadAuth} from '@/platform/auth';

/** For the request cache: picks the records of a site that API v1 gave, in all languages. */
export const isRecordOf = (poiId: number) => (key: unknown) =>
  Array.isArray(key) && key[0] === `/v1/locations/${poiId}`;

/** The same for those of API v2, which know the photos. */
export const isRecordAt = (sitecode: string | undefined) => (key: unknown) =>
  Array.isArray(key) && key[0] === '/v1/locations/query' && key[1] === sitecode;

/**
 * Both records of a site, as API v2 and API v1 have it. They are fetched once for each language, for
 * travellers with and without an account; all who ask share them.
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
      const answer = await fetch(url, {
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
    // What failed is tried again now and then: nobody sees that until it has helped.
    isLoading: !!sitecode && !error && (isWaiting || first.isLoading || second.isLoading),
    error,
    /** Asks again for what failed. Settles when that is answered. */
    retry: () => (first.error ? first : second).mutate(),
  };
}
