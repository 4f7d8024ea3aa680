import {inAppBrowser} from '@/platform/browser';
import {links} from '@/platform/links';

/**
 * Opens an external page in the app or, if the phone can't, in the browser. Rejects on failure. A
 * double press opens it once.
 */
export async function openPage(url: string) {
  const isRepeated = url === last.url && Date.now() - last.at < DOUBLE_PRESS_MS;
  last = {url, at: Date.now()};
  if (isRepeated) return;
  if (await inAppBrowser.hasInAppBrowser()) await inAppBrowser.openInAppBrowser(url);
  else await links.openUrl(url);
}

const DOUBLE_PRESS_MS = 500;
let last = {url: '', at: 0};
