import {call, put, select} from 'typed-redux-saga';
import {getIdTokenExpirationDate, getIsInitialized, refreshToken} from '@/core/auth';
import type {ActionOf} from '@/core/store/actions';
import type {updateNetworkState} from '@/core/network/networkSlice';
import {loadAuth} from '@/platform/auth';
import {trySignInAnonymously} from './anonymous';

/** Once connected, repeats what failed offline: the anonymous sign-in or the token refresh. */
export function* onConnectionChanged({networkInfo}: ActionOf<typeof updateNetworkState>) {
  if (!networkInfo.isConnected || !(yield* select(getIsInitialized))) return;
  yield* trySignInAnonymously(yield* call(loadAuth));
  const expiry = yield* select(getIdTokenExpirationDate);
  if (expiry && expiry.getTime() < Date.now()) yield* put(refreshToken(false));
}
