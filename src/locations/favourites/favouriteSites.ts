import {weakMapMemoize} from 'reselect';
import type {
  FavoriteLocationListResponse,
  ModifyFavoriteLocationsRequest,
} from '@/api/apiV2/types.gen';

type Lists = readonly Pick<FavoriteLocationListResponse, 'id' | 'siteCodes'>[];

/** The ids of the lists that hold the location. */
export const findListIdsWithSite = (siteCode: string, lists: Lists) =>
  lists.filter(({siteCodes}) => siteCodes.includes(siteCode)).map(({id}) => id);

export const isInLists = (siteCode: string, lists: Lists) => collectSiteCodes(lists).has(siteCode);

/** Memoised, because every card and pin calls it with the same lists. */
const collectSiteCodes = weakMapMemoize(
  (lists: Lists) => new Set(lists.flatMap(({siteCodes}) => siteCodes)),
);

/** Returns the lists as they are after the change. New sites are last, as in the service's lists. */
export const moveSite = (
  siteCode: string,
  {toAddTo, toRemoveFrom}: ModifyFavoriteLocationsRequest,
  lists: readonly FavoriteLocationListResponse[],
) =>
  lists.map((list) => {
    if (![...toAddTo, ...toRemoveFrom].includes(list.id)) return list;
    const siteCodes = list.siteCodes.filter((each) => each !== siteCode);
    if (toAddTo.includes(list.id)) siteCodes.push(siteCode);
    return {...list, siteCodes, count: siteCodes.length};
  });
