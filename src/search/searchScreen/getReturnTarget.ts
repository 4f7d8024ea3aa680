import {NAVIGATORS, SCREENS} from '@/core/screens';
import type {SearchScreenParams} from '../searchScreenParams';
import {isSite, type SearchedItem} from './items';

type Target = {tab: string; screen: string; params: object};

/** The screen that gets what was picked, as a parameter. */
export const getReturnTarget = (
  {index, source, journeyId, destinationId}: SearchScreenParams,
  item: SearchedItem,
): Target => {
  if (index) {
    return {
      tab: NAVIGATORS.tripPlanner,
      screen: SCREENS.tripPlannerRoot,
      params: {[index]: item},
    };
  }
  const editor = source && journeyEditors[source];
  if (editor) {
    const data = isSite(item) ? {...item, selectedMarkerId: item.id} : item;
    const activity = source === 'journey_activity' && {destinationId, journeyId};
    return {tab: NAVIGATORS.journeys, screen: editor, params: {data, ...activity}};
  }
  return {
    tab: NAVIGATORS.mainSearch,
    screen: NAVIGATORS.rootSearch,
    params: isSite(item)
      ? {data: item, selectedMarkerId: item.id}
      : // The map goes there again, also when it is the same place.
        {data: {...item, id: Math.random()}},
  };
};

const journeyEditors: Partial<Record<NonNullable<SearchScreenParams['source']>, string>> = {
  journey_location: SCREENS.createJourney,
  journey_destination: SCREENS.editJourneyDestinations,
  journey_activity: SCREENS.editJourneyActivity,
};

/** Only journeys also take points of the map, and only their searches don't belong to the search tab. */
export const isForJourney = ({source}: SearchScreenParams) => !!source && source in journeyEditors;

/** Trips and journeys keep their places themselves. */
export const isForSearchTab = (params: SearchScreenParams) =>
  !params.index && !isForJourney(params);
