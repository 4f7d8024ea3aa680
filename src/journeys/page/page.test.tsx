import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import type {Fault} from '../../../backend/faults';
import {
  getV1JourneysPermalink,
  postV1JourneysByIdDestinationsByDestinationIdReactions,
  putV1JourneysByJourneyIdDestinationsByDestinationId,
} from '@/api/apiV2';
import {openApp} from '@/app/testApp';
import {logout} from '@/core/auth';
import {setLocale} from '@/i18n/i18nActions';
import * as dialogs from '@/platform/dialogs';
import {JourneyDetailsScreen} from './JourneyDetailsScreen';

const LAKES = 'AnnaOnTour/journeys/meertjes-van-het-friese-land-3';
const PRIVATE = 'AnnaOnTour/journeys/andalusie-voor-koukleumen-39';

const Overview = () => null;
type Options = {
  as?: 'anna' | 'ben';
  faults?: Record<string, Fault>;
  prepare?: () => Promise<unknown>;
};

/** Opens a journey from the overview. `prepare` runs before. */
async function openJourney(permalink: string, {prepare, ...options}: Options = {}) {
  const app = await openApp(
    {
      journeysOverviewScreen: Overview,
      journeyDetailsScreen: JourneyDetailsScreen,
      createJourneyScreen: Overview,
    },
    options,
  );
  await prepare?.();
  act(() => app.navigation.navigate('journeyDetailsScreen', {permalink}));
  return app;
}
const press = (text: string) => fireEvent.press(screen.getByText(text));

test.each([
  ['ben', LAKES, ['Copy journey', 'React'], ['This journey is private']],
  ['ben', PRIVATE, ['This journey is private'], ['Copy journey']],
  ['anna', PRIVATE, ['This journey is private', 'React'], ['Copy journey']],
  ['anna', LAKES, ['React'], ['Copy journey', 'This journey is private']],
] as const)('%s sees on %s: %s', async (as, permalink, there, missing) => {
  await openJourney(permalink, {as});
  for (const text of there) expect((await screen.findAllByText(text))[0]).toBeVisible();
  for (const text of missing) expect(screen.queryByText(text)).toBeNull();
});

/** Confirms every alert. */
const confirmAlerts = () =>
  jest.spyOn(dialogs, 'alert').mockImplementation((_title, _message, buttons) => {
    buttons?.at(-1)?.onPress?.();
    return () => {};
  });

test.each([
  ['shows an error if copying fails, and opens a copy in place of the journey', {status: 500}, 2],
  ['creates only one copy if the response was lost', {isCutOff: true}, 1],
])('%s', async (_, fault, count) => {
  const {navigation, setFault, requests} = await openJourney(LAKES, {as: 'ben'});
  const alert = confirmAlerts();
  const error = jest.spyOn(console, 'error').mockImplementation();

  setFault('postV1JourneysByIdCopy', {...fault, times: 1});
  await screen.findByText('Copy journey');
  press('Copy journey');
  expect(await screen.findByText(/couldn’t copy this journey/)).toBeVisible();
  error.mockRestore();

  press('Copy journey');
  expect(await screen.findByText('By BenTravelsQuietly')).toBeVisible();
  expect(navigation.getRootState()?.routes.map(({name}) => name)).toEqual([
    'journeysOverviewScreen',
    'journeyDetailsScreen',
  ]);
  expect(requests('postV1JourneysByIdCopy')).toHaveLength(count);
  alert.mockRestore();
});

test('doesn’t open a copy if the user has already left the page', async () => {
  const {navigation, setFault} = await openJourney(LAKES, {as: 'ben'});
  const alert = confirmAlerts();
  setFault('postV1JourneysByIdCopy', {delayMs: 200});
  await screen.findByText('Copy journey');
  press('Copy journey');
  act(() => navigation.navigate('createJourneyScreen'));
  expect(await screen.findByText(/find your copy/)).toBeVisible();
  expect(navigation.getCurrentRoute()?.name).toBe('createJourneyScreen');
  alert.mockRestore();
});

test('returns to the overview if the journey doesn’t exist', async () => {
  const {navigation} = await openJourney('Graham/journeys/the-one-that-got-away-11');
  expect(await screen.findByText(/Something went wrong/)).toBeVisible();
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('journeysOverviewScreen'));
});

test('a journey that loads slowly has a way back', async () => {
  const faults = {getV1JourneysPermalink: {delayMs: 3_600_000}};
  const {navigation} = await openJourney(LAKES, {faults});
  fireEvent.press(await screen.findByRole('button', {name: 'Back'}));
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('journeysOverviewScreen'));
});

test('offers another attempt if the journey couldn’t be loaded', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  await openJourney(LAKES, {faults: {getV1JourneysPermalink: {status: 500, times: 1}}});
  fireEvent.press(await screen.findByRole('button', {name: 'Try again'}));
  expect(await screen.findByText('Edit journey')).toBeVisible();
  error.mockRestore();
});

