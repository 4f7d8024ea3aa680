import {Platform} from 'react-native';
import {getCustomTabsSupportingBrowsersAsync, openBrowserAsync} from 'expo-web-browser';
import {onForeground} from '../onForeground';
import type {InAppBrowser} from './types';

export const inAppBrowser: InAppBrowser = {
  async hasInAppBrowser() {
    if (Platform.OS === 'ios') return true;
    const {browserPackages} = await getCustomTabsSupportingBrowsersAsync();
    return browserPackages.length > 0;
  },
  async openInAppBrowser(url) {
    const open = () => openBrowserAsync(url, {showTitle: true, enableBarCollapsing: true});
    // On Android the promise resolves as soon as the browser opens.
    await (Platform.OS === 'ios' ? open() : waitForReturn(open));
  },
};

/** Waits until the app comes to the front again. */
const waitForReturn = (leave: () => Promise<unknown>) =>
  new Promise<void>((resolve, reject) => {
    const unsubscribe = onForeground(() => {
      unsubscribe();
      resolve();
    });
    leave().catch((error: Error) => {
      unsubscribe();
      reject(error);
    });
  });
