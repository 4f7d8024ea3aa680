export interface Device {
  /** The phone system. In a browser the app takes the part of one. */
  os: 'ios' | 'android';
  /** Whether test tools find a view by its `testID`. Android's know labels only. */
  knowsTestIds: boolean;
  /** Where our own backend is: it served the page, or the phone's code while we develop. Other builds name it. */
  backendUrl: string | undefined;
  /** The phone's region setting, such as "NL". */
  country: () => string | undefined;
  /** The candidate that fits the phone's preferred languages best. */
  bestLanguage: <Code extends string>(candidates: readonly Code[]) => Code | undefined;
  /** Hands the app's language to the system, where the system keeps one for each app. */
  setSystemLanguage: (code: string) => Promise<void>;
  /** Browsers read a page aloud, break its words and offer to translate it by this. */
  nameShownLanguage: (code: string) => void;
  appVersion: () => string;
  applicationId: () => string;
}
