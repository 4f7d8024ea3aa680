import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {externalServices} from '@/platform/externalServices';
import {plainStorage} from '@/platform/settings';
import {
  ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING,
  askForPermissionStatusTriggered,
  getPermissionStatus,
  initialize,
  reducer,
  registerForRemoteNotifications,
} from './notificationsSlice';
import {notificationsWorkflow} from './notificationsWorkflow';

const {messaging} = externalServices;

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
  await plainStorage.remove(ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING);
});

it('is undecided on Android until the app has asked for the permission', async () => {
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

it('lets a message ask only if the traveller has not decided yet', async () => {
  jest.spyOn(messaging, 'pushStatus').mockResolvedValue('denied');
  jest.spyOn(messaging, 'askPush').mockResolvedValue('denied');
  const {store} = await start();
  const ask = () => store.dispatch(askForPermissionStatusTriggered());
  expect(await ask()).toMatchObject({askForPermissionStatusTriggered: true});
  await store.dispatch(registerForRemoteNotifications());
  expect(await ask()).toMatchObject({askForPermissionStatusTriggered: false});
});

it('rejects and logs one error if the status cannot be read', async () => {
  const failure = new Error('no service');
  jest.spyOn(messaging, 'pushStatus').mockRejectedValue(failure);
  await expect(start()).rejects.toMatchObject({error: failure});
  expect(console.error).toHaveBeenCalledTimes(1);
});
