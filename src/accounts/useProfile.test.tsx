import {act, waitFor} from '@testing-library/react-native';
import {getV1Me, patchV1Me} from '@/api/apiV2';
import {openScreen} from '@/core/store/testScreen';
import {loadAuth} from '@/platform/auth';
import {plain} from '@/platform/settings';
import {useProfile} from './useProfile';

jest.mock('@/api/apiV2', () => ({getV1Me: jest.fn(), patchV1Me: jest.fn()}));

const profileOf = (uid: string, email = `${uid}@tarvio.example`) => ({firebaseUid: uid, email});

/** Mocks the service: the token "anna 1" gets the profile of "anna". */
const service = () => {
  const answer = async () => {
    const token = await (await loadAuth()).getIdToken();
    return {data: profileOf(String(token).split(' ')[0])};
  };
  jest
    .mocked(getV1Me)
    .mockReset()
    .mockImplementation(answer as never);
  jest
    .mocked(patchV1Me)
    .mockReset()
    .mockImplementation(answer as never);
};

/** Delays the next response, a new profile of Anna, until the returned function is called. */
const hold = (call: typeof getV1Me | typeof patchV1Me) => {
  let release: (answer: object) => void = () => {};
  const answer = new Promise<object>((resolve) => (release = resolve));
  jest.mocked(call as jest.Mock).mockReturnValueOnce(answer);
  return async () => release({data: profileOf('anna', 'new')});
};

const open = () => {
  /** All e-mail addresses that were ever shown. */
  const shown: (string | undefined)[] = [];
  const {signIn, switchTo, show} = openScreen([], {}, () => {
    const own = useProfile();
    shown.push(own.profile?.email);
    return own;
  });
  signIn('anna', 'anna 1');
  const result = show();
  const see = (email?: string) => waitFor(() => expect(result.current.profile?.email).toBe(email));
  return {switchTo, signIn, result, shown, see};
};

const stored = () => plain.get('cached_user_profile');

beforeEach(async () => {
  service();
  await plain.remove('cached_user_profile');
});

it('is fetched once for each token', async () => {
  const {signIn, see} = open();
  await see('anna@tarvio.example');
  signIn('anna', 'anna 1');
  signIn('anna', 'anna 2');
  await waitFor(() => expect(jest.mocked(getV1Me).mock.calls).toHaveLength(2));
  await see('anna@tarvio.example');
});

it('shows a change at once, and keeps the old one when it is refused', async () => {
  const {result, see} = open();
  await see('anna@tarvio.example');
  jest.mocked(patchV1Me).mockResolvedValueOnce({data: profileOf('anna', 'new')} as never);
  await act(() => result.current.updateProfile({firstName: 'Ann'}));
  expect(result.current.profile?.email).toBe('new');
  expect(await stored()).toMatchObject({email: 'new'});

  jest.mocked(patchV1Me).mockResolvedValueOnce({error: {errors: []}} as never);
  const refused = act(() => result.current.updateProfile({firstName: ''}));
  await expect(refused).rejects.toThrow('Error updating profile');
  expect(result.current.profile?.email).toBe('new');
});

it('is empty while it is fetched anew', async () => {
  const {result, see} = open();
  await see('anna@tarvio.example');
  const answer = hold(getV1Me);
  let fetched: Promise<void> | undefined;
  act(() => {
    fetched = result.current.revalidateProfile();
  });
  await see(undefined);
  await act(answer);
  await fetched;
  expect(result.current.profile?.email).toBe('new');
});

it.each([
  ['their own copy', 'anna', 'anna@tarvio.example'],
  ['nothing of somebody else', 'ben', undefined],
])('without a network shows %s', async (_, uid, email) => {
  await plain.set('cached_user_profile', profileOf(uid));
  const {switchTo, signIn, result} = open();
  switchTo('OFFLINE');
  signIn('anna', 'anna 2');
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.profile?.email).toBe(email);
});

it.each([
  ['profile', getV1Me],
  ['change', patchV1Me],
])('a %s that arrives after its user has left shows nowhere and stays nowhere', async (_, call) => {
  const answer = hold(call);
  const {result, signIn, shown, see} = open();
  const change = result.current.updateProfile({firstName: 'Ann'});
  signIn('ben');
  await see('ben@tarvio.example');
  shown.length = 0;
  await act(async () => {
    await answer();
    await change;
  });
  expect(new Set([...shown, 'ben@tarvio.example'])).toEqual(new Set(['ben@tarvio.example']));
  expect(await stored()).toEqual(profileOf('ben'));
});
