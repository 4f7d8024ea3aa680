import {Text} from 'react-native';
import {StackActions} from '@react-navigation/native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {getV1JourneysById, postV1Journeys} from '@/api/apiV2';
import {openApp} from '@/app/testApp';
import {usePendingActivityStore} from '../pendingActivity';
import {EditJourneyActivityScreen} from './EditJourneyActivityScreen';

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const CREATE = 'postV1JourneysByJourneyIdDestinationsByDestinationIdActivities';

const open = async () => {
  const {navigation, setFault} = await openApp({
    journeyDetailsScreen: () => <Text>The journey</Text>,
    editJourneyActivityScreen: EditJourneyActivityScreen,
    searchScreen: () => <Text>Search</Text>,
  });
  const destinations = [{title: 'Home', geoLocation: {lat: 52.09, lon: 5.12}}];
  const {data: journey} = await postV1Journeys({body: {name: 'Trial', destinations}});
  const ids = {journeyId: journey!.id!, destinationId: journey!.destinations![0].id!};
  act(() =>
    navigation.navigate('editJourneyActivityScreen', {...ids, data: {lat: 52.09, lon: 5.12}}),
  );
  await screen.findByText('Search for an activity');
  return {
    navigation,
    setFault,
    returnPlace: (data: object) =>
      act(() =>
        navigation.dispatch(StackActions.popTo('editJourneyActivityScreen', {...ids, data})),
      ),
    readActivities: async () => {
      const {data} = await getV1JourneysById({path: {id: ids.journeyId}});
      return data!.destinations![0].activities;
    },
  };
};

const add = async () =>
  fireEvent.press(await screen.findByRole('button', {name: 'Add to journey', disabled: false}));

test('saves a picked place immediately, and keeps it picked if the request fails', async () => {
  const {returnPlace, setFault, readActivities} = await open();
  expect(screen.queryByRole('button', {name: 'Add to journey'})).toBeNull();
  returnPlace({
    id: 'osm-1',
    name: 'Cathedral',
    type: 'city',
    location: {lat: 52.0907, lon: 5.1214},
  });
  setFault(CREATE, {status: 500, times: 1});
  await add();
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  expect(await readActivities()).toEqual([]);
  await add();
  expect(await screen.findByText('The journey')).toBeVisible();
  expect(await readActivities()).toMatchObject([
    {title: 'Cathedral', geoLocation: {lat: 52.0907, lon: 5.1214}},
  ]);
});

const market = {id: 'osm-2', name: 'Market', type: 'city', location: {lat: 52.09, lon: 5.12}};
test.each([
  ['creates only one activity for the same place', market, 1],
  [
    'creates a second one for another place of that name',
    {...market, location: {lat: 52, lon: 5}},
    2,
  ],
])('after a lost response, %s', async (_, nextPlace, count) => {
  const {returnPlace, setFault, readActivities} = await open();
  setFault(CREATE, {isCutOff: true, times: 1});
  returnPlace(market);
  await add();
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  returnPlace(nextPlace);
  await add();
  await screen.findByText('The journey');
  expect(await readActivities()).toHaveLength(count);
});

test('returns to the journey if the search has already added an activity', async () => {
  const {navigation} = await open();
  act(() => navigation.navigate('searchScreen'));
  await screen.findByText('Search');
  const {setPendingActivity, consumePendingActivity} = usePendingActivityStore.getState();
  setPendingActivity({destinationId: '1', item: {id: '2', destinationId: '1', title: 'Swim'}});
  act(() => navigation.goBack());
  expect(await screen.findByText('The journey')).toBeVisible();
  expect(consumePendingActivity()?.item.title).toBe('Swim');
});
