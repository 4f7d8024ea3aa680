import {call, put, putResolve, select} from 'typed-redux-saga';
import {log} from '@/core/log';
import {IS_ANDROID} from '@/core/platformFlags';
import {getItemorDefault, setItem} from '@/core/storage';
import type {ActionOf} from '@/core/store/actions';
import {takeEveryRequest} from '@/core/store/workflows';
import {externalServices} from '@/platform/externalServices';
import {
  ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING,
  askForPermissionStatusTriggered,
  getPermissionStatus,
  initialize,
  registerForRemoteNotifications,
  updatePermissionStatus,
} from './notificationsSlice';

/** Reads whether push messages are allowed, and asks for the permission. */
export function* notificationsWorkflow() {
  yield* takeEveryRequest(initialize, onInitialize);
  yield* takeEveryRequest(registerForRemoteNotifications, onRegisterForRemoteNotifications);
  yield* takeEveryRequest(updatePermissionStatus, onUpdatePermissionStatus);
  yield* takeEveryRequest(askForPermissionStatusTriggered, OnAskForPermissionStatusTriggered);
}

function* onInitialize(request: ActionOf<typeof initialize>) {
  yield* putResolve(updatePermissionStatus());
  request.resolve();
}

function* onRegisterForRemoteNotifications(
  request: ActionOf<typeof registerForRemoteNotifications>,
) {
  yield* call([externalServices.messaging, 'askPush'], {sound: true, badge: false});
  yield* call(setItem, ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING, false);
  yield* putResolve(updatePermissionStatus());
  request.resolve();
}

function* onUpdatePermissionStatus(request: ActionOf<typeof updatePermissionStatus>) {
  const status = yield* call([externalServices.messaging, 'pushStatus']);
  const shouldAskFirst =
    IS_ANDROID && status !== 'unavailable' && (yield* call(readShouldShowOnboarding));
  yield* put(request.resolve(shouldAskFirst ? 'not-determined' : status));
}

function* OnAskForPermissionStatusTriggered(
  request: ActionOf<typeof askForPermissionStatusTriggered>,
) {
  yield* put(request.resolve((yield* select(getPermissionStatus)) === 'not-determined'));
}

const readShouldShowOnboarding = () =>
  getItemorDefault(ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING, true).catch((error: unknown) => {
    log.error(`Error retrieving getItem(${ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING})`, error);
    return false;
  });
