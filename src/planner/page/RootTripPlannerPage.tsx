import {useEffect} from 'react';
import {Image, StatusBar, View} from 'react-native';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import landscape from '@/assets/images/illustrations/trip.png';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {InputField} from '@/search/InputField';
import type {PickedItem} from '@/search/searchPageParams';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {testProperties} from '@/ui/testProperties';
import type {Waypoint} from '../routeplannerSlice';
import {useRouteplanner} from './useRouteplanner';

declare module '@/core/screens' {
  interface RouteParams {
    /** What was picked in the search screen. */
    tripPlannerScreen: {tripStart?: PickedItem; tripEnd?: PickedItem} | undefined;
  }
}

/** The page to choose a trip's start and end. */
export function RootTripPlannerPage() {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {navigate} = useNavigation();
  const {start, end} = usePickedEnds();
  return (
    <View className="flex-1 bg-white" {...testProperties('TripPlannerOverviewScreen')}>
      <StatusBar barStyle="dark-content" />
      <Image source={landscape} className="absolute bottom-0 aspect-[1.3] h-auto w-full" />
      <View className="gap-3 px-4 pt-1">
        <InputField
          iconName="ic_start_location"
          containerClassName={field}
          value={start?.title}
          placeholder={formatMessage('routeplanner.search.input.start')}
          onPress={() => {
            logEvent(ANALYTICS_EVENT.ROUTEPLANNER_SEARCH_FROM);
            navigate(SCREENS.searchScreen, {index: 'tripStart', source: 'triplanner_from'});
          }}
        />
        <InputField
          iconName="ic_route_end"
          containerClassName={field}
          value={end?.title}
          placeholder={formatMessage('routeplanner.search.input.end')}
          onPress={() => {
            logEvent(ANALYTICS_EVENT.ROUTEPLANNER_SEARCH_TO);
            navigate(SCREENS.searchScreen, {index: 'tripEnd', source: 'triplanner_to'});
          }}
        />
        <TRButton
          variant="CTA"
          className="mt-1"
          title={formatMessage('routeplanner.search.submit')}
          disabled={!start || !end}
          onPress={() => {
            logEvent(ANALYTICS_EVENT.ROUTEPLANNER_SEARCH, {from: start!.title, to: end!.title});
            navigate(SCREENS.tripPlannerDetail);
          }}
        />
      </View>
    </View>
  );
}

const field = 'min-h-14 rounded-[18px]';

/** The search screen returns either a start or an end, so the store keeps the other one. */
function usePickedEnds() {
  const {params} = useRoute<RouteProp<Routes, 'tripPlannerScreen'>>();
  const {waypoints, doSetWaypoints} = useRouteplanner();
  useEffect(() => {
    const {tripStart, tripEnd} = params ?? {};
    const [start, end] = [tripStart, tripEnd].map((item) => item && toWaypoint(item));
    if (start?.title) void doSetWaypoints('start', start);
    if (end?.title) void doSetWaypoints('end', end);
  }, [params, doSetWaypoints]);
  return waypoints;
}

const toWaypoint = ({name, title, location}: PickedItem): Waypoint => ({
  title: name || title || '',
  lat: location?.lat ?? '',
  long: location?.lon ?? '',
});
