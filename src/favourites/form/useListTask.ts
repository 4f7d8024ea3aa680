import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import type {FavoriteList, FavoriteListChanges} from '@/locations/useFavorites';

declare module '@/core/screens' {
  interface RouteParams {
    addOrEditFavoriteListScreen:
      | {
          /** What the new list begins with. */
          sitecode?: string;
          /** Other lists that are to hold that location, or to lose it. They are saved along with the new one. */
          changes?: FavoriteListChanges;
          /** The list to edit. */
          favList?: FavoriteList;
          /** Of a list that somebody shares, to make a copy of. */
          sharedFavListSlug?: string;
        }
      | undefined;
  }
}

/** What the form has been opened for. */
export function useListTask() {
  const favList = useNavigationParam<FavoriteList>('favList');
  return {mode: favList ? 'edit' : 'add', favList} as const;
}
