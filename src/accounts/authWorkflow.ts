import {buffers, eventChannel} from 'redux-saga';
import {call, fork, put, select, take, takeEvery, takeLatest} from 'typed-redux-saga';
import {
  addRefreshTokenTimer,
  getIsInitialized,
  initialize,
  login,
  logout,
  newPassword,
  refreshToken,
  resetPassword,
  setIsInitialized,
  updateUser,
} from '@/core/auth';
import {get} from '@/core/configRegistry';
import {getLocale} from '@/core/configs/configsSlice';
import {updateNetworkMode, updateNetworkState} from '@/core/network/networkSlice';
import type {ActionOf} from '@/core/store/actions';
import {withErrorLogging, takeLatestRequest} from '@/core/store/workflows';
import {waitFor} from '@/core/waitFor';
import {loadAuth} from '@/platform/auth';
import type {Auth} from '@/platform/auth/types';
import {signInProviders} from '@/platform/signInProviders';
import {logEvent, setUserID} from '@/services/analytics/analyticsActions';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {onUserChanged, trySignInAnonymously} from './signIn/anonymous';
import {syncUser} from './signIn/changeUser';
import {onConnectionChanged, refreshTokenInForeground} from './signIn/connection';
import {onLogin} from './signIn/login';
import {onLogout} from './signIn/logout';
import {onNewPassword, onResetPassword} from './signIn/password';
import {onRefreshToken, onRefreshTokenTimer} from './signIn/refresh';
import {mergeVisitors} from './signIn/visitors';

/**
 * Somebody is always signed in: travellers without an account get an anonymous user. Only this
 * workflow writes the sign-in state. `signIn/changeUser` decides who may replace the current user.
 */
export function* authWorkflow() {
  yield* takeLatestRequest(initialize, onInitialize);
  yield* takeLatestRequest(login, onLogin);
  yield* takeLatestRequest(logout, onLogout);
  yield* takeLatestRequest(resetPassword, onResetPassword);
  yield* takeLatestRequest(newPassword, onNewPassword);
  yield* takeEvery(String(refreshToken), onRefreshToken);
  yield* takeLatest(String(addRefreshTokenTimer), onRefreshTokenTimer);
  yield* takeLatest(String(updateUser), withErrorLogging('auth', onUserChanged));
  yield* takeLatest(String(updateNetworkState), withErrorLogging('auth', onConnectionChanged));
  yield* takeLatest(String(updateNetworkMode), function* () {
    yield* put(refreshToken(true));
  });
  yield* fork(withErrorLogging('auth', refreshTokenInForeground));
  yield* fork(withErrorLogging('auth', mergeVisitors));
}

function* onInitialize(request: ActionOf<typeof initialize>) {
  try {
    const auth = yield* call(loadAuth);
    yield* fork(watchIdToken, auth);
    signInProviders.configureGoogle(get('OAUTH_GOOGLE_WEB_CLIENT_ID'));
    auth.setLanguageCode(yield* select(getLocale));
    yield* waitFor(() => select(getIsInitialized));
    if (!auth.currentUser()) yield* fork(signInAsVisitor, auth);
    yield* put(request.resolve());
  } catch (error) {
    yield* put(request.reject(error));
  }
}

/**
 * Doesn't dispatch `login`, which would cancel a login that the traveller has started meanwhile.
 */
function* signInAsVisitor(auth: Auth) {
  yield* put(logEvent(ANALYTICS_EVENT.LOGIN_SCREEN));
  yield* trySignInAnonymously(auth);
}

/** Keeps running after the start, until the next `initialize` cancels it. */
function* watchIdToken(auth: Auth) {
  const tokenChanges = eventChannel<true>(
    (emit) => auth.onIdTokenChanged(() => emit(true)),
    buffers.sliding(1),
  );
  try {
    while (true) {
      yield* take(tokenChanges);
      yield* syncUser(auth);
      const user = auth.currentUser();
      // With an account, `onRefreshToken` does both, as soon as the token is there.
      if (user?.isAnonymous) yield* put(setUserID(user.uid));
      if (!user || user.isAnonymous) yield* put(setIsInitialized());
      if (user) yield* put(refreshToken(false));
    }
  } finally {
    tokenChanges.close();
  }
}
