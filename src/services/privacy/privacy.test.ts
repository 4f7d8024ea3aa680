import {getItem, setItem} from '@/core/storage';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {outside} from '@/platform/outside';
import {plain} from '@/platform/settings';
import * as tracking from '@/platform/tracking';
import type {SystemTracking, TrackingStatus} from '@/platform/tracking/types';
import {
  ANDROID_CONSENT_STATUS_KEY,
  getTrackingStatus,
  initialize,
  reducer,
  requestConsent,
  setAndroidConsentStatus,
} from './privacySlice';
import {privacyWorkflow} from './privacyWorkflow';

const start = async () => {
  const {store} = createStore({
    reducer: createRootReducer({privacy: reducer}),
    workflow: createRootWorkflow({privacyWorkflow}),
  });
  await store.dispatch(initialize());
  return {store, status: () => getTrackingStatus(store.getState())};
};

const onIphone = (system: Partial<SystemTracking>) =>
  jest.replaceProperty(tracking, 'systemTracking', system as SystemTracking);

let collection: jest.SpyInstance;
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  collection = jest.spyOn(outside.analytics, 'setEnabled').mockResolvedValue();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await plain.remove(ANDROID_CONSENT_STATUS_KEY);
});

it.each<[string, () => Promise<TrackingStatus>, TrackingStatus, boolean[][]]>([
  ['agreed', async () => 'authorized', 'authorized', [[true]]],
  ['took it back in the settings', async () => 'denied', 'denied', [[false]]],
  ['was not asked yet', async () => 'not-determined', 'not-determined', []],
  ['has a phone that says nothing', () => Promise.reject(new Error()), 'unavailable', [[true]]],
])('measures only who agreed: a traveller who %s', async (_, answer, expected, switches) => {
  onIphone({status: answer});
  const {status} = await start();
  expect(status()).toBe(expected);
  expect(collection.mock.calls).toEqual(switches);
});

it('takes over what the phone’s own prompt says, also when that is nothing', async () => {
  const ask = jest.fn<Promise<TrackingStatus>, []>();
  onIphone({status: async () => 'not-determined', ask});
  const {store, status} = await start();
  ask.mockRejectedValueOnce(new Error('no prompt'));
  await expect(store.dispatch(requestConsent())).rejects.toMatchObject({error: expect.any(Error)});
  expect(status()).toBe('not-determined');
  ask.mockResolvedValueOnce('authorized');
  await store.dispatch(requestConsent());
  expect(status()).toBe('authorized');
  expect(collection.mock.calls).toEqual([[true]]);
});

it('keeps the answer to the app’s own question for the next start', async () => {
  const first = await start();
  expect(first.status()).toBe('not-determined');
  await first.store.dispatch(setAndroidConsentStatus('denied'));
  expect(await getItem(ANDROID_CONSENT_STATUS_KEY)).toBe('denied');
  expect((await start()).status()).toBe('denied');
  expect(collection.mock.calls).toEqual([[false], [false]]);
});

it('measures nobody whose answer cannot be read or kept', async () => {
  await setItem(ANDROID_CONSENT_STATUS_KEY, 'authorized');
  jest.spyOn(plain, 'get').mockRejectedValueOnce(new Error('unreadable'));
  const {store, status} = await start();
  jest.spyOn(plain, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(store.dispatch(setAndroidConsentStatus('authorized'))).rejects.toBeDefined();
  expect(status()).toBe('not-determined');
  expect(collection).not.toHaveBeenCalled();
});
