import {NAVIGATORS, SCREENS} from '@/core/screens';
import type {SearchScreenParams} from '../searchScreenParams';
import {isSite, type SuggestedItem} from './suggestedItem';

type Target = {tab: string; screen: string; params: object};

/** The screen that gets the picked item, as a parameter. */
export const getReturnTarget = (
  {index, source, journeyId, destinationId}: SearchScreenParams,
  item: SuggestedItem,
): Target => {
  if (index) {
    return {
      tab: NAVIGATORS.tripPlanner,
      screen: SCREENS.tripPlannerRoot,
      params: {[index]: item},
    };
  }
  const editor = source && journeyScreens[source];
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
      : // A random id moves the map there again, even if the place is the same as before.
        {data: {...item, id: Math.random()}},
  };
};

const journeyScreens: Partial<Record<NonNullable<SearchScreenParams['source']>, string>> = {
  journey_location: SCREENS.createJourney,
  journey_destination: SCREENS.editJourneyDestinations,
  journey_activity: SCREENS.editJourneyActivity,
};

/** Whether the search is for a journey. Journeys also accept points on the map. */
export const isForJourney = ({source}: SearchScreenParams) => !!source && source in journeyScreens;

/** Whether the picked item goes to the search tab, and not to a trip or a journey. */
export const isForSearchTab = (params: SearchScreenParams) =>
  !params.index && !isForJourney(params);
