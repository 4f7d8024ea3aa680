import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {outside} from '@/platform/outside';
import {plain} from '@/platform/settings';
import {
  ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING,
  askForPermissionStatusTriggered,
  getPermissionStatus,
  initialize,
  reducer,
  registerForRemoteNotifications,
} from './notificationsSlice';
import {notificationsWorkflow} from './notificationsWorkflow';

const {messaging} = outside;

const start = async () => {
  const {store} = createStore({
    reducer: createRootReducer({notifications: reducer}),
    workflow: createRootWorkflow({notificationsWorkflow}),
  });
  await store.dispatch(initialize());
  return {store, status: () => getPermissionStatus(store.getState())};
};

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());
afterEach(async () => {
  jest.restoreAllMocks();
  await plain.remove(ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING);
});

it('counts as undecided on Android until the app itself has asked', async () => {
  jest.spyOn(messaging, 'pushStatus').mockResolvedValue('granted');
  const ask = jest.spyOn(messaging, 'askPush').mockResolvedValue('granted');
  const {store, status} = await start();
  expect(status()).toBe('not-determined');

  ask.mockRejectedValueOnce(new Error('no prompt'));
  await expect(store.dispatch(registerForRemoteNotifications())).rejects.toBeDefined();
  expect(status()).toBe('not-determined');

  await store.dispatch(registerForRemoteNotifications());
  expect(ask).toHaveBeenLastCalledWith({sound: true, badge: false});
  expect(status()).toBe('granted');
  expect((await start()).status()).toBe('granted');
});

it('lets a message ask only who has not decided', async () => {
  jest.spyOn(messaging, 'pushStatus').mockResolvedValue('denied');
  jest.spyOn(messaging, 'askPush').mockResolvedValue('denied');
  const {store} = await start();
  const ask = () => store.dispatch(askForPermissionStatusTriggered());
  expect(await ask()).toMatchObject({askForPermissionStatusTriggered: true});
  await store.dispatch(registerForRemoteNotifications());
  expect(await ask()).toMatchObject({askForPermissionStatusTriggered: false});
});

it('has no status when the service gives none, and says so once', async () => {
  const failure = new Error('no service');
  jest.spyOn(messaging, 'pushStatus').mockRejectedValue(failure);
  await expect(start()).rejects.toMatchObject({error: failure});
  expect(console.error).toHaveBeenCalledTimes(1);
});
