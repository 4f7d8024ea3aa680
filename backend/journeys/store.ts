import type {ServiceRequest} from '../contract/handlers';
import {profileById} from '../people/profiles';
import type {State} from '../state';
import {pointOf} from './geography';
import {inventedJourneys} from './invented';
import type {Journey, Stop} from './model';

const savedJourneysIn = (state: State) => state.collection<Journey>('journeys');

/** The invented journeys and those that users have made or changed, including deleted ones. */
const everyJourney = (state: State): readonly Journey[] => {
  const changed = savedJourneysIn(state);
  // When an account is deleted, its invented journeys disappear, too.
  const untouched = inventedJourneys().filter(
    ({id, by, userId}) => !changed.has(id) && (by || profileById(state, userId)),
  );
  return [...untouched, ...changed.values()];
};

export const journeysIn = (state: State) => everyJourney(state).filter(({isDeleted}) => !isDeleted);

export const findJourney = (state: State, id: string) =>
  journeysIn(state).find((journey) => journey.id === id);

export const findJourneyByLink = (state: State, link: string) =>
  journeysIn(state).find(({links}) => links.includes(link));

export const saveJourney = (state: State, journey: Journey) => {
  savedJourneysIn(state).set(journey.id, journey);
  return journey;
};

export const changeJourney = (state: State, journey: Journey, changes: Partial<Journey>) =>
  saveJourney(state, {...journey, ...changes, modifiedAt: new Date().toISOString()});

/** Gives the journeys of an anonymous user to the account that this user has signed in to. */
export const transferJourneys = (
  {state, user}: Pick<ServiceRequest, 'state' | 'user'>,
  from: string,
) =>
  journeysIn(state)
    .filter(({userId}) => userId === from)
    .forEach((journey) => saveJourney(state, {...journey, userId: user.id}));

/** If the route changes, the distance that the author's app has sent is wrong, so it is dropped. */
export const changeStops = (state: State, journey: Journey, stops: readonly Stop[]) => {
  const isSameRoute = routeKeyOf(stops) === routeKeyOf(journey.stops);
  return changeJourney(state, journey, {stops, route: isSameRoute ? journey.route : undefined});
};

const routeKeyOf = (stops: readonly Stop[]) => JSON.stringify(stops.map(pointOf));

/** Numbers are never used again, not even those of deleted journeys. */
export const nextJourneyNumber = (state: State) =>
  Math.max(...everyJourney(state).map(({number}) => number)) + 1;
