import {Text} from 'react-native';
import {findFocusedRoute} from '@react-navigation/native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {getV1JourneysById, postV1Journeys} from '@/api/apiV2';
import {openApp} from '@/app/testApp';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import english from '@/i18n/messages/en';
import {MapProvider} from '@/map/MapContext';
import {fireMapLayout} from '@/map/testMap';
import {alert} from '@/platform/dialogs';
import {camera} from '@/platform/map/fakeMap';
import {ChooseOnMapScreen} from '../../ChooseOnMapScreen';
import {usePendingActivityStore} from '../../pendingActivity';
import {useChooseOnMapPreviewStore} from '../chooseOnMapPreview';
import {ChooseOnMapView} from './ChooseOnMapView';

const Page = () => <Text>Asker</Text>;
const Journeys = () => (
  <Stack.Navigator>
    <Stack.Screen name="journeysOverviewScreen" component={Page} />
    <Stack.Screen name="createJourneyScreen" component={Page} />
    <Stack.Screen name="editJourneyDestinationsScreen" component={Page} />
  </Stack.Navigator>
);
const Tabs = () => (
  <Stack.Navigator>
    <Stack.Screen name="journeysNavigator" component={Journeys} />
  </Stack.Navigator>
);
/** In the middle of the map. */
const at = {latitude: 43.7, longitude: 7.26};
const region = {...at, latitudeDelta: 0.01, longitudeDelta: 0.01};
const ChooseOnMap = () => (
  <MapProvider initial={{region, zoomLevel: 9}}>
    <ChooseOnMapView />
  </MapProvider>
);

const open = async (params: Routes['chooseOnMapScreen']) => {
  const app = await openApp({tabbarNavigator: Tabs, chooseOnMapScreen: ChooseOnMap});
  const show = (further = {}) =>
    act(() => app.navigation.navigate('chooseOnMapScreen', {...params, ...further}));
  return {...app, show, focused: () => findFocusedRoute(app.navigation.getRootState()!)};
};
const button = (name: string) => screen.findByRole('button', {name});
const [select, add] = [
  english['journeys.chooseOnMap.selectDestination'],
  english['journeys.create.addToJourney'],
];

// Tests have no user position, which causes a warning.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

test.each([
  ['journey_location', {}, 'createJourneyScreen'],
  ['journey_destination', {journeyId: 'any'}, 'editJourneyDestinationsScreen'],
  ['journey_activity', {journeyId: 'any'}, 'createJourneyScreen'],
] as const)('returns a point for %s %o to %s', async (source, ids, target) => {
  const {show, focused, setFault} = await open({source, ...ids});
  show();
  setFault('getSearchAddressGeocode', {status: 500, times: 1});
  fireEvent.press(await button(select));
  await waitFor(() => expect(alert).toHaveBeenCalledWith('Error', expect.any(String)));
  await waitFor(async () => expect(await button(select)).toBeEnabled());
  fireEvent.press(await button(select));
  fireEvent.press(await button(add));
  await waitFor(() => expect(focused()?.name).toBe(target));
  expect(focused()?.params).toEqual({
    autoAdd: true,
    data: {
      id: 'geo-43.70000-7.26000',
      isChooseOnMap: true,
      name: expect.stringMatching(/./),
      location: {lat: expect.closeTo(43.7), lon: 7.26},
    },
  });
});

test('starts the map at the stop if an activity is chosen', async () => {
  const {navigation} = await openApp({
    tabbarNavigator: Tabs,
    chooseOnMapScreen: ChooseOnMapScreen,
  });
  const stop = {lat: 43.7, lon: 7.26};
  act(() => navigation.navigate('chooseOnMapScreen', {source: 'journey_activity', ...stop}));
  fireMapLayout();
  // Zoom level 10 shows a whole town.
  const town = {center: [7.26, 43.7], zoom: 10};
  await waitFor(() => expect(camera.moveTo).toHaveBeenLastCalledWith(town, 0));
});

test('starts the map at the current stops if another one is chosen', async () => {
  const stop = {location: '', nights: 1, pinIcon: 'city_pin', longitude: 7.26} as const;
  const journeyItems = [
    {...stop, id: '1', name: 'Nice', latitude: 43.7},
    {...stop, id: '2', name: 'Lyon', latitude: 45.76},
  ];
  useChooseOnMapPreviewStore.getState().setPreview({journeyItems, routeCoordinates: null});
  (await open({source: 'journey_location'})).show();
  fireMapLayout();
  const bounds = [7.26, 43.7, 7.26, 45.76].map((degrees) => expect.closeTo(degrees, 1));
  await waitFor(() => expect(camera.fitBounds).toHaveBeenCalledWith(bounds, expect.anything()));
});

test('disables the button if the journey already has this point', async () => {
  const {show} = await open({source: 'journey_location'});
  show({existingCoordinateKeys: ['43.70000,7.26000']});
  fireEvent.press(await button(select));
  expect(await button(add)).toBeDisabled();
});

test('saves an activity only once, and passes it on to the journey’s page', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {show, focused, setFault} = await open({source: 'journey_activity'});
  const body = {name: 'Trial', destinations: [{title: 'Nice', geoLocation: {lat: 43.7, lon: 7.2}}]};
  const {id: journeyId = '', destinations = []} = (await postV1Journeys({body})).data!;
  const destinationId = destinations[0].id!;
  show({journeyId, destinationId});
  const create = 'postV1JourneysByJourneyIdDestinationsByDestinationIdActivities';
  setFault(create, {status: 500, times: 1});
  fireEvent.press(await button(select));
  fireEvent.press(await button(add));
  await screen.findByText(english['journeys.failed.update']);
  await waitFor(async () => expect(await button(add)).toBeEnabled());
  fireEvent.press(await button(add));
  fireEvent.press(await button(add));
  await waitFor(() => expect(focused()?.name).toBe('journeysOverviewScreen'));
  const {data} = await getV1JourneysById({path: {id: journeyId}});
  expect(data?.destinations?.[0].activities).toHaveLength(1);
  expect(usePendingActivityStore.getState().consumePendingActivity()).toMatchObject({
    destinationId,
    item: {...at, latitude: expect.closeTo(43.7)},
  });
});
