import {
  addEventListener,
  configure,
  fetch,
  type NetInfoState,
} from '@react-native-community/netinfo';
import type {Connection, OnConnectionChange, ReadConnection} from './types';

/** How long a phone may take to look at its network after the start of the app. */
const PATIENCE_MS = 1000;

// Without this, iPhones ask a foreign server every minute whether it answers, which nobody here reads.
configure({reachabilityShouldRun: () => false});

export const readConnection: ReadConnection = async () => {
  const reading = describe(await fetch());
  return reading.isConnected === null ? waitForChange(reading) : reading;
};

export const onConnectionChange: OnConnectionChange = (listener) => {
  // The first report is the present state, and reports repeat themselves.
  let last: Connection | undefined;
  return addEventListener((state) => {
    const reading = describe(state);
    const hasChanged =
      last && (last.type !== reading.type || last.isConnected !== reading.isConnected);
    last = reading;
    if (hasChanged) listener(reading);
  });
};

/** Android also says "not connected" while it cannot tell yet. */
const describe = ({type, isConnected}: NetInfoState): Connection => ({
  type: `${type}`,
  isConnected: type === 'unknown' ? null : isConnected,
});

const waitForChange = (reading: Connection) =>
  new Promise<Connection>((resolve) => {
    const finish = (latest: Connection) => {
      clearTimeout(timer);
      stop();
      resolve(latest);
    };
    const timer = setTimeout(() => finish(reading), PATIENCE_MS);
    const stop = onConnectionChange(finish);
  });
