import {call, select} from 'typed-redux-saga';
import {postV1CreateCustomToken} from '@/api/apiV2';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getLocale} from '@/core/configs/configsSlice';
import {AuthError} from '@/core/errors';
import type {Auth} from '@/platform/auth/types';

/**
 * Exchanges a token of the sign-in service for one of the backend, which contains the user's roles.
 */
export function* exchangeIdToken(auth: Auth, idToken: string) {
  const headers = {'Accept-Language': yield* select(getLocale)};
  const customToken = yield* call(() =>
    unwrapResponse(postV1CreateCustomToken({auth: idToken, headers, parseAs: 'text'})),
  );
  if (!customToken) throw new AuthError({message: 'The backend returned no custom token'});
  return yield* call(auth.signInWithCustomToken, customToken);
}
