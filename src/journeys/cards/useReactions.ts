import type {ReactionsResponse, ReactionType} from '@/api/apiV2/types.gen';
import {useToggleReaction, type Reactable} from '../edit/useToggleReaction';
import {toReactionCounts} from './reactions';
import {useResettableState} from './useResettableState';

export type ReactionProps = Reactable & {
  reactions?: ReactionsResponse;
  userReaction?: string | null;
  /** Called once a reaction has been set. */
  onReactPress?: () => void;
};

/** The reactions to show, and a function to change the user's own. */
export function useReactions({
  reactions = {},
  userReaction = null,
  onReactPress,
  ...reactable
}: ReactionProps) {
  const toggleReaction = useToggleReaction(reactable);
  // State, so that a new reaction is shown even if the user's other reactions can't be loaded.
  const [own, setOwn] = useResettableState(userReaction);
  const react = async (type: ReactionType) => {
    const response = await toggleReaction(type);
    // Without a response, the reaction is unknown. If it failed, a toast was shown.
    if (response === undefined) return;
    setOwn(response?.type ?? null);
    if (response?.type) onReactPress?.();
  };
  const {totalReactions: total = 0} = reactions;
  return {own, counts: toReactionCounts(reactions), total, react};
}
