import {Stack} from '@/core/navigation/Stack';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {FilterStackNavigator} from '@/search/FilterStackNavigator';
import {backButton, stackWithoutHeader} from '@/ui/headers';
import {RootTripPlannerPage} from './page/RootTripPlannerPage';
import {TripPlannerDetailPage} from './page/TripPlannerDetailPage';
import {useRouteplanner} from './page/useRouteplanner';

export function TripPlannerStackNavigator() {
  const title = useIntl().formatMessage('home.overview.tabs.routeplanner');
  const {start, end} = useRouteplanner().waypoints;
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader} initialRouteName={SCREENS.tripPlannerRoot}>
      <Stack.Screen
        name={SCREENS.tripPlannerRoot}
        component={RootTripPlannerPage}
        options={{headerShown: true, title}}
      />
      {/* Without a start and an end, as after a logout, this page closes. */}
      {start && end && (
        <Stack.Screen
          name={SCREENS.tripPlannerDetail}
          component={TripPlannerDetailPage}
          options={{headerShown: true, title: '', headerLeft: backButton}}
        />
      )}
      <Stack.Screen name={NAVIGATORS.filters} component={FilterStackNavigator} />
    </Stack.Navigator>
  );
}
