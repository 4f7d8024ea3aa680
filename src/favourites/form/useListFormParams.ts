import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import type {FavoriteList, FavoriteListChanges} from '@/locations/favourites/useFavorites';
import {useSharedFavoriteList} from '../shared/useSharedFavoriteList';

declare module '@/core/screens' {
  interface RouteParams {
    addOrEditFavoriteListScreen:
      | {
          /** A location to add to the new list. */
          sitecode?: string;
          /** Other lists to add that location to or to remove it from, in the same request. */
          changes?: FavoriteListChanges;
          /** The list to edit. */
          favList?: FavoriteList;
          /** Slug of a shared list to copy. */
          sharedFavListSlug?: string;
        }
      | undefined;
  }
}

export type ListFormParams = ReturnType<typeof useListFormParams>;

/** What the form is for: a new list, a copy of a shared list, or an existing list. */
export function useListFormParams() {
  const favList = useNavigationParam<FavoriteList>('favList');
  const slug = useNavigationParam<string>('sharedFavListSlug');
  const {favoriteList, errorLocations, retry} = useSharedFavoriteList(slug);
  const mode: 'add' | 'add_shared' | 'edit' = favList ? 'edit' : slug ? 'add_shared' : 'add';
  return {
    mode,
    favList,
    sharedList: favoriteList ?? undefined,
    /** False until the shared list has loaded: saving earlier would create an empty list. */
    isReady: mode !== 'add_shared' || !!favoriteList,
    error: favoriteList ? undefined : errorLocations,
    /** Loads the shared list again. Only given if the service may respond later. */
    retry,
  };
}
