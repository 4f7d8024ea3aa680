import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../backend/journeys/uuid';
import {createTestBackend} from '../../backend/testBackend';
import {getV1JourneysById, postV1Journeys} from '@/api/apiV2';
import {setUpClients} from '@/api/clients';
import {reset} from '@/core/appActions';
import {getItemorDefault, setItem} from '@/core/storage';
import {testHook} from '@/core/store/testHook';
import {runExclusively} from '@/platform/locks';
import {toast} from '@/ui/toast';
import {useGetJourneyById} from './data/useGetJourneyById';
import {pendingEdits} from './edit/queue/pendingEdits';
import {useEditedJourney} from './edit/queue/journeyEdits';
import {toLockName} from './edit/queue/storedEdits';
import {useUpdateJourneyDestination} from './edit/useUpdateJourneyDestination';
import {UnsentEdits} from './UnsentEdits';

setUpClients();
const author = uuidOf('author');
const other = uuidOf('other');
const KEY = 'JOURNEY_EDITS';

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

/** Its author writes about both stops of a journey while the service can't be reached. */
const editWithoutConnection = async () => {
  const backend = createTestBackend();
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(backend.fetch);
  const tokenOf = (uid: string) => backend.authHeadersOf(uid).Authorization.split(' ')[1];
  let id = '';
  const page = testHook([], {}, () => ({
    journey: useEditedJourney(useGetJourneyById(id).journey),
    ...useUpdateJourneyDestination({journeyId: id}),
  }));
  page.signIn(author, tokenOf(author));
  const stop = (title: string) => ({title, geoLocation: {lat: 52, lon: 5}, nights: 1});
  const {data} = await postV1Journeys({
    body: {name: 'Trial', destinations: ['Lake', 'Sea'].map(stop)},
  });
  id = data!.id!;
  const [lake, sea] = data!.destinations!.map((entry) => entry.id!);
  const screen = page.show();
  await waitFor(() => expect(screen.current.journey).toBeDefined());

  network.mockRejectedValue(new TypeError('Network request failed'));
  const write = (destinationId: string, description: string) =>
    screen.current.updateJourneyDestination({destinationId, params: {description}});
  await act(() => Promise.all([write(lake, 'Swans'), write(sea, 'Gulls'), write(lake, 'Geese')]));

  const textsOf = (journey = screen.current.journey) =>
    journey?.destinations?.map(({description}) => description ?? '');
  return {
    shownTexts: () => textsOf(),
    savedTexts: async () => textsOf((await getV1JourneysById({path: {id}})).data),
    connect: (fetch: typeof globalThis.fetch = backend.fetch) => network.mockImplementation(fetch),
    signIn: (uid: string) => page.signIn(uid, tokenOf(uid)),
    /** The app of this user, with none of its screens open. */
    start: (uid: string) => {
      const {signIn, show, dispatch} = testHook([], {}, UnsentEdits);
      signIn(uid, tokenOf(uid));
      show();
      return {dispatch};
    },
  };
};

/** Only stored edits survive. This also adds invalid entries, which the app has to skip. */
const closeApp = async () => {
  const stored = JSON.parse(await getItemorDefault(KEY, '')) as object[];
  act(pendingEdits.clear);
  const left = [...stored.map((entry) => ({...entry, run: 'earlier'})), {run: 'earlier'}, null];
  await setItem(KEY, JSON.stringify(left));
};

const wait = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

test('shows and sends unsent edits after the next start, if their author is signed in', async () => {
  const {shownTexts, savedTexts, connect, start} = await editWithoutConnection();
  await closeApp();
  expect(shownTexts()).toEqual(['', '']);
  start(other);
  await wait();
  start(author);
  await waitFor(() => expect(shownTexts()).toEqual(['Geese', 'Gulls']));

  connect();
  await closeApp();
  start(author);
  await waitFor(async () => expect(await savedTexts()).toEqual(['Geese', 'Gulls']));
  await waitFor(async () => expect(await getItemorDefault(KEY, '')).toBe('[]'));
});

test('sends no edits of a signed-out author in the name of the next user', async () => {
  const startTimer = globalThis.setTimeout;
  // Shortens the pause before each retry.
  const startShortTimer = (run: () => void, ms?: number) => startTimer(run, ms === 5000 ? 10 : ms);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(startShortTimer as typeof setTimeout);
  const {signIn, connect, savedTexts} = await editWithoutConnection();
  signIn(other);
  connect();
  await wait();
  signIn(author);
  await waitFor(async () => expect(await savedTexts()).toEqual(['Geese', 'Gulls']));
});

test('takes over the edits of another tab when that tab is closed', async () => {
  const {shownTexts, start} = await editWithoutConnection();
  await closeApp();
  let close = () => {};
  void runExclusively(
    toLockName('earlier'),
    () => new Promise<void>((resolve) => (close = resolve)),
  );
  start(author);
  await wait();
  expect(shownTexts()).toEqual(['', '']);
  close();
  await waitFor(() => expect(shownTexts()).toEqual(['Geese', 'Gulls']));
});

test('shows an error message if the service refuses an edit after the next start', async () => {
  const {connect, start} = await editWithoutConnection();
  await closeApp();
  const show = jest.spyOn(toast, 'show');
  connect(async () => Response.json({errors: [{message: 'No such words'}]}, {status: 400}));
  start(author);
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith(expect.objectContaining({text1: 'No such words'})),
  );
});

test('deletes unsent edits on logout', async () => {
  const {shownTexts, start} = await editWithoutConnection();
  const {dispatch} = start(author);
  expect(shownTexts()).toEqual(['Geese', 'Gulls']);
  dispatch(reset());
  await waitFor(() => expect(shownTexts()).toEqual(['', '']));
  expect(await getItemorDefault(KEY, '')).toBe('[]');
});
