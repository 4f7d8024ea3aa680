import {eventChannel} from 'redux-saga';
import {call, putResolve, takeLatest} from 'typed-redux-saga';
import {withErrorLogging} from '@/core/store/workflows';
import {links} from '@/platform/links';
import {externalServices} from '@/platform/externalServices';
import type {InAppAction} from '@/platform/externalServices/types';
import {appStore} from '@/platform/store';
import {askForPermissionStatusTriggered} from '../notifications/notificationsSlice';

const {messaging} = externalServices;

/** What the buttons of in-app messages can ask the app to do. Upper and lower case don't matter. */
const InAppMessageActionNames = {
  REQUEST_STORE_REVIEW: 'request_store_review',
  OPEN_APP_SETTINGS: 'open_app_settings',
  ASK_PUSH_PERMISSION: 'ask_push_permission',
} as const;

export function* watchActionEvents() {
  const actions = eventChannel<InAppAction>((emit) => messaging.onInAppAction(emit));
  try {
    yield* call(function* () {
      yield* takeLatest(actions, withErrorLogging('customerio', onInAppAction));
    });
  } finally {
    actions.close();
  }
}

function* onInAppAction({name}: InAppAction) {
  messaging.dismissInAppMessage();
  switch (name?.toLowerCase()) {
    case InAppMessageActionNames.REQUEST_STORE_REVIEW:
      return yield* call(appStore.askReview);
    case InAppMessageActionNames.OPEN_APP_SETTINGS:
      return yield* call(links.openAppSettings);
    case InAppMessageActionNames.ASK_PUSH_PERMISSION:
      return yield* putResolve(askForPermissionStatusTriggered());
  }
}
