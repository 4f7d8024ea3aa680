import type * as operations from '@/api/apiV2/sdk.gen';
import type {ToggleReactionRequest} from '@/api/apiV2/types.gen';
import type {Handlers, Question} from '../../contract/handlers';
import {countHearts, toggleHeart, toggleReaction} from '../../journeys/reactions';
import {demandAccount} from '../../people/profiles';
import {activityOf, journeyById, stopOf} from './lookUp';

/** Hearts and reactions. Only people with an account give them. */
export const journeyOpinions: Handlers<typeof operations> = {
  postV1JourneysByIdFavorite: (question) => {
    const {state, user, path} = question;
    demandAccount(user);
    const journey = journeyById(question, path.id);
    const isFavorited = toggleHeart(state, user.id, journey.id);
    return [200, {isFavorited, favoriteCount: countHearts(state, journey)}];
  },

  postV1JourneysByIdReactions: (question) => [
    200,
    react(question, journeyById(question, question.path.id)),
  ],

  postV1JourneysByIdDestinationsByDestinationIdReactions: (question) => {
    const {id, destinationId} = question.path;
    return [200, react(question, stopOf(journeyById(question, id), destinationId))];
  },

  postV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityIdReactions: (
    question,
  ) => {
    const {journeyId, destinationId, activityId} = question.path;
    const stop = stopOf(journeyById(question, journeyId), destinationId);
    return [200, react(question, activityOf(stop, activityId))];
  },
};

const react = (
  {state, user, body}: Pick<Question, 'state' | 'user'> & {body: ToggleReactionRequest},
  {id}: {id: string},
) => {
  demandAccount(user);
  const reaction = toggleReaction(state, user.id, id, body.type);
  return {userReaction: reaction ? {type: reaction.type, createdAt: reaction.createdAt} : null};
};
