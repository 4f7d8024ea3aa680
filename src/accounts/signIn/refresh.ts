import {call, delay, put, race, select, take} from 'typed-redux-saga';
import {initializeAuthDependents} from '@/core/appActions';
import {
  addRefreshTokenTimer,
  getAuth,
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
import {getNetworkInfo} from '@/core/network/networkSlice';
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

/** Delay in ms, so that the requests of the first screen go first. */
const RENEWAL_DELAY = 5000;

/**
 * Called once after the start, because a restored token contains the roles of the last login. All
 * requests then send the new token. The store keeps the old one until it expires.
 */
export function* renewRestoredToken() {
  const {user, tokenResult} = yield* select(getAuth);
  if (!tokenResult || user?.isAnonymous) return;
  yield* delay(RENEWAL_DELAY);
  const hasTokenChanged = (yield* select(getTokenResult)) !== tokenResult;
  const {isConnected} = yield* select(getNetworkInfo);
  if (hasTokenChanged || !isConnected) return;
  const auth = yield* call(loadAuth);
  yield* replaceUser(auth, 'renewal', yield* exchangeIdToken(auth, tokenResult.token));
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
