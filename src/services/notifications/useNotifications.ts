import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {
  getAskForPermissionHasBeenTriggered,
  getPermissionStatus,
  initialize,
  registerForRemoteNotifications,
} from './notificationsSlice';

export function useNotifications() {
  const permissionStatus = useSelector(getPermissionStatus);
  const hasBeenTriggered = useSelector(getAskForPermissionHasBeenTriggered);
  return {
    doInitialize: useBoundDispatch(initialize),
    doRegisterForRemoteNotifications: useBoundDispatch(registerForRemoteNotifications),
    permissionStatus,
    shouldAskNotificationConsent: permissionStatus === 'not-determined' && hasBeenTriggered,
  };
}
