export type TrackingStatus = 'not-determined' | 'authorized' | 'denied' | 'unavailable';

/** Undefined: this phone has no prompt of its own, the app asks by itself. */
export interface SystemTracking {
  systemTracking: () => Promise<TrackingStatus | undefined>;
  askSystemTracking: () => Promise<TrackingStatus | undefined>;
}
