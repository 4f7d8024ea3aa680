import type {InAppBrowser} from './types';

export const inAppBrowser: InAppBrowser = {
  hasInAppBrowser: async () => true,
  async openInAppBrowser(url) {
    // A script would run with the rights of the app.
    if (!/^https?:/i.test(url)) throw new Error('This address cannot be opened');
    const tab = window.open(url);
    if (!tab) throw new Error('The browser blocked a new tab');
    // The other page must not be able to steer this one.
    tab.opener = null;
    await closing(tab);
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
