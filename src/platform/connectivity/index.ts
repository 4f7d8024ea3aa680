import {
  addEventListener,
  configure,
  fetch,
  type NetInfoState,
} from '@react-native-community/netinfo';
import type {Connection, OnConnectionChange, ReadConnection} from './types';

/**
 * How long to wait for a phone that doesn't know its connection yet. Slow phones need seconds while
 * the app starts. After this time, the app would open in offline mode and stay in it.
 */
const TIMEOUT_MS = 5000;

// Otherwise iPhones send a request to an external server every minute, whose result we don't need.
configure({reachabilityShouldRun: () => false});

export const readConnection: ReadConnection = async () => {
  const connection = toConnection(await fetch());
  return connection.isConnected === null ? waitForChange(connection) : connection;
};

export const onConnectionChange: OnConnectionChange = (listener) => {
  // The library first reports the current state, and may report the same state several times.
  let last: Connection | undefined;
  return addEventListener((state) => {
    const connection = toConnection(state);
    const hasChanged =
      last && (last.type !== connection.type || last.isConnected !== connection.isConnected);
    last = connection;
    if (hasChanged) listener(connection);
  });
};

/** Android also says "not connected" while it cannot tell yet. */
const toConnection = ({type, isConnected}: NetInfoState): Connection => ({
  type: `${type}`,
  isConnected: type === 'unknown' ? null : isConnected,
});

const waitForChange = (connection: Connection) =>
  new Promise<Connection>((resolve) => {
    const finish = (latest: Connection) => {
      clearTimeout(timer);
      stop();
      resolve(latest);
    };
    const timer = setTimeout(() => finish(connection), TIMEOUT_MS);
    const stop = onConnectionChange(finish);
  });
