import {buffers, eventChannel, type Channel, type Task} from 'redux-saga';
import {
  actionChannel,
  call,
  cancel,
  delay,
  fork,
  join,
  put,
  race,
  select,
  spawn,
  take,
  takeEvery,
  takeLatest,
} from 'typed-redux-saga';
import {initialize, reset} from '@/core/appActions';
import {GeoLocationError} from '@/core/errors';
import {log} from '@/core/log';
import type {Action, ActionOf} from '@/core/store/actions';
import {position} from '@/platform/position';
import type {Fix, Permission} from '@/platform/position/types';
import {secret} from '@/platform/settings';
import {
  getPermission,
  LOCATION_FILE_KEY,
  Permissions,
  requestPermission,
  requestPermissionFail,
  requestPermissionSuccess,
  unWatchGeolocation,
  updateGeolocation,
  watchGeolocation,
} from './positionSlice';

type PermissionRequest = ActionOf<typeof requestPermission>;
type WatchRequest = ActionOf<typeof watchGeolocation> | ActionOf<typeof unWatchGeolocation>;

/** How long the start of the app waits for a position. */
const PATIENCE_MS = 5000;
/** Shorter movements make no visible difference on a map or in a list. */
const NOTICEABLE_METRES = 100;

/** Restores the last position, reads the current one, and watches it while a screen needs that. */
export function* geolocationWorkflow() {
  // Buffers the requests that arrive during the start: the permission is known only after it.
  const watchRequests = yield* actionChannel<WatchRequest>(
    [String(watchGeolocation), String(unWatchGeolocation)],
    buffers.expanding<WatchRequest>(),
  );
  const permissionRequests = yield* actionChannel<PermissionRequest>(
    String(requestPermission),
    buffers.expanding<PermissionRequest>(),
  );
  const resets = yield* actionChannel(String(reset), buffers.sliding<Action>(1));

  yield* take(String(initialize));
  yield* call(start);
  yield* fork(answerWatchRequests, watchRequests);
  yield* takeEvery(permissionRequests, answerPermissionRequest);
  yield* takeLatest(resets, forgetPosition);
}

function* start() {
  yield* call(restorePosition);
  const refusal = yield* call(findRefusal, position.permission);
  if (refusal) {
    yield* put(requestPermissionFail(refusal.error, refusal.status));
    return;
  }
  // Without GPS reception this may never finish. A late position is still used.
  const reading = yield* spawn(readPosition, keepPosition);
  yield* race([join(reading), delay(PATIENCE_MS)]);
  yield* put(requestPermissionSuccess());
}

function* answerPermissionRequest(request: PermissionRequest) {
  const refusal = yield* call(findRefusal, position.askPermission);
  if (refusal) {
    yield* put(request.reject(refusal.error, refusal.status));
    return;
  }
  yield* put(request.resolve());
  yield* call(readPosition);
}

const statuses: Record<Permission, Permissions> = {
  granted: Permissions.GRANTED,
  denied: Permissions.DENIED,
  blocked: Permissions.BLOCKED,
  unavailable: Permissions.UNAVAILABLE,
};

/** Why the app can't use the position. Undefined if the permission is granted. */
function* findRefusal(ask: () => Promise<Permission>) {
  const friendlyDescription = 'error.permission.location';
  try {
    const status = statuses[yield* call(ask)];
    if (status === Permissions.GRANTED) return undefined;
    const message = 'could not read user location';
    return {error: new GeoLocationError({message, friendlyDescription}), status};
  } catch (error) {
    const status = Permissions.UNAVAILABLE;
    return {error: new GeoLocationError({error, friendlyDescription}), status};
  }
}

/** One request at a time: the watch starts with the first token and ends with the last. */
function* answerWatchRequests(requests: Channel<WatchRequest>) {
  const tokens = new Set<number | undefined>();
  let lastToken = 0;
  let watch: Task | undefined;
  while (true) {
    const request = yield* take(requests);
    if ('token' in request) {
      tokens.delete(request.token);
      yield* put(request.resolve(request.token));
    } else {
      // Rejected requests use up a number, too. Tokens are never reused.
      lastToken += 1;
      const permission = yield* select(getPermission);
      if (permission === Permissions.GRANTED) {
        tokens.add(lastToken);
        watch ??= yield* fork(followTraveller);
        yield* put(request.resolve(lastToken));
      } else {
        yield* put(request.reject(new GeoLocationError({message: permission})));
      }
    }
    if (watch && !tokens.size) {
      yield* cancel(watch);
      watch = undefined;
    }
  }
}

function* followTraveller() {
  const fixes = eventChannel<Fix>(
    (report) =>
      position.watch(report, (error) => log.warn('Geolocation.watchPosition.error', error), {
        everyMetres: NOTICEABLE_METRES,
      }),
    // Only the newest counts while an older one is being written.
    buffers.sliding(1),
  );
  try {
    while (true) {
      const fix = yield* take(fixes);
      yield* put(updateGeolocation(fix.latitude, fix.longitude));
      yield* call(keepPosition, fix);
    }
  } finally {
    fixes.close();
  }
}

function* readPosition(keep?: typeof keepPosition) {
  try {
    const fix = yield* call(position.current);
    yield* put(updateGeolocation(fix.latitude, fix.longitude));
    if (keep) yield* call(keep, fix);
  } catch (error) {
    log.warn('geolocation', 'current', error);
  }
}

/** Stores the position, so that the next start has one at once. */
function* keepPosition(fix: Fix) {
  try {
    yield* call([secret, 'set'], LOCATION_FILE_KEY, fix);
  } catch (error) {
    log.warn('geolocation', 'keep', error);
  }
}

function* restorePosition() {
  try {
    const fix = (yield* call([secret, 'get'], LOCATION_FILE_KEY)) as Fix | null;
    if (fix) yield* put(updateGeolocation(fix.latitude, fix.longitude));
  } catch (error) {
    log.warn('geolocation', 'restore', error);
  }
}

function* forgetPosition() {
  try {
    yield* call([secret, 'remove'], LOCATION_FILE_KEY);
  } catch (error) {
    log.warn('geolocation', 'onReset', error);
  }
}