test('keeps the page and the user’s reactions in another language, even if requests fail', async () => {
  const react = async () => {
    const {data} = await getV1JourneysPermalink({query: {permalink: LAKES}});
    const path = {id: data!.id!, destinationId: data!.destinations![0].id!};
    await postV1JourneysByIdDestinationsByDestinationIdReactions({path, body: {type: 'awesome'}});
  };
  const {store, requests, setFault} = await openJourney(LAKES, {as: 'ben', prepare: react});
  expect(await screen.findByText('Awesome')).toBeVisible();

  const error = jest.spyOn(console, 'error').mockImplementation();
  setFault('getV1JourneysById', {status: 500});
  setFault('getV1JourneysPermalink', {status: 500});
  const before = requests('getV1JourneysById').length;
  act(() => void store.dispatch(setLocale('de')));
  expect(await screen.findByText('Reise kopieren')).toBeVisible();
  await waitFor(() => expect(requests('getV1JourneysById').length).toBeGreaterThan(before));
  expect(screen.getByText('Top')).toBeVisible();
  error.mockRestore();
});

test('saves the text of a focused field when the author presses Save', async () => {
  const {requests} = await openJourney(LAKES, {as: 'anna'});
  fireEvent.press(await screen.findByText('Edit journey'));
  const [stop, activity] = await screen.findAllByPlaceholderText(/Describe this/);
  fireEvent.changeText(stop, 'Wind from the west');
  fireEvent.changeText(activity, 'Eleven kilometres');
  press('Save');

  expect(screen.getByText('Wind from the west')).toBeVisible();
  expect(screen.getByText('Eleven kilometres')).toBeVisible();
  const sent = () =>
    [
      'putV1JourneysByJourneyIdDestinationsByDestinationId',
      'putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId',
    ].map((operation) => requests(operation).at(-1)?.body);
  await waitFor(() =>
    expect(sent()).toMatchObject([
      {description: 'Wind from the west', order: 1},
      {description: 'Eleven kilometres', order: 1},
    ]),
  );
});

test('shows texts from another device in edit mode, and sends only changed ones', async () => {
  const {requests} = await openJourney(LAKES, {as: 'anna'});
  await screen.findByText('Edit journey');
  const {data} = await getV1JourneysPermalink({query: {permalink: LAKES}});
  const path = {journeyId: data!.id!, destinationId: data!.destinations![0].id!};
  const body = {description: 'From the other phone', order: 1};
  await putV1JourneysByJourneyIdDestinationsByDestinationId({path, body});

  press('Edit journey');
  const field = await screen.findByDisplayValue('From the other phone');
  fireEvent(field, 'focus');
  fireEvent(field, 'blur');
  press('Save');
  expect(await screen.findByText('From the other phone')).toBeVisible();
  expect(requests('putV1JourneysByJourneyIdDestinationsByDestinationId')).toHaveLength(1);
});

test('logs only one page view if the author changes nothing', async () => {
  const {requests, events} = await openJourney(LAKES, {as: 'anna'});
  await screen.findByText('Edit journey');
  await waitFor(() => expect(requests('getV1JourneysById')).toHaveLength(1));
  press('Edit journey');
  await waitFor(() => expect(requests('getV1JourneysById')).toHaveLength(2));
  fireEvent.press(await screen.findByText('Save'));
  await screen.findByText('Edit journey');
  const views = events().filter(([name]) => name === 'journeys_detailpage_view');
  expect(views).toHaveLength(1);
});

test('removes a text that is refused after Save', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const {setFault} = await openJourney(LAKES, {as: 'anna'});
  setFault('putV1JourneysByJourneyIdDestinationsByDestinationId', {
    delayMs: 200,
    status: 400,
    body: {errors: [{message: 'No such words'}]},
  });
  fireEvent.press(await screen.findByText('Edit journey'));
  const [stop] = await screen.findAllByPlaceholderText(/Describe this/);
  fireEvent.changeText(stop, 'Rude');
  press('Save');
  expect(screen.getByText('Rude')).toBeVisible();
  expect(await screen.findByText('No such words')).toBeVisible();
  expect(screen.queryByText('Rude')).toBeNull();
  error.mockRestore();
});

test('ends edit mode on logout', async () => {
  const {store} = await openJourney(LAKES, {as: 'anna'});
  fireEvent.press(await screen.findByText('Edit journey'));
  await screen.findByText('Save');
  await act(() => store.dispatch(logout()));
  await waitFor(() => expect(screen.queryByText('Save')).toBeNull());
  expect(screen.queryAllByPlaceholderText(/Describe this/)).toEqual([]);
});
