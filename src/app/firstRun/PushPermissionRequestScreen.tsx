import {useEffect, useRef} from 'react';
import {useNavigation} from '@react-navigation/native';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useNotifications} from '@/services/notifications/useNotifications';
import {Explanation, Illustration, PermissionPage} from './PermissionPage';

/** Explains the system's permission prompt for push messages. It closes when that is answered. */
export function PushPermissionRequestScreen() {
  const {permissionStatus, doRegisterForRemoteNotifications} = useNotifications();
  const {logEvent} = useAnalytics();
  const {goBack} = useNavigation();
  const hasClosed = useRef(false);

  useEffect(() => {
    if (!permissionStatus || permissionStatus === 'not-determined' || hasClosed.current) return;
    hasClosed.current = true;
    logEvent(ANALYTICS_EVENT.PUSH_CONSENT_STATUS, {permissionStatus});
    goBack();
  }, [permissionStatus, logEvent, goBack]);

  return (
    <PermissionPage id="PushPermissionRequestScreen" onNext={doRegisterForRemoteNotifications}>
      <Explanation id="app.notification-consent.ios.message" />
      <Illustration />
    </PermissionPage>
  );
}
