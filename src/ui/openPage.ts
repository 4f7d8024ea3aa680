import {inAppBrowser} from '@/platform/browser';
import {links} from '@/platform/links';

/** Shows a page of somebody else over the app or, on phones that can't, beside it. Rejects what cannot be opened. */
export const openPage = async (url: string) =>
  (await inAppBrowser.hasInAppBrowser()) ? inAppBrowser.openInAppBrowser(url) : links.openUrl(url);
