import {useState} from 'react';
import {produce, type Draft} from 'immer';
import {arrayContentEquals} from '../store/selectors';
import {useStableCallback} from './useStableCallback';

/**
 * Local state whose reducer may mutate its draft. The state goes back to `initialState` in the same
 * render in which one of `resetDependencies` changes. The dispatch function has a stable identity.
 */
export function useResettableReducer<State, Args extends unknown[]>(
  reducer: (draft: Draft<State>, ...args: Args) => State | Draft<State> | void,
  initialState: State,
  resetDependencies: readonly unknown[] = [],
) {
  const initialCell = {state: initialState, resetDependencies};
  const [cell, setCell] = useState(initialCell);
  const isOutdated = !arrayContentEquals(cell.resetDependencies, resetDependencies);
  // React renders the component again at once, before its children.
  if (isOutdated) setCell(initialCell);
  const dispatch = useStableCallback((...args: Args) =>
    setCell((current) => {
      const state = produce(current.state, (draft) => reducer(draft, ...args) as never) as State;
      return state === current.state ? current : {...current, state};
    }),
  );
  return [cell.state, dispatch] as const;
}
