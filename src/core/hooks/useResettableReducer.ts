import {produce, type Draft} from 'immer';
import {useForceRerender} from './useForceRerender';
import {useMemoizedValue} from './useMemoizedValue';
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
  const rerender = useForceRerender();
  const cell = useMemoizedValue({state: initialState}, resetDependencies);
  const dispatch = useStableCallback((...args: Args) => {
    const next = produce(cell.state, (draft) => reducer(draft, ...args) as never) as State;
    if (next === cell.state) return;
    // oxlint-disable-next-line react/immutability -- the next dispatch may come before the next render
    cell.state = next;
    rerender();
  });
  return [cell.state, dispatch] as const;
}
