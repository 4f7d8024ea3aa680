import {produce, type Draft} from 'immer';
import type {Action} from './actions';

/** Changes the draft, or gives a whole new state. Each handler declares the type of its action. */
export type Handlers<State> = Record<string, (draft: Draft<State>, action: any) => State | void>;

/** `String(reducer)` is the key of the reducer's slice in the store. */
export interface SliceReducer<State> {
  (state: State | undefined, action: Action): State;
  toString(): string;
}

export type RootState = Readonly<Record<string, unknown>>;

/** The keys of `handlers` are action types: `[String(updateConfigs)]: (draft, …) => …`. */
export const createDraftReducer = <State>(
  name: string,
  handlers: Handlers<State>,
  initialState: State,
): SliceReducer<State> => {
  const reduce = (state: State = initialState, action: Action) => {
    const handler = handlers[action.type];
    return handler ? (produce(state, (draft) => handler(draft, action) as never) as State) : state;
  };
  return Object.assign(reduce, {toString: () => name});
};

/** Returns a selector for the reducer's slice of the store. */
export const getSlice =
  <State>(reducer: SliceReducer<State>) =>
  (state: RootState) =>
    state[String(reducer)] as State;
