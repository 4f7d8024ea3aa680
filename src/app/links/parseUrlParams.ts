import {safeDecodeURIComponent} from '@/core/safeDecodeURIComponent';

/** The query parameters of a link. If a name occurs twice, the last value wins. */
export const parseUrlParams = (text: string): Partial<Record<string, string>> =>
  Object.fromEntries(
    // "=" is optional, or a long text without "=" would be searched again from each of its "&".
    [...text.matchAll(/[?&]([^=#]+)(?:=([^&#]*))?/g)]
      .filter(([, , value]) => value !== undefined)
      .map(([, key, value]) => [key, safeDecodeURIComponent(value)]),
  );
