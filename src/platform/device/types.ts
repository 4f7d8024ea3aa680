export interface Device {
  /** The phone's system. In a browser, the system that the app imitates. */
  os: 'ios' | 'android';
  /** Whether test tools can find a view by its `testID`. On Android they need its label. */
  supportsTestIds: boolean;
  /**
   * URL of our own backend. In browsers and in development, this is the server that delivered the
   * app. Other builds set it in their build settings.
   */
  backendUrl: string | undefined;
  /** The phone's region setting, such as "NL". */
  country: () => string | undefined;
  /** The candidate that fits the phone's preferred languages best. */
  bestLanguage: <Code extends string>(candidates: readonly Code[]) => Code | undefined;
  /** On iOS, also sets the app's language in the system's settings. Does nothing elsewhere. */
  setSystemLanguage: (code: string) => Promise<void>;
  /** Tells browsers the page's language, for screen readers, hyphenation and translation. */
  setPageLanguage: (code: string) => void;
  appVersion: () => string;
  applicationId: () => string;
}
