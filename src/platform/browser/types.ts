export interface InAppBrowser {
  hasInAppBrowser(): Promise<boolean>;
  /** Resolves when the traveller returns to the app. */
  openInAppBrowser(url: string): Promise<void>;
}
