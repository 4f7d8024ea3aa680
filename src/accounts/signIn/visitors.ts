import {buffers} from 'redux-saga';
import {actionChannel, call, delay, putResolve, race, select, take} from 'typed-redux-saga';
import {ServiceError} from '@/api/unwrapResponse';
import {initializeAuthDependents} from '@/core/appActions';
import {getId} from '@/core/auth';
import {log} from '@/core/log';
import {updateNetworkState} from '@/core/network/networkSlice';
import {getSecureItemOrDefault, updateSecureItem} from '@/core/storage';
import {errorOf, type Action} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import {mergeUsers} from '@/services/customerio/customerioActions';
import {nextRetryDelay} from './anonymous';

/** An anonymous user who has signed in to an account, and may have created journeys before. */
type FormerVisitor = {
  anonymousId: string;
  userId: string;
  /** Proves to the backend that the journeys are theirs. */
  refreshToken?: string;
};

/** Stored until the backend has responded: without the proof, it won't hand over their journeys. */
const FORMER_VISITORS_KEY = 'former_visitors';

export const storeFormerVisitor = (visitor: FormerVisitor) =>
  updateFormerVisitors((visitors) => [...visitors, visitor]).catch((error) =>
    log.error('The proof of a former visitor could not be stored', error),
  );

export const removeFormerVisitors = (shouldRemove: (visitor: FormerVisitor) => boolean) =>
  updateFormerVisitors((visitors) => visitors.filter((visitor) => !shouldRemove(visitor)));

const updateFormerVisitors = (edit: (visitors: FormerVisitor[]) => FormerVisitor[]) =>
  updateSecureItem<FormerVisitor[]>(FORMER_VISITORS_KEY, (stored = []) => edit(stored));

/**
 * Tells the backend about former visitors after each start and sign-in. If that fails, tries again
 * with the next connection and after longer and longer pauses.
 */
export function* mergeVisitors() {
  const triggers = yield* actionChannel(
    [String(initializeAuthDependents), String(updateNetworkState)],
    buffers.sliding<Action>(1),
  );
  while (true) {
    yield* take(triggers);
    for (
      let pause = nextRetryDelay();
      !(yield* mergeVisitorsIntoUser());
      pause = nextRetryDelay(pause)
    ) {
      yield* race([delay(pause), take(triggers)]);
    }
  }
}

/** Returns false if the backend has yet to merge a visitor into the current user. */
function* mergeVisitorsIntoUser() {
  try {
    const userId = yield* select(getId);
    const visitors = yield* call(() =>
      getSecureItemOrDefault<FormerVisitor[]>(FORMER_VISITORS_KEY, []),
    );
    for (const visitor of visitors.filter((each) => each.userId === userId)) {
      yield* merge(visitor);
      yield* call(() =>
        removeFormerVisitors(({anonymousId}) => anonymousId === visitor.anonymousId),
      );
    }
    return true;
  } catch (failure) {
    log.warn('A former visitor has yet to be merged', errorOf(failure));
    return false;
  }
}

function* merge({anonymousId, userId, refreshToken}: FormerVisitor) {
  const auth = yield* call(loadAuth);
  const proof = refreshToken && (yield* call(auth.exchangeRefreshToken, refreshToken));
  try {
    yield* putResolve(mergeUsers(anonymousId, userId, proof));
  } catch (failure) {
    const error = errorOf(failure);
    if (!(error instanceof ServiceError && FINAL_STATUSES.includes(error.status))) throw failure;
  }
}

/** After these statuses, a retry wouldn't help. */
const FINAL_STATUSES = [400, 403, 404, 409];
