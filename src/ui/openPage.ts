import {inAppBrowser} from '@/platform/browser';
import {links} from '@/platform/links';

/** Opens an external page in the app or, if the phone can't, in the browser. Rejects on failure. */
export const openPage = async (url: string) =>
  (await inAppBrowser.hasInAppBrowser()) ? inAppBrowser.openInAppBrowser(url) : links.openUrl(url);
