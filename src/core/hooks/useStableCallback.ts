import {useCallback, useRef} from 'react';
import {useMemoizedValue} from './useMemoizedValue';

type Callback<Args extends unknown[], Result> = (...args: Args) => Result;

/**
 * A function with a stable identity that calls the `callback` of the last render, or, if there are
 * `dependencies`, that of the render in which they last changed.
 */
export function useStableCallback<Args extends unknown[], Result>(
  callback: Callback<Args, Result>,
  dependencies?: readonly unknown[],
): Callback<Args, Result>;
export function useStableCallback<Args extends unknown[], Result>(
  callback: Callback<Args, Result> | undefined,
  dependencies?: readonly unknown[],
): Callback<Args, Result | undefined>;
export function useStableCallback<Args extends unknown[], Result>(
  callback: Callback<Args, Result> | undefined,
  dependencies: readonly unknown[] = [callback],
) {
  const latest = useRef(callback);
  // oxlint-disable-next-line react/refs -- not in an effect: children may call it in this very render
  latest.current = useMemoizedValue(callback, dependencies);
  return useCallback((...args: Args) => latest.current?.(...args), []);
}
