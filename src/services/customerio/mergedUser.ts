import {create} from 'zustand';

/** The account into which an anonymous user was last merged. Each merge notifies subscribers. */
export const useMergedUser = create<{userId?: string}>(() => ({}));
