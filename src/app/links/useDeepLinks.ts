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
import {getStateFromPath} from './getStateFromPath';
import {linking} from './linking';
import {parseUrlParams} from './parseUrlParams';
import {patterns} from './patterns';
import {replacePaymentPage} from './replacePaymentPage';

/**
 * Opens links that reach the running app. React Navigation only does this on phones, but browsers
 * need it, too: pages that the app has opened return to it by the app's own scheme.
 */
export function useDeepLinks() {
  // Outside of screens, `useNavigation` returns the navigation container.
  const navigation = useNavigation<NavigationContainerRef<Routes>>();
  useEffect(
    () =>
      links.onUrl((url) => {
        const path = readPath(url);
        if (path === undefined || isMailRedirect(path)) return;
        const state = getStateFromPath(path);
        const open = navigation.getRootState();
        if (!state || !open) return;
        const action = replacePaymentPage(open, state) ?? openPage(open, state);
        if (action) navigation.dispatch({target: open.key, ...action});
      }),
    [navigation],
  );
}

/**
 * If the same page is open with other parameters, opens a new one on top. React Navigation would
 * only change its parameters, and text entered for one site would stay for the next.
 */
function openPage(open: NavigationState, link: PartialState<NavigationState>) {
  const action = getActionFromState(link, patterns);
  if (action?.type !== 'NAVIGATE' || action.payload.name === NAVIGATORS.tab) return action;
  const [from, to] = [findFocusedRoute(open), findFocusedRoute(link)];
  const hasOtherParams = JSON.stringify(from?.params) !== JSON.stringify(to?.params);
  return from?.name === to?.name && hasOtherParams ? {...action, type: 'PUSH'} : action;
}

/**
 * Whether a link from an e-mail only leads to a web page, which `useCIOEmailTracking` shows. If
 * this hook handled it, the start page would open and close an unfinished review.
 */
const isMailRedirect = (path: string) =>
  /^\/?\?/.test(path) && parseUrlParams(path).redirect_to !== undefined;

/** The part after our scheme or the website's host. Other hosts may start with the same letters. */
const readPath = (url: string) => {
  const prefix = linking.prefixes!.find((each) => url.startsWith(each));
  const path = prefix && url.slice(prefix.length);
  return prefix?.endsWith('/') || /^([/?#]|$)/.test(path ?? '-') ? path : undefined;
};
