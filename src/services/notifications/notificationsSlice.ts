import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';
import type {PushStatus} from '@/platform/externalServices/types';

type Notifications = {
  /** Absent until it was read once. */
  permissionStatus?: PushStatus;
  /** Whether the traveller had not decided yet when a message last asked for the permission. */
  askForPermissionStatusTriggered: boolean;
};

/** Storage key: true until the traveller has answered the app's own question. */
export const ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING =
  'ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING';

const createRequest = createResolvableActionsDomain('notifications');
const init = () => ({});
const reject = (error: unknown) => ({error});

/** There is no success action. The promise resolves, and `permissionStatus` contains the result. */
export const [initialize, , initializeFail] = createRequest('initialize', {
  init,
  resolve: () => ({}),
  reject,
});
/** Shows the system's permission prompt. There is no success action here either. */
export const [registerForRemoteNotifications, , registerForRemoteNotificationsFail] = createRequest(
  'registerForRemoteNotifications',
  {init, resolve: () => ({}), reject},
);
export const [updatePermissionStatus, updatePermissionStatusSuccess, updatePermissionStatusFail] =
  createRequest('updatePermissionStatus', {
    init,
    resolve: (permissionStatus: PushStatus) => ({permissionStatus}),
    reject,
  });
/** For messages that ask for the permission. If the result is true, the app asks the traveller. */
export const [
  askForPermissionStatusTriggered,
  askForPermissionStatusTriggeredSuccess,
  askForPermissionStatusTriggeredFail,
] = createRequest('askForPermissionStatusTriggered', {
  init,
  resolve: (isTriggered: boolean) => ({askForPermissionStatusTriggered: isTriggered}),
  reject,
});

export const reducer = createDraftReducer<Notifications>(
  'notifications',
  {
    [String(updatePermissionStatusSuccess)]: (
      draft,
      {permissionStatus}: ActionOf<typeof updatePermissionStatusSuccess>,
    ) => {
      draft.permissionStatus = permissionStatus;
    },
    [String(askForPermissionStatusTriggeredSuccess)]: (
      draft,
      action: ActionOf<typeof askForPermissionStatusTriggeredSuccess>,
    ) => {
      draft.askForPermissionStatusTriggered = action.askForPermissionStatusTriggered;
    },
  },
  {askForPermissionStatusTriggered: false},
);

const getNotifications = getSlice(reducer);
export const getPermissionStatus = (state: RootState) => getNotifications(state).permissionStatus;
export const getAskForPermissionHasBeenTriggered = (state: RootState) =>
  getNotifications(state).askForPermissionStatusTriggered;
