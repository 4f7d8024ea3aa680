import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {defaultOptions} from '@/ui/headers';
import {DayDetailScreen} from './day/DayDetailScreen';
import {RouteSightsFullScreenMap} from './map/RouteSightsFullScreenMap';
import {RootRoutePage} from './overview/RootRoutePage';
import {RootRouteDetailScreen} from './route/RootRouteDetailScreen';
import {RouteDetailsLoadingScreen} from './route/RouteDetailsLoadingScreen';
import {SightDetailScreen} from './sight/SightDetailScreen';

/** The list of camper routes, and the pages of a route, its days and its sights. */
export const RouteStackNavigator = () => (
  <Stack.Navigator screenOptions={{headerShown: false}}>
    <Stack.Screen
      name={SCREENS.routes}
      component={RootRoutePage}
      options={defaultOptions('home.overview.tab.routes')}
    />
    <Stack.Screen name={SCREENS.routeDetailScreen} component={RootRouteDetailScreen} />
    <Stack.Screen name={SCREENS.routeDetailsLoading} component={RouteDetailsLoadingScreen} />
    <Stack.Screen name={SCREENS.sightDetailScreen} component={SightDetailScreen} />
    <Stack.Screen name={SCREENS.dayDetailScreen} component={DayDetailScreen} />
    <Stack.Screen name="fullscreenMapScreen" component={RouteSightsFullScreenMap} />
  </Stack.Navigator>
);
