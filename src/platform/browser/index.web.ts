import {openTab} from '../links/openTab';
import type {InAppBrowser} from './types';

export const inAppBrowser: InAppBrowser = {
  hasInAppBrowser: async () => true,
  async openInAppBrowser(url) {
    // A `javascript:` URL would run with the app's permissions.
    if (!/^https?:/i.test(url)) throw new Error('This URL cannot be opened');
    await waitForClose(openTab(url));
  },
};

/** Polls, because browsers have no event for a closed tab. */
const waitForClose = (tab: Window) =>
  new Promise<void>((resolve) => {
    const timer = setInterval(() => {
      if (!tab.closed) return;
      clearInterval(timer);
      resolve();
    }, 250);
  });
