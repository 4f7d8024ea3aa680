import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers} from '../../contract/handlers';
import {changeStops} from '../../journeys/store';
import {ownJourney, stopOf} from './lookUp';
import {putAt} from './order';
import {toDestination} from './records';
import {changeSpot, demandPoint} from './spots';
import {newStop} from './writing';

/** When a stop moves, the `order` of the other stops changes with it. */
export const journeyStops: Handlers<typeof operations> = {
  postV1JourneysByJourneyIdDestinations: (question) => {
    const {state, path, body} = question;
    const journey = ownJourney(question, path.journeyId);
    const {stops} = changeStops(state, journey, [...journey.stops, newStop(body)]);
    return [200, toDestination(stops, stops.length - 1, question)];
  },

  putV1JourneysByJourneyIdDestinationsByDestinationId: (question) => {
    const {state, path, body} = question;
    const journey = ownJourney(question, path.journeyId);
    const former = stopOf(journey, path.destinationId);
    const {order, nights, ...spot} = body;
    const stop = demandPoint({...changeSpot(former, spot), nights: nights ?? former.nights});
    const others = journey.stops.filter((each) => each !== former);
    const {stops} = changeStops(state, journey, putAt(others, stop, order));
    return [200, toDestination(stops, stops.indexOf(stop), question)];
  },

  deleteV1JourneysByJourneyIdDestinationsByDestinationId: (question) => {
    const {state, path} = question;
    const journey = ownJourney(question, path.journeyId);
    const stop = stopOf(journey, path.destinationId);
    changeStops(
      state,
      journey,
      journey.stops.filter((each) => each !== stop),
    );
    return [204];
  },
};
