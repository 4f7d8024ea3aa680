import {setItem} from '@/core/storage';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {plain} from '@/platform/settings';
import {tracking} from '@/platform/tracking';
import {ANDROID_CONSENT_STATUS_KEY, getTrackingStatus, initialize, reducer} from './privacySlice';
import {privacyWorkflow} from './privacyWorkflow';

const readStatus = async () => {
  const {store} = createStore({
    reducer: createRootReducer({privacy: reducer}),
    workflow: createRootWorkflow({privacyWorkflow}),
  });
  await store.dispatch(initialize());
  return getTrackingStatus(store.getState());
};

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

it('takes the answer from the system where it asks for itself', async () => {
  jest.mocked(tracking.systemTracking).mockResolvedValueOnce('denied');
  expect(await readStatus()).toBe('denied');
  jest.mocked(tracking.systemTracking).mockRejectedValueOnce(new Error('no answer'));
  expect(await readStatus()).toBe('unavailable');
});

it('otherwise takes the choice that the app has stored', async () => {
  expect(await readStatus()).toBe('not-determined');
  await setItem(ANDROID_CONSENT_STATUS_KEY, 'authorized');
  expect(await readStatus()).toBe('authorized');
  jest.spyOn(plain, 'get').mockRejectedValueOnce(new Error('unreadable'));
  expect(await readStatus()).toBe('not-determined');
});
