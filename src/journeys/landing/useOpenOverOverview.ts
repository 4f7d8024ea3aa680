import {useEffect} from 'react';
import {
  CommonActions,
  useNavigation,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';
import {getRoot, type NavigationHandle} from '@/core/navigation/levels';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';

type Target = 'createJourneyScreen' | 'journeyDetailsScreen';

/**
 * For a screen that only links open: puts the journeys overview in its place, and the page that the
 * link means on top of it. A traveller who comes from outside finds the search beneath.
 */
export function useOpenOverOverview<Name extends Target>(name: Name, params?: Routes[Name]) {
  const navigation = useNavigation<NavigationHandle>();
  const isAlone = navigation.getState().routes.length <= 1;
  useEffect(() => {
    const root = getRoot(navigation);
    const {routes} = root.getState();
    // A question of the first start may have come on top of the tabs.
    const place = routes.findLastIndex((route) => route.name === NAVIGATORS.tab);
    const pages: Omit<PartialRoute<Route<string>>, 'state'>[] = [
      ...routes.slice(0, place),
      ...(isAlone ? [searchTab] : []),
      journeysTab([{name: SCREENS.journeysOverview}, {name, params}]),
      ...routes.slice(place + 1),
    ];
    root.dispatch(CommonActions.reset({index: pages.length - 1, routes: pages}));
  }, [navigation, isAlone, name, params]);
}

const searchTab = {
  name: NAVIGATORS.tab,
  params: {screen: NAVIGATORS.mainSearch, params: {screen: NAVIGATORS.rootSearch}},
};

const journeysTab = (routes: {name: string; params?: object}[]) => ({
  name: NAVIGATORS.tab,
  state: {routes: [{name: NAVIGATORS.journeys, state: {index: routes.length - 1, routes}}]},
});
