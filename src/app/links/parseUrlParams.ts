import {safeDecodeURIComponent} from '@/core/safeDecodeURIComponent';

/** The query parameters of a link. If a name occurs twice, the last value wins. */
export const parseUrlParams = (text: string): Partial<Record<string, string>> =>
  Object.fromEntries(
    [...text.matchAll(/[?&]([^=#]+)=([^&#]*)/g)].map(([, key, value]) => [
      key,
      safeDecodeURIComponent(value),
    ]),
  );
