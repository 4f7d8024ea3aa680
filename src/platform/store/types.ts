export interface AppStore {
  askReview: () => Promise<void>;
  storeHasNewerVersion: () => Promise<boolean>;
}
