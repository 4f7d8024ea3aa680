import {useCallback} from 'react';
import {useDispatch as useReduxDispatch, useSelector as useReduxSelector} from 'react-redux';
import type {ActionCreator, Dispatch} from './actions';
import type {RootState} from './draftReducer';
import {arrayContentEquals} from './selectors';

export const useDispatch = () => useReduxDispatch() as Dispatch;

/** Returns a function that creates an action, dispatches it and returns what `dispatch` returns. */
export function useBoundDispatch<Args extends unknown[], Fields>(
  actionCreator: ActionCreator<Args, Fields>,
) {
  const dispatch = useDispatch();
  return useCallback(
    (...args: Args) => dispatch(actionCreator(...args)),
    [dispatch, actionCreator],
  );
}

type Equal<Value> = (previous: Value, next: Value) => boolean;

/** Keeps its first selector until one of `dependencies` changes. */
export function useSelector<Value>(
  selector: (state: RootState) => Value,
  dependencies: readonly unknown[] = [],
  equal: Equal<Value> = arrayContentEquals,
) {
  // oxlint-disable-next-line react/exhaustive-deps, react/use-memo -- the caller names what the selector depends on
  return useReduxSelector(useCallback(selector, dependencies), equal);
}

/** Keeps the props of the first render until one of `dependencies` changes. */
export function useSelectorWithProps<Value, Props>(
  selector: (state: RootState, props: Props) => Value,
  props: Props,
  dependencies: readonly unknown[] = [],
  equal: Equal<Value> = arrayContentEquals,
) {
  return useSelector((state) => selector(state, props), dependencies, equal);
}
