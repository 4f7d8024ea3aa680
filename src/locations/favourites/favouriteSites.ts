import {weakMapMemoize} from 'reselect';
import type {FavoriteLocationListResponse} from '@/api/apiV2/types.gen';

type Lists = readonly Pick<FavoriteLocationListResponse, 'id' | 'siteCodes'>[];

/** The ids of the lists that hold the location. */
export const findListIdsWithSite = (siteCode: string, lists: Lists) =>
  lists.filter(({siteCodes}) => siteCodes.includes(siteCode)).map(({id}) => id);

export const isInLists = (siteCode: string, lists: Lists) => collectSiteCodes(lists).has(siteCode);

/** Memoised, because every card and pin calls it with the same lists. */
const collectSiteCodes = weakMapMemoize(
  (lists: Lists) => new Set(lists.flatMap(({siteCodes}) => siteCodes)),
);
