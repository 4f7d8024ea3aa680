import {useEffect, useRef} from 'react';
import {useNavigation, type NavigationContainerRef} from '@react-navigation/native';
import {useIsAnonymousUser} from '@/core/useAuth';
import {isAcceptanceBuild} from '@/core/configRegistry';
import {useAppOpenCounter} from '@/core/configs/useConfigs';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useNotifications} from '@/services/notifications/useNotifications';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {getPathFromState} from '../links/getPathFromState';
import {chooseFirstRunScreen} from './chooseFirstRunScreen';

/**
 * Asks new travellers at most one question, once the app is initialized and the push permission is
 * known. It opens on top of the current page, which may come from a link.
 */
export function useFirstRunNavigation(isInitialized: boolean) {
  // Outside of screens, `useNavigation` returns the navigation container.
  const navigation = useNavigation<NavigationContainerRef<Routes>>();
  const hasFinished = useRef(false);
  const {permissionStatus} = useNotifications();
  const {shouldAskConsent = false} = usePrivacy();
  const openCounter = useAppOpenCounter();
  const isAnonymous = useIsAnonymousUser();

  useEffect(() => {
    if (!isInitialized || !permissionStatus || isAcceptanceBuild()) return undefined;
    const openFirstRunScreen = () => {
      const state = navigation.getRootState();
      const page = state?.routes.at(-1)?.name;
      if (hasFinished.current || !page) return;
      const isSigningIn = page === SCREENS.onboarding || page === NAVIGATORS.auth;
      const screen = chooseFirstRunScreen({
        shouldAskConsent,
        openCounter,
        isAnonymous,
        isSigningIn,
        permissionStatus,
      });
      // Other pages may open the sign-in prompt themselves, so wait until the tabs are visible.
      if (screen === SCREENS.onboarding && page !== NAVIGATORS.tab) return;
      hasFinished.current = true;
      if (screen === SCREENS.onboarding) {
        // For a reload in browsers. The link of the page may contain more than its own URL.
        const pageUrl = navigation.getCurrentRoute()?.path ?? getPathFromState(state);
        navigation.navigate(screen, {pageUrl});
      } else if (screen === SCREENS.pushPermissionRequest) {
        navigation.navigate(NAVIGATORS.app, {screen});
      } else if (screen) navigation.navigate(screen);
    };
    openFirstRunScreen();
    return navigation.addListener('state', openFirstRunScreen);
  }, [isInitialized, permissionStatus, shouldAskConsent, openCounter, isAnonymous, navigation]);
}
