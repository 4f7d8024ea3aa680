import {setItem} from '@/core/storage';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {outside} from '@/platform/outside';
import {
  ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING,
  getPermissionStatus,
  initialize,
  reducer,
} from './notificationsSlice';
import {notificationsWorkflow} from './notificationsWorkflow';

const start = () => {
  const {store} = createStore({
    reducer: createRootReducer({notifications: reducer}),
    workflow: createRootWorkflow({notificationsWorkflow}),
  });
  return {answer: store.dispatch(initialize()), read: () => getPermissionStatus(store.getState())};
};
const settle = () => new Promise(setImmediate);

it('counts as undecided on Android until the app itself has asked', async () => {
  jest.spyOn(outside.messaging, 'pushStatus').mockResolvedValue('granted');
  const first = start();
  await settle();
  expect(first.read()).toBe('not-determined');

  await setItem(ANDROID_SHOULD_SHOW_NOTIFICATIONS_ONBOARDING, false);
  const second = start();
  await settle();
  expect(second.read()).toBe('granted');
});

it('has no status when the service gives none', async () => {
  const failure = new Error('no service');
  jest.spyOn(outside.messaging, 'pushStatus').mockRejectedValue(failure);
  const {answer, read} = start();
  await expect(answer).rejects.toMatchObject({error: failure});
  expect(read()).toBeUndefined();
});
