import {applicationId, nativeApplicationVersion} from 'expo-application';
import {NativeModules, Platform, Settings} from 'react-native';
import {bestLanguage, country} from './languages';
import type {Device} from './types';

const os = Platform.OS === 'ios' ? 'ios' : 'android';

export const device: Device = {
  os,
  supportsTestIds: os === 'ios',
  backendUrl: process.env.EXPO_PUBLIC_BACKEND_URL ?? (__DEV__ ? getDevServerUrl() : undefined),
  country,
  bestLanguage,
  async setSystemLanguage(code) {
    if (os === 'ios') Settings.set({AppleLanguages: [code]});
  },
  setPageLanguage: () => {},
  appVersion: () => nativeApplicationVersion ?? '',
  applicationId: () => applicationId ?? '',
};

/** In development, the server that delivers the code is also the backend. */
function getDevServerUrl(): string | undefined {
  const {scriptURL} = NativeModules.SourceCode.getConstants();
  return /^https?:\/\/[^/]+/.exec(scriptURL)?.[0];
}
