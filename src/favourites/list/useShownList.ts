import {useState} from 'react';
import type {LocationDetailed} from '@/api/search/types.gen';
import {useFavorites, type FavoriteList} from '@/locations/useFavorites';
import {useFavoritesLists} from '../useFavoritesLists';

type Shown = {
  /** "gone": the traveller has no such list. */
  status: 'loading' | 'failed' | 'gone' | 'ready';
  list?: FavoriteList;
  locations: readonly LocationDetailed[];
};

/**
 * One of the traveller's lists, for its page. Each change refetches all lists. Until the response,
 * the page keeps showing the previous content.
 */
export function useShownList(listId: string) {
  const {favorites, isLoading, error, revalidateFavorites} = useFavorites();
  const contents = useFavoritesLists(listId);
  const list = favorites?.find(({id}) => id === listId);
  const [last, setLast] = useState(loading);

  const isAnswered = favorites && !contents.isLoading && !contents.error;
  const {locations} = contents;
  if (isAnswered && !(last.list === list && last.locations === locations)) {
    setLast({status: list ? 'ready' : 'gone', list, locations});
  }

  const choose = (): Shown => {
    if (isAnswered) return last;
    if (favorites ? contents.error && !contents.isLoading : error) return {...failed, list};
    // Another user may have signed in: don't show them the previous user's list.
    if (isLoading || !last.list) return {...loading, list};
    return {...last, list: list ?? last.list};
  };
  /** Reloading the lists also reloads their locations. */
  return {...choose(), retry: revalidateFavorites};
}

const loading: Shown = {status: 'loading', locations: []};
const failed: Shown = {status: 'failed', locations: []};
