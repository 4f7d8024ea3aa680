import {call, delay, put, race, select, take} from 'typed-redux-saga';
import {initializeAuthDependents} from '@/core/appActions';
import {
  addRefreshTokenTimer,
  getIdToken,
  getIsInitialized,
  getTokenResult,
  logout,
  refreshToken,
  setIsInitialized,
  STORED_TOKENRESULT_KEY,
  TOKEN_REFRESH_TIMER,
} from '@/core/auth';
import {log} from '@/core/log';
import {setSecureItem} from '@/core/storage';
import type {ActionOf} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import type {Auth, TokenResult} from '@/platform/auth/types';
import {trySignInAnonymously} from './anonymous';
import {replaceUser} from './changeUser';
import {exchangeIdToken} from './exchangeIdToken';
import {deleteFormerUserData, readLastToken} from './deleteUserData';

/**
 * Puts the user's token into the store, or a new one if `forceRefresh` is set. The first refresh
 * and forced ones also initialize everything that depends on the user.
 */
export function* onRefreshToken(request: ActionOf<typeof refreshToken>) {
  const {forceRefresh} = request;
  let auth: Auth | undefined;
  try {
    auth = yield* call(loadAuth);
    const tokenResult = yield* readToken(auth, forceRefresh);
    if (!(yield* select(getIdToken))) yield* deleteFormerUserData(tokenResult);
    if (!isOfCurrentUser(auth, tokenResult)) {
      request.reject(null, new Error('The user has changed meanwhile'));
      return;
    }
    const isNewToken = tokenResult.token !== (yield* select(getIdToken));
    yield* put(request.resolve(tokenResult, isNewToken, forceRefresh));
    const isStart = !(yield* select(getIsInitialized));
    if (isStart || forceRefresh) yield* put(initializeAuthDependents());
    if (isStart) yield* put(setIsInitialized());
    if (isNewToken) yield* storeToken(tokenResult);
  } catch (error) {
    yield* put(request.reject(auth ? yield* readPreviousToken(auth) : null, error));
    // At the very first start, there is no user yet, so the dependents are initialized here.
    yield* put(initializeAuthDependents());
    if (auth?.currentUser()) yield* put(setIsInitialized());
    // The service has ended the session, for example after a password change on another device.
    else if (auth && (yield* select(getIsInitialized))) yield* trySignInAnonymously(auth);
  }
}

/**
 * Anonymous tokens are used as they are. Others are exchanged for a custom token, which contains
 * the user's roles. An existing custom token is only renewed with `forceRefresh`.
 */
function* readToken(auth: Auth, forceRefresh: boolean) {
  const tokenResult = yield* call(auth.getIdTokenResult, forceRefresh);
  const {signInProvider, token} = tokenResult;
  if (signInProvider === 'anonymous') return tokenResult;
  if (signInProvider === 'custom' && !forceRefresh) return tokenResult;
  yield* replaceUser(auth, 'renewal', yield* exchangeIdToken(auth, token));
  return yield* call(auth.getIdTokenResult, false);
}

function* storeToken(tokenResult: TokenResult) {
  const expiry = new Date(tokenResult.expirationTime);
  yield* put(addRefreshTokenTimer(expiry, TOKEN_REFRESH_TIMER.TOKEN_EXPIRATION));
  try {
    yield* call(setSecureItem, STORED_TOKENRESULT_KEY, tokenResult);
  } catch (error) {
    log.error('Failed to store the token:', error);
  }
}

/** The last known token. Offline, it tells who is signed in, even if it has expired. */
function* readPreviousToken(auth: Auth) {
  const last = (yield* select(getTokenResult)) ?? (yield* call(readLastToken));
  return last && isOfCurrentUser(auth, last) ? last : null;
}

const isOfCurrentUser = (auth: Auth, {claims}: TokenResult) =>
  claims.sub === auth.currentUser()?.uid;

const MAX_DELAY_S = 86_400;

/** Refreshes the token when it expires. A newer timer or a logout cancels this one. */
export function* onRefreshTokenTimer({refreshAt}: ActionOf<typeof addRefreshTokenTimer>) {
  const wait = Math.max(0, refreshAt.getTime() - Date.now());
  if (wait > MAX_DELAY_S * 1000) return;
  const {hasExpired} = yield* race({hasExpired: delay(wait), hasLoggedOut: take(String(logout))});
  if (hasExpired) yield* put(refreshToken(false));
}
