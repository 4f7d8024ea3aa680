import {
  postV1JourneysByIdDestinationsByDestinationIdReactions,
  postV1JourneysByIdReactions,
  postV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityIdReactions,
} from '@/api/apiV2';
import type {ReactionType} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {answerOf} from './answerOf';
import {useJourneyCaches} from './journeyCaches';
import {useChange} from './useChange';

// Each gives the user's reaction after the toggle, null when it was taken back, and nothing when
// the toggle failed: it has said so then.

export function useToggleJourneyReaction(id: string) {
  const userId = useUserId();
  const {changeMyJourneys, askForMyJourneys} = useJourneyCaches();
  const toggle = async (type: ReactionType) => {
    const {userReaction} = await answerOf(postV1JourneysByIdReactions({path: {id}, body: {type}}));
    changeMyJourneys(userId ?? '', (mine) => {
      const {[id]: _former, ...others} = mine.reactions ?? {};
      const chosen = userReaction?.type;
      return {...mine, reactions: chosen ? {...others, [id]: chosen} : others};
    });
    return userReaction?.type || userReaction === null ? userReaction : undefined;
  };
  const [toggleReaction] = useChange('Failed to toggle reaction', toggle, {
    lookAgain: askForMyJourneys,
  });
  return {toggleReaction};
}

export function useToggleJourneyDestinationReaction(id: string, destinationId: string) {
  const [toggleReaction] = useChange(
    'Failed to toggle destination reaction',
    async (type: ReactionType) => {
      const path = {id, destinationId};
      const answer = await answerOf(
        postV1JourneysByIdDestinationsByDestinationIdReactions({path, body: {type}}),
      );
      return answer.userReaction;
    },
  );
  return {toggleReaction};
}

export function useToggleJourneyDestinationActivityReaction(
  journeyId: string,
  destinationId: string,
  activityId: string,
) {
  const [toggleReaction] = useChange(
    'Failed to toggle activity reaction',
    async (type: ReactionType) => {
      const answer = await answerOf(
        postV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityIdReactions({
          path: {journeyId, destinationId, activityId},
          body: {type},
        }),
      );
      return answer.userReaction;
    },
  );
  return {toggleReaction};
}
