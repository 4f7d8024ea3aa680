import {secret} from '@/platform/settings';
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

const storedRecord = async () => JSON.parse(String(await secret.get('configs')));

beforeEach(() => secret.remove('configs'));

it.each([
  ['counts on', {appOpenedCounter: 5}, {appOpenedCounter: 6}],
  ['starts anew after 6', {appOpenedCounter: 6}, {appOpenedCounter: 0, reachedFiveInCounter: true}],
  [
    'starts anew from any',
    {appOpenedCounter: 9},
    {appOpenedCounter: 0, reachedFiveInCounter: true},
  ],
  [
    'then stays at 0',
    {appOpenedCounter: 0, reachedFiveInCounter: true},
    {appOpenedCounter: 0, reachedFiveInCounter: true},
  ],
])('%s', async (_, stored, expected) => {
  await secret.set('configs', JSON.stringify(stored));
  const store = startApp();
  await store.dispatch(initialize());
  await store.dispatch(updateAppOpenedCounter());
  expect(await storedRecord()).toMatchObject(expected);
});

it('stores the whole record with each change, the latest last', async () => {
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
  ['no JSON is', '{"locale":'],
])('falls back to the initial language when %s stored', async (_, text) => {
  const store = startApp();
  await store.dispatch(updateConfigs({locale: 'it'}));
  await secret.set('configs', text);
  await expect(store.dispatch(initialize())).rejects.toHaveProperty('error');
  expect(getConfigs(store.getState()).locale).toBe('en');
});

it('forgets the user at a reset, from the next start on', async () => {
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
