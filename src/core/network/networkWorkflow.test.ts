import {onConnectionChange, readConnection} from '@/platform/connectivity';
import type {Connection} from '@/platform/connectivity/types';
import {createRootReducer, createStore} from '../store/createStore';
import {getNetworkInfo, initialize, reducer, updateNetworkMode} from './networkSlice';
import {networkWorkflow} from './networkWorkflow';

const wifi: Connection = {type: 'wifi', isConnected: true};
const disconnected: Connection = {type: 'none', isConnected: false};

/** Starts the domain on a phone with this connection; `report` tells the app about a change. */
const start = async (connection: Connection) => {
  const listeners = new Set<(connection: Connection) => void>();
  jest.mocked(readConnection).mockResolvedValue(connection);
  jest.mocked(onConnectionChange).mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const {store} = createStore({
    reducer: createRootReducer({network: reducer}),
    workflow: networkWorkflow,
  });
  await store.dispatch(initialize());
  return {
    store,
    listeners,
    info: () => getNetworkInfo(store.getState()),
    report: (next: Connection) => listeners.forEach((listener) => listener(next)),
  };
};

it.each([
  ['a connection', wifi, 'ONLINE', true],
  ['no connection', disconnected, 'OFFLINE', false],
  ['an unknown connection', {type: 'unknown', isConnected: null}, 'OFFLINE', undefined],
] as const)('sets the first network mode with %s', async (_, connection, mode, isConnected) => {
  const {info} = await start(connection);
  expect(info()).toEqual({mode, type: connection.type, isConnected});
});

it('updates the connection when it changes, but not the mode', async () => {
  const {info, report} = await start(wifi);
  report(disconnected);
  expect(info()).toEqual({mode: 'ONLINE', type: 'none', isConnected: false});
  report({type: 'unknown', isConnected: true});
  expect(info()).toMatchObject({type: 'none', isConnected: false});
  report({type: 'cellular', isConnected: true});
  expect(info()).toEqual({mode: 'ONLINE', type: 'cellular', isConnected: true});
});

it('keeps the chosen mode when it is initialized again, and listens only once', async () => {
  const {store, info, listeners} = await start(wifi);
  store.dispatch(updateNetworkMode('OFFLINE'));
  await store.dispatch(initialize());
  expect(info().mode).toBe('OFFLINE');
  expect(listeners.size).toBe(1);
});

it('sets no mode if the connection cannot be read, and can be initialized again', async () => {
  jest.mocked(readConnection).mockRejectedValueOnce(new Error('no network service'));
  const {store} = createStore({
    reducer: createRootReducer({network: reducer}),
    workflow: networkWorkflow,
  });
  await expect(store.dispatch(initialize())).rejects.toMatchObject({
    error: new Error('no network service'),
  });
  expect(getNetworkInfo(store.getState()).mode).toBe('NOT_SET');
  await store.dispatch(initialize());
  expect(getNetworkInfo(store.getState()).mode).toBe('ONLINE');
});
