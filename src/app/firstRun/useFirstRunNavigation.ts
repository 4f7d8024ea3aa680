import {useEffect, useRef} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useIsAnonymousUser} from '@/core/useAuth';
import {isAcceptanceBuild} from '@/core/configRegistry';
import {useAppOpenCounter} from '@/core/configs/useConfigs';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useNotifications} from '@/services/notifications/useNotifications';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {screens} from '../navigators/screens';
import {chooseFirstRunScreen} from './chooseFirstRunScreen';

/** Opens at most one of the screens that greet new travellers, once the start is done and the push status known. */
export function useFirstRunNavigation(isInitialized: boolean) {
  const {navigate, reset} = useNavigation();
  const isDone = useRef(false);
  const {permissionStatus} = useNotifications();
  const {shouldAskConsent = false} = usePrivacy();
  const openCounter = useAppOpenCounter();
  const isAnonymous = useIsAnonymousUser();

  useEffect(() => {
    if (!isInitialized || !permissionStatus || isDone.current) return;
    isDone.current = true;
    if (isAcceptanceBuild()) return;

    const screen = chooseFirstRunScreen(
      {shouldAskConsent, openCounter, isAnonymous, permissionStatus},
      (name) => name in screens,
    );
    if (screen === SCREENS.privacyPermissionRequest) reset({index: 0, routes: [{name: screen}]});
    if (screen === SCREENS.onboarding) navigate(screen);
    if (screen === SCREENS.pushPermissionRequest) navigate(NAVIGATORS.app, {screen});
  }, [
    isInitialized,
    permissionStatus,
    shouldAskConsent,
    openCounter,
    isAnonymous,
    navigate,
    reset,
  ]);
}
