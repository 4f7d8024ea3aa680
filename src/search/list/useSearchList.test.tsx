import {act, waitFor} from '@testing-library/react-native';
import {getSearchResultsList} from '@/api/search';
import {openScreen} from '@/core/store/testScreen';
import type {FilterSet} from '../filters';
import {useSearchList} from './useSearchList';

jest.mock('@/api/search', () => ({getSearchResultsList: jest.fn()}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

type Query = {offset: number; sortBy: string; rating?: number; sortLocationLat?: number};
const asked = () =>
  jest
    .mocked(getSearchResultsList)
    .mock.calls.map(([options]) => options!.query as unknown as Query);

/** Mocks a search with this many results. Their ids name the sort order and the rating filter. */
const answerWith = (total: number, from = (offset: number) => offset) =>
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
  const given = {filters: noFilters, position: {latitude: 47, longitude: 9}};
  const {switchTo, show} = openScreen([], {}, () => useSearchList({region, ...given}));
  switchTo('ONLINE');
  const list = show();
  const see = (count: number) =>
    waitFor(() => expect(list.current.loadedItems).toHaveLength(count));
  const loadMore = () => act(() => list.current.handleLoadMore());
  return {given, list, see, switchTo, loadMore};
};

beforeEach(() => jest.mocked(getSearchResultsList).mockReset());

it('grows by a page whenever the traveller reaches its end, until there is no more', async () => {
  answerWith(100);
  const {list, see, loadMore} = open();
  await see(50);
  loadMore();
  await see(100);
  loadMore();
  await waitFor(() => expect(list.current.isLoadingMore).toBe(false));
  loadMore();
  expect(asked().map(({offset}) => offset)).toEqual([0, 50, 100]);
  expect(list.current.loadedItems).toHaveLength(100);
});

it('shows a site once that moved to the next page meanwhile', async () => {
  answerWith(100, (offset) => offset && offset - 3);
  const {list, see, loadMore} = open();
  await see(50);
  loadMore();
  await see(97);
  expect(list.current.loadedItems.at(-1)).toEqual({id: 'relevance-96'});
});

it('starts anew with another filter or order, from where the traveller is by then', async () => {
  answerWith(200);
  const {given, list, see, loadMore} = open();
  await see(50);
  loadMore();
  await see(100);

  given.position = {latitude: 48, longitude: 9};
  loadMore();
  await see(150);
  given.filters = [{field: 'filters.rating', value: 4.5}];
  act(() => list.current.setSortValue({sortBy: 'price', sortOrder: 'asc'}));
  await waitFor(() => expect(list.current.loadedItems[0].id).toBe('price4.5-0'));
  expect(list.current.loadedItems).toHaveLength(50);
  expect(asked().map(({offset, sortLocationLat}) => [offset, sortLocationLat])).toEqual([
    [0, 47],
    [50, 47],
    [100, 47],
    [0, 48],
  ]);
});

it.each<[string, (opened: ReturnType<typeof open>) => void, string[]]>([
  [
    'another filter',
    ({given, list}) => {
      given.filters = [{field: 'filters.rating', value: 4.5}];
      void act(() => list.current.setSortValue({...list.current.sortValue}));
    },
    ['relevance4.5-0', 'relevance4.5-1'],
  ],
  ['the phone, which has none', ({switchTo}) => switchTo('OFFLINE'), []],
])('drops a page that comes when the search is on to %s', async (_, change, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  answerWith(100);
  const opened = open();
  await opened.see(50);
  let answerLate = (_answer: object) => {};
  jest
    .mocked(getSearchResultsList)
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)) as never);
  opened.loadMore();

  answerWith(2);
  change(opened);
  await opened.see(expected.length);
  await act(async () => answerLate({data: {items: [{id: 'late'}]}}));
  expect(opened.list.current.loadedItems.map(({id}) => id)).toEqual(expected);
});

it('keeps its sites when the next search fails, and empties when nothing is found', async () => {
  answerWith(10);
  const {list, see} = open();
  await see(10);
  jest.mocked(getSearchResultsList).mockResolvedValueOnce({error: {}} as never);
  act(() => list.current.setSortValue({sortBy: 'price', sortOrder: 'asc'}));
  await waitFor(() => expect(list.current.error).toBeDefined());
  expect(list.current.loadedItems).toHaveLength(10);
  answerWith(0);
  act(() => list.current.setSortValue({sortBy: 'rating', sortOrder: 'desc'}));
  await see(0);
});
