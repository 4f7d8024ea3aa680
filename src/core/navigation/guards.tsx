import {useCallback, useEffect, type ComponentType} from 'react';
import {useFocusEffect, useNavigation, useRoute, useRoutePath} from '@react-navigation/native';
import {useIsCutOff, useIsLoggedInOrLoading} from '../useAuth';
import {useStableCallback} from '../hooks/useStableCallback';
import {log} from '../log';
import {useIsOffline} from '../network/useNetworkInfo';
import {NAVIGATORS, SCREENS} from '../screens';
import {getRedirectTarget, useAuthRedirect} from './AuthRedirectContext';
import {giveWayTo, type NavigationHandle} from './levels';
import type {Routes} from './routes';
import {useScreenTable} from './screenTable';
import {Waiting} from './Waiting';

export type Guard = <Props extends object>(Screen: ComponentType<Props>) => ComponentType<Props>;

/** Wraps a screen in guards; the first one decides first. */
export const withGuards =
  (...guards: Guard[]): Guard =>
  (Screen) =>
    guards.reduceRight((Guarded, guard) => guard(Guarded), Screen);

/**
 * Sends travellers without an account to sign in; `name` tells that screen what they wanted. Where
 * that takes a connection first, the offline notice says so.
 */
export const authGuard =
  ({name}: {name?: keyof Routes} = {}): Guard =>
  (Screen) =>
    function AuthGuard(props) {
      const isLoggedIn = useIsLoggedInOrLoading();
      const {setRedirectTo} = useAuthRedirect();
      const canSignIn = SCREENS.onboarding in useScreenTable();

      useEffect(() => {
        if (isLoggedIn !== undefined) return;
        log.info('[authGuard] User authentication state is loading, waiting...');
      }, [isLoggedIn]);
      useRedirect(isLoggedIn === false, (navigation, address) => {
        const target = getRedirectTarget(navigation);
        log.info('[authGuard] User is not logged in, redirecting to onboarding');
        log.info('[authGuard] Setting redirectTo:', target.name);
        setRedirectTo(target);
        if (canSignIn) {
          giveWayTo(navigation, SCREENS.onboarding, {destinationRouteName: name, address});
        } else {
          navigation.goBack();
        }
      });
      useRedirect(useIsCutOff(), showOfflineNotice);
      return isLoggedIn ? <Screen {...props} /> : <Waiting />;
    };

/** Shows the offline notice instead of the screen while the app lives from the countries on the phone. */
export const onlineGuard = (): Guard => (Screen) =>
  function OnlineGuard(props) {
    const isOffline = useIsOffline();

    useRedirect(isOffline, (navigation, address) => {
      log.info('[onlineGuard] App in offline mode, redirecting to unavailableOffline');
      showOfflineNotice(navigation, address);
    });
    return isOffline ? <Waiting /> : <Screen {...props} />;
  };

type Handle = NavigationHandle & {goBack(): void};

const showOfflineNotice = (navigation: Handle, address?: string) =>
  giveWayTo(navigation, NAVIGATORS.app, {
    screen: SCREENS.unavailableOffline,
    params: {address},
  });

/**
 * Only the screen in front is led away; a covered one waits until the traveller comes back to it.
 * Browsers go on showing its address, so that a reload tries it again.
 */
function useRedirect(isDue: boolean, redirect: (navigation: Handle, address?: string) => void) {
  const navigation = useNavigation<Handle>();
  const ownAddress = useRoutePath();
  // A link may say more than the page's own address.
  const {path = ownAddress} = useRoute();
  const leave = useStableCallback(() => redirect(navigation, path));
  useFocusEffect(
    useCallback(() => {
      if (isDue) leave();
    }, [isDue, leave]),
  );
}
