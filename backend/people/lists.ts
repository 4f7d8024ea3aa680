import type {State} from '../state';

export interface FavouriteList {
  id: string;
  userId: string;
  name: string;
  description: string;
  /** In the order of adding. */
  siteCodes: readonly string[];
  /** Who knows it can read the list. */
  slug?: string;
}

const listsIn = (state: State) => state.collection<FavouriteList>('favouriteLists');

/** The one that everybody has is called after them. */
export const isFixed = ({id, userId}: FavouriteList) => id === userId;

/** The fixed one first, then the oldest. */
export const listsOf = (state: State, userId: string): readonly FavouriteList[] => {
  const lists = [...listsIn(state).values()].filter((list) => list.userId === userId);
  const fixed = lists.find(isFixed) ?? {
    id: userId,
    userId,
    name: 'My favourites',
    description: '',
    siteCodes: [],
  };
  return [fixed, ...lists.filter((list) => list !== fixed)];
};

export const findList = (state: State, id: string) => listsIn(state).get(id);

export const findSharedList = (state: State, slug: string) =>
  [...listsIn(state).values()].find((list) => list.slug === slug);

export const saveList = (state: State, list: FavouriteList) => {
  listsIn(state).set(list.id, list);
  return list;
};

export const removeList = (state: State, id: string) => listsIn(state).delete(id);
