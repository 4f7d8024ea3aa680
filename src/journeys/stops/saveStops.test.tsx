import {act, waitFor} from '@testing-library/react-native';
import {uuidOf} from '../../../backend/journeys/uuid';
import {createTestBackend} from '../../../backend/testBackend';
import {
  deleteV1JourneysByJourneyIdDestinationsByDestinationId,
  getV1JourneysById,
  postV1Journeys,
  postV1JourneysByJourneyIdDestinations,
} from '@/api/apiV2';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {setUpClients} from '@/api/clients';
import {testHook} from '@/core/store/testHook';
import type {JourneyItem} from '../data/journeyItem';
import {useGetJourneyById} from '../data/useGetJourneyById';
import {createStopsDraft, isChanged} from './stopsDraft';
import {useSaveStops} from './useSaveStops';

setUpClients();
const author = uuidOf('author');
const routeInfo = {distanceKm: 812.5, durationMinutes: 600};

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const stop = (title: string, lat = 52) => ({title, geoLocation: {lat, lon: 5}, nights: 1});
const item = (name: string): JourneyItem => ({
  id: name,
  name,
  location: '',
  nights: 1,
  pinIcon: 'city_pin',
  latitude: 52,
  longitude: 5,
});

/** Creates a journey with a stop for each letter, signed in as its author. */
const openEditor = async (letters: string) => {
  const backend = createTestBackend();
  const network = jest.spyOn(globalThis, 'fetch').mockImplementation(backend.fetch);
  const draft = createStopsDraft();
  const readRouteInfo = jest.fn(async (): Promise<typeof routeInfo | undefined> => routeInfo);
  let journeyId = '';
  const {signIn, show} = testHook([], {}, () => ({
    journey: useGetJourneyById(journeyId).journey,
    save: useSaveStops({journeyId, draft, readRouteInfo}),
  }));
  signIn(author, backend.authHeadersOf(author).Authorization.split(' ')[1]);
  // The service drops the distance if the positions change, so they have to differ.
  const destinations = letters.split('').map((letter, index) => stop(letter, 52 + index / 10));
  const {data} = await postV1Journeys({body: {name: 'Trial', routeInfo, destinations}});
  journeyId = data!.id!;
  draft.syncWith(data!);
  const screen = show();
  await waitFor(() => expect(screen.current.journey).toBeDefined());
  return {
    backend,
    network,
    draft,
    readRouteInfo,
    journeyId,
    idOf: (letter: string) => data!.destinations!.find(({title}) => title === letter)!.id!,
    /** Resolves with true if everything was saved. */
    save: () => act(() => screen.current.save()),
    isDirty: () => isChanged(draft.getState(), screen.current.journey),
    read: async () => (await getV1JourneysById({path: {id: journeyId}})).data!,
  };
};

const namesOf = ({destinations = []}: JourneyResponse) =>
  destinations.map(({title}) => title).join('');

type Edit = (items: readonly JourneyItem[]) => readonly JourneyItem[];

test.each<[string, Edit, unknown[]]>([
  [
    'only the changed nights',
    ([x, y, z]) => [x, {...y, nights: 0}, z],
    [['PUT', {order: 2, nights: 0}]],
  ],
  [
    'a new first stop, a deleted one and two swapped ones',
    ([x, y]) => [item('W'), y, x],
    [
      ['DELETE', undefined],
      ['POST', expect.objectContaining({title: 'W', sitecode: null, osmId: null})],
      ['PUT', {order: 1, nights: 1}],
      ['PUT', {order: 3, nights: 1}],
    ],
  ],
  [
    'a site that replaces the place of a stop',
    ([x, y, z]) => [x, {...y, name: 'Lake', sitecode: '65440', latitude: 52.5}, z],
    [
      [
        'PUT',
        {
          order: 2,
          nights: 1,
          title: 'Lake',
          sitecode: '65440',
          osmId: null,
          geoLocation: {lat: 52.5, lon: 5},
        },
      ],
    ],
  ],
])('sends %s', async (_, edit, expected) => {
  const {backend, draft, save, isDirty} = await openEditor('XYZ');
  const {items} = draft.getState();
  draft.changeItems((all) => all.toReversed());
  expect(isDirty()).toBe(true);
  draft.changeItems((all) => all.toReversed());
  expect(isDirty()).toBe(false);

  draft.changeItems(() => edit(items));
  const before = backend.traffic.requests().length;
  expect(await save()).toBe(true);
  const sent = backend.traffic.requests().slice(before);
  expect(
    sent
      .filter(({method, url}) => method !== 'GET' && url.includes('/destinations'))
      .map(({method, body}) => [method, body]),
  ).toEqual(expected);
});

