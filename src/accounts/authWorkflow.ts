import {eventChannel} from 'redux-saga';
import {call, delay, fork, put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {initializeAuthDependents} from '@/core/appActions';
import {
  addRefreshTokenTimer,
  getIdToken,
  getIsInitialized,
  getTokenResult,
  getUser,
  initialize,
  refreshToken,
  refreshTokenSuccess,
  setIsInitialized,
  updateUser,
} from '@/core/auth';
import {getLocale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {updateNetworkMode} from '@/core/network/networkSlice';
import type {ActionOf} from '@/core/store/actions';
import {guarded, takeLatestRequest} from '@/core/store/workflows';
import {waitFor} from '@/core/waitFor';
import {loadAuth} from '@/platform/auth';
import type {Auth, AuthUser} from '@/platform/auth/types';

/** Everybody is signed in: who has no account gets an anonymous one. Only this workflow fills the sign-in state. */
export function* authWorkflow() {
  yield* takeLatestRequest(initialize, onInitialize);
  yield* takeEvery(String(refreshToken), onRefreshToken);
  yield* takeEvery(String(refreshTokenSuccess), onRefreshTokenSuccess);
  yield* takeLatest(String(addRefreshTokenTimer), onRefreshTokenTimer);
  yield* takeLatest(String(updateNetworkMode), function* () {
    yield* put(refreshToken(true));
  });
}

function* onInitialize(request: ActionOf<typeof initialize>) {
  try {
    const auth = yield* call(loadAuth);
    yield* fork(watchIdToken, auth);
    auth.setLanguageCode(yield* select(getLocale));
    yield* waitFor(() => select(getIsInitialized));
    if (!(yield* select(getUser))) yield* fork(signInAnonymously, auth);
    yield* put(request.resolve());
  } catch (error) {
    yield* put(request.reject(error));
  }
}

function* signInAnonymously(auth: Auth) {
  try {
    yield* call(auth.signInAnonymously);
  } catch (error) {
    log.error('Found an error in the login flow', error);
  }
}

/** Runs on after the start, until the next `initialize`. */
function* watchIdToken(auth: Auth) {
  const reports = eventChannel<{user: AuthUser | null}>((emit) =>
    auth.onIdTokenChanged((user) => emit({user})),
  );
  try {
    yield* call(function* () {
      yield* takeLatest(reports, guarded('auth', onIdTokenChanged));
    });
  } finally {
    reports.close();
  }
}

function* onIdTokenChanged({user}: {user: AuthUser | null}) {
  yield* put(updateUser(user));
  if (user) yield* put(refreshToken(false));
  if (yield* select(getIsInitialized)) return;
  if (user && !user.isAnonymous) {
    yield* waitFor(() => select(getTokenResult));
    yield* put(initializeAuthDependents());
  }
  yield* put(setIsInitialized());
}

function* onRefreshToken(request: ActionOf<typeof refreshToken>) {
  const {forceRefresh} = request;
  try {
    const auth = yield* call(loadAuth);
    const tokenResult = yield* call(auth.getIdTokenResult, forceRefresh);
    const isNewToken = tokenResult.token !== (yield* select(getIdToken));
    yield* put(request.resolve(tokenResult, isNewToken, forceRefresh));
  } catch (error) {
    // On a first start this is what starts the dependents: nobody is signed in yet, so there is no token.
    yield* put(initializeAuthDependents());
    if (yield* select(getUser)) yield* put(setIsInitialized());
    // The last token stays: without a network it still tells who is signed in.
    yield* put(request.reject((yield* select(getTokenResult)) ?? null, error));
  }
}

function* onRefreshTokenSuccess(report: ActionOf<typeof refreshTokenSuccess>) {
  const {tokenResult, isNewToken, forceRefresh} = report;
  if (forceRefresh) yield* put(initializeAuthDependents());
  if (isNewToken) yield* put(addRefreshTokenTimer(new Date(tokenResult.expirationTime)));
}

function* onRefreshTokenTimer({refreshAt}: ActionOf<typeof addRefreshTokenTimer>) {
  yield* delay(Math.max(0, refreshAt.getTime() - Date.now()));
  yield* put(refreshToken(false));
}
