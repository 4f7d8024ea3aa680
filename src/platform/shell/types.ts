export interface Shell {
  /** Fades the picture away that shows while the app loads. */
  hideSplash: () => void;
  /** "Default" is the icon that the app came with. */
  appIcon: {get: () => Promise<string>; set: (name: string) => Promise<void>};
}

/** Called once at start: lets the `ios:` or `android:` classes apply where no system does it. */
export type PlayPhoneSystem = () => void;
