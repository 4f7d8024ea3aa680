import {initializeSuccess, updateConfigsSuccess} from '../configs/configsSlice';
import {createActions, type Action, type ActionOf} from './actions';
import {createDraftReducer} from './draftReducer';
import {createLocalizedDraftReducer, getLocalizedStateSelector} from './localizedReducer';

const {add, empty, logout} = createActions('places', {
  add: (name: string, locale?: string) => ({name, locale}),
  empty: () => ({}),
  logout: () => ({}),
});

const initialState: {names: string[]} = {names: []};
const handlers = {
  [String(add)]: (draft: typeof initialState, {name}: ActionOf<typeof add>) => {
    draft.names.push(name);
  },
  [String(empty)]: () => initialState,
};
const reducer = createLocalizedDraftReducer('places', handlers, initialState, {
  clearedBy: [logout],
});
const reduceAll = (...actions: Action[]) =>
  actions.reduce(reducer, undefined) ?? reducer(undefined, empty());
const inDutch = updateConfigsSuccess({locale: 'nl'});
const inEnglish = updateConfigsSuccess({locale: 'en'});

it.each([
  ['starts in English', [], []],
  ['follows the stored language', [add('Delft'), initializeSuccess({locale: 'nl'})], []],
  ['follows a change of language', [add('Delft'), inDutch], []],
  ['finds again what was loaded', [add('Delft'), inDutch, add('Gouda'), inEnglish], ['Delft']],
  [
    'stays when other settings change',
    [add('Delft'), updateConfigsSuccess({isOnboarded: true})],
    ['Delft'],
  ],
  ['files by the language of the action', [add('Delft'), add('Gouda', 'nl')], ['Delft']],
  ['shows what was filed before', [add('Gouda', 'nl'), inDutch], ['Gouda']],
  ['resets one language', [add('Delft'), inDutch, empty(), inEnglish], ['Delft']],
  ['clears every language', [add('Delft'), inDutch, add('Gouda'), logout(), inEnglish], []],
  ['stays in its language when cleared', [inDutch, logout(), add('Gouda'), inDutch], ['Gouda']],
])('%s', (_, actions, names) => {
  const state = {places: reduceAll(...actions)};
  expect(getLocalizedStateSelector(reducer)(state)).toEqual({names});
});

it('keeps its state as it is when nothing changes', () => {
  const state = reduceAll(add('Delft'));
  expect(reducer(state, {type: 'other'})).toBe(state);
  expect(reducer(state, inEnglish)).toBe(state);
});

it('selects a slice without languages whole, and nothing from a missing one', () => {
  const plain = createDraftReducer('plain', {}, initialState);
  expect(getLocalizedStateSelector(plain)({plain: initialState})).toBe(initialState);
  const select = getLocalizedStateSelector(reducer);
  expect(select({})).toEqual({});
  expect(select({})).toBe(select({}));
});
