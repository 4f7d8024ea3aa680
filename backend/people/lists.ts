import type {State} from '../state';

export interface FavouriteList {
  id: string;
  userId: string;
  name: string;
  description: string;
  /** In the order of adding. */
  siteCodes: readonly string[];
  /** Anyone who knows the slug can read the list. */
  slug?: string;
}

const listsIn = (state: State) => state.collection<FavouriteList>('favouriteLists');

/** Each user has one list that can't be renamed or deleted. Its id is the id of the user. */
export const isFixed = ({id, userId}: FavouriteList) => id === userId;

/** The fixed list comes first, then the others, the oldest first. */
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
