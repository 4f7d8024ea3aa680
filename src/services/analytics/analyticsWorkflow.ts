import {call, select, takeEvery} from 'typed-redux-saga';
import {getUser} from '@/core/auth';
import {log} from '@/core/log';
import type {Action, ActionCreator, ActionOf} from '@/core/store/actions';
import {outside} from '@/platform/outside';
import {logEvent, logRoute, setUserID, setUserProperties} from './analyticsActions';

const {analytics, messaging} = outside;

/** Each action is sent in a task of its own; one that fails is dropped. */
export function* analyticsWorkflow() {
  yield* takeEveryGuarded(logEvent, 'onLogEvent', onLogEvent);
  yield* takeEveryGuarded(logRoute, 'onLogRoute', onLogRoute);
  yield* takeEveryGuarded(setUserProperties, 'onSetUserProperties', onSetUserProperties);
  yield* takeEveryGuarded(setUserID, 'onSetUserID', onSetUserID);
}

const takeEveryGuarded = <Args extends unknown[], Fields>(
  creator: ActionCreator<Args, Fields>,
  name: string,
  handle: (action: Action & Fields) => Generator,
) =>
  takeEvery(String(creator), function* (action: Action & Fields) {
    try {
      yield* handle(action);
    } catch (error) {
      log.warn('analytics', name, error);
    }
  });

function* onLogEvent({eventName, params}: ActionOf<typeof logEvent>) {
  const user = yield* select(getUser);
  const fields = {...params, isAnonymous: user?.isAnonymous};
  yield* call([analytics, 'logEvent'], eventName, fields);
  yield* call([messaging, 'track'], eventName, fields);
}

function* onLogRoute({routeName}: ActionOf<typeof logRoute>) {
  yield* call([analytics, 'logScreenView'], routeName);
  yield* call([messaging, 'screen'], routeName);
}

function* onSetUserProperties({properties}: ActionOf<typeof setUserProperties>) {
  yield* call([analytics, 'setUserProperties'], properties);
}

function* onSetUserID({userID}: ActionOf<typeof setUserID>) {
  yield* call([analytics, 'setUserId'], userID ?? null);
}
