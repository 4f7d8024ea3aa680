import {reducer as auth, refreshTokenSuccess, updateUser} from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {outside} from '@/platform/outside';
import {initialize} from './customerioActions';
import {customerioWorkflow} from './customerioWorkflow';

const {messaging} = outside;
const open = () =>
  createStore({
    reducer: createRootReducer({auth, configs}),
    workflow: createRootWorkflow({customerioWorkflow}),
  }).store;

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it.each([
  [null, {locale: 'en'}],
  ['anna@example.com', {email: 'anna@example.com', displayName: 'Anna', locale: 'en'}],
])('tells who starts the app: %s', async (email, traits) => {
  const identified = jest.spyOn(messaging, 'identify');
  const tracked = jest.spyOn(messaging, 'track');
  const store = open();
  store.dispatch(updateUser({uid: 'user-7', isAnonymous: !email, email, displayName: null}));
  const claims = {userInformation: {displayName: 'Anna'}};
  const tokenResult = {token: 'token', expirationTime: '', signInProvider: 'custom', claims};
  store.dispatch(refreshTokenSuccess(tokenResult, true, false));

  await store.dispatch(initialize());
  expect(identified.mock.calls).toEqual([['user-7', traits]]);
  expect(tracked.mock.calls).toEqual([['session_start']]);
});

it('fails when the service does not start, and can be asked again', async () => {
  const failure = new Error('no service');
  jest.spyOn(messaging, 'start').mockRejectedValueOnce(failure);
  const store = open();
  await expect(store.dispatch(initialize())).rejects.toMatchObject({error: failure});
  await store.dispatch(initialize());
});
