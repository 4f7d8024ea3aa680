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
import {replaceUser} from './changeUser';
import {exchangeIdToken} from './exchangeIdToken';
import {storeFormerVisitor} from './visitors';

export function* onLogin(request: ReturnType<typeof login>) {
  yield* put(logEvent(ANALYTICS_EVENT.LOGIN_SCREEN));
  try {
    const auth = yield* call(loadAuth);
    const {hasLoggedOut} = yield* race({
      done: call(signIn, auth, request),
      hasLoggedOut: take(String(logout)),
    });
    if (hasLoggedOut) throw new Error('The user has logged out meanwhile');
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

  const credentialUser = yield* call(verifyCredentials, auth, request);
  const {signInProvider, token} = credentialUser.tokenResult;
  const verifiedUser =
    signInProvider === 'custom' ? credentialUser : yield* exchangeIdToken(auth, token);

  const previousUser = auth.currentUser();
  const visitor = previousUser?.isAnonymous && {
    anonymousId: previousUser.uid,
    userId: verifiedUser.user.uid,
    refreshToken: auth.refreshToken(),
  };
  yield* replaceUser(auth, 'account', verifiedUser);
  // `mergeVisitors` then adds the visitor's journeys to the account.
  if (visitor) yield* call(storeFormerVisitor, visitor);
  yield* putResolve(refreshToken(false));
  yield* put(initializeAuthDependents());
}

const verifyCredentials = async (auth: Auth, {method, params}: Login) => {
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
