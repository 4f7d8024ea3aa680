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
  [
    'keeps the data of a language while another one is used',
    [add('Delft'), inDutch, add('Gouda'), inEnglish],
    ['Delft'],
  ],
  [
    'ignores changes of other settings',
    [add('Delft'), updateConfigsSuccess({isOnboarded: true})],
    ['Delft'],
  ],
  ['stores data under the locale of the action', [add('Delft'), add('Gouda', 'nl')], ['Delft']],
  [
    'shows data that was stored before the language changed',
    [add('Gouda', 'nl'), inDutch],
    ['Gouda'],
  ],
  ['resets only the current language', [add('Delft'), inDutch, empty(), inEnglish], ['Delft']],
  ['clears all languages', [add('Delft'), inDutch, add('Gouda'), logout(), inEnglish], []],
  [
    'keeps the current language when it is cleared',
    [inDutch, logout(), add('Gouda'), inDutch],
    ['Gouda'],
  ],
])('%s', (_, actions, names) => {
  const state = {places: reduceAll(...actions)};
  expect(getLocalizedStateSelector(reducer)(state)).toEqual({names});
});

it('returns the same state if nothing changes', () => {
  const state = reduceAll(add('Delft'));
  expect(reducer(state, {type: 'other'})).toBe(state);
  expect(reducer(state, inEnglish)).toBe(state);
});

it('selects a whole slice without languages, and an empty object for a missing slice', () => {
  const plain = createDraftReducer('plain', {}, initialState);
  expect(getLocalizedStateSelector(plain)({plain: initialState})).toBe(initialState);
  const select = getLocalizedStateSelector(reducer);
  expect(select({})).toEqual({});
  expect(select({})).toBe(select({}));
});
