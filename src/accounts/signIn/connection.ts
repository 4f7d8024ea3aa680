import {eventChannel} from 'redux-saga';
import {call, put, select, take} from 'typed-redux-saga';
import {getIdTokenExpirationDate, getIsInitialized, refreshToken} from '@/core/auth';
import type {ActionOf} from '@/core/store/actions';
import type {updateNetworkState} from '@/core/network/networkSlice';
import {loadAuth} from '@/platform/auth';
import {onForeground} from '@/platform/onForeground';
import {trySignInAnonymously} from './anonymous';

/** Once connected, repeats what failed offline: the anonymous sign-in or the token refresh. */
export function* onConnectionChanged({networkInfo}: ActionOf<typeof updateNetworkState>) {
  if (!networkInfo.isConnected || !(yield* select(getIsInitialized))) return;
  yield* trySignInAnonymously(yield* call(loadAuth));
  yield* refreshExpiredToken();
}

/**
 * Refreshes an expired token when the app comes to the front. The timer that usually does so stands
 * still while the phone sleeps.
 */
export function* refreshTokenInForeground() {
  const returns = eventChannel<true>((emit) => onForeground(() => emit(true)));
  try {
    while (true) {
      yield* take(returns);
      yield* refreshExpiredToken();
    }
  } finally {
    returns.close();
  }
}

function* refreshExpiredToken() {
  const expiry = yield* select(getIdTokenExpirationDate);
  if (expiry && expiry.getTime() < Date.now()) yield* put(refreshToken(false));
}
