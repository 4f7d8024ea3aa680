export interface InAppBrowser {
  hasInAppBrowser(): Promise<boolean>;
  /** Settles when the traveller is back. */
  openInAppBrowser(url: string): Promise<void>;
}
