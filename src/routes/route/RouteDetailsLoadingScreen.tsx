import {useEffect} from 'react';
import {CommonActions, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {getRoot, type NavigationHandle} from '@/core/navigation/levels';
import type {Routes} from '@/core/navigation/routes';
import {Waiting} from '@/core/navigation/Waiting';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/**
 * Opens the route of a deep link on top of the list of all routes, so that going back leads there.
 */
export function RouteDetailsLoadingScreen() {
  const {routeId} = useRoute<RouteProp<Routes, 'routeDetailsLoadingScreen'>>().params;
  const navigation = useNavigation<NavigationHandle>();
  useEffect(() => {
    const root = getRoot(navigation);
    const state = root.getState();
    // A screen of the first start may have opened on top of it.
    const place = state.routes.map(({name}) => name).lastIndexOf(NAVIGATORS.routes);
    const routes = [
      ...(place ? state.routes.slice(0, place) : [{name: NAVIGATORS.tab}]),
      openRoute(routeId),
      ...state.routes.slice(place + 1),
    ];
    root.dispatch(CommonActions.reset({...state, index: routes.length - 1, routes}));
  }, [navigation, routeId]);
  return <Waiting />;
}

const openRoute = (routeId: string) => ({
  name: NAVIGATORS.routes,
  state: {
    index: 1,
    routes: [{name: SCREENS.routes}, {name: SCREENS.routeDetailScreen, params: {routeId}}],
  },
});
