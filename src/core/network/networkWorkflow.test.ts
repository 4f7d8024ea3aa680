import {onConnectionChange, readConnection} from '@/platform/connectivity';
import type {Connection} from '@/platform/connectivity/types';
import {createRootReducer, createStore} from '../store/createStore';
import {getNetworkInfo, initialize, reducer, updateNetworkMode} from './networkSlice';
import {networkWorkflow} from './networkWorkflow';

const wifi: Connection = {type: 'wifi', isConnected: true};
const lost: Connection = {type: 'none', isConnected: false};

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
  ['no connection', lost, 'OFFLINE', false],
  ['a phone that cannot tell', {type: 'unknown', isConnected: null}, 'OFFLINE', undefined],
] as const)('starts with %s', async (_, connection, mode, isConnected) => {
  const {info} = await start(connection);
  expect(info()).toEqual({mode, type: connection.type, isConnected});
});

it('follows the connection, but leaves the mode to the traveller', async () => {
  const {info, report} = await start(wifi);
  report(lost);
  expect(info()).toEqual({mode: 'ONLINE', type: 'none', isConnected: false});
  report({type: 'unknown', isConnected: true});
  expect(info()).toMatchObject({type: 'none', isConnected: false});
  report({type: 'cellular', isConnected: true});
  expect(info()).toEqual({mode: 'ONLINE', type: 'cellular', isConnected: true});
});

it('keeps a chosen mode when it is started again, and listens once', async () => {
  const {store, info, listeners} = await start(wifi);
  store.dispatch(updateNetworkMode('OFFLINE'));
  await store.dispatch(initialize());
  expect(info().mode).toBe('OFFLINE');
  expect(listeners.size).toBe(1);
});

it('fails without a mode when the connection cannot be read, and can be started again', async () => {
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
