import {useState} from 'react';
import {act} from '@testing-library/react-native';
import type {Locale} from '@/core/configs/configsSlice';
import {openScreen} from '@/core/store/testScreen';
import type {FilterSet} from './filters';
import {getSearchDriver} from './getSearchDriver';
import type {SearchDriver, SearchItem, SearchOptions, SearchResult} from './searchDriver';
import {usePagedSearchSuggestions, useSearchSuggestions, useSuggestionCount} from './searchHooks';
import {fetchCount, fetchSearchSuggestions, reducer as search} from './searchSlice';
import {searchWorkflow} from './searchWorkflow';

type Question = {
  asked: string;
  answer: (total: number, ...ids: string[]) => Promise<void>;
  refuse: (error: Error) => Promise<void>;
};
/** What the drivers were asked; each question waits until the test answers it. */
let questions: Question[];
let counts: number[];

const createDriver = (place: string): SearchDriver => {
  let language: Locale;
  return {
    setLocale: (locale) => (language = locale),
    fetchSuggestions: (filters, _options, {from} = {}) =>
      new Promise<SearchResult>((resolve, reject) =>
        questions.push({
          asked: `${place} ${language} ${filters[0].value as string} ${from}`,
          answer: (total, ...ids) =>
            act(async () => resolve({total, items: ids.map((id) => ({id}) as SearchItem)})),
          refuse: (error) => act(async () => reject(error)),
        }),
      ),
    fetchPoiCount: async () => counts.shift()!,
  } as Partial<SearchDriver> as SearchDriver;
};

jest.mock('./getSearchDriver');

beforeEach(() => {
  questions = [];
  counts = [];
  const [index, phone] = ['index', 'phone'].map(createDriver);
  jest.mocked(getSearchDriver).mockImplementation((mode) => (mode === 'ONLINE' ? index : phone));
});

const asked = () => questions.map((question) => question.asked);
const byType = (value: string): FilterSet => [{field: 'filters.poiType', value}];

const open = <Shown,>(useShown: () => Shown) => {
  const screen = openScreen([search], {searchWorkflow}, useShown);
  screen.speak('nl');
  screen.switchTo('ONLINE');
  return screen;
};

/** A screen where the traveller chooses a kind of site and turns pages. */
const useResults = () => {
  const [type, choose] = useState('camping');
  const [from, turnTo] = useState(0);
  const [items, total, isLoading, error, fetchedOnce] = useSearchSuggestions(
    byType(type),
    {},
    {from, size: 2},
  );
  const ids = items?.map(({id}) => id);
  return {choose, turnTo, shown: {ids, total, isLoading, error, fetchedOnce}};
};
const loading = {ids: undefined, total: undefined, isLoading: true, error: undefined};
const loaded = {isLoading: false, error: undefined, fetchedOnce: true};

it('asks for each page once, also for one that holds less than it should', async () => {
  const screen = open(useResults);
  const result = screen.show();
  expect(result.current.shown).toEqual({...loading, fetchedOnce: false});
  await questions[0].answer(4, 'a');
  expect(result.current.shown).toEqual({ids: ['a'], total: 4, ...loaded});

  act(() => result.current.turnTo(2));
  await questions[1].answer(4, 'c', 'd');
  act(() => result.current.turnTo(0));
  expect(result.current.shown.ids).toEqual(['a']);
  expect(screen.show().current.shown).toEqual({ids: ['a'], total: 4, ...loaded});
  act(() => result.current.turnTo(4));
  expect(result.current.shown).toEqual({ids: [], total: 4, ...loaded});
  expect(asked()).toEqual(['index nl camping 0', 'index nl camping 2']);
});

it('never shows Dutch results under German', async () => {
  const {show, speak} = open(useResults);
  const result = show();
  speak('de');
  await questions[1].answer(1, 'deutsch');
  await questions[0].answer(1, 'nederlands');
  expect(result.current.shown.ids).toEqual(['deutsch']);
  speak('nl');
  expect(result.current.shown.ids).toEqual(['nederlands']);
  expect(asked()).toEqual(['index nl camping 0', 'index de camping 0']);
});

