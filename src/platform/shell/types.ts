export interface Shell {
  /** Fades the picture away that shows while the app loads. */
  hideSplash: () => void;
  /** "Default" is the icon that the app came with. Android changes it when the traveller leaves the app. */
  appIcon: {get: () => Promise<string>; set: (name: string) => Promise<void>};
}

/**
 * Called once at start, for browsers: lets the `ios:` or `android:` classes apply, and drops the
 * second press of a double one where a screen has just left.
 */
export type PlayPhoneSystem = () => void;
