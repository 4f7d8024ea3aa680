import {act, waitFor} from '@testing-library/react-native';
import {getSearchResultsList} from '@/api/search';
import {testHook} from '@/core/store/testHook';
import type {FilterSet} from '../filters';
import {useSearchList} from './useSearchList';

jest.mock('@/api/search', () => ({getSearchResultsList: jest.fn()}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

type Query = {offset: number; sortBy: string; rating?: number; sortLocationLat?: number};
const getRequestedQueries = () =>
  jest
    .mocked(getSearchResultsList)
    .mock.calls.map(([options]) => options!.query as unknown as Query);

/** Mocks a search with this many results. Their ids name the sort order and the rating filter. */
const mockResults = (total: number, from = (offset: number) => offset) =>
  jest.mocked(getSearchResultsList).mockImplementation((async ({query}: {query: Query}) => {
    const first = from(query.offset);
    const length = Math.max(0, Math.min(50, total - query.offset));
    const name = `${query.sortBy}${query.rating ?? ''}`;
    const items = Array.from({length}, (_, index) => ({id: `${name}-${first + index}`}));
    return {data: {total: {value: total, relation: 'eq'}, items}};
  }) as never);

const region = {latitude: 47.6, longitude: 9.4, latitudeDelta: 1, longitudeDelta: 1};
const noFilters: FilterSet = [];

const open = () => {
  const props = {filters: noFilters, position: {latitude: 47, longitude: 9}};
  const {setNetworkMode, show} = testHook([], {}, () => useSearchList({region, ...props}));
  setNetworkMode('ONLINE');
  const list = show();
  const waitForItems = (count: number) =>
    waitFor(() => expect(list.current.loadedItems).toHaveLength(count));
  const loadMore = () => act(() => list.current.handleLoadMore());
  return {props, list, waitForItems, setNetworkMode, loadMore};
};

beforeEach(() => jest.mocked(getSearchResultsList).mockReset());

it('loads the next page at the end of the list, until there are no more results', async () => {
  mockResults(100);
  const {list, waitForItems, loadMore} = open();
  await waitForItems(50);
  loadMore();
  await waitForItems(100);
  loadMore();
  await waitFor(() => expect(list.current.isLoadingMore).toBe(false));
  loadMore();
  expect(getRequestedQueries().map(({offset}) => offset)).toEqual([0, 50, 100]);
  expect(list.current.loadedItems).toHaveLength(100);
});

it('shows a site only once if the next page contains it again', async () => {
  mockResults(100, (offset) => offset && offset - 3);
  const {list, waitForItems, loadMore} = open();
  await waitForItems(50);
  loadMore();
  await waitForItems(97);
  expect(list.current.loadedItems.at(-1)).toEqual({id: 'relevance-96'});
});

it('starts a new list for another filter or sort order, with the current position', async () => {
  mockResults(200);
  const {props, list, waitForItems, loadMore} = open();
  await waitForItems(50);
  loadMore();
  await waitForItems(100);

  props.position = {latitude: 48, longitude: 9};
  loadMore();
  await waitForItems(150);
  props.filters = [{field: 'filters.rating', value: 4.5}];
  act(() => list.current.setSortValue({sortBy: 'price', sortOrder: 'asc'}));
  await waitFor(() => expect(list.current.loadedItems[0].id).toBe('price4.5-0'));
  expect(list.current.loadedItems).toHaveLength(50);
  expect(
    getRequestedQueries().map(({offset, sortLocationLat}) => [offset, sortLocationLat]),
  ).toEqual([
    [0, 47],
    [50, 47],
    [100, 47],
    [0, 48],
  ]);
});

it.each<[string, (opened: ReturnType<typeof open>) => void, string[]]>([
  [
    'another filter',
    ({props, list}) => {
      props.filters = [{field: 'filters.rating', value: 4.5}];
      void act(() => list.current.setSortValue({...list.current.sortValue}));
    },
    ['relevance4.5-0', 'relevance4.5-1'],
  ],
  ['offline mode', ({setNetworkMode}) => setNetworkMode('OFFLINE'), []],
])('ignores a late page after a change to %s', async (_, change, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockResults(100);
  const opened = open();
  await opened.waitForItems(50);
  let respondLate = (_response: object) => {};
  jest
    .mocked(getSearchResultsList)
    .mockReturnValueOnce(new Promise((resolve) => (respondLate = resolve)) as never);
  opened.loadMore();

  mockResults(2);
  change(opened);
  await opened.waitForItems(expected.length);
  await act(async () => respondLate({data: {items: [{id: 'late'}]}}));
  expect(opened.list.current.loadedItems.map(({id}) => id)).toEqual(expected);
});

it('keeps the sites if the next search fails, and removes them if it finds nothing', async () => {
  mockResults(10);
  const {list, waitForItems} = open();
  await waitForItems(10);
  jest.mocked(getSearchResultsList).mockResolvedValueOnce({error: {}} as never);
  act(() => list.current.setSortValue({sortBy: 'price', sortOrder: 'asc'}));
  await waitFor(() => expect(list.current.error).toBeDefined());
  expect(list.current.loadedItems).toHaveLength(10);
  mockResults(0);
  act(() => list.current.setSortValue({sortBy: 'rating', sortOrder: 'desc'}));
  await waitForItems(0);
});
