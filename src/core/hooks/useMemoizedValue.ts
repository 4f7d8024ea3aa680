import {useMemo} from 'react';

/** The value as it was given when `dependencies` last changed. */
export const useMemoizedValue = <Value>(value: Value, dependencies: readonly unknown[]) =>
  // oxlint-disable-next-line react/exhaustive-deps, react/use-memo -- the caller names what the value depends on
  useMemo(() => value, dependencies);
