import {postV1CustomerioMerge} from '@/api/apiV2';
import {loginSuccess, reducer as auth, refreshTokenSuccess, updateUser} from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {externalServices} from '@/platform/externalServices';
import {initialize, mergeUsers} from './customerioActions';
import {customerioWorkflow} from './customerioWorkflow';

jest.mock('@/api/apiV2', () => ({postV1CustomerioMerge: jest.fn(async () => ({}))}));

const {messaging} = externalServices;
const open = () =>
  createStore({
    reducer: createRootReducer({auth, configs}),
    workflow: createRootWorkflow({customerioWorkflow}),
  }).store;
type Store = ReturnType<typeof open>;

const ANNA = {uid: 'anna', isAnonymous: false, email: 'anna@example.com', displayName: null};
const GUEST = {uid: 'guest-1', isAnonymous: true, email: null, displayName: null};

const receiveToken = (store: Store, displayName?: string) => {
  const claims = {userInformation: {displayName}};
  const tokenResult = {token: 'token', expirationTime: '', signInProvider: 'custom', claims};
  store.dispatch(refreshTokenSuccess(tokenResult, true, false));
};

let identified: jest.SpyInstance;
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(postV1CustomerioMerge).mockClear();
  identified = jest.spyOn(messaging, 'identify');
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('identifies the user at the start and after each login and logout', async () => {
  const tracked = jest.spyOn(messaging, 'track');
  const store = open();
  store.dispatch(updateUser(GUEST));
  await store.dispatch(initialize());
  expect(tracked.mock.calls).toEqual([['session_start']]);
  // A renewed token reports the same user again.
  store.dispatch(updateUser(GUEST));

  store.dispatch(updateUser(ANNA));
  receiveToken(store, 'Anna');
  store.dispatch(loginSuccess());
  store.dispatch(updateUser(null));
  store.dispatch(updateUser({...GUEST, uid: 'guest-2'}));
  expect(identified.mock.calls).toEqual([
    ['guest-1', {locale: 'en'}],
    ['anna', {email: 'anna@example.com', displayName: 'Anna', locale: 'en'}],
    ['guest-2', {locale: 'en'}],
  ]);
});

it('identifies a new visitor whose anonymous sign-in ends after the start', async () => {
  const store = open();
  await store.dispatch(initialize());
  expect(identified).not.toHaveBeenCalled();
  store.dispatch(updateUser(GUEST));
  expect(identified.mock.calls).toEqual([['guest-1', {locale: 'en'}]]);
});

it('rejects if the service does not start, and can be retried', async () => {
  const failure = new Error('no service');
  jest.spyOn(messaging, 'start').mockRejectedValueOnce(failure);
  const store = open();
  const first = store.dispatch(initialize());
  await expect(store.dispatch(initialize())).rejects.toMatchObject({
    error: new Error('customerio/initialize is already in progress'),
  });
  await expect(first).rejects.toMatchObject({error: failure});
  await store.dispatch(initialize());
});

describe('merging an anonymous user into an account', () => {
  const signIn = () => {
    const store = open();
    store.dispatch(updateUser(ANNA));
    return {store, merged: store.dispatch(mergeUsers('guest-1', 'anna'))};
  };

  it('identifies the account first, and sends the request once there is a token', async () => {
    const {store, merged} = signIn();
    await jest.advanceTimersByTimeAsync(1000);
    expect(identified.mock.calls).toEqual([['anna']]);
    expect(postV1CustomerioMerge).not.toHaveBeenCalled();

    receiveToken(store);
    await jest.advanceTimersByTimeAsync(50);
    await merged;
    expect(jest.mocked(postV1CustomerioMerge).mock.calls).toEqual([
      [{body: {anonymousId: 'guest-1', userId: 'anna'}, headers: {'Accept-Language': 'en'}}],
    ]);
  });

  it.each<[why: string, happen: (store: Store) => void, message: string]>([
    ['no token arrives', () => {}, 'waitFor: reached maxWaitTime 20000'],
    [
      'the user has logged out',
      (store) => {
        store.dispatch(updateUser(GUEST));
        receiveToken(store);
      },
      'Another user has signed in meanwhile',
    ],
  ])('sends no request if %s', async (_, trigger, message) => {
    const {store, merged} = signIn();
    const failure = merged.catch((fail: unknown) => fail);
    trigger(store);
    await jest.advanceTimersByTimeAsync(21_000);
    expect(await failure).toMatchObject({error: new Error(message)});
    expect(postV1CustomerioMerge).not.toHaveBeenCalled();
    expect(console.error).toHaveBeenCalledWith('Failed to merge users:', new Error(message));
  });
});
