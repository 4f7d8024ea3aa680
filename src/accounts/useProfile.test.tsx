import {act, waitFor} from '@testing-library/react-native';
import {getV1Me, patchV1Me} from '@/api/apiV2';
import {testHook} from '@/core/store/testHook';
import {loadAuth} from '@/platform/auth';
import {plainStorage} from '@/platform/settings';
import {useProfile} from './useProfile';

jest.mock('@/api/apiV2', () => ({getV1Me: jest.fn(), patchV1Me: jest.fn()}));

const profileOf = (uid: string, email = `${uid}@tarvio.example`) => ({firebaseUid: uid, email});

/** Mocks the service: the token "anna 1" gets the profile of "anna". */
const mockService = () => {
  const respond = async () => {
    const token = await (await loadAuth()).getIdToken();
    return {data: profileOf(String(token).split(' ')[0])};
  };
  jest
    .mocked(getV1Me)
    .mockReset()
    .mockImplementation(respond as never);
  jest
    .mocked(patchV1Me)
    .mockReset()
    .mockImplementation(respond as never);
};

/** Delays the next response, a new profile of Anna, until the returned function is called. */
const holdBack = (call: typeof getV1Me | typeof patchV1Me) => {
  let release: (response: object) => void = () => {};
  const response = new Promise<object>((resolve) => (release = resolve));
  jest.mocked(call as jest.Mock).mockReturnValueOnce(response);
  return async () => release({data: profileOf('anna', 'new')});
};

const open = () => {
  /** All e-mail addresses that were ever shown. */
  const shownEmails: (string | undefined)[] = [];
  const {signIn, setNetworkMode, show} = testHook([], {}, () => {
    const own = useProfile();
    shownEmails.push(own.profile?.email);
    return own;
  });
  signIn('anna', 'anna 1');
  const result = show();
  const waitForEmail = (email?: string) =>
    waitFor(() => expect(result.current.profile?.email).toBe(email));
  return {setNetworkMode, signIn, result, shownEmails, waitForEmail};
};

const stored = () => plainStorage.get('cached_user_profile');

beforeEach(async () => {
  mockService();
  await plainStorage.remove('cached_user_profile');
});

it('is fetched once for each token', async () => {
  const {signIn, waitForEmail} = open();
  await waitForEmail('anna@tarvio.example');
  signIn('anna', 'anna 1');
  signIn('anna', 'anna 2');
  await waitFor(() => expect(jest.mocked(getV1Me).mock.calls).toHaveLength(2));
  await waitForEmail('anna@tarvio.example');
});

it('shows an accepted change immediately, and ignores a rejected one', async () => {
  const {result, waitForEmail} = open();
  await waitForEmail('anna@tarvio.example');
  jest.mocked(patchV1Me).mockResolvedValueOnce({data: profileOf('anna', 'new')} as never);
  await act(() => result.current.updateProfile({firstName: 'Ann'}));
  expect(result.current.profile?.email).toBe('new');
  expect(await stored()).toMatchObject({email: 'new'});

  jest.mocked(patchV1Me).mockResolvedValueOnce({error: {errors: []}} as never);
  const refused = act(() => result.current.updateProfile({firstName: ''}));
  await expect(refused).rejects.toThrow('Error updating profile');
  expect(result.current.profile?.email).toBe('new');
});

it('is undefined while it is fetched again', async () => {
  const {result, waitForEmail} = open();
  await waitForEmail('anna@tarvio.example');
  const respond = holdBack(getV1Me);
  let fetched: Promise<void> | undefined;
  act(() => {
    fetched = result.current.revalidateProfile();
  });
  await waitForEmail(undefined);
  await act(respond);
  await fetched;
  expect(result.current.profile?.email).toBe('new');
});

it.each([
  ['the stored profile of the same user', 'anna', 'anna@tarvio.example'],
  ['no profile of another user', 'ben', undefined],
])('offline, shows %s', async (_, uid, email) => {
  await plainStorage.set('cached_user_profile', profileOf(uid));
  const {setNetworkMode, signIn, result} = open();
  setNetworkMode('OFFLINE');
  signIn('anna', 'anna 2');
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.profile?.email).toBe(email);
});

it.each([
  ['profile', getV1Me],
  ['change', patchV1Me],
])('neither shows nor stores a %s that arrives after a change of user', async (_, call) => {
  const respond = holdBack(call);
  const {result, signIn, shownEmails, waitForEmail} = open();
  const change = result.current.updateProfile({firstName: 'Ann'});
  signIn('ben');
  await waitForEmail('ben@tarvio.example');
  shownEmails.length = 0;
  await act(async () => {
    await respond();
    await change;
  });
  expect(new Set([...shownEmails, 'ben@tarvio.example'])).toEqual(new Set(['ben@tarvio.example']));
  expect(await stored()).toEqual(profileOf('ben'));
});
