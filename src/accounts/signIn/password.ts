import {call, put} from 'typed-redux-saga';
import type {newPassword, resetPassword} from '@/core/auth';
import type {ActionOf} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';

/** Makes the service send an e-mail. Its link contains the code for `onNewPassword`. */
export function* onResetPassword(request: ActionOf<typeof resetPassword>) {
  try {
    const auth = yield* call(loadAuth);
    yield* call(auth.sendPasswordResetEmail, request.email);
    yield* put(request.resolve());
  } catch (error) {
    yield* put(request.reject(error));
  }
}

export function* onNewPassword(request: ActionOf<typeof newPassword>) {
  try {
    const auth = yield* call(loadAuth);
    yield* call(auth.confirmPasswordReset, request.code, request.password);
    yield* put(request.resolve());
  } catch (error) {
    yield* put(request.reject(error));
  }
}
