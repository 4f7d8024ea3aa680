import {call, put} from 'typed-redux-saga';
import {log} from '@/core/log';
import {getItemorDefault} from '@/core/storage';
import type {ActionOf} from '@/core/store/actions';
import {takeLatestRequest} from '@/core/store/workflows';
import {tracking} from '@/platform/tracking';
import type {TrackingStatus} from '@/platform/tracking/types';
import {ANDROID_CONSENT_STATUS_KEY, initialize} from './privacySlice';

export function* privacyWorkflow() {
  yield* takeLatestRequest(initialize, onInitialize);
}

function* onInitialize(request: ActionOf<typeof initialize>) {
  const status = (yield* call(readSystemStatus)) ?? (yield* call(readStoredChoice));
  yield* put(request.resolve(status));
}

const readSystemStatus = () =>
  tracking.systemTracking().catch((error: unknown): TrackingStatus => {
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
