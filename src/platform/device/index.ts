import {applicationId, nativeApplicationVersion} from 'expo-application';
import {NativeModules, Platform, Settings} from 'react-native';
import {bestLanguage, country} from './languages';
import type {Device} from './types';

const os = Platform.OS === 'ios' ? 'ios' : 'android';

export const device: Device = {
  os,
  knowsTestIds: os === 'ios',
  backendUrl: process.env.EXPO_PUBLIC_BACKEND_URL ?? (__DEV__ ? readCodeOrigin() : undefined),
  country,
  bestLanguage,
  async setSystemLanguage(code) {
    if (os === 'ios') Settings.set({AppleLanguages: [code]});
  },
  nameShownLanguage: () => {},
  appVersion: () => nativeApplicationVersion ?? '',
  applicationId: () => applicationId ?? '',
};

/** In development, the server that delivers the code is also the backend. */
function readCodeOrigin(): string | undefined {
  const {scriptURL} = NativeModules.SourceCode.getConstants();
  return /^https?:\/\/[^/]+/.exec(scriptURL)?.[0];
}
