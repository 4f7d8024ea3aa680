import {call} from 'typed-redux-saga';
import {request} from '@/api/requestV2';
import {AuthError} from '@/core/errors';
import type {Auth} from '@/platform/auth/types';

/**
 * Exchanges a token of the sign-in service for one of the backend, which contains the user's roles.
 */
export function* exchangeIdToken(auth: Auth, idToken: string) {
  const {data: customToken} = yield* request<string>('POST', 'v1/create-custom-token', {
    headers: {Authorization: `Bearer ${idToken}`},
  });
  if (!customToken) throw new AuthError({message: 'The backend gave no custom token'});
  return yield* call(auth.signInWithCustomToken, customToken);
}
