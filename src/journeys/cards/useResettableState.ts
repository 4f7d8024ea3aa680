import {useResettableReducer} from '@/core/hooks/useResettableReducer';

/** Like `useState`, but a new initial value replaces the state. */
export const useResettableState = <Value>(initial: Value) =>
  useResettableReducer((_: unknown, next: Value) => next, initial, [initial]);
