import {useEffect, useRef} from 'react';
import {useNavigation, type NavigationContainerRef} from '@react-navigation/native';
import {useIsAnonymousUser} from '@/core/useAuth';
import {isAcceptanceBuild} from '@/core/configRegistry';
import {useAppOpenCounter} from '@/core/configs/useConfigs';
import type {Routes} from '@/core/navigation/routes';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useNotifications} from '@/services/notifications/useNotifications';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {screens} from '../navigators/screens';
import {chooseFirstRunScreen} from './chooseFirstRunScreen';
import {isPageOpen} from './isPageOpen';

/**
 * Opens at most one of the screens that greet new travellers, once the start is done and the push
 * status known. Whom a link has led to a page is greeted when they leave it.
 */
export function useFirstRunNavigation(isInitialized: boolean) {
  // Outside all screens it is the navigation of the whole app.
  const navigation = useNavigation<NavigationContainerRef<Routes>>();
  const isDone = useRef(false);
  const {permissionStatus} = useNotifications();
  const {shouldAskConsent = false} = usePrivacy();
  const openCounter = useAppOpenCounter();
  const isAnonymous = useIsAnonymousUser();

  useEffect(() => {
    if (!isInitialized || !permissionStatus || isAcceptanceBuild()) return undefined;
    const greet = () => {
      if (isDone.current) return;
      // Nobody is invited twice: the link may have asked for an account.
      isDone.current = navigation.getCurrentRoute()?.name === SCREENS.onboarding;
      if (isDone.current || isPageOpen(navigation.getRootState())) return;
      isDone.current = true;

      const screen = chooseFirstRunScreen(
        {shouldAskConsent, openCounter, isAnonymous, permissionStatus},
        (name) => name in screens,
      );
      if (screen === SCREENS.privacyPermissionRequest) {
        navigation.reset({index: 0, routes: [{name: screen}]});
      }
      if (screen === SCREENS.onboarding) navigation.navigate(screen);
      if (screen === SCREENS.pushPermissionRequest) navigation.navigate(NAVIGATORS.app, {screen});
    };
    greet();
    return navigation.addListener('state', greet);
  }, [isInitialized, permissionStatus, shouldAskConsent, openCounter, isAnonymous, navigation]);
}
