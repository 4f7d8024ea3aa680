import {fork, put, takeEvery} from 'typed-redux-saga';
import {initialize, initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import * as configs from '@/core/configs/configsSlice';
import * as network from '@/core/network/networkSlice';
import {errorOf, type Action} from '@/core/store/actions';
import {createRootReducer, createStore} from '@/core/store/createStore';
import * as i18n from '@/i18n/i18nActions';
import {outside} from '@/platform/outside';
import {setUserID} from '@/services/analytics/analyticsActions';
import * as customerio from '@/services/customerio/customerioActions';
import * as notifications from '@/services/notifications/notificationsSlice';
import * as privacy from '@/services/privacy/privacySlice';
import {appWorkflow} from './appWorkflow';

const inOrder = [
  configs.initialize,
  configs.updateAppOpenedCounter,
  i18n.initialize,
  network.initialize,
  auth.initialize,
  privacy.initialize,
  customerio.initialize,
  notifications.initialize,
].map(String);
const [loadConfigs, count, language, connection, signIn, consent, messaging, push] = inOrder;

type Request = Action & {resolve(): Action; reject(error: unknown): Action};

/**
 * Creates a store where each request resolves at once, except `odd`: it fails or never responds.
 */
const openApp = (odd?: string, isSilent = false) => {
  const asked: string[] = [];
  const userIds: unknown[] = [];
  const {store} = createStore({
    reducer: createRootReducer({auth: auth.reducer, network: network.reducer}),
    workflow: function* () {
      yield* fork(appWorkflow);
      yield* takeEvery(inOrder, function* (request: Request) {
        asked.push(request.type);
        if (request.type !== odd) yield* put(request.resolve());
        else if (!isSilent) yield* put(request.reject(new Error('out of order')));
      });
      yield* takeEvery(String(setUserID), ({userID}: ReturnType<typeof setUserID>) => {
        userIds.push(userID);
      });
    },
  });
  return {store, asked, userIds};
};

let logged: jest.SpyInstance;
beforeEach(() => (logged = jest.spyOn(console, 'error').mockImplementation()));
afterEach(() => logged.mockRestore());

it('starts the domains in order', async () => {
  const {store, asked} = openApp();
  await store.dispatch(initialize());
  expect(asked).toEqual(inOrder);
  expect(logged).not.toHaveBeenCalled();
});

it.each([
  ['the stored record', loadConfigs, '@domain/app:configs', inOrder.filter((t) => t !== count)],
  ['the counter', count, '@domain/app:configs', inOrder],
  ['the language', language, '@domain/app:i18n', inOrder],
  ['messaging', messaging, '@domain/customerio', inOrder],
])('starts without %s', async (_, odd, tag, expected) => {
  const {store, asked} = openApp(odd);
  await store.dispatch(initialize());
  expect(asked).toEqual(expected);
  expect(logged.mock.calls).toEqual([[tag, 'out of order']]);
});

it('starts without the push status, which nobody waits for', async () => {
  const {store, asked} = openApp(push);
  await store.dispatch(initialize());
  expect(asked).toEqual(inOrder);
});

it.each([
  ['the connection', connection, '@domain/app:network'],
  ['the sign-in', signIn, '@domain/auth'],
  ['the consent', consent, '@domain/app:privacy'],
])('stops at %s', async (_, odd, tag) => {
  const {store, asked} = openApp(odd);
  const failure = await store.dispatch(initialize()).catch(errorOf);
  expect(failure).toEqual(new Error('out of order'));
  expect(asked.at(-1)).toBe(odd);
  expect(logged.mock.calls).toEqual([[tag, 'out of order']]);
});

it.each(inOrder.slice(0, -1))('keeps working while %s never answers', async (odd) => {
  const {store, asked} = openApp(odd, true);
  const started = jest.fn();
  void store.dispatch(initialize()).then(started, started);
  await new Promise(setImmediate);
  await store.dispatch(initializeAuthDependents());
  expect(asked.at(-1)).toBe(odd);
  expect(started).not.toHaveBeenCalled();
});

it('tells the measuring services of the user, whatever fails there', async () => {
  jest
    .spyOn(outside.remoteConfig, 'setMinimumFetchInterval')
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
