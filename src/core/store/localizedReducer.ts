import {initializeSuccess, updateConfigsSuccess, type Locale} from '../configs/configsSlice';
import type {Action, ActionOf, AnyActionCreator} from './actions';
import {createDraftReducer, type Handlers, type RootState, type SliceReducer} from './draftReducer';

/** Has a sub-state for each language, so that data isn't lost when the language changes. */
export type LocalizedState<State> = {readonly currentLocale: Locale} & {
  readonly [Code in Locale]?: State;
};

export type LocalizedReducerOptions = {
  /** Actions that clear the data of all languages. Other actions change only one language. */
  clearedBy?: readonly AnyActionCreator[];
};

/**
 * Handlers are written as for `createDraftReducer` and see the sub-state of one language:
 * that of the action's `locale`, or else the current one.
 */
export const createLocalizedDraftReducer = <State>(
  name: string,
  handlers: Handlers<State>,
  initialState: State,
  {clearedBy = []}: LocalizedReducerOptions = {},
): SliceReducer<LocalizedState<State>> => {
  const reduceLocale = createDraftReducer(name, handlers, initialState);
  const clearingTypes = new Set(clearedBy.map(String));
  const emptyState: LocalizedState<State> = {currentLocale: 'en'};

  const reduce = (state = emptyState, action: Action): LocalizedState<State> => {
    const currentLocale = configuredLocale(action) ?? state.currentLocale;
    const target = (action as {locale?: Locale}).locale ?? currentLocale;
    const previous = clearingTypes.has(action.type) ? {currentLocale} : state;
    const result = reduceLocale(previous[target], action);
    const isUnchanged = previous[target] === result && previous.currentLocale === currentLocale;
    return isUnchanged ? previous : {...previous, currentLocale, [target]: result};
  };
  return Object.assign(reduce, {toString: () => name});
};

const localeActionTypes = new Set([String(initializeSuccess), String(updateConfigsSuccess)]);
/** The language, if the action loads or changes the settings. */
const configuredLocale = (action: Action) =>
  localeActionTypes.has(action.type)
    ? (action as ActionOf<typeof updateConfigsSuccess>).configs.locale
    : undefined;

type Current<State> = State extends LocalizedState<infer SubState> ? SubState : State;
const EMPTY = Object.freeze({});

/** Selects the data of the current language, or the whole slice if it has no languages. */
export const getLocalizedStateSelector =
  <State>(reducer: SliceReducer<State>) =>
  (state: RootState) => {
    const slice = state[String(reducer)] as Partial<LocalizedState<unknown>> | undefined;
    const current = slice?.currentLocale ? slice[slice.currentLocale] : slice;
    return (current ?? EMPTY) as Current<State>;
  };
