import {openTab} from '../links/openTab';
import type {InAppBrowser} from './types';

export const inAppBrowser: InAppBrowser = {
  hasInAppBrowser: async () => true,
  async openInAppBrowser(url) {
    // A script would run with the rights of the app.
    if (!/^https?:/i.test(url)) throw new Error('This address cannot be opened');
    await closing(openTab(url));
  },
};

/** No event tells of it. */
const closing = (tab: Window) =>
  new Promise<void>((resolve) => {
    const timer = setInterval(() => {
      if (!tab.closed) return;
      clearInterval(timer);
      resolve();
    }, 250);
  });
