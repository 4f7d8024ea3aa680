import {call, delay, put} from 'typed-redux-saga';
import {setHasAnonymousSignInFailed, type updateUser} from '@/core/auth';
import {log} from '@/core/log';
import type {ActionOf} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import type {Auth} from '@/platform/auth/types';
import {replaceUser} from './changeUser';

/** Does nothing if somebody is signed in already. */
export function* signInAnonymously(auth: Auth) {
  if (auth.currentUser()) return;
  yield* replaceUser(auth, 'anonymous', yield* call(auth.signInAnonymously));
}

/** Signs in silently. After a failure, `onUserChanged` and `onConnectionChanged` try again. */
export function* trySignInAnonymously(auth: Auth) {
  yield* put(setHasAnonymousSignInFailed(false));
  try {
    yield* call(signInAnonymously, auth);
  } catch (error) {
    log.error('Found an error in the login flow', error);
    yield* put(setHasAnonymousSignInFailed(true));
  }
}

/**
 * The pause before the next attempt, in ms. It doubles each time, to spare an overloaded service.
 */
export const nextRetryDelay = (last = 1500) => Math.min(2 * last, 300_000);

/** Screens can't load data without a user, so this repeats the anonymous sign-in until it works. */
export function* onUserChanged({user}: ActionOf<typeof updateUser>) {
  if (user) return;
  const auth = yield* call(loadAuth);
  for (let pause = nextRetryDelay(); !auth.currentUser(); pause = nextRetryDelay(pause)) {
    yield* delay(pause);
    yield* trySignInAnonymously(auth);
  }
}
