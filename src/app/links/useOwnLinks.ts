import {useEffect} from 'react';
import {
  findFocusedRoute,
  getActionFromState,
  useNavigation,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS} from '@/core/screens';
import {links} from '@/platform/links';
import {linking} from '../navigators/linking';
import {replacePaymentPage} from './replacePaymentPage';

/**
 * Follows links that reach the running app. The navigation kit would do so on phones only; in a
 * browser, a page that was opened from here leads back by the app's own scheme.
 */
export function useOwnLinks() {
  // Outside all screens it is the navigation of the whole app.
  const navigation = useNavigation<NavigationContainerRef<Routes>>();
  useEffect(
    () =>
      links.onUrl((url) => {
        const path = readPath(url);
        const state =
          path === undefined ? undefined : linking.getStateFromPath!(path, linking.config);
        const open = navigation.getRootState();
        if (!state || !open) return;
        const action = replacePaymentPage(open, state) ?? openPage(open, state);
        if (action) navigation.dispatch({target: open.key, ...action});
      }),
    [navigation],
  );
}

/**
 * The kit would only give an open page other parameters, and what was written there about one site
 * would stay for the next. So another page of its kind lies over it.
 */
function openPage(open: NavigationState, link: PartialState<NavigationState>) {
  const action = getActionFromState(link, linking.config);
  if (action?.type !== 'NAVIGATE' || action.payload.name === NAVIGATORS.tab) return action;
  const [from, to] = [findFocusedRoute(open), findFocusedRoute(link)];
  const isOther = JSON.stringify(from?.params) !== JSON.stringify(to?.params);
  return from?.name === to?.name && isOther ? {...action, type: 'PUSH'} : action;
}

/** What follows our scheme or the website's host; other hosts may begin with the same letters. */
const readPath = (url: string) => {
  const prefix = linking.prefixes!.find((each) => url.startsWith(each));
  const path = prefix && url.slice(prefix.length);
  return prefix?.endsWith('/') || /^([/?#]|$)/.test(path ?? '-') ? path : undefined;
};
