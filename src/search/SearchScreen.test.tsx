import {Text} from 'react-native';
import {CommonActions, useRoute} from '@react-navigation/native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {SWRConfig} from 'swr';
import {postV1JourneysByJourneyIdDestinationsByDestinationIdActivities as postActivity} from '@/api/apiV2';
import {getSearchSuggestions} from '@/api/search';
import {initialize} from '@/core/appActions';
import {reducer as auth} from '@/core/auth';
import {LazyComponentsProvider} from '@/core/lazyComponents';
import {reducer as network, updateNetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import messages from '@/i18n/messages/en';
import {usePendingActivityStore} from '@/journeys/pendingActivity';
import {TypedActivityRow} from '@/journeys/TypedActivityRow';
import {reducer as geolocation} from '@/map/positionSlice';
import {geolocationWorkflow} from '@/map/positionWorkflow';
import {alert} from '@/platform/dialogs';
import {position as phone} from '@/platform/position';
import type {Coordinates} from '@/platform/position/types';
import {openStack} from '@/ui/testStack';
import {SearchScreen} from './SearchScreen';
import type {SearchScreenParams} from './searchScreenParams';

jest.mock('@/api/search', () => ({getSearchSuggestions: jest.fn()}));
jest.mock('@/api/apiV2', () => ({
  postV1JourneysByJourneyIdDestinationsByDestinationIdActivities: jest.fn(),
}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));
const mockLogEvent = jest.fn();
jest.mock('@/services/analytics/useAnalytics', () => ({
  useAnalytics: () => ({logEvent: mockLogEvent}),
}));

const soleil = {id: 'poi-7', title: 'Camping Soleil', sitecode: 1234, type: 'camping'};
const annecy = {id: 'osm-9', name: 'Annecy', countryCode: 'FR', type: 'city'};
const suggest = jest.mocked(getSearchSuggestions as jest.Mock);

beforeEach(() => {
  suggest.mockReset().mockResolvedValue({data: [soleil, annecy]});
  jest.mocked(phone.askPermission).mockResolvedValue('denied');
});

/** Stands for the screen that opened the search, and shows the parameters that it gets back. */
const OpenerScreen = () => <Text testID="got">{JSON.stringify(useRoute().params)}</Text>;
const getReturnedParams = () =>
  JSON.parse(String(screen.getByTestId('got').props.children)).params.params;

const ChooseOnMap = () => <Text>Any point</Text>;

const start = async (params: SearchScreenParams) => {
  const {store} = createStore({
    reducer: createRootReducer({auth, geolocation, network}),
    workflow: geolocationWorkflow,
  });
  store.dispatch(updateNetworkMode('ONLINE'));
  void store.dispatch(initialize());
  const navigation = openStack(
    {tabbarNavigator: OpenerScreen, searchScreen: SearchScreen, chooseOnMapScreen: ChooseOnMap},
    (stack) => (
      <Provider store={store}>
        <SWRConfig value={{provider: () => new Map(), loadingTimeout: 0}}>
          <LazyComponentsProvider value={{typedActivityRow: TypedActivityRow}}>
            {stack}
          </LazyComponentsProvider>
        </SWRConfig>
      </Provider>
    ),
  );
  const open = () =>
    act(async () => navigation.dispatch(CommonActions.navigate('searchScreen', params)));
  await open();
  return {open};
};

const type = (text: string) =>
  fireEvent.changeText(
    screen.getByPlaceholderText(messages['home.sheet.header.search-input.placeholder']),
    text,
  );
const press = async (text: string) => {
  const row = await screen.findByText(text);
  await act(async () => fireEvent.press(row));
};

it('fetches suggestions only for the final text, and adds the picked item to the history', async () => {
  const {open} = await start({source: 'list', searchValue: 'ams'});
  expect(suggest).toHaveBeenCalledTimes(1);
  ['s', 'so', 'sol'].forEach(type);
  await waitFor(() => expect(suggest).toHaveBeenCalledTimes(2));
  expect(suggest.mock.lastCall[0].query.query).toBe('sol');
  await press('Camping Soleil');
  expect(getReturnedParams()).toEqual({data: soleil, selectedMarkerId: soleil.id});
  expect(mockLogEvent).toHaveBeenCalledWith('search_from_searchbar', {
    name: 'Camping Soleil',
    id: 'poi-7',
    type: 'camping',
    source: 'list',
    sitecode: 1234,
  });

  await open();
  type('');
  await press('Camping Soleil');
  expect(mockLogEvent).toHaveBeenLastCalledWith('search_from_searchhistory', expect.anything());

  await open();
  type('');
  await press('Clear');
  expect(screen.queryByText('Camping Soleil')).toBeNull();
});

it('waits for the current position after the permission was granted, and each later time', async () => {
  let resolvePosition = (_position: Coordinates) => {};
  jest.mocked(phone.current).mockReturnValue(new Promise((resolve) => (resolvePosition = resolve)));
  const {open} = await start({source: 'map'});
  await press('Your current location');
  expect(alert).toHaveBeenCalledTimes(1);

  jest.mocked(phone.askPermission).mockResolvedValue('granted');
  await press('Your current location');
  await act(async () => resolvePosition({latitude: 45.9, longitude: 6.1}));
  expect(getReturnedParams().data).toMatchObject({
    type: 'user-location',
    location: {lat: 45.9, lon: 6.1},
  });
  expect(alert).toHaveBeenCalledTimes(1);

  await open();
  jest.mocked(phone.current).mockResolvedValue({latitude: 48.9, longitude: 2.4});
  await press('Your current location');
  expect(getReturnedParams().data).toMatchObject({location: {lat: 48.9, lon: 2.4}});
});

it('ignores a late position if the traveller has opened another screen', async () => {
  let resolvePosition = (_position: Coordinates) => {};
  jest.mocked(phone.askPermission).mockResolvedValue('granted');
  jest.mocked(phone.current).mockReturnValue(new Promise((resolve) => (resolvePosition = resolve)));
  await start({source: 'journey_location'});
  await press('Your current location');
  await press('Choose on map');
  await act(async () => resolvePosition({latitude: 45.9, longitude: 6.1}));
  expect(screen.getByText('Any point')).toBeVisible();
});

it('creates one activity from a typed text that is not a place', async () => {
  const activity = {id: 'a', title: 'Picnic'};
  jest.mocked(postActivity as jest.Mock).mockResolvedValue({data: activity});
  await start({source: 'journey_activity', journeyId: 'j', destinationId: 'd'});
  type('  ');
  expect(screen.queryByText('Add activity')).toBeNull();
  type('Picnic');
  const row = await screen.findByText('‘Picnic’');
  await act(async () => {
    fireEvent.press(row);
    fireEvent.press(row);
  });
  expect(postActivity).toHaveBeenCalledTimes(1);
  expect(usePendingActivityStore.getState().consumePendingActivity()).toEqual({
    destinationId: 'd',
    item: {id: 'a', destinationId: 'd', title: 'Picnic'},
  });
  expect(screen.queryByText('Add activity')).toBeNull();
});
