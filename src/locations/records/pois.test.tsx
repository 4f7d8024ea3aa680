import {act, waitFor} from '@testing-library/react-native';
import {setUpClients} from '@/api/clients';
import {logout} from '@/core/auth';
import {set} from '@/core/configRegistry';
import {testHook} from '@/core/store/testHook';
import {getPoiById} from '@/offline/getPoiById';
import {listen} from '../../../backend/listen';
import {reducer as pois, usePoiById} from './pois';
import {reducer as poisV2, useFetchPoiByIdNewApi} from './poisV2';
import {poisV2Workflow} from './poisV2Workflow';
import {poisWorkflow} from './poisWorkflow';

jest.mock('@/offline/getPoiById', () => ({getPoiById: jest.fn()}));

/** Names each site after the request's language or token. Ids 404 and 204 return that status. */
const respond = ({url, headers}: Request) => {
  const {pathname, searchParams} = new URL(url);
  const requester =
    searchParams.get('locale') ?? headers.get('Authorization')?.slice(7) ?? 'nobody';
  requesters.push(requester);
  if (pathname.endsWith('/204')) return new Response(null, {status: 204});
  const site = Response.json(
    {id: 7, name: requester},
    {status: pathname.endsWith('/404') ? 404 : 200},
  );
  return heldResponses.get(requester)?.then(() => site) ?? site;
};
let requesters: string[];
let heldResponses: Map<string, Promise<void>>;
const holdBack = (requester: string) => {
  let release = () => {};
  heldResponses.set(requester, new Promise((resolve) => (release = resolve)));
  return release;
};

let service: Awaited<ReturnType<typeof listen>>;
beforeAll(async () => {
  service = await listen(respond);
  set('API_URL', service.url);
  set('API_URL_V2', service.url);
  setUpClients();
});
afterAll(() => service.close());
beforeEach(() => {
  requesters = [];
  heldResponses = new Map();
  jest.mocked(getPoiById).mockReset().mockResolvedValue({id: 7, name: 'phone'});
});

const open = (id = 7) => {
  /** Every name that was rendered. */
  const seen = new Set<string | undefined>();
  const screen = testHook([pois], {poisWorkflow}, () => {
    const [poi, isLoading, error] = usePoiById(id);
    seen.add(poi?.name);
    return {name: poi?.name, isLoading, hasFailed: !!error};
  });
  return {...screen, seen};
};
const wait = (milliseconds = 100) =>
  act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

it('does not show a response in a language that is no longer selected', async () => {
  const {setLocale, setNetworkMode, show, seen} = open();
  setNetworkMode('ONLINE');
  setLocale('nl');
  const releaseDutch = holdBack('nl');
  const releaseGerman = holdBack('de');
  const shown = show();
  await waitFor(() => expect(requesters).toEqual(['nl']));

  setLocale('de');
  await waitFor(() => expect(requesters).toEqual(['nl', 'de']));
  releaseDutch();
  await wait();
  expect(shown.current).toMatchObject({name: undefined, isLoading: true});
  releaseGerman();
  await waitFor(() => expect(shown.current.name).toBe('de'));
  expect(seen).toEqual(new Set([undefined, 'de']));

  setLocale('nl');
  expect(shown.current).toMatchObject({name: 'nl', isLoading: false});
});

it('reads from the phone offline, and from the service online', async () => {
  const {setNetworkMode, show} = open();
  setNetworkMode('ONLINE');
  const shown = show();
  await waitFor(() => expect(shown.current.name).toBe('en'));
  setNetworkMode('OFFLINE');
  await waitFor(() => expect(shown.current.name).toBe('phone'));
  expect(getPoiById).toHaveBeenCalledWith('poi-7');
  setNetworkMode('ONLINE');
  await waitFor(() => expect(shown.current.name).toBe('en'));
});

it('reads from the phone if the app goes offline before the service responds', async () => {
  const {setNetworkMode, show} = open();
  setNetworkMode('ONLINE');
  const release = holdBack('en');
  const shown = show();
  await waitFor(() => expect(requesters).toEqual(['en']));
  setNetworkMode('OFFLINE');
  await waitFor(() => expect(shown.current.name).toBe('phone'));
  release();
});

it('returns an error if the service refuses a site, and finds the site on the phone offline', async () => {
  const {setNetworkMode, show} = open(404);
  setNetworkMode('ONLINE');
  const shown = show();
  await waitFor(() => expect(shown.current).toMatchObject({isLoading: false, hasFailed: true}));
  jest.mocked(getPoiById).mockResolvedValue({id: 404, name: 'phone'});
  setNetworkMode('OFFLINE');
  await waitFor(() => expect(shown.current).toMatchObject({name: 'phone', hasFailed: false}));
});

it('sends only one request for a site if the response is empty', async () => {
  const {setNetworkMode, show} = open(204);
  setNetworkMode('ONLINE');
  const shown = show();
  await waitFor(() => expect(shown.current).toMatchObject({name: undefined, isLoading: false}));
  expect(requesters).toEqual(['en']);
});

it('returns neither a site nor an error if the site is not on the phone', async () => {
  jest.mocked(getPoiById).mockResolvedValue({});
  const {setNetworkMode, show} = open();
  setNetworkMode('OFFLINE');
  const shown = show();
  await waitFor(() =>
    expect(shown.current).toEqual({name: undefined, isLoading: false, hasFailed: false}),
  );
  await wait();
  expect(getPoiById).toHaveBeenCalledTimes(1);
});

it('waits until the network mode is known after the app has started', async () => {
  const {setNetworkMode, show} = open();
  const shown = show();
  await wait();
  expect(shown.current.isLoading).toBe(true);
  setNetworkMode('ONLINE');
  await waitFor(() => expect(shown.current.name).toBe('en'));
  expect(getPoiById).not.toHaveBeenCalled();
});

it('reads from the phone if the network mode stays unknown', async () => {
  jest.useFakeTimers();
  const shown = open().show();
  await act(() => jest.advanceTimersByTimeAsync(21_000));
  jest.useRealTimers();
  expect(shown.current.name).toBe('phone');
});

it('ignores the response to a request of the previous user', async () => {
  const seen = new Set<unknown>();
  const {signIn, dispatch, show} = testHook([poisV2], {poisV2Workflow}, () => {
    const [location] = useFetchPoiByIdNewApi(7);
    seen.add(location?.name);
    return location?.name;
  });
  signIn('anna');
  const releaseAnna = holdBack('anna');
  const releaseBen = holdBack('ben');
  const shown = show();
  await waitFor(() => expect(requesters).toEqual(['anna']));

  dispatch(logout());
  signIn('ben');
  await waitFor(() => expect(requesters).toContain('ben'));
  releaseAnna();
  await wait();
  releaseBen();
  await waitFor(() => expect(shown.current).toBe('ben'));
  expect(seen).toEqual(new Set([undefined, 'ben']));
});
