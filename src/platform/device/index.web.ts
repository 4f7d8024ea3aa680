import Constants from 'expo-constants';
import {bestLanguage, country} from './languages';
import type {Device} from './types';

declare global {
  interface Window {
    /** Chosen when the server starts, so they come in the page and not in the bundle. */
    startSettings?: {os?: Device['os']};
  }
}

export const device: Device = {
  os: window.startSettings?.os ?? 'android',
  supportsTestIds: true,
  backendUrl: location.origin,
  country,
  bestLanguage,
  setSystemLanguage: async () => {},
  setPageLanguage(code) {
    document.documentElement.lang = code;
  },
  appVersion: () => Constants.expoConfig?.version ?? '',
  applicationId: () => Constants.expoConfig?.slug ?? '',
};
