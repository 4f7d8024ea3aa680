import type * as operations from '@/api/apiV2/sdk.gen';
import type {ToggleReactionRequest} from '@/api/apiV2/types.gen';
import type {Handlers, ServiceRequest} from '../../contract/handlers';
import {countHearts, toggleHeart, toggleReaction} from '../../journeys/reactions';
import {requireAccount} from '../../people/profiles';
import {activityOf, journeyById, stopOf} from './lookUp';

/** Hearts and reactions. Only people with an account give them. */
export const journeyReactions: Handlers<typeof operations> = {
  postV1JourneysByIdFavorite: (request) => {
    const {state, user, path} = request;
    requireAccount(user);
    const journey = journeyById(request, path.id);
    const isFavorited = toggleHeart(state, user.id, journey.id);
    return [200, {isFavorited, favoriteCount: countHearts(state, journey)}];
  },

  postV1JourneysByIdReactions: (request) => [
    200,
    react(request, journeyById(request, request.path.id)),
  ],

  postV1JourneysByIdDestinationsByDestinationIdReactions: (request) => {
    const {id, destinationId} = request.path;
    return [200, react(request, stopOf(journeyById(request, id), destinationId))];
  },

  postV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityIdReactions: (
    request,
  ) => {
    const {journeyId, destinationId, activityId} = request.path;
    const stop = stopOf(journeyById(request, journeyId), destinationId);
    return [200, react(request, activityOf(stop, activityId))];
  },
};

const react = (
  {state, user, body}: Pick<ServiceRequest, 'state' | 'user'> & {body: ToggleReactionRequest},
  {id}: {id: string},
) => {
  requireAccount(user);
  const reaction = toggleReaction(state, user.id, id, body.type);
  return {userReaction: reaction ? {type: reaction.type, createdAt: reaction.createdAt} : null};
};
