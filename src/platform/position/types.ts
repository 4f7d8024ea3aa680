import type {Stop} from '../stop';

/** Denied may be asked again, blocked only in the phone's settings. */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';
export type Fix = {latitude: number; longitude: number};

export interface Position {
  permission(): Promise<Permission>;
  askPermission(): Promise<Permission>;
  current(): Promise<Fix>;
  watch(
    onFix: (fix: Fix) => void,
    onError?: (error: unknown) => void,
    options?: {everyMetres?: number},
  ): Stop;
}
