import {useInsertionEffect, useRef, useState} from 'react';

type Callback<Args extends unknown[], Result> = (...args: Args) => Result;

/**
 * A function with a stable identity that calls the `callback` of the last render, or, if there are
 * `dependencies`, that of the render in which they last changed. For event handlers and effects:
 * during a render, it would still call the previous `callback`.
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
  dependencies?: readonly unknown[],
) {
  const latest = useRef(callback);
  // React runs insertion effects before all others, so the effects of children can call it, too.
  useInsertionEffect(() => {
    latest.current = callback;
  }, dependencies);
  const [stableCallback] = useState(
    () =>
      (...args: Args) =>
        latest.current?.(...args),
  );
  return stableCallback;
}
