import {act, waitFor} from '@testing-library/react-native';
import type {Poi} from '@/api/apiV1/types.gen';
import {getSearchResultsList} from '@/api/search';
import {testHook} from '@/core/store/testHook';
import {storeTestCountry} from '@/offline/testCountry';
import {useSearchResultsList, type SearchResultsListArgs} from './useSearchResultsList';

jest.mock('@/api/search', () => ({getSearchResultsList: jest.fn()}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

const open = (mode: 'ONLINE' | 'OFFLINE', args: SearchResultsListArgs) => {
  const {setNetworkMode, show} = testHook([], {}, () => useSearchResultsList(args));
  setNetworkMode(mode);
  return show();
};
const box = (north: number, south: number) => ({
  boundingBox: {
    topleft_lat: north,
    topleft_lon: 9.123456,
    bottomright_lat: south,
    bottomright_lon: 9.5,
  },
});

describe('online', () => {
  beforeEach(() =>
    jest
      .mocked(getSearchResultsList)
      .mockReset()
      .mockResolvedValue({data: {total: {value: 84, relation: 'eq'}, items: []}} as never),
  );

  it.each<[string, SearchResultsListArgs, object]>([
    [
      'only the total',
      {locationSearchParams: box(48, 47.1234567), limit: 0},
      {topleft_lat: 48, topleft_lon: 9.12, bottomright_lat: 47.12, limit: 0},
    ],
    ['a small box', {locationSearchParams: box(47.01, 47)}, {topleft_lon: 9.1235}],
    [
      'a place, with distances from the traveller',
      {
        locationSearchParams: {latitude: 47.123, longitude: 9.456, distance: '15km'},
        sortLocation: {lat: 47.12345, lon: 9.5},
        filters: [{field: 'filters.rating', value: 4.5}],
      },
      {
        lat: 47.12,
        lon: 9.46,
        distance: '15km',
        sortLocationLat: 47.12345,
        sortLocationLon: 9.5,
        rating: 4.5,
      },
    ],
  ])('requests %s', async (_, args, query) => {
    const shown = open('ONLINE', args);
    await waitFor(() => expect(shown.current.results?.total?.value).toBe(84));
    expect(jest.mocked(getSearchResultsList).mock.calls[0][0]?.query).toMatchObject(query);
  });

  it('sends no request without an area', () => {
    const shown = open('ONLINE', {locationSearchParams: {}});
    expect(shown.current).toMatchObject({results: undefined, isLoading: false, error: undefined});
    expect(getSearchResultsList).not.toHaveBeenCalled();
  });

  it('reports no error as long as it has results', async () => {
    const shown = open('ONLINE', {locationSearchParams: box(48, 47)});
    await waitFor(() => expect(shown.current.results).toBeDefined());
    jest.mocked(getSearchResultsList).mockRejectedValue(new TypeError('Failed to fetch'));
    await act(async () => shown.current.retry());
    expect(getSearchResultsList).toHaveBeenCalledTimes(2);
    expect(shown.current).toMatchObject({results: {items: []}, error: undefined});
  });
});

describe('offline', () => {
  const site = (id: number, lon: number, relevance: number) =>
    ({
      id,
      sitecode: id,
      name: `Site ${id}`,
      location: {lat: 47.3, lon},
      relevance,
      filters: {poiType: 'camping'},
      prices: [{startDate: '1970-01-01', endDate: '1970-12-31', totalPrice: 20, currency: 'CHF'}],
    }) as unknown as Poi;

  beforeAll(async () => {
    jest.spyOn(console, 'info').mockImplementation();
    const pois = [site(1, 9.15, 3), site(2, 9.3, 2), site(3, 9.45, 1), site(4, 12, 9)];
    await storeTestCountry(pois);
  });

  it.each<[string, Partial<SearchResultsListArgs>, number[]]>([
    ['by relevance', {sortBy: 'relevance', sortOrder: 'desc'}, [1, 2, 3]],
    ['by relevance if the newest are requested', {sortBy: 'created', sortOrder: 'desc'}, [1, 2, 3]],
    [
      'by distance from the traveller',
      {sortBy: 'distance', sortOrder: 'asc', sortLocation: {lat: 47.3, lon: 9.5}},
      [3, 2, 1],
    ],
    [
      'by relevance, without filtering prices in other currencies',
      {sortBy: 'relevance', sortOrder: 'desc', filters: [{field: 'filters.price', value: '0-9'}]},
      [1, 2, 3],
    ],
    ['by distance from the centre of the area', {sortBy: 'distance', sortOrder: 'asc'}, [2, 3, 1]],
  ])('returns the sites of downloaded countries, sorted %s', async (_, order, expected) => {
    const shown = open('OFFLINE', {locationSearchParams: box(47.5, 47.1), limit: 1, ...order});
    await waitFor(() => expect(shown.current.results).toBeDefined());
    const {items, total} = shown.current.results!;
    expect(items?.map(({sitecode}) => sitecode)).toEqual(expected);
    expect(total).toEqual({value: 3, relation: 'eq'});
    expect(items?.[0].filters.prices).toMatchObject([{price: 20, currency: 'CHF'}]);
  });

  it('returns only the total if the limit is 0', async () => {
    const shown = open('OFFLINE', {locationSearchParams: box(47.5, 47.1), limit: 0});
    const total = {value: 3, relation: 'eq'};
    await waitFor(() => expect(shown.current.results).toEqual({items: [], total}));
  });
});
