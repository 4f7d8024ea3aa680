import {act, waitFor} from '@testing-library/react-native';
import {logout} from '@/core/auth';
import {set} from '@/core/configRegistry';
import {openScreen} from '@/core/store/testScreen';
import {getPoiById} from '@/offline/getPoiById';
import {listen} from '../../backend/listen';
import {reducer as pois, usePoiById} from './pois';
import {reducer as poisV2, useFetchPoiByIdNewApi} from './poisV2';
import {poisV2Workflow} from './poisV2Workflow';
import {poisWorkflow} from './poisWorkflow';

jest.mock('@/offline/getPoiById', () => ({getPoiById: jest.fn()}));

/** Names each site after the request's language or token. Ids 404 and 204 return that status. */
const answer = ({url, headers}: Request) => {
  const {pathname, searchParams} = new URL(url);
  const asker = searchParams.get('locale') ?? headers.get('Authorization')?.slice(7) ?? 'nobody';
  questions.push(asker);
  if (pathname.endsWith('/204')) return new Response(null, {status: 204});
  const site = Response.json({id: 7, name: asker}, {status: pathname.endsWith('/404') ? 404 : 200});
  return held.get(asker)?.then(() => site) ?? site;
};
let questions: string[];
let held: Map<string, Promise<void>>;
const hold = (asker: string) => {
  let release = () => {};
  held.set(asker, new Promise((resolve) => (release = resolve)));
  return release;
};

let service: Awaited<ReturnType<typeof listen>>;
beforeAll(async () => {
  service = await listen(answer);
  set('API_URL', service.address);
  set('API_URL_V2', service.address);
});
afterAll(() => service.close());
beforeEach(() => {
  questions = [];
  held = new Map();
  jest.mocked(getPoiById).mockReset().mockResolvedValue({id: 7, name: 'phone'});
});

const open = (id = 7) => {
  /** Every name that was rendered. */
  const seen = new Set<string | undefined>();
  const screen = openScreen([pois], {poisWorkflow}, () => {
    const [poi, isLoading, error] = usePoiById(id);
    seen.add(poi?.name);
    return {name: poi?.name, isLoading, hasFailed: !!error};
  });
  return {...screen, seen};
};
const pass = (milliseconds = 100) =>
  act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

it('never shows an answer in a language that is no longer spoken', async () => {
  const {speak, switchTo, show, seen} = open();
  switchTo('ONLINE');
  speak('nl');
  const releaseDutch = hold('nl');
  const releaseGerman = hold('de');
  const shown = show();
  await waitFor(() => expect(questions).toEqual(['nl']));

  speak('de');
  await waitFor(() => expect(questions).toEqual(['nl', 'de']));
  releaseDutch();
  await pass();
  expect(shown.current).toMatchObject({name: undefined, isLoading: true});
  releaseGerman();
  await waitFor(() => expect(shown.current.name).toBe('de'));
  expect(seen).toEqual(new Set([undefined, 'de']));

  speak('nl');
  expect(shown.current).toMatchObject({name: 'nl', isLoading: false});
});

it('reads from the phone without a network, and from the service with one', async () => {
  const {switchTo, show} = open();
  switchTo('ONLINE');
  const shown = show();
  await waitFor(() => expect(shown.current.name).toBe('en'));
  switchTo('OFFLINE');
  await waitFor(() => expect(shown.current.name).toBe('phone'));
  expect(getPoiById).toHaveBeenCalledWith('poi-7');
  switchTo('ONLINE');
  await waitFor(() => expect(shown.current.name).toBe('en'));
});

it('reads from the phone at once when the service keeps silent', async () => {
  const {switchTo, show} = open();
  switchTo('ONLINE');
  const release = hold('en');
  const shown = show();
  await waitFor(() => expect(questions).toEqual(['en']));
  switchTo('OFFLINE');
  await waitFor(() => expect(shown.current.name).toBe('phone'));
  release();
});

it('tells of a site that the service refuses, and finds it on the phone afterwards', async () => {
  const {switchTo, show} = open(404);
  switchTo('ONLINE');
  const shown = show();
  await waitFor(() => expect(shown.current).toMatchObject({isLoading: false, hasFailed: true}));
  jest.mocked(getPoiById).mockResolvedValue({id: 404, name: 'phone'});
  switchTo('OFFLINE');
  await waitFor(() => expect(shown.current).toMatchObject({name: 'phone', hasFailed: false}));
});

it('asks once for a site of which the service says nothing', async () => {
  const {switchTo, show} = open(204);
  switchTo('ONLINE');
  const shown = show();
  await waitFor(() => expect(shown.current).toMatchObject({name: undefined, isLoading: false}));
  expect(questions).toEqual(['en']);
});

it('shows nothing, and no failure, for a site that the phone lacks', async () => {
  jest.mocked(getPoiById).mockResolvedValue({});
  const {switchTo, show} = open();
  switchTo('OFFLINE');
  const shown = show();
  await waitFor(() =>
    expect(shown.current).toEqual({name: undefined, isLoading: false, hasFailed: false}),
  );
  await pass();
  expect(getPoiById).toHaveBeenCalledTimes(1);
});

it('waits at a cold start until it is known where to ask', async () => {
  const {switchTo, show} = open();
  const shown = show();
  await pass();
  expect(shown.current.isLoading).toBe(true);
  switchTo('ONLINE');
  await waitFor(() => expect(shown.current.name).toBe('en'));
  expect(getPoiById).not.toHaveBeenCalled();
});

it('reads from the phone when that never becomes known', async () => {
  jest.useFakeTimers();
  const shown = open().show();
  await act(() => jest.advanceTimersByTimeAsync(21_000));
  jest.useRealTimers();
  expect(shown.current.name).toBe('phone');
});

it('gives each user the answer that was meant for them', async () => {
  const seen = new Set<unknown>();
  const {signIn, dispatch, show} = openScreen([poisV2], {poisV2Workflow}, () => {
    const [location] = useFetchPoiByIdNewApi(7);
    seen.add(location?.name);
    return location?.name;
  });
  signIn('anna');
  const releaseAnna = hold('anna');
  const releaseBen = hold('ben');
  const shown = show();
  await waitFor(() => expect(questions).toEqual(['anna']));

  dispatch(logout());
  signIn('ben');
  await waitFor(() => expect(questions).toContain('ben'));
  releaseAnna();
  await pass();
  releaseBen();
  await waitFor(() => expect(shown.current).toBe('ben'));
  expect(seen).toEqual(new Set([undefined, 'ben']));
});
