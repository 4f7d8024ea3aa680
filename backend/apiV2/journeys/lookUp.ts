import type {ServiceRequest} from '../../contract/handlers';
import {refuse} from '../../contract/refuse';
import type {Journey, Stop} from '../../journeys/model';
import {findJourney} from '../../journeys/store';

type UserRequest = Pick<ServiceRequest, 'state' | 'user'>;

/** These functions find a record by an id, and refuse the request with 404 if there is none. */
export const journeyById = ({state}: Pick<ServiceRequest, 'state'>, id: string) =>
  findJourney(state, id) ?? refuseUnknownJourney();

export const refuseUnknownJourney = () => refuse(404, 404, 'There is no such journey');

/** For changes, which only the author may make. */
export const ownJourney = ({state, user}: UserRequest, id: string) => {
  const journey = journeyById({state}, id);
  return journey.userId === user.id
    ? journey
    : refuse(403, 403, 'This journey belongs to somebody else');
};

export const stopOf = ({stops}: Journey, id: string) =>
  stops.find((stop) => stop.id === id) ?? refuse(404, 404, 'The journey has no such stop');

export const activityOf = ({activities}: Stop, id: string) =>
  activities.find((activity) => activity.id === id) ??
  refuse(404, 404, 'There is no such activity at this stop');
