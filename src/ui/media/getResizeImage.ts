import {PixelRatio} from 'react-native';
import {get} from '@/core/configRegistry';

/**
 * The URL at which the image service provides a photo in the size for a layout width. URLs that
 * already contain a width keep it, and files on this device stay unchanged. URLs of old image servers
 * are replaced here, so records can be stored as services send them.
 */
export function getResizeImage(url: string, layoutSize?: number): string;
export function getResizeImage<Missing extends null | undefined>(
  url: string | Missing,
  layoutSize?: number,
): string | Missing;
export function getResizeImage(originalUrl?: string | null, layoutSize?: number) {
  const url = originalUrl && replaceImageUrlDomain(originalUrl);
  if (!url || HAS_WIDTH.test(url) || IS_ON_DEVICE.test(url)) return url;
  const host = url.split('/')[2] ?? '';
  const resizableUrl = url.replace(host, RESIZING_HOSTS.get(host) ?? host);
  return `${resizableUrl}${url.includes('?') ? '&' : '?'}width=${widthFor(layoutSize)}`;
}

/**
 * API v1 still returns URLs of the old image server. Both servers are build settings. Only videos
 * need this function: `getResizeImage` calls it for photos.
 */
export const replaceImageUrlDomain = (url: string) => {
  const old = get('IMAGES_OLD_URL');
  const current = get('IMAGES_URL');
  return old && current ? url.replace(old, () => current) : url;
};

const HAS_WIDTH = /[?&]width=/;
const IS_ON_DEVICE = /^(file|content|blob|data):/i;

/** Old photos have URLs of hosts that can't resize. The values are the hosts that can. */
const RESIZING_HOSTS = new Map([
  ['images.acceptance.tarvio.example', 'pictures.acceptance.tarvio.example'],
  ['images.test.tarvio.example', 'pictures.acceptance.tarvio.example'],
  ['images.tarvio.example', 'pictures.tarvio.example'],
]);

/** The widths that the service keeps ready, in pixels. */
const WIDTHS = [1250, 710, 517, 293, 155];

/** The next smaller width: a photo that is slightly too small looks good and loads sooner. */
const widthFor = (layoutSize = 0) => {
  const pixels = PixelRatio.getPixelSizeForLayoutSize(layoutSize);
  return WIDTHS.find((width) => width < pixels) ?? 48;
};
