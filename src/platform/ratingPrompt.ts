import * as StoreReview from 'expo-store-review';

/** Asks for a rating with the app store's own prompt, in release builds only. The store decides whether it appears. */
export async function askForRating(): Promise<void> {
  if (!__DEV__ && (await StoreReview.isAvailableAsync())) await StoreReview.requestReview();
}
