import * as netinfo from '@react-native-community/netinfo';
import type {Connection} from './types';

jest.mock('@react-native-community/netinfo', () => ({
  configure: jest.fn(),
  fetch: jest.fn(),
  addEventListener: jest.fn(),
}));
const {readConnection, onConnectionChange} =
  jest.requireActual<typeof import('./index')>('./index');

type State = {type: string; isConnected: boolean};
const wifi = {type: 'wifi', isConnected: true};
const disconnected = {type: 'none', isConnected: false};
/** What Android says before its first look at the network. */
const unknown = {type: 'unknown', isConnected: false};

/** A phone that reports its state to each new listener at once, as netinfo does. */
const startPhone = (state: State) => {
  const listeners = new Set<(state: State) => void>();
  jest.mocked(netinfo.fetch).mockResolvedValue(state as never);
  jest.mocked(netinfo.addEventListener).mockImplementation((listener) => {
    const report = listener as unknown as (state: State) => void;
    listeners.add(report);
    report(state);
    return () => listeners.delete(report);
  });
  return {report: (next: State) => listeners.forEach((listener) => listener(next)), listeners};
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('readConnection', () => {
  it.each([
    ['a known connection', wifi],
    ['a known disconnection', disconnected],
  ])('returns %s at once', async (_, state) => {
    startPhone(state);
    expect(await readConnection()).toEqual(state);
  });

  it('waits if the phone does not know its connection yet', async () => {
    const phone = startPhone(unknown);
    const reading = readConnection();
    await jest.advanceTimersByTimeAsync(3000);
    phone.report(wifi);
    expect(await reading).toEqual(wifi);
    expect(phone.listeners.size).toBe(0);
  });

  it('returns an unknown connection after five seconds', async () => {
    const phone = startPhone(unknown);
    const reading = readConnection();
    await jest.advanceTimersByTimeAsync(5000);
    expect(await reading).toEqual({type: 'unknown', isConnected: null});
    expect(phone.listeners.size).toBe(0);
  });
});

it('reports changes only', () => {
  const phone = startPhone(wifi);
  const reported: Connection[] = [];
  const stop = onConnectionChange((connection) => reported.push(connection));
  [wifi, disconnected, disconnected, wifi, wifi].forEach(phone.report);
  stop();
  phone.report(disconnected);
  expect(reported).toEqual([disconnected, wifi]);
});
