import {useEffect} from 'react';
import {
  CommonActions,
  useNavigation,
  useRoute,
  type NavigationState,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {NavigationHandle} from '@/core/navigation/levels';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {toast} from '@/ui/toast';

/** A route to open, or one that is open already. */
export type Page = Omit<PartialRoute<Route<string>>, 'state'>;

/** The search tab as a route of the root stack. */
export const searchTab = (params?: Routes['rootSearchPage']): Page => ({
  name: NAVIGATORS.tab,
  params: {
    screen: NAVIGATORS.mainSearch,
    params: {screen: NAVIGATORS.rootSearch, params, pop: true},
  },
});

/**
 * For a screen that a link opens only until it is known where the link leads. Gives the function that
 * puts the right pages in its place, wherever it lies by then: a question of the first start may have
 * come on top.
 */
export function useGiveWay() {
  const navigation = useNavigation<NavigationHandle>();
  const {key} = useRoute();
  return useStableCallback((getPages: (beneath: NavigationState['routes']) => Page[]) => {
    const {routes} = navigation.getState();
    const place = routes.findIndex((route) => route.key === key);
    if (place < 0) return;
    const pages: Page[] = [...getPages(routes.slice(0, place)), ...routes.slice(place + 1)];
    navigation.dispatch(CommonActions.reset({index: pages.length - 1, routes: pages}));
  });
}

/** Gives the function that says why a link leads nowhere, and returns to where the traveller was. */
export function useErrorNavigation() {
  const giveWay = useGiveWay();
  const {formatMessage} = useIntl();
  return useStableCallback((message: MessageId) => {
    toast.show({type: 'error', text1: formatMessage(message), position: 'top'});
    giveWay((beneath) => (beneath.length ? beneath : [searchTab()]));
  });
}

/**
 * Looks up where a link leads, anew when its parameters say something else. What `find` gives is done
 * only if the screen still waits for it.
 */
export function useLanding(params: unknown, find: () => Promise<() => void>) {
  const start = useStableCallback(find);
  const question = JSON.stringify(params);
  useEffect(() => {
    let isWaiting = true;
    void start().then((finish) => isWaiting && finish());
    return () => {
      isWaiting = false;
    };
  }, [question, start]);
}
