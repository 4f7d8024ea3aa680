import type {Stop} from '../stop';

/** Denied may be asked again, blocked only in the phone's settings. */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';
export type Fix = {latitude: number; longitude: number};

export interface Position {
  /** Asks nobody. */
  permission: () => Promise<Permission>;
  /** Shows the system's prompt where it still may. */
  askPermission: () => Promise<Permission>;
  /** Where there is no reception it may take minutes, or never come: don't let anybody wait for it. */
  current: () => Promise<Fix>;
  /** An error ends nothing: fixes may follow. */
  watch: (
    onFix: (fix: Fix) => void,
    onError?: (error: unknown) => void,
    options?: {everyMetres?: number},
  ) => Stop;
}
