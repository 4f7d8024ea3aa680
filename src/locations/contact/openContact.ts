import {log} from '@/core/log';
import {links} from '@/platform/links';

/** Hosts enter the URL themselves. Schemes other than http(s) could run code or start apps. */
export function openWebsite(website: string) {
  const url = website.trim();
  if (/^https?:\/\//i.test(url)) open(url);
  else log.warn(FAILURE_MESSAGE, 'This is not the URL of a web page');
}

export const writeEmail = (address: string) => open(`mailto:${address.trim()}`);

/** Before iOS 17, iPhones can't dial numbers with spaces. */
export const callPhone = (number: string) => open(`tel:${number.replace(/\s/g, '')}`);

const open = (url: string) =>
  void links.openUrl(url).then(
    () => log.info('success'),
    (error: unknown) => log.warn(FAILURE_MESSAGE, error),
  );

const FAILURE_MESSAGE = 'error from linking';
