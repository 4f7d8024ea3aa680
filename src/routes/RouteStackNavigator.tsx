import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {defaultOptions} from '@/ui/headers';
import {RootRoutePage} from './overview/RootRoutePage';
import {RootRouteDetailScreen} from './route/RootRouteDetailScreen';

/** The camper routes on offer, and all that belongs to one of them. */
export const RouteStackNavigator = () => (
  <Stack.Navigator screenOptions={{headerShown: false}}>
    <Stack.Screen
      name={SCREENS.routes}
      component={RootRoutePage}
      options={defaultOptions('routes.section.all.title')}
    />
    <Stack.Screen name={SCREENS.routeDetailScreen} component={RootRouteDetailScreen} />
  </Stack.Navigator>
);
