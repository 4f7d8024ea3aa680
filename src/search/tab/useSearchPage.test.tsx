import type {ReactNode} from 'react';
import {act, renderHook} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {reducer as configs} from '@/core/configs/configsSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {MapProvider, useMapStore} from '@/map/MapContext';
import {GLOBAL_FILTER, reducer as filters} from '../filtersSlice';
import type {SearchPageParams} from '../searchPageParams';
import {useFilters} from '../useFilters';
import {SearchContextProvider, useSearchContext} from './SearchContext';
import {useSearchPage} from './useSearchPage';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({navigate: mockNavigate}),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const oldFilter = {field: 'filters.rating', value: 4.5};
const berlin = {latitude: 52.5, longitude: 13.4};
const region = {...berlin, latitudeDelta: 1, longitudeDelta: 1};
const lakes = {
  id: 'region-1',
  name: 'lakes',
  type: 'region',
  location: {lat: 53.4, lon: 12.7},
};

/** The search tab, with a filter from before and the parameters it is opened with. */
const open = (params: SearchPageParams) => {
  const {store} = createStore({reducer: createRootReducer({configs}, {filters})});
  store.dispatch({type: 'filters/setFilters', key: GLOBAL_FILTER, filters: [oldFilter]});
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>
      <MapProvider>
        <SearchContextProvider>{children}</SearchContextProvider>
      </MapProvider>
    </Provider>
  );
  const {result, rerender} = renderHook(
    (current: SearchPageParams) => ({
      page: useSearchPage(current),
      map: useMapStore(),
      filters: useFilters(GLOBAL_FILTER).filters,
      view: useSearchContext().showSearchVisualType,
    }),
    {wrapper, initialProps: params},
  );
  return {
    read: () => ({...result.current, ...result.current.map.getState()}),
    reopen: (next: SearchPageParams) => rerender(next),
    act: (change: (page: typeof result.current) => void) => act(() => change(result.current)),
  };
};

it.each<[string, SearchPageParams, object[], object | undefined]>([
  ['nothing', {}, [oldFilter], undefined],
  [
    'filters and no place',
    {'filters.poiType': 'camperplace', 'filters.price': '0-15'},
    [
      {field: 'filters.poiType', value: 'camperplace'},
      {field: 'filters.price', value: '0-15'},
    ],
    {coordinate: {latitude: 52.1326, longitude: 5.2913}, zoomLevel: 4},
  ],
  [
    'two values for one filter',
    {name: 'Berlin', lat: 52.5, lon: 13.4, 'filters.poiType': 'camperplace,camping'},
    [{field: 'filters.poiType', value: 'camping'}],
    {coordinate: berlin, zoomLevel: 12},
  ],
  ['a place', {name: 'Berlin', lat: '52.5', lon: '13.4'}, [], {coordinate: berlin, zoomLevel: 12}],
  [
    'a place with filters',
    {name: 'Berlin', lat: 52.5, lon: 13.4, zoom: '9', filters: {'filters.rating': '3.5'}},
    [{field: 'filters.rating', value: 3.5}],
    {coordinate: berlin, zoomLevel: 9},
  ],
  ['invalid coordinates', {name: 'Berlin', lat: 'north', lon: '13.4'}, [oldFilter], undefined],
  ['a latitude beyond the pole', {name: 'Berlin', lat: '91', lon: '13.4'}, [oldFilter], undefined],
  [
    'invalid percent-encoding',
    {'filters.poiType': '%E0%A4%A', lat: 52.5, lon: 13.4},
    [{field: 'filters.poiType', value: '%E0%A4%A'}],
    {coordinate: berlin, zoomLevel: 12},
  ],
])('applies the parameters of a link with %s', (_, params, expected, zoom) => {
  const {filters: found, zoomToCoordinate} = open(params).read();
  expect(found).toMatchObject(expected);
  expect(found).toHaveLength(expected.length);
  expect(zoomToCoordinate).toEqual(zoom);
});

it('shows a bounding box after a second, unless the page gets new parameters first', () => {
  const boundingBox = {top_left: {lat: 54, lon: 12}, bottom_right: {lat: 53, lon: 13}};
  const page = open({boundingBox});
  page.reopen({});
  void act(() => jest.advanceTimersByTime(1000));
  expect(page.read().fitToCoordinates).toBeUndefined();

  page.reopen({boundingBox});
  void act(() => jest.advanceTimersByTime(1000));
  expect(page.read().fitToCoordinates).toEqual({
    coordinates: [
      {latitude: 54, longitude: 12},
      {latitude: 53, longitude: 13},
    ],
    animated: true,
  });
});

it('moves to the default area for every link that has filters but no place', () => {
  const page = open({'filters.price': '0-15'});
  const first = page.read().zoomToCoordinate;
  page.reopen({'filters.price': '0-10'});
  const second = page.read().zoomToCoordinate;
  expect(second).toEqual(first);
  // The map ignores a request that it knows.
  expect(second).not.toBe(first);
});

it('deselects a picked place when the traveller drags the map, also the second time', () => {
  const page = open({});
  for (let time = 0; time < 2; time++) {
    page.reopen({data: lakes});
    expect(page.read()).toMatchObject({
      page: {selectedPlace: lakes},
      zoomToCoordinate: {coordinate: {latitude: 53.4, longitude: 12.7}, zoomLevel: 10},
    });
    page.act(({map}) => map.getState().setUserInteracted(true));
    expect(page.read().page.selectedPlace).toBeUndefined();
  }
});

it.each<[string, SearchPageParams]>([
  ['a point', {lat: '52.5', lon: '13.4'}],
  ['a box', {boundingBox: {top_left: {lat: 53, lon: 13}, bottom_right: {lat: 52, lon: 13.8}}}],
])('opens the list of a link only when the map has reached %s', (_, place) => {
  const page = open({sort: 'price', ...place});
  page.act(({map}) => map.getState().setRegion({...region, latitude: 49.9}));
  expect(page.read().view).toBe('map');
  page.act(({map}) => map.getState().setRegion(region));
  expect(page.read().view).toBe('list');
});

it('opens the list once for a link with a sort order, and returns to the same map region', () => {
  const page = open({sort: 'price'});
  expect(page.read().view).toBe('map');
  page.act(({map}) => {
    map.getState().setRegion(region);
    map.getState().setZoomLevel(8);
  });
  expect(page.read().view).toBe('list');

  page.act(({page: {switchView}}) => switchView());
  expect(page.read()).toMatchObject({
    view: 'map',
    zoomToCoordinate: {coordinate: {...berlin, latitude: expect.closeTo(52.5)}, zoomLevel: 8},
  });
  page.reopen({sort: 'rating'});
  expect(page.read().view).toBe('map');
});

it('switches to the map for a picked site, but stays in the list for a picked place', () => {
  const page = open({});
  page.act(({page: {switchView}}) => switchView());
  page.reopen({data: lakes});
  expect(page.read()).toMatchObject({view: 'list', zoomToCoordinate: {animated: false}});
  page.reopen({data: {...lakes, id: 'poi-1', type: 'camping'}});
  expect(page.read()).toMatchObject({view: 'map', zoomToCoordinate: {animated: true}});
});
