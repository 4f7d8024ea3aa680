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

/** The reactions as this traveller sees them, and how they add their own. */
export function useReactions({
  reactions = {},
  userReaction = null,
  onReactPress,
  ...reactable
}: ReactionProps) {
  const toggleReaction = useToggleReaction(reactable);
  // Known also when the service can't tell what else the traveller has reacted to.
  const [own, setOwn] = useHeldState(userReaction);
  const react = async (type: ReactionType) => {
    const answer = await toggleReaction(type);
    // A toast has said that it failed.
    if (answer === undefined) return;
    setOwn(answer?.type ?? null);
    if (answer?.type) onReactPress?.();
  };
  const {totalReactions: total = 0} = reactions;
  return {own, counts: toReactionCounts(reactions), total, react};
}
