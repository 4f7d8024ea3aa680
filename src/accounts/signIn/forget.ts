import {all, call, put, putResolve} from 'typed-redux-saga';
import {reset} from '@/core/appActions';
import {removeText} from '@/core/asyncStore';
import {STORED_TOKENRESULT_KEY} from '@/core/auth';
import {log} from '@/core/log';
import {getSecureItem, removeItem, removeSecureItem} from '@/core/storage';
import {deleteAllPackages} from '@/offline/offlineSlice';
import type {TokenResult} from '@/platform/auth/types';
import {PROFILE_STORAGE_KEY} from '../data/ownProfile';

/** What the next user would see of the last one. */
const traces: (() => Generator)[] = [
  () => put(reset()),
  () => call(removeItem, 'LAST_PERIOD_SEARCH'),
  () => call(removeItem, PROFILE_STORAGE_KEY),
  () => call(removeText, 'SAVED_ITEMS_KEY'),
  () => call(removeText, 'SAVED_FILTERS_KEY'),
];

/** What only a logout takes: whoever loses their session finds it again when they log in. */
const belongings: (() => Generator)[] = [
  () => call(removeSecureItem, STORED_TOKENRESULT_KEY),
  () => putResolve(deleteAllPackages()),
  () => call(removeText, 'JOURNEY_EDITS'),
];

export const forgetUser = () => forget([...belongings, ...traces]);

/**
 * The service ends a session by itself, as after a new password elsewhere, perhaps while the app is
 * closed. Then the stored token still tells whose traces lie here when somebody else comes.
 */
export function* forgetFormerUser({claims}: TokenResult) {
  const last = yield* call(readLastToken);
  if (!last || last.signInProvider === 'anonymous' || last.claims.sub === claims.sub) return;
  yield* forget(traces);
}

/** Of whoever was signed in last, if they have not logged out. */
export const readLastToken = () =>
  getSecureItem(STORED_TOKENRESULT_KEY).then(
    (stored) => stored as TokenResult,
    () => undefined,
  );

/** All at once: what the next user stores can only come after it. */
function* forget(steps: typeof traces) {
  yield* all(steps.map((step) => call(attempt, step)));
}

/** A step that fails keeps none of the others from being done. */
function* attempt(step: () => Generator) {
  try {
    yield* step();
  } catch (error) {
    log.error('Found an error in the logout flow', error);
  }
}
