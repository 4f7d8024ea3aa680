import {delay, type SagaGenerator} from 'typed-redux-saga';

/** Asks again and again until the answer is truthy; fails after `limit` milliseconds, 0 waits for ever. */
export function* waitFor(
  predicate: () => SagaGenerator<unknown>,
  interval = 50,
  limit = 20_000,
): SagaGenerator<void> {
  const start = Date.now();
  while (!(yield* predicate())) {
    if (limit !== 0 && Date.now() - start > limit) {
      throw new Error(`waitFor: reached maxWaitTime ${limit}`);
    }
    yield* delay(interval);
  }
}
