import {secureStorage} from '@/platform/settings';
import {reset} from '../appActions';
import {createRootReducer, createStore} from '../store/createStore';
import {
  getConfigs,
  initialize,
  reducer,
  updateAppOpenedCounter,
  updateConfigs,
} from './configsSlice';
import {configsWorkflow} from './configsWorkflow';

/** Simulates a restart of the app on the same phone: a new store with the same storage. */
const startApp = () =>
  createStore({reducer: createRootReducer({configs: reducer}), workflow: configsWorkflow}).store;

const storedRecord = async () => JSON.parse(String(await secureStorage.get('configs')));

beforeEach(() => secureStorage.remove('configs'));

it.each([
  ['increments the counter', {appOpenedCounter: 5}, {appOpenedCounter: 6}],
  [
    'resets the counter after 6',
    {appOpenedCounter: 6},
    {appOpenedCounter: 0, reachedFiveInCounter: true},
  ],
  [
    'resets a higher counter, too',
    {appOpenedCounter: 9},
    {appOpenedCounter: 0, reachedFiveInCounter: true},
  ],
  [
    'keeps the counter at 0 after a reset',
    {appOpenedCounter: 0, reachedFiveInCounter: true},
    {appOpenedCounter: 0, reachedFiveInCounter: true},
  ],
])('%s', async (_, stored, expected) => {
  await secureStorage.set('configs', JSON.stringify(stored));
  const store = startApp();
  await store.dispatch(initialize());
  await store.dispatch(updateAppOpenedCounter());
  expect(await storedRecord()).toMatchObject(expected);
});

it('stores all settings after each change, in the order of the changes', async () => {
  const store = startApp();
  void store.dispatch(updateConfigs({locale: 'de'}));
  void store.dispatch(updateAppOpenedCounter());
  void store.dispatch(updateConfigs({isOnboarded: true}));
  expect(await storedRecord()).toEqual({
    isOnboarded: true,
    locale: 'de',
    isFirstLogin: true,
    appOpenedCounter: 1,
  });
});

it.each([
  ['nothing is', null],
  ['invalid JSON is', '{"locale":'],
])('falls back to the initial language when %s stored', async (_, text) => {
  const store = startApp();
  await store.dispatch(updateConfigs({locale: 'it'}));
  await secureStorage.set('configs', text);
  await expect(store.dispatch(initialize())).rejects.toHaveProperty('error');
  expect(getConfigs(store.getState()).locale).toBe('en');
});

it('resets only the stored settings, and keeps those of the running app', async () => {
  const store = startApp();
  await store.dispatch(
    updateConfigs({isOnboarded: true, locale: 'fr', isFirstLogin: false, appOpenedCounter: 4}),
  );
  store.dispatch(reset());
  expect(getConfigs(store.getState()).appOpenedCounter).toBe(4);
  expect(await storedRecord()).toEqual({
    isOnboarded: false,
    locale: 'fr',
    isFirstLogin: false,
    appOpenedCounter: 0,
  });
});
