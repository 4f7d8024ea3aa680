import {call, put, putResolve, race, take} from 'typed-redux-saga';
import {initializeAuthDependents} from '@/core/appActions';
import {LOGIN_METHOD, logout, refreshToken, type Login, type login} from '@/core/auth';
import {log} from '@/core/log';
import {errorOf} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import type {Auth} from '@/platform/auth/types';
import {logEvent} from '@/services/analytics/analyticsActions';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {signInAnonymously} from './anonymous';
import {enter} from './changeUser';
import {exchange} from './exchange';
import {keepVisitor} from './visitors';

export function* onLogin(request: ReturnType<typeof login>) {
  yield* put(logEvent(ANALYTICS_EVENT.LOGIN_SCREEN));
  try {
    const auth = yield* call(loadAuth);
    const {hasLeft} = yield* race({
      done: call(signIn, auth, request),
      hasLeft: take(String(logout)),
    });
    if (hasLeft) throw new Error('The user has logged out meanwhile');
    const success = request.resolve();
    // Other workflows expect `loginSuccess` only for accounts.
    if (request.method !== LOGIN_METHOD.ANONYMOUS) yield* put(success);
  } catch (failure) {
    const error = errorOf(failure);
    log.error('Found an error in the login flow', error);
    yield* put(request.reject(error));
  }
}

function* signIn(auth: Auth, request: Login) {
  if (request.method === LOGIN_METHOD.ANONYMOUS) return yield* signInAnonymously(auth);

  const recognised = yield* call(recognise, auth, request);
  const {signInProvider, token} = recognised.tokenResult;
  const arrival = signInProvider === 'custom' ? recognised : yield* exchange(auth, token);

  const before = auth.currentUser();
  const visitor = before?.isAnonymous && {
    anonymousId: before.uid,
    userId: arrival.user.uid,
    refreshToken: auth.refreshToken(),
  };
  yield* enter(auth, 'account', arrival);
  // `mergeVisitors` then adds the visitor's journeys to the account.
  if (visitor) yield* call(keepVisitor, visitor);
  yield* putResolve(refreshToken(false));
  yield* put(initializeAuthDependents());
}

const recognise = async (auth: Auth, {method, params}: Login) => {
  switch (method) {
    case LOGIN_METHOD.EMAIL_PASSWORD:
      return auth.signInWithEmailAndPassword(params.email, params.password);
    case LOGIN_METHOD.CUSTOM_TOKEN:
      return auth.signInWithCustomToken(params.customToken);
    case LOGIN_METHOD.SOCIAL_WITH_CREDENTIAL:
      return auth.signInWithCredential(params.socialCredential);
    default:
      throw new Error('Unsupported authentication method');
  }
};
