import type {Unsubscribe} from '../unsubscribe';

export interface Links {
  /** Rejects a URL that cannot be opened. */
  openUrl: (url: string) => Promise<void>;
  canOpenUrl: (url: string) => Promise<boolean>;
  /** The link that opened the app. */
  initialUrl: () => Promise<string | null>;
  /** Calls `listener` with links that are opened while the app is running. */
  onUrl: (listener: (url: string) => void) => Unsubscribe;
  openAppSettings: () => Promise<void>;
}
