/*
 * Reports a cart to the analytics services when it is viewed and when it goes to the checkout.
 * Both reports end in `report`, which gives the same name and values to the engagement tracker and
 * to the generic Google event; the view is also sent as a Firebase shop event. Nothing is kept
 * between calls.
 */
import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { engagement } from '@/platform/vendors/engagement';
import { firebaseAnalytics } from '@/platform/vendors/firebaseAnalytics';
import type { CartItem } from '@/records';
import { amountOf, sum } from './lineValues';

const GIFT_WRAP_PRODUCT = '31471233106010';

function report(name: string, values: Record<string, unknown>): void {
  quietly(() => engagement.track(name, values));
  sendGenericEvent([GOOGLE_EVENT], name, values);
}

export function setupViewCartEvent(lines: CartItem[], isBuyNow?: boolean): void {
  // The fraction is dropped once, after adding up, but for each item separately below. Two pieces
  // at 99.5 give the value 199, while the item's price is 99.
  const value = Math.trunc(sum(lines, ({ price, quantity }) => amountOf(price) * quantity));
  const items = lines.map(({ id, title, price }) => ({ item_id: id, item_name: title, price: Math.trunc(amountOf(price)) }));
  quietly(() => firebaseAnalytics.shopEvent('view_cart', { value, currency: 'INR', items }));
  // Only an explicit `false` counts as the cart: without `isBuyNow` the event is `ViewBuyNow`.
  report(isBuyNow === false ? 'ViewCart' : 'ViewBuyNow', {
    items: lines.map(({ title }) => title),
    ids: lines.map(({ id }) => id),
    images: lines.map(({ image_url }) => image_url),
    prices: lines.map(({ price }) => price),
    originalPrices: lines.map(({ compare_at_price }) => compare_at_price),
    quantities: lines.map(({ quantity }) => quantity),
    variants: lines.map(({ variant }) => variant?.id ?? ''),
    page: 'Cart page',
  });
}

/** Reports that the shopper goes to the checkout with these lines. Leave out the referral gift. */
export function reportCartCreated(page: string, lines: CartItem[], membershipAdded = false): void {
  // The wrap is added once, however many lines have one.
  const contentIds = [...lines.map(({ id }) => id), ...(lines.some(({ _giftWrap }) => _giftWrap) ? [GIFT_WRAP_PRODUCT] : [])];
  report('CartCreated', { page, contentIds, ...(membershipAdded && { membershipAdded: 'true' }) });
}
