import {useEffect} from 'react';
import {
  getActionFromState,
  useNavigation,
  type NavigationContainerRef,
} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {links} from '@/platform/links';
import {linking} from '../navigators/linking';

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
        if (!state) return;
        const action = getActionFromState(state, linking.config);
        if (action) navigation.dispatch({target: navigation.getRootState()?.key, ...action});
      }),
    [navigation],
  );
}

/** What follows our scheme or the website's host; other hosts may begin with the same letters. */
const readPath = (url: string) => {
  const prefix = linking.prefixes!.find((each) => url.startsWith(each));
  const path = prefix && url.slice(prefix.length);
  return prefix?.endsWith('/') || /^([/?#]|$)/.test(path ?? '-') ? path : undefined;
};
