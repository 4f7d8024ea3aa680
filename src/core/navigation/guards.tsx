import {useCallback, useEffect, type ComponentType} from 'react';
import {useFocusEffect, useNavigation, useRoute, useRoutePath} from '@react-navigation/native';
import {useHasAnonymousSignInFailed, useIsLoggedInOrLoading} from '../useAuth';
import {useStableCallback} from '../hooks/useStableCallback';
import {log} from '../log';
import {useIsOffline} from '../network/useNetworkInfo';
import {NAVIGATORS, SCREENS} from '../screens';
import {getRedirectTarget, useAuthRedirect} from './AuthRedirectContext';
import {replaceVisibleScreen, type NavigationHandle} from './nestedNavigators';
import type {Routes} from './routes';
import {LoadingScreen} from './LoadingScreen';

export type Guard = <Props extends object>(Screen: ComponentType<Props>) => ComponentType<Props>;

/** Wraps a screen in guards, which are checked in this order. */
export const withGuards =
  (...guards: Guard[]): Guard =>
  (Screen) =>
    guards.reduceRight((Guarded, guard) => guard(Guarded), Screen);

/**
 * Redirects travellers without an account to the sign-in screen; `name` tells that screen which
 * route they wanted. If signing in is impossible without a connection, shows the offline notice
 * instead.
 */
export const authGuard =
  ({name}: {name?: keyof Routes} = {}): Guard =>
  (Screen) =>
    function AuthGuard(props) {
      const isLoggedIn = useIsLoggedInOrLoading();
      const {setRedirectTo} = useAuthRedirect();

      useEffect(() => {
        if (isLoggedIn !== undefined) return;
        log.info('[authGuard] User authentication state is loading, waiting...');
      }, [isLoggedIn]);
      useRedirect(isLoggedIn === false, (navigation, pageUrl) => {
        const target = getRedirectTarget(navigation);
        log.info('[authGuard] User is not logged in, redirecting to onboarding');
        log.info('[authGuard] Setting redirectTo:', target.name);
        setRedirectTo(target);
        replaceVisibleScreen(navigation, SCREENS.onboarding, {destinationRouteName: name, pageUrl});
      });
      useRedirect(useHasAnonymousSignInFailed(), showOfflineNotice);
      return isLoggedIn ? <Screen {...props} /> : <LoadingScreen />;
    };

/** Shows the offline notice instead of the screen while the app is in offline mode. */
export const onlineGuard = (): Guard => (Screen) =>
  function OnlineGuard(props) {
    const isOffline = useIsOffline();

    useRedirect(isOffline, (navigation, pageUrl) => {
      log.info('[onlineGuard] App in offline mode, redirecting to unavailableOffline');
      showOfflineNotice(navigation, pageUrl);
    });
    return isOffline ? <LoadingScreen /> : <Screen {...props} />;
  };

const showOfflineNotice = (navigation: NavigationHandle, pageUrl?: string) =>
  replaceVisibleScreen(navigation, NAVIGATORS.app, {
    screen: SCREENS.unavailableOffline,
    params: {pageUrl},
  });

/**
 * Redirects only while the screen is focused. A covered screen redirects when the traveller comes
 * back to it. Browsers keep showing the URL of the guarded screen, so a reload tries it again.
 */
function useRedirect(
  shouldRedirect: boolean,
  redirect: (navigation: NavigationHandle, pageUrl?: string) => void,
) {
  const navigation = useNavigation<NavigationHandle>();
  const ownPath = useRoutePath();
  // `path` is the link that opened the screen. It may contain more than the screen's own URL.
  const {path = ownPath} = useRoute();
  const leave = useStableCallback(() => redirect(navigation, path));
  useFocusEffect(
    useCallback(() => {
      if (shouldRedirect) leave();
    }, [shouldRedirect, leave]),
  );
}
