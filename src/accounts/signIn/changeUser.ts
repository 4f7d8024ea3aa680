import {call, put} from 'typed-redux-saga';
import {updateUser} from '@/core/auth';
import type {VerifiedUser, Auth} from '@/platform/auth/types';

/**
 * Decides who may replace the current user. It is checked at the moment of the change, because the
 * sign-in service may respond after the user has changed. `auth.signOut` is always possible.
 */
const mayReplaceUser: Record<ChangeReason, (current: User | null, verifiedUser: User) => boolean> =
  {
    /** An anonymous user never replaces anybody. */
    anonymous: (current) => !current,
    /** The traveller asked for it. A newer login or a logout cancels it. */
    account: () => true,
    /** The same user with a new token, which contains their current roles. */
    renewal: (current, verifiedUser) => current?.uid === verifiedUser.uid,
  };
type ChangeReason = 'anonymous' | 'account' | 'renewal';
type User = {uid: string};

export function* replaceUser(auth: Auth, as: ChangeReason, verifiedUser: VerifiedUser) {
  yield* call(verifiedUser.signIn, (current: User | null) =>
    mayReplaceUser[as](current, verifiedUser.user),
  );
  yield* syncUser(auth);
}

/**
 * Reads the user from the service directly: `onIdTokenChanged` reports the change a moment later.
 */
export function* syncUser(auth: Auth) {
  yield* put(updateUser(auth.currentUser()));
}
