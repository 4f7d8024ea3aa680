import {act, waitFor} from '@testing-library/react-native';
import {setHasAnonymousSignInFailed, updateUser} from '@/core/auth';
import {testHook} from '@/core/store/testHook';
import {startTestServer} from '../../../backend/testServer';
import {useLocationBySitecode} from './useLocationBySitecode';

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  service = await startTestServer();
});
afterAll(() => service.close());

const OPERATIONS = ['getV1LocationsQuery', 'getApiV1PoisById'] as const;
const [, V1] = OPERATIONS;
const tokensOf = (operation: string) =>
  service.traffic.requests(operation).map(({headers}) => headers.authorization);

const open = (sitecode = '65440') =>
  testHook([], {}, () => {
    useLocationBySitecode(sitecode);
    return useLocationBySitecode(sitecode);
  });
const anonymous = {uid: 'visitor', isAnonymous: true, email: null, displayName: null};

it('shares one request for each record, and sends new ones after a sign-in', async () => {
  const {dispatch, signIn, show} = open();
  const shown = show();
  expect(shown.current).toMatchObject({isLoading: true, error: undefined});
  expect(tokensOf('getV1LocationsQuery')).toEqual([]);

  signIn('visitor', service.tokenOf('visitor'));
  dispatch(updateUser(anonymous));
  await waitFor(() => expect(shown.current.isLoading).toBe(false));
  expect(shown.current).toMatchObject({poiV2: {siteCode: '65440'}, poiV1: {sitecode: 65440}});
  expect(tokensOf(V1)).toEqual([undefined]);

  const token = service.tokenOf('anna');
  signIn('anna', token);
  expect(shown.current).toMatchObject({isLoading: true, poiV1: undefined});
  await waitFor(() => expect(shown.current.poiV1).toBeDefined());
  expect(tokensOf(V1)).toEqual([undefined, `Bearer ${token}`]);
});

it.each(OPERATIONS)('returns an error if %s fails', async (operation) => {
  service.traffic.setFault(operation, {status: 500, times: 1});
  const {signIn, show} = open();
  signIn('anna', service.tokenOf('anna'));
  const shown = show();
  await waitFor(() => expect(shown.current.error).toBeDefined());
  expect(shown.current).toMatchObject({isLoading: false, poiV1: undefined});
  expect(!!shown.current.poiV2).toBe(operation === V1);
});

it('sends no request without a sitecode', () => {
  const {signIn, show} = open('');
  signIn('anna');
  expect(show().current).toEqual({isLoading: false, retry: expect.any(Function)});
});

it('returns an error if no user is signed in within the timeout', async () => {
  jest.useFakeTimers({advanceTimers: true});
  const shown = open('65440').show();
  act(() => void jest.advanceTimersByTime(10_000));
  await waitFor(() => expect(shown.current).toMatchObject({isLoading: false, error: {}}));
  jest.useRealTimers();
});

it('returns an error as soon as the anonymous sign-in fails, and loads the site after the next one', async () => {
  service.traffic.setFault('getV1LocationsQuery', {status: 401, times: 1});
  const {dispatch, signIn, show} = open('65440');
  signIn('visitor', service.tokenOf('visitor'));
  dispatch(updateUser(null));
  const shown = show();
  dispatch(setHasAnonymousSignInFailed(true));
  dispatch(setHasAnonymousSignInFailed(false));
  await waitFor(() => expect(shown.current).toMatchObject({isLoading: false, error: {}}));
  dispatch(updateUser(anonymous));
  await waitFor(() => expect(shown.current.poiV1).toBeDefined());
});
