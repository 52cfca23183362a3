/*
 * Turns what happens on the product page into analytics events: opening, scrolling, adding to the
 * cart or removing from it, asking for a notice, and the time spent. Shared helpers fix the
 * destinations and the product fields, and single events go to further services where those take a
 * different shape. Nothing is stored here; the state or item passed in supplies the values.
 */
import { FB_EVENT, GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addButtonAction, addPageOpenAnalytics, fbLogContentView, firebaseLogViewItem, reportTwice } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import type { CartItem, ProductMini } from '@/records';
import { isGold, type PageState, type Purchase } from './page';

type Token = string | null | undefined;

/**
 * The result is dropped, so callers can't wait for the sending.
 */
export const report = (name: string, values: Record<string, unknown>): void => void sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, values);

export const reportOnProduct = (name: string, { id, title }: ProductMini, more?: object): void => report(name, { product_id: id, title, ...more });

/**
 * The word becomes part of event names such as GoldPDPUserScroll, so changing it renames events.
 */
export const metalOf = (state: PageState) => (isGold(state) ? 'Gold' : 'Silver');

export const reportDepth = (state: PageState, percent: number): void =>
  reportOnProduct(`${metalOf(state)}PDPUserScroll`, state.product, { scroll_percentage: percent.toFixed(2) });

/** Reports the first variant, whichever the page starts with. */
export function triggerInitialEvents({ product: { id, title }, details }: PageState, attribution_token: Token): void {
  const first = details.variants?.[0];
  // A product without variants is still reported, with an empty sku and a price of 0. An
  // unreadable price becomes 0 as well.
  const [sku, price] = [first?.sku ?? '', Number(first?.price) || 0];
  const values = { id, display_title: title, sku };
  retail.productPageView({ sku, product_id: id, attribution_token });
  if (sku.startsWith('GD')) sendGenericEvent([FB_EVENT, MO_ENGAGE_EVENT], 'GoldProductPageView', values);
  addPageOpenAnalytics('ProductPage', values);
  firebaseLogViewItem({ price, item_id: id, item_name: title });
  fbLogContentView(id, price);
  reportTwice('ProductPageview', { ...values, variant_id: first?.id ?? 'NA' });
}

export function addCartEvent(state: PageState, isBuyNow: boolean, { mto }: Purchase, attribution_token: Token): void {
  const { product, variant } = state;
  const sold = { sku: variant.sku ?? 'NA', variant_id: variant.id ?? 'NA', currency: 'inr', actions: 'add' };
  const values = { id: product.id, name: product.title, ...sold, price: product.price, page: 'ProductPage' };
  retail.addToCart({ sku: sold.sku, product_id: product.id, quantity: 1, attribution_token });
  if (sold.sku.startsWith('GD')) sendGenericEvent([FB_EVENT], 'GoldAdd2Cart', values);
  report(`${metalOf(state)}PDP${isBuyNow ? 'BuyNow' : 'AddTocart'}`, values);
  // `sold` is spread after `mto`, so its sku, variant and currency win over fields of the same
  // name. The price here is the variant's, whereas `values` carries the product's.
  if (mto) report('MtoBuyNow', { ...mto, product_id: product.id, ...sold, price: variant.price });
  report(isBuyNow ? 'BuyNow' : 'AddToCart', values);
  sendGenericEvent([GOOGLE_EVENT], 'AddToCart', values);
}

export function reportRemoval({ id, title, variant, price, compare_at_price, quantity }: CartItem): void {
  const piece = { id, name: title, sku: variant?.sku ?? 'NA', variant_id: variant?.id ?? 'NA', currency: 'inr' };
  // Reports the quantity that is left, so the item must be passed as it was before the removal: 3
  // is sent as 2.
  report('RemoveFromCart', { ...piece, price, originalPrice: compare_at_price, actions: 'remove', quantity: quantity - 1, page: 'Cart page' });
}

export function reportNotifyMe({ id, title }: ProductMini): void {
  report('NotifyMe', { id });
  addButtonAction('out_of_stock', 'product_page', { name: title });
}

export function reportTimeOnPage(product: Partial<ProductMini>, duration_ms: number): void {
  // Anything but 'gold' is named Silver, even a missing type, which the values then give as
  // 'unknown'. Seconds are rounded: 2,499 ms count as 2 and 2,500 ms as 3.
  report(`${product.jewellery_type === 'gold' ? 'Gold' : 'Silver'}ProductPageSessionDuration`, {
    product_id: product.id,
    title: product.title,
    duration_ms,
    duration_seconds: Math.round(duration_ms / 1000),
    jewellery_type: product.jewellery_type || 'unknown',
  });
}
