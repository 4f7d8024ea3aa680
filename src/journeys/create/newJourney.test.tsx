import {Text} from 'react-native';
import {StackActions} from '@react-navigation/native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import * as storage from '@/core/storage';
import * as dialogs from '@/platform/dialogs';
import type {JourneyPick} from '../journeyParams';
import {CreateJourneyScreen} from './CreateJourneyScreen';

const open = async (options = {}) => {
  const app = await openApp(
    {
      journeysOverviewScreen: () => <Text>All journeys</Text>,
      createJourneyScreen: CreateJourneyScreen,
      createJourneyDetailsScreen: () => <Text>What is it called?</Text>,
    },
    options,
  );
  act(() => app.navigation.navigate('createJourneyScreen'));
  /** Returns a picked place to the screen, as the search and `ChooseOnMapScreen` do. */
  const returnPlace = (data: JourneyPick, autoAdd?: boolean) =>
    act(() => app.navigation.dispatch(StackActions.popTo('createJourneyScreen', {data, autoAdd})));
  return {...app, returnPlace};
};

// The phone gives no position here.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', {name, disabled: false}));

const utrecht = {
  id: 'osm-1',
  osmId: '1',
  name: 'Utrecht',
  type: 'city',
  countryCode: 'NL',
  location: {lat: 52.0907, lon: 5.1214},
};
const reims = {
  id: 'osm-2',
  osmId: '2',
  name: 'Reims',
  type: 'city',
  countryCode: 'FR',
  location: {lat: 49.2583, lon: 4.0317},
};
const chosenOnMap = (lat: number) => ({
  id: `geo-${lat}`,
  isChooseOnMap: true,
  name: 'Quiet bay',
  location: {lat, lon: 5},
});

test('passes picked places on as stops, with their nights and the route', async () => {
  const {returnPlace, navigation} = await open();
  for (const town of [utrecht, reims]) {
    returnPlace(town);
    await press('Add to journey');
  }
  await press('Utrecht, Nights + 1');
  await screen.findByText(/^[1-9]\d* km · 4 days$/);
  await press('Continue');
  await screen.findByText('What is it called?');
  expect(navigation.getCurrentRoute()?.params).toMatchObject({
    journeyItems: [
      {name: 'Utrecht', location: 'Utrecht, The Netherlands', osmId: '1', nights: 2},
      {name: 'Reims', location: 'Reims, France', nights: 1},
    ],
    distanceKm: expect.any(Number),
    durationMinutes: expect.any(Number),
    routeOptions: {avoidToll: false},
  });
});

test('ignores duplicate stops, but accepts two stops in the same town', async () => {
  const {returnPlace} = await open();
  returnPlace(utrecht);
  await press('Add to journey');
  returnPlace({...utrecht});
  await waitFor(() => expect(screen.queryByText('Your journey')).toBeNull());
  expect(screen.queryByRole('button', {name: 'Add to journey'})).toBeNull();

  returnPlace(chosenOnMap(52.1), true);
  await screen.findByText('2 destinations · 2 nights');
  returnPlace(chosenOnMap(52.100001), true);
  // A place without an id of its own has the id of its town.
  returnPlace({...utrecht, name: 'Station', type: 'region'});
  await press('Add to journey');
  await screen.findByText('3 destinations · 3 nights');
  await press('Station, Nights − 1');
  expect(await screen.findByText('3 destinations · 2 nights')).toBeVisible();

  // Another town with the same name.
  returnPlace({...utrecht, osmId: 2});
  await press('Add to journey');
  expect(await screen.findByText('4 destinations · 3 nights')).toBeVisible();
});

test('continues without a distance if the route can’t be calculated', async () => {
  const {returnPlace, navigation, requests} = await open({
    faults: {postV1JourneysCalculateRoute: {status: 500}},
  });
  const error = jest.spyOn(console, 'error').mockImplementation();
  returnPlace(chosenOnMap(52), true);
  await screen.findByText('0 km · 2 days');
  returnPlace(chosenOnMap(51), true);
  await screen.findByText('3 days');
  await waitFor(() => expect(requests('postV1JourneysCalculateRoute')).not.toHaveLength(0));
  await press('Continue');
  await screen.findByText('What is it called?');
  expect(navigation.getCurrentRoute()?.params).not.toHaveProperty('distanceKm');
  error.mockRestore();
});

test('explains planning even if the storage can’t be read', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(storage, 'getItemorDefault').mockRejectedValue(new Error('The storage is damaged'));
  await open();
  expect(await screen.findByText('Your own journey in four steps.')).toBeVisible();
});

test('asks before going back if there are stops', async () => {
  const {navigation, returnPlace} = await open();
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  act(() => navigation.goBack());
  expect(await screen.findByText('All journeys')).toBeVisible();
  expect(alert).not.toHaveBeenCalled();
  act(() => navigation.navigate('createJourneyScreen'));
  returnPlace(chosenOnMap(52), true);
  await screen.findByText('Quiet bay');
  const answerAlert = (index: number) =>
    void act(() => alert.mock.lastCall?.[2]?.[index].onPress?.());
  act(() => navigation.goBack());
  answerAlert(0);
  expect(screen.getByText('Quiet bay')).toBeVisible();
  act(() => navigation.goBack());
  answerAlert(1);
  expect(await screen.findByText('All journeys')).toBeVisible();
  expect(alert).toHaveBeenCalledTimes(2);
  alert.mockRestore();
});
