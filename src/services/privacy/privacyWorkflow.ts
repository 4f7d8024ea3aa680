import {call, put, select, takeEvery} from 'typed-redux-saga';
import {log} from '@/core/log';
import {getItemorDefault, setItem} from '@/core/storage';
import type {ActionOf} from '@/core/store/actions';
import {takeLatestRequest} from '@/core/store/workflows';
import {externalServices} from '@/platform/externalServices';
import {trackingPermission} from '@/platform/tracking';
import type {TrackingPermission, TrackingStatus} from '@/platform/tracking/types';
import {
  allowsTracking,
  ANDROID_CONSENT_STATUS_KEY,
  getTrackingStatus,
  initialize,
  initializeSuccess,
  requestConsent,
  requestConsentSuccess,
  setAndroidConsentStatus,
  setAndroidConsentStatusSuccess,
} from './privacySlice';

/** Knows whether the traveller allows tracking, and turns analytics on or off after each answer. */
export function* privacyWorkflow() {
  yield* takeLatestRequest(initialize, onInitialize);
  yield* takeLatestRequest(requestConsent, onRequestConsent);
  yield* takeLatestRequest(setAndroidConsentStatus, onSetAndroidConsentStatus);
  yield* takeEvery(statusActions, updateAnalyticsCollection);
}

const statusActions = [
  initializeSuccess,
  requestConsentSuccess,
  setAndroidConsentStatusSuccess,
].map(String);

function* onInitialize(request: ActionOf<typeof initialize>) {
  const status = trackingPermission
    ? yield* call(readSystemStatus, trackingPermission)
    : yield* call(readStoredChoice);
  yield* put(request.resolve(status));
}

const readSystemStatus = (system: TrackingPermission) =>
  system.status().catch((error: unknown): TrackingStatus => {
    log.error('privacy//onInitialize/error', error);
    return 'unavailable';
  });

const readStoredChoice = () =>
  getItemorDefault<TrackingStatus>(ANDROID_CONSENT_STATUS_KEY, 'not-determined').catch(
    (error: unknown): TrackingStatus => {
      log.error('privacy//onInitialize/getItem/error', error);
      return 'not-determined';
    },
  );

function* onRequestConsent(request: ActionOf<typeof requestConsent>) {
  if (!trackingPermission) throw new Error('This phone has no tracking prompt');
  yield* put(request.resolve(yield* call(trackingPermission.ask)));
}

function* onSetAndroidConsentStatus(request: ActionOf<typeof setAndroidConsentStatus>) {
  yield* call(setItem, ANDROID_CONSENT_STATUS_KEY, request.status);
  yield* put(request.resolve(request.status));
}

function* updateAnalyticsCollection() {
  const status = yield* select(getTrackingStatus);
  if (status === 'not-determined') return;
  // Not awaited, so that the start of the app doesn't wait for it.
  externalServices.analytics
    .setEnabled(allowsTracking(status))
    .catch((error: unknown) => log.error('privacy//setEnabled/error', error));
}
