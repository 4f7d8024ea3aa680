import {useEffect} from 'react';
import {
  CommonActions,
  findFocusedRoute,
  useNavigation,
  useRoute,
  type InitialState,
  type NavigationState,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {toast} from '@/ui/toast';

/** A route to open, or one that is open already. */
export type Page = Omit<PartialRoute<Route<string>>, 'state'> & {state?: InitialState};

/** The search tab as a route of the root stack. */
export const searchTab = (params?: Routes['rootSearchPage']): Page => ({
  name: NAVIGATORS.tab,
  params: {
    screen: NAVIGATORS.mainSearch,
    params: {screen: NAVIGATORS.rootSearch, params, pop: true},
  },
});

/**
 * Adds pages to a stack, except those that are already on top of it. So a link that is followed
 * again keeps its pages, with the text that was typed there.
 */
export function addPages(stack: Page[], pages: Page[]): Page[] {
  const open = stack.map(identify);
  const wanted = pages.map(identify);
  const isOpen = (_: unknown, index: number) =>
    String(open.slice(-index - 1)) === String(wanted.slice(0, index + 1));
  return [...stack, ...pages.slice(wanted.findLastIndex(isOpen) + 1)];
}

/** The innermost screen of a route, with the id of its site. */
function identify(page: Page) {
  const {name, params} = findFocusedRoute({routes: [page]})!;
  const {sitecode, poiId} = (params ?? {}) as {sitecode?: string; poiId?: number};
  return `${name}/${sitecode ?? poiId}`;
}

/**
 * For screens that only show until a link's target is known. Returns a function that replaces such
 * a screen with the right pages, even if a first-run question has opened on top of it.
 */
export function useReplaceLoadingScreen() {
  const navigation = useNavigation<NavigationHandle>();
  const {key} = useRoute();
  return useStableCallback((getPages: (routesBelow: NavigationState['routes']) => Page[]) => {
    const {routes} = navigation.getState();
    const place = routes.findIndex((route) => route.key === key);
    if (place < 0) return;
    const pages: Page[] = [...getPages(routes.slice(0, place)), ...routes.slice(place + 1)];
    navigation.dispatch(CommonActions.reset({index: pages.length - 1, routes: pages}));
  });
}

/** Returns a function that tells why a link can't be opened, and goes back to the previous page. */
export function useErrorNavigation() {
  const replaceLoadingScreen = useReplaceLoadingScreen();
  const {formatMessage} = useIntl();
  return useStableCallback((message: MessageId) => {
    toast.show({type: 'error', text1: formatMessage(message), position: 'top'});
    replaceLoadingScreen((routesBelow) => (routesBelow.length ? routesBelow : [searchTab()]));
  });
}

/**
 * Looks up the target of a link, and again if `params` change. The function that `find` resolves
 * with is only called if the screen is still open.
 */
export function useOpenLinkTarget(params: unknown, find: () => Promise<() => void>) {
  const start = useStableCallback(find);
  const paramsKey = JSON.stringify(params);
  useEffect(() => {
    let isWaiting = true;
    void start().then((finish) => isWaiting && finish());
    return () => {
      isWaiting = false;
    };
  }, [paramsKey, start]);
}
