import type {AppStore} from './types';

/** Web pages aren't in a store, so they have no updates and no reviews. */
export const appStore: AppStore = {
  askReview: async () => {},
  storeHasNewerVersion: async () => false,
};
