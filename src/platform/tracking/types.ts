export type TrackingStatus = 'not-determined' | 'authorized' | 'denied' | 'unavailable';

/** A phone that keeps the choice by itself, with a prompt of its own. */
export interface SystemTracking {
  status: () => Promise<TrackingStatus>;
  ask: () => Promise<TrackingStatus>;
}
