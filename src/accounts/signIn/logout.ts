import {call, put} from 'typed-redux-saga';
import type {logout} from '@/core/auth';
import type {ActionOf} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import {trySignInAnonymously} from './anonymous';
import {syncUser} from './changeUser';
import {deleteUserData} from './deleteUserData';

export function* onLogout(request: ActionOf<typeof logout>) {
  try {
    const auth = yield* call(loadAuth);
    yield* call(auth.signOut);
    yield* syncUser(auth);
    yield* deleteUserData();
    yield* trySignInAnonymously(auth);
    yield* put(request.resolve());
  } catch (error) {
    yield* put(request.reject(error));
  }
}
