import type {TrackingPermission} from './types';

/** Browsers have no such prompt, so the app shows its own. */
export const trackingPermission: TrackingPermission | undefined = undefined;
