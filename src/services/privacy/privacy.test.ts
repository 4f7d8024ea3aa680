import {getItem, setItem} from '@/core/storage';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {externalServices} from '@/platform/externalServices';
import {plainStorage} from '@/platform/settings';
import * as tracking from '@/platform/tracking';
import type {TrackingPermission, TrackingStatus} from '@/platform/tracking/types';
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

const mockTrackingPermission = (system: Partial<TrackingPermission>) =>
  jest.replaceProperty(tracking, 'trackingPermission', system as TrackingPermission);

let setAnalyticsEnabled: jest.SpyInstance;
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  setAnalyticsEnabled = jest.spyOn(externalServices.analytics, 'setEnabled').mockResolvedValue();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await plainStorage.remove(ANDROID_CONSENT_STATUS_KEY);
});

it.each<[string, () => Promise<TrackingStatus>, TrackingStatus, boolean[][]]>([
  ['has agreed', async () => 'authorized', 'authorized', [[true]]],
  ['has withdrawn consent in the settings', async () => 'denied', 'denied', [[false]]],
  ['was not asked yet', async () => 'not-determined', 'not-determined', []],
  [
    'has a phone that cannot read the status',
    () => Promise.reject(new Error()),
    'unavailable',
    [[true]],
  ],
])(
  'enables analytics only with consent: the traveller %s',
  async (_, answer, expected, switches) => {
    mockTrackingPermission({status: answer});
    const {status} = await start();
    expect(status()).toBe(expected);
    expect(setAnalyticsEnabled.mock.calls).toEqual(switches);
  },
);

it('stores the answer to the system prompt, and keeps the status if the prompt fails', async () => {
  const ask = jest.fn<Promise<TrackingStatus>, []>();
  mockTrackingPermission({status: async () => 'not-determined', ask});
  const {store, status} = await start();
  ask.mockRejectedValueOnce(new Error('no prompt'));
  await expect(store.dispatch(requestConsent())).rejects.toMatchObject({error: expect.any(Error)});
  expect(status()).toBe('not-determined');
  ask.mockResolvedValueOnce('authorized');
  await store.dispatch(requestConsent());
  expect(status()).toBe('authorized');
  expect(setAnalyticsEnabled.mock.calls).toEqual([[true]]);
});

it('restores the answer to the app’s own question at the next start', async () => {
  const first = await start();
  expect(first.status()).toBe('not-determined');
  await first.store.dispatch(setAndroidConsentStatus('denied'));
  expect(await getItem(ANDROID_CONSENT_STATUS_KEY)).toBe('denied');
  expect((await start()).status()).toBe('denied');
  expect(setAnalyticsEnabled.mock.calls).toEqual([[false], [false]]);
});

it('leaves analytics off if the answer cannot be read or stored', async () => {
  await setItem(ANDROID_CONSENT_STATUS_KEY, 'authorized');
  jest.spyOn(plainStorage, 'get').mockRejectedValueOnce(new Error('unreadable'));
  const {store, status} = await start();
  jest.spyOn(plainStorage, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(store.dispatch(setAndroidConsentStatus('authorized'))).rejects.toBeDefined();
  expect(status()).toBe('not-determined');
  expect(setAnalyticsEnabled).not.toHaveBeenCalled();
});
