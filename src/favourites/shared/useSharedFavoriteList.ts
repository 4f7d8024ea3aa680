import useSWRImmutable from 'swr/immutable';
import {isRejectedByService, unwrapResponse} from '@/api/unwrapResponse';
import {getV1UsersListsBySlug} from '@/api/apiV2';
import type {PublicFavoriteLocationListResponse} from '@/api/apiV2/types.gen';
import {useErrorSinceMount} from '@/core/hooks/useErrorSinceMount';
import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {useSearchBySitecodes} from '../useSearchBySitecodes';

/** A list that its owner shares with everybody who has the link. */
export type SharedFavoriteList = PublicFavoriteLocationListResponse;

/** A shared list with its locations. Fetched once, without authentication. */
export function useSharedFavoriteList(slug?: string) {
  const {locale} = useIntl();
  const {data, ...list} = useSWRImmutable(
    slug ? (['sharedFavorite', locale, slug] as const) : null,
    fetchSharedFavoriteList,
  );
  const {results, ...search} = useSearchBySitecodes(data?.siteCodes);
  const error = useErrorSinceMount((list.error ?? search.error) as Error | undefined);
  return {
    /** Undefined until it has loaded, null without a slug. */
    favoriteList: slug ? data : null,
    locations: results,
    /** Whether the list or its locations are loading. */
    isLoading: list.isLoading || search.isLoading,
    errorLocations: error,
    /** Only given if the service may respond later. */
    retry:
      error && !isRejectedByService(error)
        ? () => (data ? search.retry() : void list.mutate(undefined))
        : undefined,
  };
}

async function fetchSharedFavoriteList([, locale, slug]: readonly [string, string, string]) {
  try {
    const headers = {'Accept-Language': locale};
    return await unwrapResponse(
      getV1UsersListsBySlug({path: {slug}, headers}),
      'Error fetching a shared list',
    );
  } catch (error) {
    log.error('Error fetching shared favorite list:', error);
    throw error;
  }
}
