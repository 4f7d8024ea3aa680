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
const lost = {type: 'none', isConnected: false};
/** What Android says before its first look at the network. */
const notYetKnown = {type: 'unknown', isConnected: false};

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

describe('the first reading', () => {
  it.each([
    ['a known connection', wifi],
    ['a known loss', lost],
  ])('gives %s at once', async (_, state) => {
    startPhone(state);
    expect(await readConnection()).toEqual(state);
  });

  it('waits for a phone that cannot tell yet', async () => {
    const phone = startPhone(notYetKnown);
    const reading = readConnection();
    await jest.advanceTimersByTimeAsync(300);
    phone.report(wifi);
    expect(await reading).toEqual(wifi);
    expect(phone.listeners.size).toBe(0);
  });

  it('does not wait for long', async () => {
    const phone = startPhone(notYetKnown);
    const reading = readConnection();
    await jest.advanceTimersByTimeAsync(1000);
    expect(await reading).toEqual({type: 'unknown', isConnected: null});
    expect(phone.listeners.size).toBe(0);
  });
});

it('reports changes only', () => {
  const phone = startPhone(wifi);
  const heard: Connection[] = [];
  const stop = onConnectionChange((connection) => heard.push(connection));
  [wifi, lost, lost, wifi, wifi].forEach(phone.report);
  stop();
  phone.report(lost);
  expect(heard).toEqual([lost, wifi]);
});
