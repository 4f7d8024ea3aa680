import type {Unsubscribe} from '../unsubscribe';

/** "denied": the app may ask again. "blocked": only the phone's settings can change it. */
export type Permission = 'granted' | 'denied' | 'blocked' | 'unavailable';
export type Coordinates = {latitude: number; longitude: number};

export interface Position {
  /** Never shows a prompt. */
  permission: () => Promise<Permission>;
  /** Shows the system's prompt, if the system still allows that. */
  askPermission: () => Promise<Permission>;
  /** Without GPS reception it can take minutes or never settle, so don't make travellers wait. */
  current: () => Promise<Coordinates>;
  /** Goes on after an error: more positions may follow. */
  watch: (
    onPosition: (coordinates: Coordinates) => void,
    onError?: (error: unknown) => void,
    options?: {minDistanceInMetres?: number},
  ) => Unsubscribe;
}
