import {
  getV1MeFavoritesLocationsLists,
  getV1MeFavoritesLocationsListsByListId,
  postV1MeFavoritesLocationsLocationBySiteCode,
} from '@/api/apiV2';
import type {
  FavoriteLocationListResponse,
  ModifyFavoriteLocationsRequest,
} from '@/api/apiV2/types.gen';
import {log} from '@/core/log';

type Headers = {'Accept-Language': string};

/** All lists, each with the sitecodes that its own contents give. */
export async function fetchFavorites(headers: Headers): Promise<FavoriteLocationListResponse[]> {
  try {
    const {data, error} = await getV1MeFavoritesLocationsLists({headers});
    if (error || !data) throw new Error('Error fetching favorites lists');
    return await Promise.all(
      data.map(async (list) => ({...list, siteCodes: await fetchSiteCodes(list.id, headers)})),
    );
  } catch (error) {
    log.error('Error fetching favorites:', error);
    throw error;
  }
}

/** Empty when the service refuses: one broken list doesn't cost the others. */
async function fetchSiteCodes(listId: string, headers: Headers) {
  const {data = []} = await getV1MeFavoritesLocationsListsByListId({path: {listId}, headers});
  return data.map(({siteCode}) => siteCode).filter((siteCode) => Number(siteCode));
}

/** Rejects with the service's answer as the `cause`. */
export async function changeFavorite(
  siteCode: string,
  body: ModifyFavoriteLocationsRequest,
  headers: Headers,
) {
  const path = {siteCode};
  const {error} = await postV1MeFavoritesLocationsLocationBySiteCode({path, body, headers});
  if (error) throw new Error('Error updating favorites lists', {cause: error});
}
