import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers} from '../../contract/handlers';
import type {Activity, Journey} from '../../journeys/model';
import {changeStops} from '../../journeys/store';
import {activityOf, ownJourney, stopOf} from './lookUp';
import {insertAt} from './insertAt';
import {toActivity} from './records';
import {changeVisit, newVisit} from './visits';

/** `destinationId` in the path is the activity's current stop; in the body it is the new one. */
export const journeyActivities: Handlers<typeof operations> = {
  postV1JourneysByJourneyIdDestinationsByDestinationIdActivities: (request) => {
    const {state, path, body} = request;
    const journey = ownJourney(request, path.journeyId);
    const stop = stopOf(journey, path.destinationId);
    const createdAt = new Date().toISOString();
    const activity = {...newVisit(body), createdAt, modifiedAt: createdAt};
    const activities = [...stop.activities, activity];
    changeStops(state, journey, withActivities(journey, {[stop.id]: activities}));
    return [200, toActivity(stop, activity, activities.length, request)];
  },

  putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId: (request) => {
    const {state, path, body} = request;
    const journey = ownJourney(request, path.journeyId);
    const from = stopOf(journey, path.destinationId);
    const former = activityOf(from, path.activityId);
    const {order, destinationId, ...visit} = body;
    const to = stopOf(journey, destinationId ?? from.id);
    const activity = {...changeVisit(former, visit), modifiedAt: new Date().toISOString()};
    const left = from.activities.filter((each) => each !== former);
    const activities = insertAt(to === from ? left : to.activities, activity, order);
    const changed = {[from.id]: left, [to.id]: activities};
    changeStops(state, journey, withActivities(journey, changed));
    return [200, toActivity(to, activity, activities.indexOf(activity) + 1, request)];
  },

  deleteV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId: (request) => {
    const {state, path} = request;
    const journey = ownJourney(request, path.journeyId);
    const stop = stopOf(journey, path.destinationId);
    const activity = activityOf(stop, path.activityId);
    const activities = stop.activities.filter((each) => each !== activity);
    changeStops(state, journey, withActivities(journey, {[stop.id]: activities}));
    return [204];
  },
};

const withActivities = ({stops}: Journey, changed: Record<string, readonly Activity[]>) =>
  stops.map((stop) => ({...stop, activities: changed[stop.id] ?? stop.activities}));
