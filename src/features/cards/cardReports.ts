/*
 * Turns what shoppers do with product cards into analytics events. The functions keep no state and
 * return nothing; each builds its values from the product or cart line and the card's props, then
 * sends them to one or more services. Props that are missing leave out a value or a whole event.
 */
import { FB_EVENT, GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent, wholeNumber } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { addButtonAction } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import { engagement } from '@/platform/vendors/engagement';
import { firebaseAnalytics } from '@/platform/vendors/firebaseAnalytics';
import type { CartItem, Id, ProductMini, Variant } from '@/records';
import type { CardContextProps } from './cardProps';

const EVERYWHERE = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

export function reportPress(
  product: ProductMini,
  { collectionId, collectionName, sectionIndex, sectionName = '', pageName = '' }: CardContextProps,
): void {
  const { id, title, price } = product;
  // The list event needs a collection to name, so cards outside one skip it.
  if (collectionId) {
    const items = [{ price: wholeNumber(price), item_id: id, item_name: title }];
    quietly(() => firebaseAnalytics.listEvent('select_item', { item_list_id: String(collectionId), item_list_name: collectionName || '', items }));
  }
  // Compared with undefined and null rather than tested for truth, since the first section has
  // index 0 and must be reported too.
  if (sectionIndex !== undefined && sectionIndex !== null) {
    sendGenericEvent(EVERYWHERE, 'pageProductClick', { pageName, sectionIndex, sectionName, productId: id, title });
  }
}

export function reportAfterSell(id: Id, line: CartItem & { variant: Variant }): void {
  sendGenericEvent(EVERYWHERE, 'AfterSellBuyNow', { id, sku: line.variant.sku ?? '', title: line.title ?? '' });
}

export function reportNotice(id: Id): void {
  sendGenericEvent(EVERYWHERE, 'NotifyMe', { id });
}

/** `fastDelivery` adds the event for products that arrive soon. */
export function reportAdd(line: CartItem & { variant: Variant }, props: CardContextProps, fastDelivery: boolean): void {
  // One add can send several events. With the sku "GD101", `fastDelivery` true and a custom event,
  // it sends `GoldAdd2Cart`, `fastdelivery_atc`, the custom event and `AddToCart`, all with the
  // same values.
  const { id, title, price, variant } = line;
  const { page, collectionName, attributionToken, customA2CEvent } = props;
  // The fallback also covers an empty sku, and guarantees a string for `startsWith` below.
  const sku = variant.sku || 'NA';
  const values = {
    id,
    name: title,
    sku,
    variant_id: variant.id || 'NA',
    currency: 'inr',
    price,
    actions: 'add',
    ...(page && { page }),
    ...(collectionName && { collectionName }),
  };
  addButtonAction('add_cart', 'reel_page', { name: title, id });
  retail.addToCart({ sku, product_id: id, quantity: 1, attribution_token: attributionToken });
  if (sku.startsWith('GD')) sendGenericEvent([FB_EVENT], 'GoldAdd2Cart', values);
  if (fastDelivery) sendGenericEvent(EVERYWHERE, 'fastdelivery_atc', values);
  if (customA2CEvent) sendGenericEvent(EVERYWHERE, customA2CEvent, values);
  sendGenericEvent([GOOGLE_EVENT], 'AddToCart', values);
  quietly(() => engagement.track('AddToCart', values));
}
