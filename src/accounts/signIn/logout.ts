import {all, call, put, putResolve} from 'typed-redux-saga';
import {reset} from '@/core/appActions';
import {removeText} from '@/core/asyncStore';
import {STORED_TOKENRESULT_KEY, type logout} from '@/core/auth';
import {log} from '@/core/log';
import {removeItem, removeSecureItem} from '@/core/storage';
import type {ActionOf} from '@/core/store/actions';
import {deleteAllPackages} from '@/offline/offlineSlice';
import {loadAuth} from '@/platform/auth';
import {PROFILE_STORAGE_KEY} from '../data/ownProfile';
import {tryAnonymously} from './anonymous';
import {followUser} from './changeUser';

export function* onLogout(request: ActionOf<typeof logout>) {
  try {
    const auth = yield* call(loadAuth);
    yield* call(auth.signOut);
    yield* followUser(auth);
    // All at once: what the next user stores can only come after it.
    yield* all(forget.map((step) => call(attempt, step)));
    yield* tryAnonymously(auth);
    yield* put(request.resolve());
  } catch (error) {
    yield* put(request.reject(error));
  }
}

/** What belonged to the user. */
const forget: (() => Generator)[] = [
  () => call(removeSecureItem, STORED_TOKENRESULT_KEY),
  () => put(reset()),
  () => putResolve(deleteAllPackages()),
  () => call(removeItem, 'LAST_PERIOD_SEARCH'),
  () => call(removeItem, PROFILE_STORAGE_KEY),
  () => call(removeText, 'SAVED_ITEMS_KEY'),
  () => call(removeText, 'SAVED_FILTERS_KEY'),
  () => call(removeText, 'JOURNEY_EDITS'),
];

/** A step that fails keeps none of the others from being done. */
function* attempt(step: () => Generator) {
  try {
    yield* step();
  } catch (error) {
    log.error('Found an error in the logout flow', error);
  }
}
