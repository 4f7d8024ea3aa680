import type {ReactionType} from '@/api/apiV2/types.gen';
import {useResettableReducer} from '@/core/hooks/useResettableReducer';
import {
  useToggleJourneyDestinationActivityReaction,
  useToggleJourneyDestinationReaction,
  useToggleJourneyReaction,
} from '../data/useToggleReaction';
import {changeReaction, type ReactionCount, type Reactions} from './reactions';
import {useHeldState} from './useHeldState';

/** What travellers can react to: the journey, one of its stops, or one of the activities there. */
export type Reactable = {journeyId: string; destinationId?: string; activityId?: string};

export type ReactionProps = Reactable & {
  reactions: readonly ReactionCount[];
  totalReactions: number;
  initialUserReaction?: string | null;
  /** Called once a reaction has been set. */
  onReactPress?: () => void;
};

/** The reactions as this traveller sees them: the service tells no new counts, so they are kept here. */
export function useReactions({
  reactions,
  totalReactions,
  initialUserReaction = null,
  onReactPress,
  ...reactable
}: ReactionProps) {
  const toggleReaction = useToggle(reactable);
  const [own, setOwn] = useHeldState(initialUserReaction);
  const [held, change] = useResettableReducer(
    (draft: Reactions, before: string | null, now: string | null) =>
      changeReaction(draft, before, now),
    {counts: [...reactions], total: totalReactions},
    // Callers put the list together anew each time they are drawn.
    [reactions.map(({type, count}) => `${type}${count}`).join(), totalReactions],
  );
  const react = async (type: ReactionType) => {
    const answer = await toggleReaction(type);
    // A toast has said that it failed.
    if (answer === undefined) return;
    const now = answer?.type ?? null;
    if (now) onReactPress?.();
    setOwn(now);
    change(own, now);
  };
  return {own, ...held, react};
}

function useToggle({journeyId, destinationId = '', activityId = ''}: Reactable) {
  const onJourney = useToggleJourneyReaction(journeyId);
  const onDestination = useToggleJourneyDestinationReaction(journeyId, destinationId);
  const onActivity = useToggleJourneyDestinationActivityReaction(
    journeyId,
    destinationId,
    activityId,
  );
  const {toggleReaction} = activityId ? onActivity : destinationId ? onDestination : onJourney;
  return toggleReaction;
}
