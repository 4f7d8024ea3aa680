import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers} from '../../contract/handlers';
import {refuse} from '../../contract/refuse';
import {heartsOf, reactionsOf} from '../../journeys/reactions';
import {findRoute} from '../../journeys/findRoute';
import {findJourneyByLink, journeysIn} from '../../journeys/store';
import {tags} from '../../journeys/tags';
import {journeyById, refuseUnknownJourney} from './lookUp';
import {toJourney} from './records';

/** Anyone with its id or link may read a private journey: the app opens links without a token. */
export const journeyReading: Handlers<typeof operations> = {
  getV1MeJourneys: ({state, user}) => {
    const own = journeysIn(state).filter(({userId}) => userId === user.id);
    const journeyIds = new Set(journeysIn(state).map(({id}) => id));
    const reactions = reactionsOf(state, user.id).filter(({of}) => journeyIds.has(of));
    return [
      200,
      {
        favorites: heartsOf(state, user.id),
        reactions: Object.fromEntries(reactions.map(({of, type}) => [of, type])),
        myJourneys: own.map(({id}) => id),
      },
    ];
  },

  getV1JourneysTags: () => [
    200,
    tags.map(({id, identifier, names}) => ({id, identifier, translatedNames: names})),
  ],

  getV1JourneysById: (request) => [200, toJourney(journeyById(request, request.path.id), request)],

  getV1JourneysPermalink: (request) => {
    const {state, query} = request;
    const journey = findJourneyByLink(state, query.permalink) ?? refuseUnknownJourney();
    const record = toJourney(journey, request);
    return [200, {...record, routeCoordinates: record.routeInfo?.coordinates ?? []}];
  },

  postV1JourneysCalculateRoute: ({body: {coordinates, routeOptions}}) => [
    200,
    findRoute(coordinates, routeOptions) ?? refuse(404, 404, 'No road and no ferry leads there'),
  ],
};
