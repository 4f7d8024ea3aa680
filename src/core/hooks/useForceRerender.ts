import {useReducer} from 'react';

/** @unused so far. */
export function useForceRerender() {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  return rerender;
}
