import { addPageOpenAnalytics } from '@/analytics/reports';
import { storedStatics } from '@/config/storedStatics';
import { askForRating } from '@/platform/ratingPrompt';
import { checkPlaystoreUpdate } from '@/platform/vendors/storeUpdate';
import { refreshBalances } from '@/shopper/account';

async function appRate() {
  const statics = await storedStatics();
  await (statics?.playApiMode === 'update' ? checkPlaystoreUpdate() : askForRating());
}

/** Called once, when the confirmation opens. All of it runs in the background. */
export function arrive(): void {
  appRate().catch(() => undefined);
  addPageOpenAnalytics('OrderConfirm');
  refreshBalances();
}
