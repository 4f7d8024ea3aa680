export type TrackingStatus = 'not-determined' | 'authorized' | 'denied' | 'unavailable';

/** The tracking permission of iPhones. The system asks for it and remembers the answer. */
export interface TrackingPermission {
  status: () => Promise<TrackingStatus>;
  ask: () => Promise<TrackingStatus>;
}
