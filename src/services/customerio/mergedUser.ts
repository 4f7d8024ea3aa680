import {create} from 'zustand';

/** The account that an anonymous user has last become. It changes with each sign-in, also to the same. */
export const useMergedUser = create<{userId?: string}>(() => ({}));
