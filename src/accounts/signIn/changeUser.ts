import {call, put} from 'typed-redux-saga';
import {updateUser} from '@/core/auth';
import type {Arrival, Auth} from '@/platform/auth/types';

/**
 * Who may take whose place. It is asked at the very moment of the change, since the service may
 * answer long after somebody else has come or left. Leaving is always possible: `auth.signOut`.
 */
const givesWay: Record<Role, (current: User | null, arrival: User) => boolean> = {
  /** Somebody is always signed in, but nobody has to leave for that. */
  anonymous: (current) => !current,
  /** The traveller asked for it. A newer login or a logout ends the one under way. */
  account: () => true,
  /** The same account with the roles of today. */
  renewal: (current, arrival) => current?.uid === arrival.uid,
};
type Role = 'anonymous' | 'account' | 'renewal';
type User = {uid: string};

export function* enter(auth: Auth, as: Role, arrival: Arrival) {
  yield* call(arrival.enter, (current: User | null) => givesWay[as](current, arrival.user));
  yield* followUser(auth);
}

/** The service's word counts, not the report of it: that one comes a moment later. */
export function* followUser(auth: Auth) {
  yield* put(updateUser(auth.currentUser()));
}
