import {useState} from 'react';
import type {LocationDetailed} from '@/api/search/types.gen';
import {useFavorites, type FavoriteList} from '@/locations/favourites/useFavorites';
import {useFavoritesLists} from '../useFavoritesLists';

type ShownList = {
  /** "gone": the traveller has no such list. */
  status: 'loading' | 'failed' | 'gone' | 'ready';
  list?: FavoriteList;
  locations: readonly LocationDetailed[];
};

/**
 * One of the traveller's lists, for its page. After a change, the page keeps showing the previous
 * content until the new locations have loaded, and also if they can't be loaded.
 */
export function useShownList(listId: string) {
  const {favorites, isLoading, error, revalidateFavorites} = useFavorites();
  const contents = useFavoritesLists(listId);
  const list = favorites?.find(({id}) => id === listId);
  const [previous, setPrevious] = useState(loading);

  const isLoaded = favorites && !contents.isLoading && !contents.error;
  const {locations} = contents;
  if (isLoaded && !(previous.list === list && previous.locations === locations)) {
    setPrevious({status: list ? 'ready' : 'gone', list, locations});
  }

  const getShownList = (): ShownList => {
    if (isLoaded) return previous;
    if (!favorites && error) return failed;
    // Another user may have signed in: don't show them the previous user's list.
    if (isLoading || !previous.list) {
      return {...(contents.error && !contents.isLoading ? failed : loading), list};
    }
    return {...previous, list: list ?? previous.list};
  };
  return {...getShownList(), retry: list ? contents.retry : revalidateFavorites};
}

const loading: ShownList = {status: 'loading', locations: []};
const failed: ShownList = {status: 'failed', locations: []};
