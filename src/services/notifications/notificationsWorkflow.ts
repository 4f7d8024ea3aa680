import {call, put, putResolve, takeEvery} from 'typed-redux-saga';
import {log} from '@/core/log';
import {IS_ANDROID} from '@/core/platformFlags';
import {getItemorDefault} from '@/core/storage';
import {errorOf, type ActionOf} from '@/core/store/actions';
import {outside} from '@/platform/outside';
import {
  ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING,
  initialize,
  updatePermissionStatus,
} from './notificationsSlice';

export function* notificationsWorkflow() {
  yield* takeEvery(String(initialize), onInitialize);
  yield* takeEvery(String(updatePermissionStatus), onUpdatePermissionStatus);
}

function* onInitialize(request: ActionOf<typeof initialize>) {
  try {
    yield* putResolve(updatePermissionStatus());
  } catch (failure) {
    yield* put(request.reject(errorOf(failure)));
  }
}

function* onUpdatePermissionStatus(request: ActionOf<typeof updatePermissionStatus>) {
  try {
    const status = yield* call([outside.messaging, 'pushStatus']);
    const stillToAsk = IS_ANDROID && (yield* call(readShouldShowOnboarding));
    yield* put(request.resolve(stillToAsk ? 'not-determined' : status));
  } catch (error) {
    yield* put(request.reject(error));
  }
}

const readShouldShowOnboarding = () =>
  getItemorDefault(ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING, true).catch((error: unknown) => {
    log.error(`Error retrieving getItem(${ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING})`, error);
    return false;
  });
