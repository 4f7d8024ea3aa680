import {device} from '@/platform/device';

/** The phone's system. In a browser, the system that the app imitates. */
export const IS_IOS = device.os === 'ios';
export const IS_ANDROID = device.os === 'android';
export const SUPPORTS_TEST_IDS = device.supportsTestIds;

export const APP_URL_SCHEME = 'tarvio://';
