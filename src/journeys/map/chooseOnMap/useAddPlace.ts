import {StackActions, useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import type {SearchScreenParams} from '@/search/searchScreenParams';
import type {GeocodedPlace} from '@/search/useReverseGeocodedPlace';
import {usePendingActivityStore} from '../../pendingActivity';
import {useCreateJourneyActivity} from '../../edit/useCreateJourneyActivity';

type Params = Pick<
  SearchScreenParams,
  | 'source'
  | 'destinationId'
  | 'journeyId'
  | 'existingOsmIds'
  | 'existingCoordinateKeys'
  | 'lat'
  | 'lon'
>;

declare module '@/core/screens' {
  interface RouteParams {
    chooseOnMapScreen: Params | undefined;
  }
}

/** Returns the place to the screen that asked for it. Only activities are saved here. */
export function useAddPlace({source, journeyId, destinationId}: Params) {
  const {dispatch, isFocused} = useNavigation();
  const {createJourneyActivity, isLoading: isAdding} = useCreateJourneyActivity();
  const {setPendingActivity} = usePendingActivityStore.getState();

  const add = useOneAtATime(async ({name, location}: GeocodedPlace) => {
    if (source !== 'journey_activity' || !journeyId || !destinationId) {
      return dispatch(StackActions.popTo(NAVIGATORS.tab, toStopParams({name, location}, source)));
    }
    const wanted = {journeyId, destinationId, activity: {title: name, geoLocation: location}};
    const {activity} = await createJourneyActivity(wanted);
    // Don't navigate if the user has already left this screen.
    if (!activity || !isFocused()) return undefined;
    const {lat: latitude, lon: longitude} = location;
    const item = {id: `${Date.now()}`, title: name, destinationId, latitude, longitude};
    setPendingActivity({destinationId, item});
    return dispatch(StackActions.popTo(NAVIGATORS.tab));
  });
  return {add, isAdding};
}

const toStopParams = (
  {name, location}: Pick<GeocodedPlace, 'name' | 'location'>,
  source?: string,
) => {
  const id = ['geo', location.lat.toFixed(5), location.lon.toFixed(5)].join('-');
  const isSavedJourney = source === 'journey_destination';
  return {
    screen: NAVIGATORS.journeys,
    params: {
      screen: isSavedJourney ? SCREENS.editJourneyDestinations : SCREENS.createJourney,
      params: {data: {id, isChooseOnMap: true, location, name}, autoAdd: true},
    },
  };
};
