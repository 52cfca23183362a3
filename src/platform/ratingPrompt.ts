import * as StoreReview from 'expo-store-review';

/** The store's own question over the app, in release builds. Whether it shows is the store's choice; nothing else opens instead. */
export async function askForRating(): Promise<void> {
  if (!__DEV__ && (await StoreReview.isAvailableAsync())) await StoreReview.requestReview();
}
