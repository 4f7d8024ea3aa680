import {useState} from 'react';
import {act} from '@testing-library/react-native';
import type {Locale} from '@/core/configs/configsSlice';
import {testHook} from '@/core/store/testHook';
import type {FilterSet} from './filters';
import {getSearchDriver} from './getSearchDriver';
import type {SearchDriver, SearchItem, SearchOptions, SearchResult} from './searchDriver';
import {usePagedSearchSuggestions, useSearchSuggestions, useSuggestionCount} from './searchHooks';
import {fetchCount, fetchSearchSuggestions, reducer as search} from './searchSlice';
import {searchWorkflow} from './searchWorkflow';

type DriverRequest = {
  description: string;
  respond: (total: number, ...ids: string[]) => Promise<void>;
  reject: (error: Error) => Promise<void>;
};
/** The requests to the drivers. Each waits until the test responds to it. */
let requests: DriverRequest[];
let counts: number[];

const createDriver = (place: string): SearchDriver => {
  let language: Locale;
  return {
    setLocale: (locale) => (language = locale),
    fetchSuggestions: (filters, _options, {from} = {}) =>
      new Promise<SearchResult>((resolve, reject) =>
        requests.push({
          description: `${place} ${language} ${filters[0].value as string} ${from}`,
          respond: (total, ...ids) =>
            act(async () => resolve({total, items: ids.map((id) => ({id}) as SearchItem)})),
          reject: (error) => act(async () => reject(error)),
        }),
      ),
    fetchPoiCount: async () => counts.shift()!,
  } as Partial<SearchDriver> as SearchDriver;
};

jest.mock('./getSearchDriver');

beforeEach(() => {
  requests = [];
  counts = [];
  const [index, phone] = ['index', 'phone'].map(createDriver);
  jest.mocked(getSearchDriver).mockImplementation((mode) => (mode === 'ONLINE' ? index : phone));
});

const describeRequests = () => requests.map(({description}) => description);
const byType = (value: string): FilterSet => [{field: 'filters.poiType', value}];

const open = <Value,>(useTested: () => Value) => {
  const screen = testHook([search], {searchWorkflow}, useTested);
  screen.setLocale('nl');
  screen.setNetworkMode('ONLINE');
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

it('fetches each page once, even if it has fewer items than expected', async () => {
  const screen = open(useResults);
  const result = screen.show();
  expect(result.current.shown).toEqual({...loading, fetchedOnce: false});
  await requests[0].respond(4, 'a');
  expect(result.current.shown).toEqual({ids: ['a'], total: 4, ...loaded});

  act(() => result.current.turnTo(2));
  await requests[1].respond(4, 'c', 'd');
  act(() => result.current.turnTo(0));
  expect(result.current.shown.ids).toEqual(['a']);
  expect(screen.show().current.shown).toEqual({ids: ['a'], total: 4, ...loaded});
  act(() => result.current.turnTo(4));
  expect(result.current.shown).toEqual({ids: [], total: 4, ...loaded});
  expect(describeRequests()).toEqual(['index nl camping 0', 'index nl camping 2']);
});

it('shows no Dutch results after a change to German', async () => {
  const {show, setLocale} = open(useResults);
  const result = show();
  setLocale('de');
  await requests[1].respond(1, 'deutsch');
  await requests[0].respond(1, 'nederlands');
  expect(result.current.shown.ids).toEqual(['deutsch']);
  setLocale('nl');
  expect(result.current.shown.ids).toEqual(['nederlands']);
  expect(describeRequests()).toEqual(['index nl camping 0', 'index de camping 0']);
});

it('clears the results when the network mode changes, and ignores late responses', async () => {
  const {show, setNetworkMode} = open(useResults);
  const result = show();
  setNetworkMode('OFFLINE');
  jest.spyOn(console, 'error').mockReturnValueOnce();
  await requests[0].respond(1, 'online');
  expect(result.current.shown).toMatchObject(loading);
  await requests[1].respond(1, 'stored');
  expect(result.current.shown).toEqual({ids: ['stored'], total: 1, ...loaded});
  setNetworkMode('ONLINE');
  expect(result.current.shown).toMatchObject(loading);
  expect(describeRequests()).toEqual([
    'index nl camping 0',
    'phone nl camping 0',
    'index nl camping 0',
  ]);
});

it('clears the results in other languages, too, when the network mode changes', async () => {
  const {show, setLocale, setNetworkMode} = open(useResults);
  const result = show();
  await requests[0].respond(1, 'nederlands');
  setLocale('de');
  setNetworkMode('OFFLINE');
  setLocale('nl');
  expect(result.current.shown).toMatchObject(loading);
});

it('returns the error until the filters change', async () => {
  const result = open(useResults).show();
  const error = new Error('No response');
  jest.spyOn(console, 'error').mockReturnValueOnce().mockReturnValueOnce();
  await requests[0].reject(error);
  expect(result.current.shown).toMatchObject({isLoading: false, error, fetchedOnce: true});
  act(() => result.current.choose('camperplace'));
  expect(result.current.shown).toMatchObject(loading);
  act(() => result.current.choose('serviceplace'));
  await requests[1].reject(error);
  expect(result.current.shown).toMatchObject(loading);
});

it.each<[string, FilterSet, SearchOptions & {query?: string}]>([
  ['no filters', [], {}],
  ['an empty name', [{field: 'name', value: ''}], {}],
  ['a distance without a centre', [{field: 'distance', value: '5km'}], {}],
  ['an empty text', byType('camping'), {query: ''}],
])('sends no request for %s', (_, filters, options) => {
  const result = open(() => useSearchSuggestions(filters, options)).show();
  expect(result.current[2]).toBe(false);
  expect(describeRequests()).toEqual([]);
});

it('returns results to workflows in the language that they request', async () => {
  const {request} = open(() => undefined);
  const searchIn = (locale?: Locale) =>
    request(fetchSearchSuggestions(byType('camping'), {}, {}, locale));
  const first = searchIn();
  await requests[0].respond(1, 'nederlands');
  await first;
  expect(await searchIn()).toMatchObject({items: [{id: 'nederlands'}], pagination: {total: 1}});
  const german = searchIn('de');
  await requests[1].respond(1, 'deutsch');
  expect(await german).toMatchObject({items: [{id: 'deutsch'}], locale: 'de'});
  expect(describeRequests()).toEqual(['index nl camping 0', 'index de camping 0']);
});

it('returns the items of all pages that were fetched', async () => {
  const result = open(() => {
    const [from, turnTo] = useState(0);
    const [items] = usePagedSearchSuggestions(byType('camping'), {}, {from, size: 2});
    return {turnTo, ids: items.map(({id}) => id)};
  }).show();
  await requests[0].respond(3, 'a', 'b');
  act(() => result.current.turnTo(2));
  expect(result.current.ids).toEqual(['a', 'b']);
  await requests[1].respond(3, 'c');
  expect(result.current.ids).toEqual(['a', 'b', 'c']);
});

it('caches a count, but fetches it again if it was 0', async () => {
  counts = [0, 7];
  const {request, show} = open(() => useSuggestionCount(byType('camping')));
  const result = show();
  await act(async () => {});
  expect(result.current.slice(0, 3)).toEqual([0, false, undefined]);
  const count = () => request(fetchCount(byType('camping')));
  expect(await count()).toMatchObject({count: 7});
  expect(await count()).toMatchObject({count: 7});
  expect(result.current[0]).toBe(7);
});
