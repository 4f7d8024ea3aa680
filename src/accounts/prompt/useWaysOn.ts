import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useConfigs} from '@/core/configs/useConfigs';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/levels';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {errorOf} from '@/core/store/actions';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';

type Navigation = NavigationHandle & {
  navigate(name: string, params: object): void;
  goBack(): void;
  addListener(event: 'beforeRemove', listener: () => void): () => void;
};

/** Where the buttons of the sign-in prompt lead. */
export function useWaysOn() {
  const navigation = useNavigation<Navigation>();
  const {redirectTo, navigateToRedirect} = useAuthRedirect();
  const {setOnboarded} = useConfigs();
  const {logEvent} = useAnalytics();
  const isForced = useNavigationParam<boolean>('immediatelyForceAuthentication');
  useForgetTarget(navigation);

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

/** Who leaves without an account has given up what they wanted: a later sign-in must not open it. */
function useForgetTarget(navigation: Navigation) {
  const {redirectTo, setRedirectTo} = useAuthRedirect();
  const forget = useStableCallback(() => {
    if (redirectTo?.type !== 'modal') setRedirectTo(undefined);
  });
  useEffect(() => navigation.addListener('beforeRemove', forget), [navigation, forget]);
}
