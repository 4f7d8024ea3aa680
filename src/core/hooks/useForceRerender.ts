import {useReducer} from 'react';

export function useForceRerender() {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  return rerender;
}
