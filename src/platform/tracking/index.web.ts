import type {SystemTracking} from './types';

/** Browsers leave the question to the page. */
export const systemTracking: SystemTracking | undefined = undefined;
