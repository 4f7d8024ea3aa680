import {useNavigation} from '@react-navigation/native';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useSubscribe} from '@/core/store/pubSub';
import {askForPermissionStatusTriggeredSuccess} from '@/services/notifications/notificationsSlice';

/** Asks about push messages whenever an in-app message wants it and the traveller hasn't decided yet. */
export function useOpenPushPermissionRequest() {
  const {navigate} = useNavigation();
  useSubscribe<typeof askForPermissionStatusTriggeredSuccess>(
    askForPermissionStatusTriggeredSuccess,
    ({askForPermissionStatusTriggered}) => {
      if (!askForPermissionStatusTriggered) return;
      navigate(NAVIGATORS.app, {screen: SCREENS.pushPermissionRequest});
    },
    [navigate],
  );
}
