import {answerOf} from '@/api/answerOf';
import {
  postV1JourneysByIdDestinationsByDestinationIdReactions,
  postV1JourneysByIdReactions,
  postV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityIdReactions,
} from '@/api/apiV2';
import type {ReactionType} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {changeReaction, findActivity, findDestination} from '../data/changes';
import {countReaction} from '../data/countReaction';
import {useJourneyCaches} from '../data/journeyCaches';
import {useChange} from '../data/useChange';
import {useLookAgain} from './useLookAgain';

/** What travellers can react to: the journey, one of its stops, or one of the activities there. */
export type Reactable = {journeyId: string; destinationId?: string; activityId?: string};

/**
 * The returned function resolves with the user's new reaction, or null if it was removed. Without a
 * valid response it resolves with undefined, and shows a toast if the change wasn't made.
 */
export function useToggleReaction(reactable: Reactable) {
  const {journeyId, destinationId, activityId} = reactable;
  const ownerId = activityId ?? destinationId;
  const userId = useUserId() ?? '';
  const {changeJourney, readJourney, readMyJourneys} = useJourneyCaches();
  const changeOwn = useChangeOwn(journeyId);
  const lookAgain = useLookAgain();
  const readOwn = () => {
    if (!ownerId) return readMyJourneys(userId).reactions?.[journeyId];
    const journey = readJourney(journeyId);
    return (findActivity(journey, ownerId) ?? findDestination(journey, ownerId))?.userReaction;
  };
  const [toggleReaction] = useChange(
    'Failed to toggle reaction',
    async (type: ReactionType) => {
      const {userReaction} = await answerOf(send(reactable, type));
      const now = userReaction?.type ?? null;
      if (ownerId) changeJourney(journeyId, changeReaction(ownerId, now));
      else changeOwn(now);
      return now || userReaction === null ? userReaction : undefined;
    },
    // If the change was made, show no error: the user would press again and undo it.
    {lookAgain: () => lookAgain(journeyId, readOwn)},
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

/** Updates the user's reaction to the whole journey, and the counts in the record and the lists. */
function useChangeOwn(id: string) {
  const userId = useUserId();
  const {changeJourney, changeMyJourneys} = useJourneyCaches();
  return (now: string | null) => {
    let before: string | undefined;
    changeMyJourneys(userId ?? '', (mine) => {
      const {[id]: former, ...others} = mine.reactions ?? {};
      before = former;
      return {...mine, reactions: now ? {...others, [id]: now} : others};
    });
    changeJourney(
      id,
      ({stats, ...journey}) => ({
        ...journey,
        stats: {...stats, reactions: countReaction(stats?.reactions ?? {}, before, now)},
      }),
      (hit) => ({...hit, stats: countReaction(hit.stats, before, now)}),
    );
  };
}
