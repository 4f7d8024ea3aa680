import {device} from '@/platform/device';

/** The phone system; in a browser the one that the app takes the part of. */
export const IS_IOS = device.os === 'ios';
export const IS_ANDROID = device.os === 'android';
export const KNOWS_TEST_IDS = device.knowsTestIds;

export const APP_URL_SCHEME = 'tarvio://';
