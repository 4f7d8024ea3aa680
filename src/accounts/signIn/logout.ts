import {call, put} from 'typed-redux-saga';
import type {logout} from '@/core/auth';
import type {ActionOf} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import {tryAnonymously} from './anonymous';
import {followUser} from './changeUser';
import {forgetUser} from './forget';

export function* onLogout(request: ActionOf<typeof logout>) {
  try {
    const auth = yield* call(loadAuth);
    yield* call(auth.signOut);
    yield* followUser(auth);
    yield* forgetUser();
    yield* tryAnonymously(auth);
    yield* put(request.resolve());
  } catch (error) {
    yield* put(request.reject(error));
  }
}
