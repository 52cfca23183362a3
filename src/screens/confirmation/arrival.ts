import { addPageOpenAnalytics } from '@/analytics/reports';
import { storedStatics } from '@/config/storedStatics';
import type { OrderConfirmParams } from '@/navigation/handOffs';
import { askForRating } from '@/platform/ratingPrompt';
import { checkPlaystoreUpdate } from '@/platform/vendors/storeUpdate';
import { refreshBalances } from '@/shopper/account';
import { cleanupCart } from '@/shopper/cart';
import { removeCartLines } from '@/shopper/cartLines';

async function appRate() {
  const statics = await storedStatics();
  await (statics?.playApiMode === 'update' ? checkPlaystoreUpdate() : askForRating());
}

/** Only the ordered lines leave. An order placed on the web shop tells none: it took the whole cart. */
export async function settleCart({ isBuyNow, cartItems }: OrderConfirmParams): Promise<void> {
  if (isBuyNow) return;
  await (cartItems?.length ? removeCartLines(cartItems) : cleanupCart());
}

/** What is done once, when the confirmation opens. Nobody waits for any of it. */
export function arrive(order: OrderConfirmParams): void {
  appRate().catch(() => undefined);
  addPageOpenAnalytics('OrderConfirm');
  refreshBalances();
  // Server content can open this route too, without any order.
  if (order.orderTitle) settleCart(order).catch(() => undefined);
}
