import {runSaga} from 'redux-saga';
import {call} from 'typed-redux-saga';
import {waitFor} from './waitFor';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Waits for a condition that becomes true after `readyAt` ms. `isReady` counts the checks. */
const start = (readyAt: number, ...limits: [interval?: number, limit?: number]) => {
  const begin = Date.now();
  const isReady = jest.fn(() => Date.now() - begin >= readyAt);
  const task = runSaga({onError: () => {}}, waitFor, () => call(isReady), ...limits);
  const result = task.toPromise().then(
    () => `ready after ${Date.now() - begin}`,
    (error: Error) => error.message,
  );
  return {isReady, result, task};
};

it('returns at once if the condition is already true', async () => {
  const {isReady, result} = start(0);
  expect(await result).toBe('ready after 0');
  expect(isReady).toHaveBeenCalledTimes(1);
});

it.each([
  ['checks every 50 ms', 120, [], 'ready after 150'],
  ['checks once more after the time limit', 20_050, [], 'ready after 20050'],
  ['throws after 20 s', Infinity, [], 'waitFor: reached maxWaitTime 20000'],
  [
    'accepts another interval and time limit',
    Infinity,
    [10, 35],
    'waitFor: reached maxWaitTime 35',
  ],
  ['waits for ever without a time limit', 60_000, [50, 0], 'ready after 60000'],
] as const)('%s', async (_, readyAt, limits, outcome) => {
  const {result} = start(readyAt, ...limits);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await result).toBe(outcome);
});

it('stops checking when it is cancelled', async () => {
  const {isReady, task} = start(Infinity);
  await jest.advanceTimersByTimeAsync(100);
  task.cancel();
  isReady.mockClear();
  await jest.advanceTimersByTimeAsync(1000);
  expect(isReady).not.toHaveBeenCalled();
});
