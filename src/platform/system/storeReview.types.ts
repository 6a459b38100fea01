/** The store's own prompt to review the app. */
export type StoreReview = {
  isAvailable(): Promise<boolean>;
  request(): Promise<void>;
};
