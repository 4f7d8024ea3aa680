import type {AppStore} from './types';

/** No store stands behind a page: it is always the newest, and nobody reviews it. */
export const appStore: AppStore = {
  askReview: async () => {},
  storeHasNewerVersion: async () => false,
};
