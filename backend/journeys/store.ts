import {findProfile} from '../people/profiles';
import {findTraveller} from '../people/travellers';
import type {State} from '../state';
import {pointOf} from './geography';
import {inventedJourneys} from './invented';
import type {Journey, Stop} from './model';

const changedIn = (state: State) => state.collection<Journey>('journeys');

/** Those that were there before and those that users have made or changed, deleted ones too. */
const everyJourney = (state: State): readonly Journey[] => {
  const changed = changedIn(state);
  const untouched = inventedJourneys().filter(({id}) => !changed.has(id));
  return [...untouched.flatMap((journey) => ofAccount(state, journey) ?? []), ...changed.values()];
};

/** Some belong to people with an account, and go with it. */
const ofAccount = (state: State, journey: Journey): Journey | undefined => {
  if (findTraveller(journey.by!)) return journey;
  const profile = findProfile(state, journey.by!);
  return profile && {...journey, by: undefined, userId: profile.id};
};

export const journeysIn = (state: State) => everyJourney(state).filter(({isDeleted}) => !isDeleted);

export const findJourney = (state: State, id: string) =>
  journeysIn(state).find((journey) => journey.id === id);

export const findLinked = (state: State, link: string) =>
  journeysIn(state).find(({links}) => links.includes(link));

export const saveJourney = (state: State, journey: Journey) => {
  changedIn(state).set(journey.id, journey);
  return journey;
};

export const changeJourney = (state: State, journey: Journey, changes: Partial<Journey>) =>
  saveJourney(state, {...journey, ...changes, modifiedAt: new Date().toISOString()});

/** The distance that the author's app has sent belongs to the way through the former stops. */
export const changeStops = (state: State, journey: Journey, stops: readonly Stop[]) => {
  const isSameWay = wayOf(stops) === wayOf(journey.stops);
  return changeJourney(state, journey, {stops, route: isSameWay ? journey.route : undefined});
};

const wayOf = (stops: readonly Stop[]) => JSON.stringify(stops.map(pointOf));

/** No journey gets the number of another, not even of a deleted one. */
export const nextNumber = (state: State) =>
  Math.max(...everyJourney(state).map(({number}) => number)) + 1;
