import {delay, type SagaGenerator} from 'typed-redux-saga';

/**
 * Calls `predicate` every `interval` ms until it returns a truthy value. Throws after `limit` ms;
 * with 0 it never does.
 */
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
