import {PixelRatio} from 'react-native';

/**
 * The URL at which the image service provides a photo in the size for a layout width. URLs that
 * already contain a width stay unchanged, and so do files on this device.
 */
export function getResizeImage(url: string, layoutSize?: number): string;
export function getResizeImage<Missing extends null | undefined>(
  url: string | Missing,
  layoutSize?: number,
): string | Missing;
export function getResizeImage(url?: string | null, layoutSize?: number) {
  if (!url || HAS_WIDTH.test(url) || IS_ON_DEVICE.test(url)) return url;
  const host = url.split('/')[2] ?? '';
  const resizableUrl = url.replace(host, RESIZING_HOSTS.get(host) ?? host);
  return `${resizableUrl}${url.includes('?') ? '&' : '?'}width=${widthFor(layoutSize)}`;
}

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
