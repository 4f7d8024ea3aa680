import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../../backend/journeys/uuid';
import {createTestBackend} from '../../../backend/testBackend';
import {getV1JourneysById, postV1Journeys} from '@/api/apiV2';
import {setUpClients} from '@/api/clients';
import {testHook} from '@/core/store/testHook';
import {useGetJourneyById} from '../data/useGetJourneyById';
import {useCreateJourneyActivity} from './useCreateJourneyActivity';
import {useCreateJourneyDestination} from './useCreateJourneyDestination';
import {useDeleteJourneyDestination} from './useDeleteJourneyDestination';
import {useJourneyRecord} from './queue/useJourneyRecord';
import {useUpdateJourneyDestination} from './useUpdateJourneyDestination';
import {useUpdateJourneyDetails} from './useUpdateJourneyDetails';

setUpClients();
const user = uuidOf('user');

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const stop = (title: string) => ({title, geoLocation: {lat: 52, lon: 5}, nights: 1});

/** Creates a journey with the stops A, B and C, signed in as its author. */
const openEditor = async () => {
  const {traffic, fetch, authHeadersOf} = createTestBackend();
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  let journeyId = '';
  const {signIn, show} = testHook([], {}, () => ({
    journey: useGetJourneyById(journeyId).journey,
    openRecord: useJourneyRecord(),
    ...useCreateJourneyDestination(),
    ...useUpdateJourneyDestination({journeyId}),
    ...useDeleteJourneyDestination(),
    ...useUpdateJourneyDetails(),
    ...useCreateJourneyActivity(),
  }));
  signIn(user, authHeadersOf(user).Authorization.split(' ')[1]);
  const destinations = ['A', 'B', 'C'].map(stop);
  const {data} = await postV1Journeys({body: {name: 'Trial', destinations}});
  journeyId = data!.id!;
  const screen = show();
  await waitFor(() => expect(screen.current.journey).toBeDefined());
  const [a, b, c] = data!.destinations!.map(({id}) => id!);
  const stops = ({destinations: all = []} = screen.current.journey!) =>
    all.map(({title, description}) => [title, description].filter(Boolean).join(': '));
  return {traffic, network, fetch, screen, journeyId, a, b, c, stops};
};

test('adds, moves and deletes stops in the same way as the service', async () => {
  const {screen, journeyId, a, b, c, stops} = await openEditor();
  const {createJourneyDestination, updateJourneyDestination, deleteJourneyDestination} =
    screen.current;
  await act(async () => {
    await createJourneyDestination({journeyId, destination: stop('D')});
    await deleteJourneyDestination({journeyId, destinationId: b});
    await updateJourneyDestination({destinationId: c, params: {order: 1, title: 'Sea'}});
    await updateJourneyDestination({destinationId: a, params: {description: 'Home'}});
  });
  expect(stops()).toEqual(['Sea', 'A: Home', 'D']);
  const {data} = await getV1JourneysById({path: {id: journeyId}});
  expect(stops(data)).toEqual(stops());
});

test('retries a text after a network error, but not a moved stop', async () => {
  const {network, screen, a, b, stops} = await openEditor();
  const {updateJourneyDestination} = screen.current;
  const networkError = new TypeError('Network request failed');
  network.mockRejectedValueOnce(networkError).mockRejectedValueOnce(networkError);
  await act(async () => {
    const move = {destinationId: a, params: {order: 3}};
    expect(await updateJourneyDestination(move)).toBeNull();
    const write = (description: string) =>
      updateJourneyDestination({destinationId: a, params: {description}});
    expect(await write('Home')).toBeNull();
    await updateJourneyDestination({destinationId: b, params: {description: 'Bakery'}});
  });
  expect(stops()).toEqual(['A: Home', 'B: Bakery', 'C']);
});

test('keeps a newer text when the response to an older change arrives', async () => {
  const {network, fetch, screen, journeyId, a, stops} = await openEditor();
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  network.mockImplementationOnce(async (...call) => {
    const response = await fetch(...call);
    await released;
    return response;
  });
  const {updateJourneyDetails, updateJourneyDestination} = screen.current;
  await act(async () => {
    const renaming = updateJourneyDetails({journeyId, name: 'To the sea'});
    await updateJourneyDestination({destinationId: a, params: {description: 'Home'}});
    release();
    await renaming;
  });
  expect(screen.current.journey?.name).toBe('To the sea');
  expect(stops()[0]).toBe('A: Home');
});

test('shows an activity even if the response was lost, and adds it only once', async () => {
  const {network, fetch, screen, journeyId, a} = await openEditor();
  network.mockImplementationOnce(async (...call) => {
    await fetch(...call);
    throw new TypeError('Network request failed');
  });
  const activity = {title: 'Swim'};
  const wanted = {journeyId, destinationId: a, activity};
  await act(async () =>
    expect(await screen.current.createJourneyActivity(wanted)).toEqual({activity: null}),
  );
  await waitFor(() =>
    expect(screen.current.journey?.destinations?.[0].activities).toMatchObject([activity]),
  );
  const add = () => act(() => screen.current.createJourneyActivity(wanted));
  expect(await add()).toMatchObject({activity});
  expect(screen.current.journey?.destinations?.[0].activities).toHaveLength(1);
  // After a successful attempt, the same activity can be added once more.
  await add();
  expect(screen.current.journey?.destinations?.[0].activities).toHaveLength(2);
});

test('keeps a change that was saved while the journey was being fetched again', async () => {
  const {traffic, screen, journeyId} = await openEditor();
  const {openRecord, updateJourneyDetails} = screen.current;
  const {data: outdated} = await getV1JourneysById({path: {id: journeyId}});
  const respond = traffic.holdBack('getV1JourneysById', {body: outdated});
  const refreshed = openRecord(journeyId).refresh();
  await act(() => updateJourneyDetails({journeyId, name: 'To the sea'}));
  respond();
  await act(() => refreshed);
  expect(screen.current.journey?.name).toBe('To the sea');
});
