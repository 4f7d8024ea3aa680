import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import type {FavoriteList, FavoriteListChanges} from '@/locations/useFavorites';
import {useSharedFavoriteList} from '../shared/useSharedFavoriteList';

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

export type ListTask = ReturnType<typeof useListTask>;

/** What the form has been opened for. */
export function useListTask() {
  const favList = useNavigationParam<FavoriteList>('favList');
  const slug = useNavigationParam<string>('sharedFavListSlug');
  const {favoriteList, errorLocations} = useSharedFavoriteList(slug);
  const mode: 'add' | 'add_shared' | 'edit' = favList ? 'edit' : slug ? 'add_shared' : 'add';
  return {
    mode,
    favList,
    sharedList: favoriteList ?? undefined,
    /** Until then a save would make an empty list. */
    isReady: mode !== 'add_shared' || !!favoriteList,
    error: favoriteList ? undefined : errorLocations,
  };
}
