import {checkForUpdate} from 'expo-in-app-updates';
import {isAvailableAsync, requestReview} from 'expo-store-review';
import type {AppStore} from './types';

export const appStore: AppStore = {
  async askReview() {
    if (await isAvailableAsync()) await requestReview();
  },
  storeHasNewerVersion: async () => (await checkForUpdate()).updateAvailable,
};