it('forgets what was found when the network changes, and what arrives after it', async () => {
  const {show, switchTo} = open(useResults);
  const result = show();
  switchTo('OFFLINE');
  jest.spyOn(console, 'error').mockReturnValueOnce();
  await questions[0].answer(1, 'online');
  expect(result.current.shown).toMatchObject(loading);
  await questions[1].answer(1, 'stored');
  expect(result.current.shown).toEqual({ids: ['stored'], total: 1, ...loaded});
  switchTo('ONLINE');
  expect(result.current.shown).toMatchObject(loading);
  expect(asked()).toEqual(['index nl camping 0', 'phone nl camping 0', 'index nl camping 0']);
});

it('forgets the results in other languages, too, when the network changes', async () => {
  const {show, speak, switchTo} = open(useResults);
  const result = show();
  await questions[0].answer(1, 'nederlands');
  speak('de');
  switchTo('OFFLINE');
  speak('nl');
  expect(result.current.shown).toMatchObject(loading);
});

it('tells of a failure until something else is wanted', async () => {
  const result = open(useResults).show();
  const error = new Error('No answer');
  jest.spyOn(console, 'error').mockReturnValueOnce().mockReturnValueOnce();
  await questions[0].refuse(error);
  expect(result.current.shown).toMatchObject({isLoading: false, error, fetchedOnce: true});
  act(() => result.current.choose('camperplace'));
  expect(result.current.shown).toMatchObject(loading);
  act(() => result.current.choose('serviceplace'));
  await questions[1].refuse(error);
  expect(result.current.shown).toMatchObject(loading);
});

it.each<[string, FilterSet, SearchOptions & {query?: string}]>([
  ['no filters', [], {}],
  ['an empty name', [{field: 'name', value: ''}], {}],
  ['a distance from nowhere', [{field: 'distance', value: '5km'}], {}],
  ['an empty text', byType('camping'), {query: ''}],
])('asks nobody about %s', (_, filters, options) => {
  const result = open(() => useSearchSuggestions(filters, options)).show();
  expect(result.current[2]).toBe(false);
  expect(asked()).toEqual([]);
});

it('answers workflows in the language they ask for', async () => {
  const {request} = open(() => undefined);
  const askIn = (locale?: Locale) =>
    request(fetchSearchSuggestions(byType('camping'), {}, {}, locale));
  const first = askIn();
  await questions[0].answer(1, 'nederlands');
  await first;
  expect(await askIn()).toMatchObject({items: [{id: 'nederlands'}], pagination: {total: 1}});
  const german = askIn('de');
  await questions[1].answer(1, 'deutsch');
  expect(await german).toMatchObject({items: [{id: 'deutsch'}], locale: 'de'});
  expect(asked()).toEqual(['index nl camping 0', 'index de camping 0']);
});

it('shows all pages so far in a list that grows', async () => {
  const result = open(() => {
    const [from, turnTo] = useState(0);
    const [items] = usePagedSearchSuggestions(byType('camping'), {}, {from, size: 2});
    return {turnTo, ids: items.map(({id}) => id)};
  }).show();
  await questions[0].answer(3, 'a', 'b');
  act(() => result.current.turnTo(2));
  expect(result.current.ids).toEqual(['a', 'b']);
  await questions[1].answer(3, 'c');
  expect(result.current.ids).toEqual(['a', 'b', 'c']);
});

it('counts once, but asks again whether there are still none', async () => {
  counts = [0, 7];
  const {request, show} = open(() => useSuggestionCount(byType('camping')));
  const result = show();
  await act(async () => {});
  expect(result.current).toEqual([0, false, undefined]);
  const count = () => request(fetchCount(byType('camping')));
  expect(await count()).toMatchObject({count: 7});
  expect(await count()).toMatchObject({count: 7});
  expect(result.current[0]).toBe(7);
});
