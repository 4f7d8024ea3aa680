import {buffers} from 'redux-saga';
import {actionChannel, call, delay, putResolve, race, select, take} from 'typed-redux-saga';
import {initializeAuthDependents} from '@/core/appActions';
import {getId} from '@/core/auth';
import {log} from '@/core/log';
import {updateNetworkState} from '@/core/network/networkSlice';
import {errorOf, type Action} from '@/core/store/actions';
import {loadAuth} from '@/platform/auth';
import {secret} from '@/platform/settings';
import {mergeUsers} from '@/services/customerio/customerioActions';
import {statusOf} from '../data/statusOf';
import {nextPause} from './anonymous';

/** Somebody who signed in to an account, and may have planned journeys before. */
type FormerVisitor = {
  anonymousId: string;
  userId: string;
  /** Proves who they were. */
  refreshToken?: string;
};

/** Kept until the backend has answered: without the proof, their journeys would be in nobody's list. */
const FORMER_VISITORS_KEY = 'former_visitors';

export const keepVisitor = (visitor: FormerVisitor) =>
  change((visitors) => [...visitors, visitor]).catch((error) =>
    log.error('The proof of a former visitor could not be kept', error),
  );

export const forgetVisitors = (isOver: (visitor: FormerVisitor) => boolean) =>
  change((visitors) => visitors.filter((visitor) => !isOver(visitor)));

const change = (edit: (visitors: FormerVisitor[]) => FormerVisitor[]) =>
  secret.update(FORMER_VISITORS_KEY, (stored) => edit(toVisitors(stored)));
const toVisitors = (stored: unknown) => (stored ?? []) as FormerVisitor[];

/**
 * Tells the backend of them after each start and sign-in. Where that fails, it is tried again with the
 * next connection and after ever longer pauses.
 */
export function* mergeVisitors() {
  const news = yield* actionChannel(
    [String(initializeAuthDependents), String(updateNetworkState)],
    buffers.sliding<Action>(1),
  );
  while (true) {
    yield* take(news);
    for (let pause = nextPause(); !(yield* mergeIntoUser()); pause = nextPause(pause)) {
      yield* race([delay(pause), take(news)]);
    }
  }
}

/** Tells whether the backend knows of everybody who has become the current user. */
function* mergeIntoUser() {
  try {
    const userId = yield* select(getId);
    const visitors = toVisitors(yield* call(() => secret.get(FORMER_VISITORS_KEY)));
    for (const visitor of visitors.filter((each) => each.userId === userId)) {
      yield* merge(visitor);
      yield* call(() => forgetVisitors(({anonymousId}) => anonymousId === visitor.anonymousId));
    }
    return true;
  } catch (failure) {
    log.warn('A former visitor has yet to be merged', errorOf(failure));
    return false;
  }
}

function* merge({anonymousId, userId, refreshToken}: FormerVisitor) {
  const auth = yield* call(loadAuth);
  const proof = refreshToken && (yield* call(auth.redeem, refreshToken));
  try {
    yield* putResolve(mergeUsers(anonymousId, userId, proof));
  } catch (failure) {
    if (!FINAL.includes(statusOf(errorOf(failure)))) throw failure;
  }
}

/** The backend has looked, and would say the same again. */
const FINAL = [400, 403, 404, 409];
