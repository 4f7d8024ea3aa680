import type {ReactElement} from 'react';

export type PageRequest = {
  url: string;
  /** False for a frame inside the page. Android doesn't tell. */
  isTopFrame?: boolean;
};

export type WebPageProps = {
  url: string;
  /** Sent with the first request; when they change, the page is loaded anew. A browser's frame cannot send them. */
  headers?: Readonly<Record<string, string>>;
  /** Asked before anything is loaded; false keeps it from loading. A browser's frame asks only for links that its page posts. */
  allows?: (request: PageRequest) => boolean;
  debuggable?: boolean;
  /** Covers the page until there is something to see. */
  loading: ReactElement;
  /** Covers a page that could not be loaded. A browser's frame can tell only that there is no connection. */
  failure: ReactElement;
};
