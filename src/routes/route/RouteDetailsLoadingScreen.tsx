import {useEffect} from 'react';
import {CommonActions, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {getRootNavigator, type NavigationHandle} from '@/core/navigation/nestedNavigators';
import type {Routes} from '@/core/navigation/routes';
import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {NAVIGATORS, SCREENS} from '@/core/screens';

declare module '@/core/screens' {
  interface RouteParams {
    routeDetailsLoadingScreen: {routeId: string};
  }
}

/**
 * Opens the route of a deep link on top of the list of all routes, so that going back leads there.
 */
export function RouteDetailsLoadingScreen() {
  const {routeId} = useRoute<RouteProp<Routes, 'routeDetailsLoadingScreen'>>().params;
  const navigation = useNavigation<NavigationHandle>();
  useEffect(() => {
    const root = getRootNavigator(navigation);
    const state = root.getState();
    // A screen of the first start may have opened on top of it.
    const place = state.routes.map(({name}) => name).lastIndexOf(NAVIGATORS.routes);
    const routes = [
      ...(place ? state.routes.slice(0, place) : [{name: NAVIGATORS.tab}]),
      createRouteState(routeId),
      ...state.routes.slice(place + 1),
    ];
    root.dispatch(CommonActions.reset({...state, index: routes.length - 1, routes}));
  }, [navigation, routeId]);
  return <LoadingScreen />;
}

const createRouteState = (routeId: string) => ({
  name: NAVIGATORS.routes,
  state: {
    index: 1,
    routes: [{name: SCREENS.routes}, {name: SCREENS.routeDetailScreen, params: {routeId}}],
  },
});
