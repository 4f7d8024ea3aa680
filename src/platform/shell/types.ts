export interface Shell {
  hideSplash: () => void;
  /** "Default" is the normal icon. On Android, `set` waits until the traveller leaves the app. */
  appIcon: {get: () => Promise<string>; set: (name: string) => Promise<void>};
}

/**
 * Called once at the start. In browsers, turns on the `ios:` or `android:` classes, lets the back
 * button close modals, and ignores the second press of a double press if the screen has changed in
 * between. Does nothing on phones.
 */
export type ImitatePhoneSystem = () => void;
