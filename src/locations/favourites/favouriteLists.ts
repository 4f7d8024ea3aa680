import {unwrapResponse} from '@/api/unwrapResponse';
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

/** All lists. Their `siteCodes` come from a separate request for each list. */
export async function fetchFavorites(headers: Headers): Promise<FavoriteLocationListResponse[]> {
  try {
    const request = getV1MeFavoritesLocationsLists({headers});
    const lists = await unwrapResponse(request, 'Error fetching favorites lists');
    return await Promise.all(
      lists.map(async (list) => ({...list, siteCodes: await fetchSiteCodes(list, headers)})),
    );
  } catch (error) {
    log.error('Error fetching favorites:', error);
    throw error;
  }
}

/** If the service refuses, uses the codes that came with the list: it must not look empty. */
async function fetchSiteCodes({id, siteCodes}: FavoriteLocationListResponse, headers: Headers) {
  const {data} = await getV1MeFavoritesLocationsListsByListId({path: {listId: id}, headers});
  const known = data ? data.map(({siteCode}) => siteCode) : siteCodes;
  return known.filter((siteCode) => Number(siteCode));
}

export async function changeFavorite(
  siteCode: string,
  body: ModifyFavoriteLocationsRequest,
  headers: Headers,
) {
  const path = {siteCode};
  await unwrapResponse(
    postV1MeFavoritesLocationsLocationBySiteCode({path, body, headers}),
    'Error updating favorites lists',
  );
}
