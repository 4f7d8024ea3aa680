import {produce, type Draft} from 'immer';
import {useForceRerender} from './useForceRerender';
import {useHeld} from './useHeld';
import {useStableCallback} from './useStableCallback';

/**
 * Local state that a reducer changes as a draft, and that starts anew from `initialState`
 * in the very render in which one of `resetDependencies` changed. The dispatch never changes.
 */
export function useResettableReducer<State, Args extends unknown[]>(
  reducer: (draft: Draft<State>, ...args: Args) => State | Draft<State> | void,
  initialState: State,
  resetDependencies: readonly unknown[] = [],
) {
  const rerender = useForceRerender();
  const cell = useHeld({state: initialState}, resetDependencies);
  const dispatch = useStableCallback((...args: Args) => {
    const next = produce(cell.state, (draft) => reducer(draft, ...args) as never) as State;
    if (next === cell.state) return;
    // oxlint-disable-next-line react/immutability -- the next dispatch may come before the next render
    cell.state = next;
    rerender();
  });
  return [cell.state, dispatch] as const;
}
