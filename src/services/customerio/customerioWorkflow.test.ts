import {request} from '@/api/requestV2';
import {
  loginSuccess,
  logoutSuccess,
  reducer as auth,
  refreshTokenSuccess,
  updateUser,
} from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {outside} from '@/platform/outside';
import {initialize, mergeUsers} from './customerioActions';
import {customerioWorkflow} from './customerioWorkflow';

jest.mock('@/api/requestV2', () => ({request: jest.fn(function* () {})}));

const {messaging} = outside;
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
  jest.mocked(request).mockClear();
  identified = jest.spyOn(messaging, 'identify');
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('tells who starts the app, and who comes and goes', async () => {
  const tracked = jest.spyOn(messaging, 'track');
  const store = open();
  store.dispatch(updateUser(GUEST));
  await store.dispatch(initialize());
  expect(tracked.mock.calls).toEqual([['session_start']]);

  store.dispatch(updateUser(ANNA));
  receiveToken(store, 'Anna');
  store.dispatch(loginSuccess());
  store.dispatch(updateUser({...GUEST, uid: 'guest-2'}));
  store.dispatch(logoutSuccess());
  expect(identified.mock.calls).toEqual([
    ['guest-1', {locale: 'en'}],
    ['anna', {email: 'anna@example.com', displayName: 'Anna', locale: 'en'}],
    ['guest-2', {locale: 'en'}],
  ]);
});

it('fails when the service does not start, and can be asked again', async () => {
  const failure = new Error('no service');
  jest.spyOn(messaging, 'start').mockRejectedValueOnce(failure);
  const store = open();
  const first = store.dispatch(initialize());
  await expect(store.dispatch(initialize())).rejects.toMatchObject({
    error: new Error('customerio/initialize is already under way'),
  });
  await expect(first).rejects.toMatchObject({error: failure});
  await store.dispatch(initialize());
});

describe('joining a guest with the account they signed in to', () => {
  const signIn = () => {
    const store = open();
    store.dispatch(updateUser(ANNA));
    return {store, merged: store.dispatch(mergeUsers('guest-1', 'anna'))};
  };

  it('names the account first, and asks the backend as soon as there is a token', async () => {
    const {store, merged} = signIn();
    await jest.advanceTimersByTimeAsync(1000);
    expect(identified.mock.calls).toEqual([['anna']]);
    expect(request).not.toHaveBeenCalled();

    receiveToken(store);
    await jest.advanceTimersByTimeAsync(50);
    await merged;
    expect(jest.mocked(request).mock.calls).toEqual([
      [
        'POST',
        'v1/customerio/merge',
        {withAuthentication: true, data: {anonymousId: 'guest-1', userId: 'anna'}},
      ],
    ]);
  });

  it.each<[why: string, happen: (store: Store) => void, message: string]>([
    ['no token comes', () => {}, 'waitFor: reached maxWaitTime 20000'],
    [
      'the user has left',
      (store) => {
        store.dispatch(updateUser(GUEST));
        receiveToken(store);
      },
      'Somebody else is signed in by now',
    ],
  ])('asks nothing when %s', async (_, happen, message) => {
    const {store, merged} = signIn();
    const failure = merged.catch((fail: unknown) => fail);
    happen(store);
    await jest.advanceTimersByTimeAsync(21_000);
    expect(await failure).toMatchObject({error: new Error(message)});
    expect(request).not.toHaveBeenCalled();
    expect(console.error).toHaveBeenCalledWith('Failed to merge users:', new Error(message));
  });
});
