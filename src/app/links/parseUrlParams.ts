import {decodeText} from '@/core/decodeText';

/** The values that a link carries behind "?" and "&", by their names. The last of a name wins. */
export const parseUrlParams = (text: string): Partial<Record<string, string>> =>
  Object.fromEntries(
    [...text.matchAll(/[?&]([^=#]+)=([^&#]*)/g)].map(([, key, value]) => [key, decodeText(value)]),
  );
