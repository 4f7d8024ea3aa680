import {get, isProductionBuild} from '@/core/configRegistry';
import {log} from '@/core/log';
import {externalServices} from '@/platform/externalServices';
import type {TrackingStatus} from '@/platform/tracking/types';
import {allowsTracking} from './privacy/privacySlice';

export const KochavaTrackingKeys = {LOGIN: 'login', REGISTER: 'register'} as const;
type AttributionEvent = (typeof KochavaTrackingKeys)[keyof typeof KochavaTrackingKeys];

const appIds = {
  androidId: get('KOCHAVA_ANDROID_APP_GUID'),
  iosId: get('KOCHAVA_IOS_APP_GUID'),
};
/** Only production builds with an app id report which campaign brought a traveller to the app. */
const isEnabled = isProductionBuild() && !!(appIds.androidId || appIds.iosId);

export function startAttribution() {
  if (isEnabled) sendInBackground(externalServices.attribution.start(appIds));
}

/** Doesn't wait for the service. Errors are only logged. */
export function trackKochavaEvent(name: AttributionEvent, trackingStatus: TrackingStatus) {
  if (isEnabled && canTrackWithKochava(trackingStatus))
    sendInBackground(externalServices.attribution.send(name));
}

const canTrackWithKochava = allowsTracking;

const sendInBackground = (request: Promise<void>) =>
  void request.catch((error: unknown) => log.error('attribution', error));
