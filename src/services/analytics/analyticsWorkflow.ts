import {call, select, takeEvery} from 'typed-redux-saga';
import {getUser, loginSuccess, logoutSuccess} from '@/core/auth';
import {log} from '@/core/log';
import type {Action, ActionCreator, ActionOf} from '@/core/store/actions';
import {externalServices} from '@/platform/externalServices';
import {logEvent, logRoute, setUserID, setUserProperties} from './analyticsActions';
import {ANALYTICS_EVENT} from './events';

const {analytics, messaging} = externalServices;
const {LOGIN_SUCCESS, LOGOUT_SUCCESS} = ANALYTICS_EVENT;

export function* analyticsWorkflow() {
  yield* takeEveryWithArgs(logEvent, onLogEvent);
  yield* takeEveryWithArgs(loginSuccess, onLogEvent, {eventName: LOGIN_SUCCESS});
  yield* takeEveryWithArgs(logoutSuccess, onLogEvent, {eventName: LOGOUT_SUCCESS});
  yield* takeEveryWithArgs(logRoute, onLogRoute);
  yield* takeEveryWithArgs(setUserProperties, onSetUserProperties);
  yield* takeEveryWithArgs(setUserID, onSetUserID);
}

/** Like `takeEvery`, but adds the `fixed` fields to the action. The action's own fields win. */
const takeEveryWithArgs = <Fields, Fixed extends object>(
  creator: ActionCreator<never[], Fields>,
  handle: (args: Fixed & Fields) => Generator,
  fixed = {} as Fixed,
) => takeEvery(String(creator), (action: Action & Fields) => handle({...fixed, ...action}));

/** Logs the error if a service rejects a call, and doesn't try again. */
const logErrors = <Args>(name: string, handle: (args: Args) => Generator) =>
  function* (args: Args) {
    try {
      yield* handle(args);
    } catch (error) {
      log.warn('analytics', name, error);
    }
  };

type Event = Pick<ActionOf<typeof logEvent>, 'eventName' | 'params'>;
const onLogEvent = logErrors('onLogEvent', function* ({eventName, params}: Event) {
  const user = yield* select(getUser);
  const fields = {...params, isAnonymous: user?.isAnonymous};
  yield* call([analytics, 'logEvent'], eventName, fields);
  yield* call([messaging, 'track'], eventName, fields);
});

const onLogRoute = logErrors('onLogRoute', function* ({routeName}: {routeName: string}) {
  yield* call([analytics, 'logScreenView'], routeName);
  yield* call([messaging, 'screen'], routeName);
});

const onSetUserProperties = logErrors(
  'onSetUserProperties',
  function* ({properties}: {properties: Record<string, string | null>}) {
    yield* call([analytics, 'setUserProperties'], properties);
  },
);

const onSetUserID = logErrors('onSetUserID', function* ({userID}: {userID: string}) {
  yield* call([analytics, 'setUserId'], userID);
});
