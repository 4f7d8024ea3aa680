import {isProductionBuild} from '@/core/configRegistry';
import {log} from '@/core/log';
import {outside} from '@/platform/outside';
import type {TrackingStatus} from '@/platform/tracking/types';
import {allowsTracking} from './privacy/privacySlice';

export const KochavaTrackingKeys = {LOGIN: 'login', REGISTER: 'register'} as const;
type AttributionEvent = (typeof KochavaTrackingKeys)[keyof typeof KochavaTrackingKeys];

const appIds = {
  androidId: process.env.EXPO_PUBLIC_KOCHAVA_ANDROID_APP_GUID,
  iosId: process.env.EXPO_PUBLIC_KOCHAVA_IOS_APP_GUID,
};
/** Only production builds tell which campaign brought their travellers, and only with an app id to tell it under. */
const isInUse = isProductionBuild() && !!(appIds.androidId || appIds.iosId);

export function startAttribution() {
  if (isInUse) quietly(outside.attribution.start(appIds));
}

/** Nobody waits for it: what the traveller does goes on. */
export function trackKochavaEvent(name: AttributionEvent, trackingStatus: TrackingStatus) {
  if (isInUse && canTrackWithKochava(trackingStatus)) quietly(outside.attribution.send(name));
}

export const canTrackWithKochava = allowsTracking;

const quietly = (sending: Promise<void>) =>
  void sending.catch((error: unknown) => log.error('attribution', error));
