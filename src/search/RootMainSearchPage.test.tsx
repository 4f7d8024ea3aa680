import {AccessibilityInfo, Text} from 'react-native';
import {
  createNavigationContainerRef,
  NavigationContainer,
  useRoute,
} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {SWRConfig} from 'swr';
import {getSearchResultsList, getSearchResultsMap} from '@/api/search';
import {reducer as auth} from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {
  reducer as network,
  updateNetworkMode,
  updateNetworkState,
  type NetworkMode,
} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {
  reducer as geolocation,
  requestPermissionSuccess,
  updateGeolocation,
} from '@/map/positionSlice';
import {onDownloadSuccess, reducer as offline} from '@/offline/offlineSlice';
import type {PackageRow} from '@/offline/tables';
import {testCountry} from '@/offline/testCountry';
import {camera, regionAround} from '@/platform/map/fakeMap';
import {reducer as filters} from './filtersSlice';
import {RootMainSearchPage} from './RootMainSearchPage';
import type {SearchPageParams} from './searchPageParams';

jest.mock('@/api/search', () => ({
  getSearchResultsMap: jest.fn(),
  getSearchResultsList: jest.fn(),
}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

const searchMap = jest.mocked(getSearchResultsMap as jest.Mock);
const pin = (id: string, lat = 47) => ({id, type: 'camping', location: {lat, lon: 9}});
const NOTHING = english['app.search.map.noresults'];
const annecy = {id: '1', name: 'Annecy', type: 'city', location: {lat: 45.9, lon: 6.1}};

beforeEach(() => {
  // The map and its buttons keep starting timers. Real ones would keep the process alive.
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  searchMap.mockReset().mockResolvedValue({data: {markers: [pin('poi-1')], clusters: []}});
  jest
    .mocked(getSearchResultsList as jest.Mock)
    .mockReset()
    .mockResolvedValue({data: {items: []}});
});

afterEach(() => jest.useRealTimers());

/** Where the camera was last sent. */
const centre = () => camera.moveTo.mock.lastCall?.[0].center;

const FilterScreen = () => <Text testID="filters">{JSON.stringify(useRoute().params)}</Text>;

const open = async (params: SearchPageParams = {}, mode: NetworkMode = 'ONLINE') => {
  const {store} = createStore({
    reducer: createRootReducer({auth, configs, network, geolocation, offline}, {filters}),
  });
  store.dispatch(updateNetworkMode(mode));
  store.dispatch(updateGeolocation(52, 5));
  const dispatch = jest.spyOn(store, 'dispatch');
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <Provider store={store}>
      <SWRConfig value={{provider: () => new Map(), loadingTimeout: 0, errorRetryCount: 0}}>
        <IntlProvider locale="en" messages={english}>
          <NavigationContainer ref={navigation}>
            <Stack.Navigator>
              <Stack.Screen
                name="rootSearchPage"
                component={RootMainSearchPage}
                initialParams={params}
              />
              <Stack.Screen name="filtersNavigator" component={FilterScreen} />
            </Stack.Navigator>
          </NavigationContainer>
        </IntlProvider>
      </SWRConfig>
    </Provider>,
  );
  await screen.findByTestId('map');
  return {
    navigation,
    events: () =>
      dispatch.mock.calls.flatMap(([action]) => ('eventName' in action ? [action] : [])),
    /** Reports the current position. Until then, the position of the last use is known. */
    locate: (latitude: number, longitude: number) =>
      act(async () => {
        store.dispatch(updateGeolocation(latitude, longitude));
        store.dispatch(requestPermissionSuccess());
      }),
    switchTo: (next: NetworkMode) => act(async () => void store.dispatch(updateNetworkMode(next))),
    connect: (isConnected = true) =>
      act(async () => void store.dispatch(updateNetworkState({type: 'wifi', isConnected}))),
    addCountry: (country: PackageRow) =>
      act(async () => void store.dispatch(onDownloadSuccess(country))),
    panTo: (longitude: number) =>
      act(async () =>
        fireEvent(
          screen.getByTestId('map'),
          'regionChange',
          regionAround({center: [longitude, 47], zoom: 8}),
        ),
      ),
  };
};

it('keeps the pins until the next response, and shows a message if that is empty', async () => {
  const {panTo} = await open();
  await screen.findByTestId('poi-1');

  searchMap.mockResolvedValue({error: {}});
  await panTo(10);
  expect(screen.getByTestId('poi-1')).toBeTruthy();
  expect(screen.queryByText(NOTHING)).toBeNull();

  searchMap.mockResolvedValue({data: {markers: [], clusters: []}});
  await panTo(11);
  await screen.findByText(NOTHING);
  expect(screen.queryByTestId('poi-1')).toBeNull();
});

it('passes the searched place to the filter screen while the map moves there, then the visible region', async () => {
  const {navigation, panTo} = await open();
  const readArea = async () => {
    await act(async () => fireEvent.press(screen.getByText('Filters')));
    const {selectedLocation, region} = JSON.parse(
      String(screen.getByTestId('filters').props.children),
    ).params;
    await act(async () => navigation.goBack());
    return selectedLocation?.name ?? region.longitude;
  };
  await act(async () => navigation.navigate('rootSearchPage', {data: annecy}));
  expect(await readArea()).toBe('Annecy');
  await panTo(6);
  expect(await readArea()).toBe(6);
});

it('applies two quick filters that are pressed before the next render', async () => {
  await open();
  await act(async () => {
    fireEvent.press(screen.getByText('Max €15'));
    fireEvent.press(screen.getByText('3.5+'));
  });
  expect(screen.getByText('Filters · 2')).toBeVisible();
  await waitFor(() =>
    expect(searchMap.mock.lastCall[0].query).toMatchObject({price: '0-15', rating: 3.5}),
  );
});

it('logs the chosen map style', async () => {
  const {events} = await open();
  await act(async () => fireEvent.press(screen.getByLabelText('Map view')));
  await act(async () => fireEvent.press(screen.getByText('Satellite')));
  expect(events().slice(-3)).toMatchObject([
    {eventName: 'search_map_options', params: {isOpen: true}},
    {eventName: 'search_map_change_style', params: {mapStyle: 'hybrid'}},
    {eventName: 'search_map_options', params: {isOpen: false}},
  ]);
});

it('suggests online mode when the phone is connected again', async () => {
  const {connect} = await open({}, 'OFFLINE');
  await screen.findByText(NOTHING);
  await connect();
  expect(screen.getByText(english['error.offlineMode'])).toBeVisible();
});

it('suggests the downloaded countries when the connection is lost', async () => {
  const {connect, addCountry, panTo} = await open();
  await screen.findByTestId('poi-1');
  await addCountry(testCountry);
  await connect(false);
  const way = english['error.connection.countries'];
  expect(screen.queryByText(way)).toBeNull();

  for (const search of [getSearchResultsMap, getSearchResultsList]) {
    jest.mocked(search as jest.Mock).mockRejectedValue(new TypeError('Failed to fetch'));
  }
  await panTo(10);
  expect(await screen.findByText(way)).toBeVisible();
  await act(async () => fireEvent.press(screen.getByText('List')));
  expect(await screen.findByText(way)).toBeVisible();
});

/** A full page of results. */
const items = Array.from({length: 50}, (_, index) => ({
  id: `poi-${index}`,
  title: `Site ${index}`,
  filters: {},
}));

it('offers another attempt if the sites can’t be loaded, on the map and in the list', async () => {
  const searches = [getSearchResultsMap, getSearchResultsList].map((each) =>
    jest.mocked(each as jest.Mock),
  );
  for (const search of searches) search.mockResolvedValueOnce({error: {}});
  await open();
  const retry = english['general.button.retry'];
  await act(async () => fireEvent.press(await screen.findByText(retry)));
  expect(screen.queryByText(retry)).toBeNull();
  await act(async () => fireEvent.press(screen.getByText('List')));
  await act(async () => fireEvent.press(await screen.findByText(retry)));
  expect(screen.queryByText(retry)).toBeNull();
});

it('shows an error at the end of the list if the next page fails, and retries', async () => {
  const search = jest.mocked(getSearchResultsList as jest.Mock);
  search.mockResolvedValueOnce({data: {items}}).mockResolvedValueOnce({error: {}});
  await open();
  await act(async () => fireEvent.press(screen.getByText('List')));
  await screen.findByText('Site 0');
  await act(async () => fireEvent(screen.getByLabelText('searchListFlatList'), 'endReached'));
  await act(async () => fireEvent.press(screen.getByText(english['general.button.retry'])));
  expect(search.mock.calls.map(([{query}]) => query.offset)).toEqual([0, 50, 50]);
  expect(screen.queryByText(english['general.button.retry'])).toBeNull();
});

it('tells screen readers the number of results after each search, but not after the next page', async () => {
  const announce = jest
    .spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
    .mockImplementation();
  const search = jest.mocked(getSearchResultsList as jest.Mock);
  search.mockResolvedValue({data: {items, total: {value: 90, relation: 'gte'}}});
  await open();
  await act(async () => fireEvent.press(screen.getByText('List')));
  await screen.findByText('Site 0');
  await act(async () => fireEvent(screen.getByLabelText('searchListFlatList'), 'endReached'));
  expect(search).toHaveBeenCalledTimes(2);
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['90+ locations']);
  await act(async () => fireEvent.press(screen.getByText('Max €15')));
  await waitFor(() => expect(announce).toHaveBeenCalledTimes(2));
});

