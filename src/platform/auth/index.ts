import type {LoadAuth} from './types';

/** The kit behind it is large and the first screen shows without it, so it is a piece of its own. */
export const loadAuth: LoadAuth = async () => (await import('./kit')).auth;
