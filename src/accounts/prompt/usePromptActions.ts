import {useCallback, useEffect} from 'react';
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useConfigs} from '@/core/configs/useConfigs';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {errorOf} from '@/core/store/actions';
import {useHasIdToken, useIsLoggedIn} from '@/core/useAuth';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useOpenRedirectTarget} from '../signIn/useOpenRedirectTarget';

type Navigation = NavigationHandle & {
  navigate(name: string, params: object): void;
  goBack(): void;
};

/** The callbacks for the buttons of the sign-in prompt. */
export function usePromptActions() {
  const navigation = useNavigation<Navigation>();
  const {redirectTo, navigateToRedirect} = useAuthRedirect();
  const {setOnboarded} = useConfigs();
  const {logEvent} = useAnalytics();
  const isForced = useNavigationParam<boolean>('immediatelyForceAuthentication');
  useCloseWhenSignedIn();

  const logIn = useStableCallback(() => {
    logEvent(ANALYTICS_EVENT.LOGIN_WITH_EMAIL);
    navigation.navigate(NAVIGATORS.auth, {screen: SCREENS.login});
  });
  useEffect(() => {
    if (isForced) logIn();
  }, [isForced, logIn]);

  return {
    logIn,
    register: async () => {
      logEvent(ANALYTICS_EVENT.LOGIN_REGISTER);
      try {
        await setOnboarded(true);
        navigation.navigate(NAVIGATORS.auth, {screen: NAVIGATORS.createAccount});
      } catch (failure) {
        log.error('onboardingScreen::setOnboarded::error', errorOf(failure));
      }
    },
    close: () =>
      redirectTo?.type === 'modal' ? navigateToRedirect(navigation) : navigation.goBack(),
  };
}

/**
 * Closes the prompt when somebody signs in: here, on a screen above it or in another browser tab.
 */
function useCloseWhenSignedIn() {
  const isLoggedIn = useIsLoggedIn();
  // The token arrives a moment after the user. Without it, pages of our website would load twice.
  const hasToken = useHasIdToken();
  const openRedirectTarget = useStableCallback(useOpenRedirectTarget());
  const isSignedIn = isLoggedIn && hasToken;
  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) openRedirectTarget();
    }, [isSignedIn, openRedirectTarget]),
  );
}
