import {useEffect, useState} from 'react';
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
import {isNotFound} from '@/api/unwrapResponse';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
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
 * a screen with the right pages, even if a first-run question has opened on top of it. The function
 * returns false if the traveller has already closed the screen.
 */
export function useReplaceLoadingScreen() {
  const navigation = useNavigation<NavigationHandle>();
  const {key} = useRoute();
  return useStableCallback((getPages: (routesBelow: NavigationState['routes']) => Page[]) => {
    const {routes} = navigation.getState();
    const place = routes.findIndex((route) => route.key === key);
    if (place < 0) return false;
    const pages: Page[] = [...getPages(routes.slice(0, place)), ...routes.slice(place + 1)];
    navigation.dispatch(CommonActions.reset({index: pages.length - 1, routes: pages}));
    return true;
  });
}

/**
 * Returns a function that closes the screen of a link. With a message, it tells why the link can't be
 * opened.
 */
function useErrorNavigation() {
  const replaceLoadingScreen = useReplaceLoadingScreen();
  const {formatMessage} = useIntl();
  return useStableCallback((message?: MessageId) => {
    const wasOpen = replaceLoadingScreen((routesBelow) =>
      routesBelow.length ? routesBelow : [searchTab()],
    );
    if (!wasOpen || !message) return;
    toast.show({type: 'error', text1: formatMessage(message), position: 'top'});
  });
}

/**
 * Looks up the target of a link and opens it. `find` resolves with a function that opens the target,
 * or with undefined if there is none. Returns the properties for `LoadingOrErrorPage`: if the lookup
 * fails, the traveller can try again.
 */
export function useOpenLinkTarget(
  find: () => Promise<(() => void) | undefined>,
  errorMessage: string,
) {
  const leave = useErrorNavigation();
  const [hasFailed, setHasFailed] = useState(false);
  const open = useStableCallback(async () => {
    try {
      const openTarget = await find();
      if (openTarget) openTarget();
      else leave('host.error.location.notfound');
    } catch (error) {
      log.error(errorMessage, error);
      if (isNotFound(error)) leave('host.error.location.notfound');
      else setHasFailed(true);
    }
  });
  useEffect(() => void open(), [open]);
  return {goBack: () => leave(), retry: hasFailed ? open : undefined};
}
