export type WebPageProps = {
  url: string;
  /** A browser frame cannot send them. */
  headers?: Record<string, string>;
  /** Asked before each page; false keeps the page from loading. A browser frame cannot ask. */
  allows?: (url: string) => boolean;
  debuggable?: boolean;
  /** Runs in the page once it has loaded. */
  script?: string;
};
