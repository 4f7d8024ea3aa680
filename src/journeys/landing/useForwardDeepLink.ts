import {useEffect} from 'react';
import {
  CommonActions,
  useNavigation,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';
import {getRootNavigator, type NavigationHandle} from '@/core/navigation/nestedNavigators';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';

type Target = 'createJourneyScreen' | 'journeyDetailsScreen';

/**
 * For screens that only deep links open. Replaces the screen by the journeys overview with the
 * link's target on top. If the link has started the app, the search is put below them, so that the
 * user can go back there.
 */
export function useForwardDeepLink<Name extends Target>(name: Name, params?: Routes[Name]) {
  const navigation = useNavigation<NavigationHandle>();
  const isOnlyScreen = navigation.getState().routes.length <= 1;
  useEffect(() => {
    const root = getRootNavigator(navigation);
    const {routes} = root.getState();
    // On the first start, another screen may lie on top of the tabs, such as the one for consent.
    const place = routes.findLastIndex((route) => route.name === NAVIGATORS.tab);
    const newRoutes: Omit<PartialRoute<Route<string>>, 'state'>[] = [
      ...routes.slice(0, place),
      ...(isOnlyScreen ? [searchTab] : []),
      journeysTab([{name: SCREENS.journeysOverview}, {name, params}]),
      ...routes.slice(place + 1),
    ];
    root.dispatch(CommonActions.reset({index: newRoutes.length - 1, routes: newRoutes}));
  }, [navigation, isOnlyScreen, name, params]);
}

const searchTab = {
  name: NAVIGATORS.tab,
  params: {screen: NAVIGATORS.mainSearch, params: {screen: NAVIGATORS.rootSearch}},
};

const journeysTab = (routes: {name: string; params?: object}[]) => ({
  name: NAVIGATORS.tab,
  state: {routes: [{name: NAVIGATORS.journeys, state: {index: routes.length - 1, routes}}]},
});