test('keeps the saved distance, and sends none if the new route can’t be calculated', async () => {
  const {backend, draft, readRouteInfo, save, read} = await openEditor('XYZ');
  const details = () => backend.traffic.requests('putV1JourneysByIdDetails').map(({body}) => body);
  draft.changeItems(([x, y, z]) => [x, {...y, nights: 4}, z]);
  expect(await save()).toBe(true);
  expect(details()).toEqual([]);

  draft.changeItems((items) => items.toReversed());
  expect(await save()).toBe(true);
  expect((await read()).routeInfo).toMatchObject(routeInfo);

  readRouteInfo.mockResolvedValue(undefined);
  const {routeOptions} = draft.getState();
  draft.setState({routeOptions: {...routeOptions, avoidToll: true}});
  expect(await save()).toBe(true);
  expect(details().at(-1)).toEqual({routeOptions: {...routeOptions, avoidToll: true}});
});

test('doesn’t change stops that were added or deleted on another device', async () => {
  const {draft, journeyId, idOf, save, read} = await openEditor('ABCD');
  await postV1JourneysByJourneyIdDestinations({path: {journeyId}, body: stop('N')});
  await deleteV1JourneysByJourneyIdDestinationsByDestinationId({
    path: {journeyId, destinationId: idOf('B')},
  });
  draft.changeItems(([a, b, _c, d]) => [d, b, a]);
  // The editor gets the new journey, but keeps the draft because it has changes.
  draft.syncWith(await read());
  expect(await save()).toBe(true);
  expect(namesOf(await read())).toBe('DAN');
});

test('continues an interrupted save without adding stops twice', async () => {
  const {backend, network, draft, save, read} = await openEditor('AB');
  draft.changeItems((items) => [item('N'), ...items, item('M')]);
  const failNextRequest = (method: string, isAnswered: boolean) =>
    network.mockImplementation(async (...call) => {
      const request = new Request(...call);
      if (request.method !== method) return backend.fetch(request);
      network.mockImplementation(backend.fetch);
      if (isAnswered) await backend.fetch(request);
      throw new TypeError('Network request failed');
    });
  failNextRequest('POST', true);
  expect(await save()).toBe(false);
  failNextRequest('POST', false);
  expect(await save()).toBe(false);
  failNextRequest('PUT', true);
  expect(await save()).toBe(false);
  expect(await save()).toBe(true);
  expect(namesOf(await read())).toBe('NABM');
});

/** The same numbers for the same seed. */
const createRandom = (seed: number) => (limit: number) => {
  seed = (seed * 48271) % 2147483647;
  return seed % limit;
};

test('saves exactly the shown stops after random changes', async () => {
  const {draft, save, read} = await openEditor('ABCDEFGH');
  const random = createRandom(4711);
  const editOnce = (round: string) =>
    draft.changeItems((items) => {
      const index = random(items.length);
      const others = items.toSpliced(index, 1);
      const chosen = items[index];
      const action = random(6);
      if (action < 2) return others.toSpliced(random(items.length), 0, chosen);
      if (action === 2 && others.length > 1) return others;
      if (action === 3) return items.with(index, {...chosen, nights: random(5)});
      if (action === 4) return items.with(index, {...chosen, ...placeOf(random, round)});
      return items.length < 9 ? [...items, {...item(round), ...placeOf(random, round)}] : items;
    });
  const describe = (items: readonly Partial<JourneyItem>[]) =>
    items.map(({nights, sitecode, osmId}) => [nights, sitecode ?? null, osmId ?? null]);
  for (let round = 0; round < ROUNDS; round++) {
    for (let count = 0; count <= random(6); count++) editOnce(`${round}/${count}`);
    expect(await save()).toBe(true);
    const {items} = draft.getState();
    const {destinations = []} = await read();
    expect(destinations.map(({id, title}) => [id, title])).toEqual(
      items.map(({destinationId, name}) => [destinationId, name]),
    );
    expect(describe(destinations as Partial<JourneyItem>[])).toEqual(describe(items));
  }
});

const ROUNDS = 8;

/** A point, a place or a site. */
const placeOf = (random: (limit: number) => number, name: string) => ({
  name,
  latitude: 50 + random(9) / 8,
  osmId: undefined,
  sitecode: undefined,
  ...[{}, {osmId: String(1 + random(99))}, {sitecode: '65440'}][random(3)],
});
