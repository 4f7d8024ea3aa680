import {call} from 'typed-redux-saga';
import {log} from '@/core/log';
import type {Auth} from '@/platform/auth/types';
import {enter} from './changeUser';

/** Nobody has to leave for an anonymous user. */
export function* signInAnonymously(auth: Auth) {
  if (auth.currentUser()) return;
  yield* enter(auth, 'anonymous', yield* call(auth.signInAnonymously));
}

/** Where nobody asked for it, nobody hears of a failure: it is tried again when the connection returns. */
export function* tryAnonymously(auth: Auth) {
  try {
    yield* call(signInAnonymously, auth);
  } catch (error) {
    log.error('Found an error in the login flow', error);
  }
}
