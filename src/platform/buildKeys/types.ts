/** Secret build settings. Undefined in browsers, where everybody can read the app's code. */
export interface BuildKeys {
  bexora: string | undefined;
}
