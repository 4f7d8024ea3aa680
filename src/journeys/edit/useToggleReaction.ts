import {unwrapResponse} from '@/api/unwrapResponse';
import {
  postV1JourneysByIdDestinationsByDestinationIdReactions,
  postV1JourneysByIdReactions,
  postV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityIdReactions,
} from '@/api/apiV2';
import type {ReactionType} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {changeReaction, findActivity, findDestination} from '../data/changes';
import {updateReactionCounts} from '../data/updateReactionCounts';
import {useJourneyCaches} from '../data/journeyCaches';
import {useMutation} from './useMutation';
import {useRefetchAfterLostResponse} from './useRefetchAfterLostResponse';

/** What travellers can react to: the journey, one of its stops, or one of the activities there. */
export type Reactable = {journeyId: string; destinationId?: string; activityId?: string};

/**
 * The returned function resolves with the user's new reaction, or null if it was removed. Without a
 * valid response it resolves with undefined, and shows a toast if the change wasn't made.
 */
export function useToggleReaction(reactable: Reactable) {
  const {journeyId, destinationId, activityId} = reactable;
  const entityId = activityId ?? destinationId;
  const userId = useUserId() ?? '';
  const {changeJourney, readJourney, readMyJourneys} = useJourneyCaches();
  const changeJourneyReaction = useChangeJourneyReaction(journeyId);
  const refetch = useRefetchAfterLostResponse();
  const readOwnReaction = () => {
    if (!entityId) return readMyJourneys(userId).reactions?.[journeyId];
    const journey = readJourney(journeyId);
    return (findActivity(journey, entityId) ?? findDestination(journey, entityId))?.userReaction;
  };
  const [toggleReaction] = useMutation(
    'Failed to toggle reaction',
    async (type: ReactionType) => {
      const {userReaction} = await unwrapResponse(send(reactable, type));
      const now = userReaction?.type ?? null;
      if (entityId) changeJourney(journeyId, changeReaction(entityId, now));
      else changeJourneyReaction(now);
      return now || userReaction === null ? userReaction : undefined;
    },
    // If the change was made, show no error: the user would press again and undo it.
    {refetch: () => refetch(journeyId, readOwnReaction)},
  );
  return toggleReaction;
}

const send = ({journeyId, destinationId, activityId}: Reactable, type: ReactionType) => {
  const body = {type};
  if (!destinationId) return postV1JourneysByIdReactions({path: {id: journeyId}, body});
  return activityId
    ? postV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityIdReactions({
        path: {journeyId, destinationId, activityId},
        body,
      })
    : postV1JourneysByIdDestinationsByDestinationIdReactions({
        path: {id: journeyId, destinationId},
        body,
      });
};

/** Updates the user's reaction to the whole journey, and the counts in all cached journeys. */
function useChangeJourneyReaction(id: string) {
  const userId = useUserId();
  const {changeJourney, changeMyJourneys} = useJourneyCaches();
  return (now: string | null) => {
    let before: string | undefined;
    changeMyJourneys(userId ?? '', (meJourneys) => {
      const {[id]: former, ...others} = meJourneys.reactions ?? {};
      before = former;
      return {...meJourneys, reactions: now ? {...others, [id]: now} : others};
    });
    changeJourney(
      id,
      ({stats, ...journey}) => ({
        ...journey,
        stats: {...stats, reactions: updateReactionCounts(stats?.reactions ?? {}, before, now)},
      }),
      (hit) => ({...hit, stats: updateReactionCounts(hit.stats, before, now)}),
    );
  };
}
