import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';
import type {PushStatus} from '@/platform/outside/types';

type Notifications = {
  /** Absent until it was read once. */
  permissionStatus?: PushStatus;
  /** Whether the last message that asked for the permission met somebody who hadn't decided. */
  askForPermissionStatusTriggered: boolean;
};

/** True until the traveller has seen the app's own question about notifications. */
export const ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING =
  'ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING';

const createRequest = createResolvableActionsDomain('notifications');
const init = () => ({});
const reject = (error: unknown) => ({error});

/** No success action follows: its promise settles, and the status shows what came of it. */
export const [initialize, , initializeFail] = createRequest('initialize', {
  init,
  resolve: () => ({}),
  reject,
});
/** Shows the system's prompt. No success action follows here either. */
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
/** For messages that ask for the permission. True in the answer opens the screen that does. */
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
