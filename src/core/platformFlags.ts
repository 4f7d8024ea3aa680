import {device} from '@/platform/device';

/** The phone's system. In a browser, the system that the app imitates. */
export const IS_IOS = device.os === 'ios';
export const IS_ANDROID = device.os === 'android';
export const KNOWS_TEST_IDS = device.knowsTestIds;

export const APP_URL_SCHEME = 'tarvio://';
