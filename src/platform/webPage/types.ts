import type {ReactElement} from 'react';

export type PageRequest = {
  url: string;
  /** False for a frame inside the page. Android doesn't tell. */
  isTopFrame?: boolean;
};

export type WebPageProps = {
  url: string;
  /** Sent with the first request. The page reloads when they change. Not sent in browsers. */
  headers?: Readonly<Record<string, string>>;
  /**
   * Called before the page or a frame inside it loads a URL. Returning false prevents that. In
   * browsers it is only called for links that the page posts to the app.
   */
  onShouldStartLoadWithRequest?: (request: PageRequest) => boolean;
  debuggable?: boolean;
  /** Covers the page until there is something to see. */
  loading: ReactElement;
  /**
   * Shown if the page can't be loaded. In browsers, only if there is no connection. `retry` loads
   * `url` again, even if a later page has failed. So no form is sent twice.
   */
  renderFailure: (retry: () => void) => ReactElement;
};
