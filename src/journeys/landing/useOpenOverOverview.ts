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
 * For screens that only deep links open. Replaces the screen by the journeys overview with the
 * link's target on top. If the link has started the app, the search is put below them, so that the
 * user can go back there.
 */
export function useOpenOverOverview<Name extends Target>(name: Name, params?: Routes[Name]) {
  const navigation = useNavigation<NavigationHandle>();
  const isAlone = navigation.getState().routes.length <= 1;
  useEffect(() => {
    const root = getRoot(navigation);
    const {routes} = root.getState();
    // On the first start, another screen may lie on top of the tabs, such as the one for consent.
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
