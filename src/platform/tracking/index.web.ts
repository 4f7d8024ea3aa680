import type {SystemTracking} from './types';

/** Browsers have no such prompt, so the app shows its own. */
export const systemTracking: SystemTracking | undefined = undefined;
