import {useState} from 'react';
import {findListIdsWithSite} from '@/locations/favourites/favouriteSites';
import type {FavoriteList, FavoriteListChanges} from '@/locations/favourites/useFavorites';

type Choice = {initial: string[]; picked: string[]};
type Options = {sitecode: string; favListIds?: string[]; lists?: FavoriteList[]};

/** Ids of the lists that should contain a location. Starts with those that contain it already. */
export function usePickedLists({sitecode, favListIds, lists}: Options) {
  const [choice, setChoice] = useState<Choice>();
  if (!choice && lists) {
    // After a sign-in, the ids that come with the route may be those of somebody else's lists.
    const isOwn = favListIds?.every((id) => lists.some((list) => list.id === id));
    const initial = isOwn ? favListIds! : findListIdsWithSite(sitecode, lists);
    setChoice({initial, picked: initial});
  }
  const {initial, picked} = choice ?? {initial: [], picked: []};
  const changes: FavoriteListChanges = {
    toAddTo: picked.filter((id) => !initial.includes(id)),
    toRemoveFrom: initial.filter((id) => !picked.includes(id)),
  };
  return {
    picked,
    changes,
    hasChanged: changes.toAddTo.length + changes.toRemoveFrom.length > 0,
    toggle: (id: string) =>
      setChoice({
        initial,
        picked: picked.includes(id) ? picked.filter((other) => other !== id) : [...picked, id],
      }),
  };
}
