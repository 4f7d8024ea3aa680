import {call, put} from 'typed-redux-saga';
import {updateUser} from '@/core/auth';
import type {Arrival, Auth} from '@/platform/auth/types';

/**
 * Decides who may replace the current user. It is checked at the moment of the change, because the
 * sign-in service may respond after the user has changed. `auth.signOut` is always possible.
 */
const givesWay: Record<Role, (current: User | null, arrival: User) => boolean> = {
  /** An anonymous user never replaces anybody. */
  anonymous: (current) => !current,
  /** The traveller asked for it. A newer login or a logout cancels it. */
  account: () => true,
  /** The same user with a new token, which contains their current roles. */
  renewal: (current, arrival) => current?.uid === arrival.uid,
};
type Role = 'anonymous' | 'account' | 'renewal';
type User = {uid: string};

export function* enter(auth: Auth, as: Role, arrival: Arrival) {
  yield* call(arrival.enter, (current: User | null) => givesWay[as](current, arrival.user));
  yield* followUser(auth);
}

/**
 * Reads the user from the service directly: `onIdTokenChanged` reports the change a moment later.
 */
export function* followUser(auth: Auth) {
  yield* put(updateUser(auth.currentUser()));
}
