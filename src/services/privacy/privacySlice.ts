import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';
import type {TrackingStatus} from '@/platform/tracking/types';

type Privacy = {trackingStatus: TrackingStatus};

/** Storage key of the choice on phones that have no tracking prompt of their own. */
export const ANDROID_CONSENT_STATUS_KEY = 'ANDROID_CONSENT_STATUS';

const createRequest = createResolvableActionsDomain('privacy');
const resolve = (status: TrackingStatus) => ({status});
const reject = (error: unknown) => ({error});

export const [initialize, initializeSuccess, initializeFail] = createRequest('initialize', {
  init: () => ({}),
  resolve,
  reject,
});
/** Shows the phone's own prompt, and waits for the answer. */
export const [requestConsent, requestConsentSuccess, requestConsentFail] = createRequest(
  'requestConsent',
  {init: () => ({}), resolve, reject},
);
/** Keeps the answer to the app's own question. */
export const [
  setAndroidConsentStatus,
  setAndroidConsentStatusSuccess,
  setAndroidConsentStatusFail,
] = createRequest('setAndroidConsentStatus', {
  init: (status: TrackingStatus) => ({status}),
  resolve,
  reject,
});

const updateStatus = (draft: Privacy, {status}: ActionOf<typeof initializeSuccess>) => {
  draft.trackingStatus = status;
};

export const reducer = createDraftReducer<Privacy>(
  'privacy',
  {
    [String(initializeSuccess)]: updateStatus,
    [String(requestConsentSuccess)]: updateStatus,
    [String(setAndroidConsentStatusSuccess)]: updateStatus,
  },
  {trackingStatus: 'not-determined'},
);

export const getTrackingStatus = (state: RootState) => getSlice(reducer)(state).trackingStatus;

/** If the phone can't ask the traveller, tracking counts as allowed. */
export const allowsTracking = (status: TrackingStatus) =>
  status === 'authorized' || status === 'unavailable';
