import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../backend/journeys/uuid';
import {createTestBackend} from '../../backend/testBackend';
import {getV1JourneysById, postV1Journeys} from '@/api/apiV2';
import {setUpClients} from '@/api/clients';
import {reset} from '@/core/appActions';
import {getText, setText} from '@/core/asyncStore';
import {openScreen} from '@/core/store/testScreen';
import {inTurn} from '@/platform/turns';
import {toast} from '@/ui/toast';
import {useGetJourneyById} from './data/useGetJourneyById';
import {heldEdits} from './edit/heldEdits';
import {useEditedJourney} from './edit/journeyEdits';
import {toTurn} from './edit/storedEdits';
import {useUpdateJourneyDestination} from './edit/useUpdateJourneyDestination';
import {UnsentEdits} from './UnsentEdits';

setUpClients();
const author = uuidOf('author');
const other = uuidOf('other');
const KEY = 'JOURNEY_EDITS';

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

/** Its author writes about both stops of a journey while the service can't be reached. */
const writeWithoutService = async () => {
  const backend = createTestBackend();
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(backend.fetch);
  const tokenOf = (uid: string) => backend.tokenOf(uid).Authorization.split(' ')[1];
  let id = '';
  const page = openScreen([], {}, () => ({
    journey: useEditedJourney(useGetJourneyById(id).journey),
    ...useUpdateJourneyDestination({journeyId: id}),
  }));
  page.signIn(author, tokenOf(author));
  const stop = (title: string) => ({title, geoLocation: {lat: 52, lon: 5}, nights: 1});
  const {data} = await postV1Journeys({
    body: {name: 'Trial', destinations: ['Lake', 'Sea'].map(stop)},
  });
  id = data!.id!;
  const [lake, sea] = data!.destinations!.map((one) => one.id!);
  const screen = page.show();
  await waitFor(() => expect(screen.current.journey).toBeDefined());

  network.mockRejectedValue(new TypeError('Network request failed'));
  const write = (destinationId: string, description: string) =>
    screen.current.updateJourneyDestination({destinationId, params: {description}});
  await act(() => Promise.all([write(lake, 'Swans'), write(sea, 'Gulls'), write(lake, 'Geese')]));

  const textsOf = (journey = screen.current.journey) =>
    journey?.destinations?.map(({description}) => description ?? '');
  return {
    shown: () => textsOf(),
    held: async () => textsOf((await getV1JourneysById({path: {id}})).data),
    connect: (fetch: typeof globalThis.fetch = backend.fetch) => network.mockImplementation(fetch),
    /** The app of this user, with none of its screens open. */
    start: (uid: string) => {
      const {signIn, show, dispatch} = openScreen([], {}, UnsentEdits);
      signIn(uid, tokenOf(uid));
      show();
      return {dispatch};
    },
  };
};

/** Only stored edits survive. This also adds invalid entries, which the app has to skip. */
const endApp = async () => {
  const stored = JSON.parse((await getText(KEY))!) as object[];
  act(heldEdits.forgetAll);
  const left = [...stored.map((one) => ({...one, run: 'earlier'})), {run: 'earlier'}, null];
  await setText(KEY, JSON.stringify(left));
};

const pass = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

test('what waited when the app ended is seen and sent after the next start of its author', async () => {
  const {shown, held, connect, start} = await writeWithoutService();
  await endApp();
  expect(shown()).toEqual(['', '']);
  start(other);
  await pass();
  start(author);
  await waitFor(() => expect(shown()).toEqual(['Geese', 'Gulls']));

  connect();
  await endApp();
  start(author);
  await waitFor(async () => expect(await held()).toEqual(['Geese', 'Gulls']));
  await waitFor(async () => expect(await getText(KEY)).toBe('[]'));
});

test('what another tab is still sending comes when that one is closed', async () => {
  const {shown, start} = await writeWithoutService();
  await endApp();
  let close = () => {};
  void inTurn(toTurn('earlier'), () => new Promise<void>((resolve) => (close = resolve)));
  start(author);
  await pass();
  expect(shown()).toEqual(['', '']);
  close();
  await waitFor(() => expect(shown()).toEqual(['Geese', 'Gulls']));
});

test('the author hears what the service refuses after the next start', async () => {
  const {connect, start} = await writeWithoutService();
  await endApp();
  const show = jest.spyOn(toast, 'show');
  connect(async () => Response.json({errors: [{message: 'No such words'}]}, {status: 400}));
  start(author);
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith(expect.objectContaining({text1: 'No such words'})),
  );
});

test('a logout forgets what waits', async () => {
  const {shown, start} = await writeWithoutService();
  const {dispatch} = start(author);
  expect(shown()).toEqual(['Geese', 'Gulls']);
  dispatch(reset());
  await waitFor(() => expect(shown()).toEqual(['', '']));
  expect(await getText(KEY)).toBe('[]');
});
