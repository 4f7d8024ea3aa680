import type {Connection, OnConnectionChange, ReadConnection} from './types';

/** Browsers know whether there is a connection, but few know which. */
const read = (): Connection =>
  navigator.onLine ? {type: 'other', isConnected: true} : {type: 'none', isConnected: false};

export const readConnection: ReadConnection = async () => read();

export const onConnectionChange: OnConnectionChange = (listener) => {
  const report = () => listener(read());
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
};
