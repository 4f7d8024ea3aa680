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
import {getSecureItemOrDefault, removeSecureItem, setSecureItem} from '@/core/storage';
import type {Action, ActionOf} from '@/core/store/actions';
import {position} from '@/platform/position';
import type {Coordinates, Permission} from '@/platform/position/types';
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
const POSITION_TIMEOUT_MS = 5000;
/** Shorter movements make no visible difference on a map or in a list. */
const MIN_DISTANCE_IN_METRES = 100;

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
  yield* fork(handleWatchRequests, watchRequests);
  yield* takeEvery(permissionRequests, handlePermissionRequest);
  yield* takeLatest(resets, deleteSavedPosition);
}

function* start() {
  yield* call(restorePosition);
  const permissionFailure = yield* call(findPermissionFailure, position.permission);
  if (permissionFailure) {
    yield* put(requestPermissionFail(permissionFailure.error, permissionFailure.status));
    return;
  }
  // Without GPS reception this may never finish. A late position is still used.
  const readingTask = yield* spawn(readPosition, savePosition);
  yield* race([join(readingTask), delay(POSITION_TIMEOUT_MS)]);
  yield* put(requestPermissionSuccess());
}

function* handlePermissionRequest(request: PermissionRequest) {
  const permissionFailure = yield* call(findPermissionFailure, position.askPermission);
  if (permissionFailure) {
    yield* put(request.reject(permissionFailure.error, permissionFailure.status));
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
function* findPermissionFailure(readPermission: () => Promise<Permission>) {
  const friendlyDescription = 'error.permission.location';
  try {
    const status = statuses[yield* call(readPermission)];
    if (status === Permissions.GRANTED) return undefined;
    const message = 'could not read user location';
    return {error: new GeoLocationError({message, friendlyDescription}), status};
  } catch (error) {
    const status = Permissions.UNAVAILABLE;
    return {error: new GeoLocationError({error, friendlyDescription}), status};
  }
}

/** One request at a time: the watch starts with the first token and ends with the last. */
function* handleWatchRequests(requests: Channel<WatchRequest>) {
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
        watch ??= yield* fork(watchPosition);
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

function* watchPosition() {
  const positions = eventChannel<Coordinates>(
    (report) =>
      position.watch(report, (error) => log.warn('Geolocation.watchPosition.error', error), {
        minDistanceInMetres: MIN_DISTANCE_IN_METRES,
      }),
    // Only the newest counts while an older one is being written.
    buffers.sliding(1),
  );
  try {
    while (true) {
      const coordinates = yield* take(positions);
      yield* put(updateGeolocation(coordinates.latitude, coordinates.longitude));
      yield* call(savePosition, coordinates);
    }
  } finally {
    positions.close();
  }
}

function* readPosition(save?: typeof savePosition) {
  try {
    const coordinates = yield* call(position.current);
    yield* put(updateGeolocation(coordinates.latitude, coordinates.longitude));
    if (save) yield* call(save, coordinates);
  } catch (error) {
    log.warn('geolocation', 'current', error);
  }
}

/** Stores the position, so that the next start has one at once. */
function* savePosition(coordinates: Coordinates) {
  try {
    yield* call(setSecureItem, LOCATION_FILE_KEY, coordinates);
  } catch (error) {
    log.warn('geolocation', 'save', error);
  }
}

function* restorePosition() {
  try {
    const coordinates = yield* call(() =>
      getSecureItemOrDefault<Coordinates | null>(LOCATION_FILE_KEY, null),
    );
    if (coordinates) yield* put(updateGeolocation(coordinates.latitude, coordinates.longitude));
  } catch (error) {
    log.warn('geolocation', 'restore', error);
  }
}

function* deleteSavedPosition() {
  try {
    yield* call(removeSecureItem, LOCATION_FILE_KEY);
  } catch (error) {
    log.warn('geolocation', 'onReset', error);
  }
}
