import type {LoadAuth} from './types';

/** Loaded separately, because the library is large and the first screen doesn't need it. */
export const loadAuth: LoadAuth = async () => (await import('./auth')).auth;
