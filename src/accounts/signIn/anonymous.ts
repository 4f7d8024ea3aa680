import {call, delay, put} from 'typed-redux-saga';
import {setIsCutOff, type updateUser} from '@/core/auth';
import {log} from '@/core/log';
import type {ActionOf} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import type {Auth} from '@/platform/auth/types';
import {enter} from './changeUser';

/** Nobody has to leave for an anonymous user. */
export function* signInAnonymously(auth: Auth) {
  if (auth.currentUser()) return;
  yield* enter(auth, 'anonymous', yield* call(auth.signInAnonymously));
}

/** Where nobody asked for it, nobody hears of a failure: it is tried again until somebody has entered. */
export function* tryAnonymously(auth: Auth) {
  yield* put(setIsCutOff(false));
  try {
    yield* call(signInAnonymously, auth);
  } catch (error) {
    log.error('Found an error in the login flow', error);
    yield* put(setIsCutOff(true));
  }
}

/** In ms, before the next try. It doubles with every failure, for the sake of a service that struggles. */
export const nextPause = (last = 1500) => Math.min(2 * last, 300_000);

/** Without a user no screen gets its data, so nobody may be missing for long. Whoever enters ends the wait. */
export function* onUserChanged({user}: ActionOf<typeof updateUser>) {
  if (user) return;
  const auth = yield* call(loadAuth);
  for (let pause = nextPause(); !auth.currentUser(); pause = nextPause(pause)) {
    yield* delay(pause);
    yield* tryAnonymously(auth);
  }
}
