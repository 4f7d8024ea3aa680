import {buffers, eventChannel} from 'redux-saga';
import {call, fork, put, select, take} from 'typed-redux-saga';
import {onConnectionChange, readConnection} from '@/platform/connectivity';
import type {Connection} from '@/platform/connectivity/types';
import {takeLatestRequest} from '../store/workflows';
import {
  getNetworkInfo,
  getNetworkMode,
  initialize,
  NetworkMode,
  updateNetworkMode,
  updateNetworkState,
  type ConnectionState,
} from './networkSlice';

/** Sets the mode once, at the first `initialize`. From then on it only tracks the connection. */
export function* networkWorkflow() {
  yield* takeLatestRequest(initialize, function* (request) {
    try {
      const connection = toConnectionState(yield* call(readConnection));
      yield* put(updateNetworkState(connection));
      if ((yield* select(getNetworkMode)) === NetworkMode.NOT_SET) {
        yield* put(
          updateNetworkMode(connection.isConnected ? NetworkMode.ONLINE : NetworkMode.OFFLINE),
        );
      }
      yield* fork(followConnection);
      yield* put(request.resolve());
    } catch (error) {
      yield* put(request.reject(error));
    }
  });
}

function* followConnection() {
  const changes = eventChannel<Connection>(onConnectionChange, buffers.expanding());
  try {
    while (true) {
      const connection = toConnectionState(yield* take(changes));
      const previous = yield* select(getNetworkInfo);
      const hasChanged =
        connection.type !== previous.type || connection.isConnected !== previous.isConnected;
      if (connection.type !== 'unknown' && hasChanged) yield* put(updateNetworkState(connection));
    }
  } finally {
    changes.close();
  }
}

const toConnectionState = ({type, isConnected}: Connection): ConnectionState => ({
  type,
  isConnected: isConnected ?? undefined,
});
