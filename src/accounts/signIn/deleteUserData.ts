import {all, call, put, putResolve} from 'typed-redux-saga';
import {reset} from '@/core/appActions';
import {STORED_TOKENRESULT_KEY} from '@/core/auth';
import {log} from '@/core/log';
import {
  getSecureItem,
  JOURNEY_EDITS_KEY,
  removeItem,
  removeSecureItem,
  SAVED_FILTERS_KEY,
  SEARCH_HISTORY_KEY,
} from '@/core/storage';
import {deleteAllPackages} from '@/offline/offlineSlice';
import type {TokenResult} from '@/platform/auth/types';
import {PROFILE_STORAGE_KEY} from '../data/ownProfile';

/** Each deletes something that the next user would see of the last one. */
const deletionsForNextUser: (() => Generator)[] = [
  () => put(reset()),
  () => call(removeItem, 'LAST_PERIOD_SEARCH'),
  () => call(removeItem, PROFILE_STORAGE_KEY),
  () => call(removeItem, SEARCH_HISTORY_KEY),
  () => call(removeItem, SAVED_FILTERS_KEY),
];

/** Deleted only by a logout. A user whose session has expired finds it again at the next login. */
const deletionsOnLogout: (() => Generator)[] = [
  () => call(removeSecureItem, STORED_TOKENRESULT_KEY),
  () => putResolve(deleteAllPackages()),
  () => call(removeItem, JOURNEY_EDITS_KEY),
];

export const deleteUserData = () => runAll([...deletionsOnLogout, ...deletionsForNextUser]);

/**
 * Deletes the data of the last user if somebody else signs in. That user may not have logged out:
 * the service also ends sessions, for example after a password change on another device.
 */
export function* deleteFormerUserData({claims}: TokenResult) {
  const last = yield* call(readLastToken);
  if (!last || last.signInProvider === 'anonymous' || last.claims.sub === claims.sub) return;
  yield* runAll(deletionsForNextUser);
}

/** The token of the last user, unless they have logged out. */
export const readLastToken = () =>
  getSecureItem(STORED_TOKENRESULT_KEY).then(
    (stored) => stored as TokenResult,
    () => undefined,
  );

/** Starts all steps at once, so that none deletes what the next user stores. */
function* runAll(steps: typeof deletionsForNextUser) {
  yield* all(steps.map((step) => call(runWithErrorLogging, step)));
}

/** Logs a failure, so that the other steps still run. */
function* runWithErrorLogging(step: () => Generator) {
  try {
    yield* step();
  } catch (error) {
    log.error('Found an error in the logout flow', error);
  }
}
