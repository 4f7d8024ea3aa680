import {useMemo} from 'react';

/** For props that take a value or a function that makes it. */
export const useRenderFunction = <Value>(value: Value | (() => Value)) =>
  useMemo(() => (typeof value === 'function' ? (value as () => Value)() : value), [value]);
