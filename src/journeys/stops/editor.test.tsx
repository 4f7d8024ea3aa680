import {Text} from 'react-native';
import {StackActions} from '@react-navigation/native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {
  getV1JourneysById,
  postV1Journeys,
  putV1JourneysByJourneyIdDestinationsByDestinationId,
} from '@/api/apiV2';
import {openApp} from '@/app/testApp';
import type {RouteParams} from '@/core/screens';
import {fireMapLayout} from '@/map/testMap';
import * as dialogs from '@/platform/dialogs';
import {camera} from '@/platform/map/fakeMap';
import {useJourneyCaches} from '../data/journeyCaches';
import {EditJourneyDestinationsScreen} from './EditJourneyDestinationsScreen';

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(dialogs.alert).mockClear();
});
afterEach(() => jest.restoreAllMocks());

/** The map's zoom level for a town. */
const CITY = 10;

type Params = RouteParams['editJourneyDestinationsScreen'];

const town = (name: string, lat: number) => ({
  name,
  type: 'city',
  countryCode: 'NL',
  location: {lat, lon: 5},
});
const onMap = (name: string, lat: number) => ({...town(name, lat), isChooseOnMap: true});

/** The screen below the editor. A press fetches the journey again, as on returning to the app. */
const JourneyPage = () => {
  const {refetchAll} = useJourneyCaches();
  return <Text onPress={refetchAll}>The journey</Text>;
};

/** Three saved stops, opened from their journey's page. */
const open = async (toParams: (stopIds: string[]) => Params = () => ({})) => {
  const {navigation, setFault, holdBack} = await openApp({
    journeysOverviewScreen: () => <Text>All journeys</Text>,
    journeyDetailsScreen: JourneyPage,
    editJourneyDestinationsScreen: EditJourneyDestinationsScreen,
    searchScreen: () => <Text>Search</Text>,
  });
  const destinations = ['Home', 'Lake', 'Sea'].map((title, index) => ({
    title,
    nights: 1,
    geoLocation: {lat: 52 + index / 10, lon: 5},
  }));
  const {data: journey} = await postV1Journeys({body: {name: 'Trial', destinations}});
  const journeyId = journey!.id!;
  const ids = journey!.destinations!.map(({id}) => id!);
  act(() => navigation.navigate('journeyDetailsScreen', {journeyId}));
  act(() => navigation.navigate('editJourneyDestinationsScreen', {journeyId, ...toParams(ids)}));
  return {
    navigation,
    setFault,
    holdBack,
    /** On another device. */
    changeNights: async (index: number, nights: number) => {
      const path = {journeyId, destinationId: ids[index]};
      const body = {nights, order: index + 1};
      await putV1JourneysByJourneyIdDestinationsByDestinationId({path, body});
      fireEvent.press(screen.getByText('The journey', {includeHiddenElements: true}));
    },
    /** Returns a place to the editor, as the search does: all other parameters are lost. */
    returnPlace: (params: Params) =>
      act(() => navigation.dispatch(StackActions.popTo('editJourneyDestinationsScreen', params))),
    readStops: async () => {
      const {data} = await getV1JourneysById({path: {id: journeyId}});
      return data!.destinations!.map(({title, nights}) => `${title} ${nights}`);
    },
  };
};

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', {name, disabled: false}));

test('replaces the place of a stop, and adds the next places as new stops', async () => {
  const {returnPlace, readStops} = await open(([, lake]) => ({
    data: {location: {lat: 52.1, lon: 5}},
    overnightStayDestinationId: lake,
  }));
  returnPlace({data: town('Forest', 52.15)});
  await press('Use instead of Lake');
  await press('Forest, Nights + 1');

  // New stops: the second one is at the same position, so it isn't added.
  await press('Add destination');
  await screen.findByText('Search');
  returnPlace({data: onMap('Harbour', 52.4), autoAdd: true});
  await screen.findByText('4 destinations · 5 nights');
  returnPlace({data: onMap('Harbour again', 52.4), autoAdd: true});
  await press('Save');
  expect(await screen.findByText('The journey')).toBeVisible();
  expect(await readStops()).toEqual(['Home 1', 'Forest 2', 'Sea 1', 'Harbour 1']);
});

test('adds the next place as a new stop if the replaced stop was removed', async () => {
  const {returnPlace} = await open(([, lake]) => ({overnightStayDestinationId: lake}));
  returnPlace({data: town('Forest', 52.15)});
  await press('Use instead of Lake');
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  await press('Forest, Nights − 1');
  await press('Forest, Delete');
  act(() => void alert.mock.lastCall?.[2]?.at(-1)?.onPress?.());
  await screen.findByText('2 destinations · 2 nights');
  returnPlace({data: onMap('Harbour', 52.4), autoAdd: true});
  expect(await screen.findByText('3 destinations · 3 nights')).toBeVisible();
});

