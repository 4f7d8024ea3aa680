import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers} from '../../contract/handlers';
import {changeStops} from '../../journeys/store';
import {ownJourney, stopOf} from './lookUp';
import {insertAt} from './insertAt';
import {toDestination} from './records';
import {changeVisit, requirePosition} from './visits';
import {newStop} from './writing';

/** When a stop moves, the `order` of the other stops changes with it. */
export const journeyStops: Handlers<typeof operations> = {
  postV1JourneysByJourneyIdDestinations: (request) => {
    const {state, path, body} = request;
    const journey = ownJourney(request, path.journeyId);
    const changed = changeStops(state, journey, [...journey.stops, newStop(body)]);
    return [200, toDestination(changed, changed.stops.length - 1, request)];
  },

  putV1JourneysByJourneyIdDestinationsByDestinationId: (request) => {
    const {state, path, body} = request;
    const journey = ownJourney(request, path.journeyId);
    const former = stopOf(journey, path.destinationId);
    const {order, nights, ...visit} = body;
    const stop = requirePosition({...changeVisit(former, visit), nights: nights ?? former.nights});
    const others = journey.stops.filter((each) => each !== former);
    const changed = changeStops(state, journey, insertAt(others, stop, order));
    return [200, toDestination(changed, changed.stops.indexOf(stop), request)];
  },

  deleteV1JourneysByJourneyIdDestinationsByDestinationId: (request) => {
    const {state, path} = request;
    const journey = ownJourney(request, path.journeyId);
    const stop = stopOf(journey, path.destinationId);
    changeStops(
      state,
      journey,
      journey.stops.filter((each) => each !== stop),
    );
    return [204];
  },
};