it('keeps the map at a searched place when the traveller switches to offline mode', async () => {
  const {navigation, switchTo} = await open();
  await act(async () => navigation.navigate('rootSearchPage', {data: annecy}));
  await waitFor(() => expect(centre()).toEqual([6.1, 45.9]));
  await switchTo('OFFLINE');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(centre()).toEqual([6.1, 45.9]);
});

it.each([
  [
    'moves the map from the place of the last use to the current position',
    'NOT_SET',
    false,
    [9, 48],
  ],
  [
    'moves a map that opens after the network mode is known to the current position',
    'ONLINE',
    false,
    [9, 48],
  ],
  [
    'keeps the map where the traveller has moved it before the position is known',
    'NOT_SET',
    true,
    [5, 52],
  ],
] as const)('%s', async (_, mode, isMoved, expected) => {
  const {switchTo, locate} = await open({}, mode);
  await switchTo('ONLINE');
  await waitFor(() => expect(centre()).toEqual([5, 52]));
  if (isMoved) fireEvent(screen.getByTestId('map'), 'moveStart');
  await locate(48, 9);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(centre()).toEqual(expected);
});

it('keeps the map where a link has moved it if the network mode is known only later', async () => {
  const {switchTo} = await open({'filters.poiType': 'camperplace'}, 'NOT_SET');
  await switchTo('ONLINE');
  await waitFor(() => expect(centre()).toEqual([5.2913, 52.1326]));
  await switchTo('OFFLINE');
  await waitFor(() => expect(centre()).toEqual([5, 52]));
  // The phone has no country.
  await screen.findByText(NOTHING);
});
