import {useResettableReducer} from '@/core/hooks/useResettableReducer';

/** State that a new initial value replaces. */
export const useHeldState = <Value>(initial: Value) =>
  useResettableReducer((_: unknown, next: Value) => next, initial, [initial]);
