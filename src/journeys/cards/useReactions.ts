import type {ReactionsResponse, ReactionType} from '@/api/apiV2/types.gen';
import {useToggleReaction, type Reactable} from '../edit/useToggleReaction';
import {toReactionCounts} from './reactions';
import {useHeldState} from './useHeldState';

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
  const [own, setOwn] = useHeldState(userReaction);
  const react = async (type: ReactionType) => {
    const answer = await toggleReaction(type);
    // Without a response, the reaction is unknown. If it failed, a toast was shown.
    if (answer === undefined) return;
    setOwn(answer?.type ?? null);
    if (answer?.type) onReactPress?.();
  };
  const {totalReactions: total = 0} = reactions;
  return {own, counts: toReactionCounts(reactions), total, react};
}
