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
  type Reading,
} from './networkSlice';

/** Sets the mode once, at the first `initialize`. From then on it only tracks the connection. */
export function* networkWorkflow() {
  yield* takeLatestRequest(initialize, function* (request) {
    try {
      const reading = toReading(yield* call(readConnection));
      yield* put(updateNetworkState(reading));
      if ((yield* select(getNetworkMode)) === NetworkMode.NOT_SET) {
        yield* put(
          updateNetworkMode(reading.isConnected ? NetworkMode.ONLINE : NetworkMode.OFFLINE),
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
      const reading = toReading(yield* take(changes));
      const known = yield* select(getNetworkInfo);
      const isNews = reading.type !== known.type || reading.isConnected !== known.isConnected;
      if (reading.type !== 'unknown' && isNews) yield* put(updateNetworkState(reading));
    }
  } finally {
    changes.close();
  }
}

const toReading = ({type, isConnected}: Connection): Reading => ({
  type,
  isConnected: isConnected ?? undefined,
});