test('returns from the map to the sheet if the user goes back instead of picking a place', async () => {
  const {navigation, returnPlace} = await open();
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  await press('Lake, Nights + 1');
  fireMapLayout();
  fireEvent.press(screen.getAllByText('Add overnight stay')[1]);
  await waitFor(() => expect(screen.queryByRole('button', {name: 'Save'})).toBeNull());
  // The map shows the whole town, so that the user can look for a site there.
  await waitFor(() =>
    expect(camera.moveTo).toHaveBeenLastCalledWith(
      {center: [5, 52.1], zoom: CITY},
      expect.any(Number),
    ),
  );
  act(() => navigation.goBack());
  await screen.findByRole('button', {name: 'Save', disabled: false});
  expect(alert).not.toHaveBeenCalled();
  // From now on, picks are additional stops again.
  returnPlace({data: onMap('Harbour', 52.4), autoAdd: true});
  expect(await screen.findByText('4 destinations · 5 nights')).toBeVisible();
});

test('shows changes from another device until the author changes something', async () => {
  const {changeNights, readStops} = await open();
  await screen.findByText('3 destinations · 3 nights');
  await changeNights(0, 3);
  await screen.findByText('3 destinations · 5 nights');
  expect(screen.getByRole('button', {name: 'Save'})).toBeDisabled();
  await press('Lake, Nights + 1');
  await press('Save');
  expect(await screen.findByText('The journey')).toBeVisible();
  expect(await readStops()).toEqual(['Home 3', 'Lake 2', 'Sea 1']);
});

test('ignores a confirmation that comes after the stops were saved', async () => {
  const {navigation, setFault} = await open();
  const closeAlert = jest.fn();
  const alert = jest.spyOn(dialogs, 'alert').mockReturnValue(closeAlert);
  await press('Lake, Nights + 1');
  setFault('putV1JourneysByJourneyIdDestinationsByDestinationId', {delayMs: 100});
  await press('Save');
  act(() => navigation.goBack());
  expect(alert).toHaveBeenCalledTimes(1);
  expect(await screen.findByText('The journey')).toBeVisible();
  expect(closeAlert).toHaveBeenCalled();
  act(() => void alert.mock.lastCall?.[2]?.at(-1)?.onPress?.());
  expect(screen.getByText('The journey')).toBeVisible();
});

test('doesn’t close another screen that was opened while the stops were being saved', async () => {
  const {navigation, holdBack} = await open();
  await press('Lake, Nights + 1');
  const answerChange = holdBack('putV1JourneysByJourneyIdDestinationsByDestinationId');
  await press('Save');
  act(() => navigation.navigate('searchScreen'));
  answerChange();
  await screen.findByText('Changes saved');
  expect(screen.getByText('Search')).toBeVisible();
});

test('asks before it discards changes, and keeps them if saving fails', async () => {
  const {navigation, setFault, readStops} = await open();
  const alert = jest.spyOn(dialogs, 'alert').mockImplementation();
  const answerAlert = (index: number) =>
    act(() => void alert.mock.lastCall?.[2]?.[index].onPress?.());
  await press('Lake, Nights + 1');
  setFault('putV1JourneysByJourneyIdDestinationsByDestinationId', {status: 400, times: 1});
  const save = await screen.findByRole('button', {name: 'Save', disabled: false});
  // If the second press of a double tap sent the changes again, it would save them.
  act(() => {
    fireEvent.press(save);
    fireEvent.press(save);
  });
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  await screen.findByRole('button', {name: 'Save', disabled: false});

  act(() => navigation.goBack());
  answerAlert(0);
  expect(screen.getByText('3 destinations · 4 nights')).toBeVisible();
  act(() => navigation.goBack());
  answerAlert(1);
  expect(await screen.findByText('The journey')).toBeVisible();
  expect(alert).toHaveBeenCalledTimes(2);
  expect(await readStops()).toEqual(['Home 1', 'Lake 1', 'Sea 1']);
});

test('closes the editor if the journey can’t be loaded, even below another screen', async () => {
  const {navigation, setFault} = await open();
  act(() => navigation.goBack());
  setFault('getV1JourneysById', {status: 500});
  act(() => navigation.navigate('editJourneyDestinationsScreen', {journeyId: 'gone'}));
  act(() => navigation.navigate('searchScreen'));
  expect(await screen.findByText('Search')).toBeVisible();
  act(() => navigation.goBack());
  expect(await screen.findByText('The journey')).toBeVisible();
  expect(screen.getByText('Something went wrong. Please try again later.')).toBeVisible();
});
