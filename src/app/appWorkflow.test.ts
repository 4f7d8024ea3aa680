import {fork, put, takeEvery} from 'typed-redux-saga';
import {initialize, initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import * as configs from '@/core/configs/configsSlice';
import * as network from '@/core/network/networkSlice';
import {errorOf, type Action} from '@/core/store/actions';
import {createRootReducer, createStore} from '@/core/store/createStore';
import * as i18n from '@/i18n/i18nActions';
import {externalServices} from '@/platform/externalServices';
import {setUserID} from '@/services/analytics/analyticsActions';
import * as customerio from '@/services/customerio/customerioActions';
import * as notifications from '@/services/notifications/notificationsSlice';
import * as privacy from '@/services/privacy/privacySlice';
import {appWorkflow} from './appWorkflow';

const requestTypes = [
  configs.initialize,
  configs.updateAppOpenedCounter,
  i18n.initialize,
  network.initialize,
  auth.initialize,
  privacy.initialize,
  customerio.initialize,
  notifications.initialize,
].map(String);
const [loadConfigs, count, language, connection, signIn, consent, messaging, push] = requestTypes;

type Request = Action & {resolve(): Action; reject(error: unknown): Action};

/**
 * Creates a store where each request resolves. Only `failingType` fails, or never responds.
 */
const openApp = (failingType?: string, neverResponds = false) => {
  const requestedTypes: string[] = [];
  const userIds: unknown[] = [];
  const {store} = createStore({
    reducer: createRootReducer({auth: auth.reducer, network: network.reducer}),
    workflow: function* () {
      yield* fork(appWorkflow);
      yield* takeEvery(requestTypes, function* (request: Request) {
        requestedTypes.push(request.type);
        if (request.type !== failingType) yield* put(request.resolve());
        else if (!neverResponds) yield* put(request.reject(new Error('out of order')));
      });
      yield* takeEvery(String(setUserID), ({userID}: ReturnType<typeof setUserID>) => {
        userIds.push(userID);
      });
    },
  });
  return {store, requestedTypes, userIds};
};

let logged: jest.SpyInstance;
beforeEach(() => (logged = jest.spyOn(console, 'error').mockImplementation()));
afterEach(() => logged.mockRestore());

it('sends the initialization requests in order', async () => {
  const {store, requestedTypes} = openApp();
  await store.dispatch(initialize());
  expect(requestedTypes).toEqual(requestTypes);
  expect(logged).not.toHaveBeenCalled();
});

it.each([
  [
    'the request for the stored settings',
    loadConfigs,
    '@domain/app:configs',
    requestTypes.filter((t) => t !== count),
  ],
  ['the request for the start counter', count, '@domain/app:configs', requestTypes],
  ['the request for the language', language, '@domain/app:i18n', requestTypes],
  ['the request for messaging', messaging, '@domain/customerio', requestTypes],
])('starts although %s fails', async (_, failingType, tag, expected) => {
  const {store, requestedTypes} = openApp(failingType);
  await store.dispatch(initialize());
  expect(requestedTypes).toEqual(expected);
  expect(logged.mock.calls).toEqual([[tag, 'out of order']]);
});

it('starts without waiting for the push status', async () => {
  const {store, requestedTypes} = openApp(push);
  await store.dispatch(initialize());
  expect(requestedTypes).toEqual(requestTypes);
});

it.each([
  ['the request for the connection', connection, '@domain/app:network'],
  ['the sign-in request', signIn, '@domain/auth'],
  ['the request for the consent', consent, '@domain/app:privacy'],
])('fails if %s fails', async (_, failingType, tag) => {
  const {store, requestedTypes} = openApp(failingType);
  const failure = await store.dispatch(initialize()).catch(errorOf);
  expect(failure).toEqual(new Error('out of order'));
  expect(requestedTypes.at(-1)).toBe(failingType);
  expect(logged.mock.calls).toEqual([[tag, 'out of order']]);
});

it.each(requestTypes.slice(0, -1))(
  'can initialize the dependents of the user while %s never resolves',
  async (failingType) => {
    const {store, requestedTypes} = openApp(failingType, true);
    const started = jest.fn();
    void store.dispatch(initialize()).then(started, started);
    await new Promise(setImmediate);
    await store.dispatch(initializeAuthDependents());
    expect(requestedTypes.at(-1)).toBe(failingType);
    expect(started).not.toHaveBeenCalled();
  },
);

it('sets the user id for analytics even if the remote config fails', async () => {
  jest
    .spyOn(externalServices.remoteConfig, 'setMinimumFetchInterval')
    .mockRejectedValueOnce(new Error('no service'));
  const {store, userIds} = openApp();
  store.dispatch(
    auth.updateUser({uid: 'user-7', isAnonymous: true, email: null, displayName: null}),
  );
  await store.dispatch(initializeAuthDependents());
  expect(userIds).toEqual(['user-7']);
  expect(logged.mock.calls).toEqual([
    ['Failed to initialize remote config:', new Error('no service')],
  ]);
});
