import {call, put, putResolve, select, takeEvery} from 'typed-redux-saga';
import {log} from '@/core/log';
import {IS_ANDROID} from '@/core/platformFlags';
import {getItemorDefault, setItem} from '@/core/storage';
import {errorOf, type Action, type ActionCreator, type ActionOf} from '@/core/store/actions';
import {outside} from '@/platform/outside';
import {
  ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING,
  askForPermissionStatusTriggered,
  getPermissionStatus,
  initialize,
  registerForRemoteNotifications,
  updatePermissionStatus,
} from './notificationsSlice';

/** Knows whether push messages may come, and asks for it. */
export function* notificationsWorkflow() {
  yield* takeEveryRequest(initialize, onInitialize);
  yield* takeEveryRequest(registerForRemoteNotifications, onRegisterForRemoteNotifications);
  yield* takeEveryRequest(updatePermissionStatus, onUpdatePermissionStatus);
  yield* takeEveryRequest(askForPermissionStatusTriggered, OnAskForPermissionStatusTriggered);
}

/** Requests of one kind may overlap; what fails is the answer to its own request only. */
const takeEveryRequest = <Args extends unknown[], Fields extends {reject(error: unknown): Action}>(
  creator: ActionCreator<Args, Fields>,
  handle: (request: Action & Fields) => Generator,
) =>
  takeEvery(String(creator), function* (request: Action & Fields) {
    try {
      yield* call(handle, request);
    } catch (failure) {
      const error = errorOf(failure);
      // A fail action is the answer to another request, which has logged it.
      if (error === failure) log.error(request.type, error);
      yield* put(request.reject(error));
    }
  });

function* onInitialize(request: ActionOf<typeof initialize>) {
  yield* putResolve(updatePermissionStatus());
  request.resolve();
}

function* onRegisterForRemoteNotifications(
  request: ActionOf<typeof registerForRemoteNotifications>,
) {
  yield* call([outside.messaging, 'askPush']);
  yield* call(setItem, ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING, false);
  yield* putResolve(updatePermissionStatus());
  request.resolve();
}

function* onUpdatePermissionStatus(request: ActionOf<typeof updatePermissionStatus>) {
  const status = yield* call([outside.messaging, 'pushStatus']);
  const stillToAsk = IS_ANDROID && (yield* call(readShouldShowOnboarding));
  yield* put(request.resolve(stillToAsk ? 'not-determined' : status));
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
