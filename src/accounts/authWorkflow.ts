import {buffers, eventChannel} from 'redux-saga';
import {call, fork, put, select, take, takeEvery, takeLatest} from 'typed-redux-saga';
import {initializeAuthDependents} from '@/core/appActions';
import {
  addRefreshTokenTimer,
  getIdTokenExpirationDate,
  getIsInitialized,
  initialize,
  initializeSuccess,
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
import {onRefreshToken, onRefreshTokenTimer, renewRestoredToken} from './signIn/refresh';
import {mergeVisitors} from './signIn/visitors';

/**
 * Somebody is always signed in: travellers without an account get an anonymous user. Only this
 * workflow writes the sign-in state. `signIn/changeUser` decides who may replace the current user.
 */
export function* authWorkflow() {
  yield* takeLatestRequest(initialize, onInitialize);
  yield* takeLatest(String(initializeSuccess), withErrorLogging('auth', renewRestoredToken));
  yield* takeLatestRequest(login, onLogin);
  yield* takeLatestRequest(logout, onLogout);
  yield* takeLatestRequest(resetPassword, onResetPassword);
  yield* takeLatestRequest(newPassword, onNewPassword);
  yield* takeEvery(String(refreshToken), onRefreshToken);
  yield* takeLatest(String(addRefreshTokenTimer), onRefreshTokenTimer);
  yield* takeLatest(String(updateUser), withErrorLogging('auth', onUserChanged));
  yield* takeLatest(String(updateNetworkState), withErrorLogging('auth', onConnectionChanged));
  yield* takeLatest(String(updateNetworkMode), function* () {
    const hasStarted = yield* select(getIsInitialized);
    // The start sets the mode before the sign-in service has restored the user. On a bad connection,
    // that takes half a minute, but travellers need the downloaded countries earlier.
    yield* put(hasStarted ? refreshToken(true) : initializeAuthDependents());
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
      // Some data is fetched again for each new token in the store, so a valid token stays there.
      const expiry = yield* select(getIdTokenExpirationDate);
      if (user && (!expiry || expiry.getTime() < Date.now())) yield* put(refreshToken(false));
    }
  } finally {
    tokenChanges.close();
  }
}
