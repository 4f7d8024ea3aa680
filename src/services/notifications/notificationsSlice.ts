import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';
import type {PushStatus} from '@/platform/outside/types';

type Notifications = {
  /** Absent until it was read once. */
  permissionStatus?: PushStatus;
};

/** True until the traveller has seen the app's own question about notifications. */
export const ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING =
  'ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING';

const createRequest = createResolvableActionsDomain('notifications');
const reject = (error: unknown) => ({error});

/** Answered only when it fails: dispatch it without waiting. */
export const [initialize, , initializeFail] = createRequest('initialize', {
  init: () => ({}),
  resolve: () => ({}),
  reject,
});
export const [updatePermissionStatus, updatePermissionStatusSuccess, updatePermissionStatusFail] =
  createRequest('updatePermissionStatus', {
    init: () => ({}),
    resolve: (permissionStatus: PushStatus) => ({permissionStatus}),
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
  },
  {},
);

export const getPermissionStatus = (state: RootState) => getSlice(reducer)(state).permissionStatus;
