import type {State} from '../state';
import {REACTIONS, type InventedReactions} from './model';

/** What a traveller thinks of a journey, a stop or an activity. */
interface Reaction {
  userId: string;
  /** The id of the journey, stop or activity. */
  of: string;
  type: ReactionType;
  createdAt: string;
}
type ReactionType = (typeof REACTIONS)[number] | 'favorite';

const reactionsIn = (state: State) => state.collection<Reaction>('journeyReactions');
const heartsIn = (state: State) =>
  state.collection<Pick<Reaction, 'userId' | 'of'>>('journeyHearts');

const keyOf = (userId: string, id: string) => `${userId} ${id}`;

export const reactionOf = (state: State, userId: string | undefined, id: string) =>
  userId ? reactionsIn(state).get(keyOf(userId, id)) : undefined;

/** Repeating a reaction removes it; a different one replaces it. */
export const toggleReaction = (state: State, userId: string, id: string, type: ReactionType) => {
  const key = keyOf(userId, id);
  const reactions = reactionsIn(state);
  if (reactions.get(key)?.type === type) {
    reactions.delete(key);
    return undefined;
  }
  const reaction = {userId, of: id, type, createdAt: new Date().toISOString()};
  reactions.set(key, reaction);
  return reaction;
};

export const toggleHeart = (state: State, userId: string, id: string) => {
  const key = keyOf(userId, id);
  const hearts = heartsIn(state);
  if (hearts.delete(key)) return false;
  hearts.set(key, {userId, of: id});
  return true;
};

/** The ids of the journeys that the user has given a heart, the oldest heart first. */
export const heartsOf = (state: State, userId: string) =>
  [...heartsIn(state).values()].filter((heart) => heart.userId === userId).map(({of}) => of);

/** All reactions of a user, to journeys, stops and activities. */
export const reactionsOf = (state: State, userId: string) =>
  [...reactionsIn(state).values()].filter((reaction) => reaction.userId === userId);

/** The number of reactions of each type, including those of invented readers. */
export const countReactions = (
  state: State,
  {id, inventedReactions}: {id: string; inventedReactions?: InventedReactions},
) => {
  const given = [...reactionsIn(state).values()].filter(({of}) => of === id);
  const counts = Object.fromEntries(
    REACTIONS.map((type) => [
      type,
      (inventedReactions?.[type] ?? 0) + given.filter((reaction) => reaction.type === type).length,
    ]),
  ) as Record<(typeof REACTIONS)[number], number>;
  return {...counts, totalReactions: Object.values(counts).reduce((sum, count) => sum + count)};
};

export const countHearts = (
  state: State,
  {id, inventedReactions}: {id: string; inventedReactions?: InventedReactions},
) =>
  (inventedReactions?.hearts ?? 0) +
  [...heartsIn(state).values()].filter(({of}) => of === id).length;
