/*
 * Turns one named action of the shopper into the calls that each analytics service expects.
 * sendGenericEvent hands it to dispatch, which picks the services by tag: Firebase and then
 * AppsFlyer, next MoEngage, last Facebook. On the way some names are translated into Firebase's
 * shop events, with prices mostly cut to whole numbers. Calls wrapped in quietly neither delay nor
 * fail the rest, whereas an awaited Firebase call holds back what follows it.
 */
import { attribution } from '@/platform/vendors/attribution';
import { engagement } from '@/platform/vendors/engagement';
import { facebookEvents } from '@/platform/vendors/facebookEvents';
import { firebaseAnalytics } from '@/platform/vendors/firebaseAnalytics';
import { quietly } from './quietly';

/** Firebase Analytics and AppsFlyer, always together. */
export const GOOGLE_EVENT = 'GOOGLE_EVENT';
export const MO_ENGAGE_EVENT = 'MO_ENGAGE_EVENT';
export const FB_EVENT = 'FB_EVENT';

type Values = Record<string, unknown>;
type OrderLine = { product_id?: unknown; title?: unknown; price?: unknown };
type Order = { line_items?: OrderLine[] };

const currency = 'INR';

/** The whole number at the start of a price: 129 of "129.9". */
export const wholeNumber = (value: unknown) => parseInt(String(value), 10);

/**
 * A missing, empty or zero price becomes 0; without the fallback a missing one would be parsed to
 * NaN.
 */
const shopItem = (id: unknown, name: unknown, price: unknown) => ({ item_id: id, item_name: name, price: wholeNumber(price || 0) });

const oneItem = ({ id, name, price }: Values) => ({
  value: wholeNumber(price || 0),
  currency,
  items: [shopItem(id, name, price)],
});

const orderLines = (lines: OrderLine[]) => lines.map(({ product_id, title, price }) => shopItem(product_id, title, price));

/** Some of the checkout's events spell the price "discounedPrice". */
function beginCheckout({ discounedPrice, discountedPrice = discounedPrice }: Values, order?: Order) {
  // Without an order, items is left out of the event altogether rather than sent empty.
  const items = order?.line_items && orderLines(order.line_items);
  return firebaseAnalytics.shopEvent('begin_checkout', { value: wholeNumber(discountedPrice || 0), currency, ...(items && { items }) });
}

async function reportPurchase({ discountedPrice, line_items, payInfo, order_name }: Values) {
  const items = orderLines(line_items as OrderLine[]).map((item) => ({ ...item, item_brand: '', item_category: '' }));
  const step = { currency, value: wholeNumber(discountedPrice || 0), items };
  await firebaseAnalytics.shopEvent('add_shipping_info', step);
  // Only the number 1 counts as paid online; 0, for cash on delivery, skips this step.
  if (payInfo === 1) await firebaseAnalytics.shopEvent('add_payment_info', step);
  // A missing name leaves transaction_id out, as String(undefined) would send the text
  // "undefined".
  const order = order_name ? { transaction_id: String(order_name) } : {};
  await firebaseAnalytics.shopEvent('purchase', { value: wholeNumber(discountedPrice), currency, ...order, items });
}

/** Firebase has shop events of its own. Some of our events are sent as one of those too, or only as one of those. */
async function sendToFirebase(name: string, values: Values, order?: Order): Promise<void> {
  // Puts the uncut price over the whole one: for 129.5 the event's value is 129.5, while its item
  // says 129. The return keeps the plain AddToCart event from being sent as well.
  if (name === 'AddToCart') return firebaseAnalytics.shopEvent('add_to_cart', { ...oneItem(values), value: values.price });
  if (name === 'Purchase') return reportPurchase(values);
  if (name === 'RemoveFromCart') await firebaseAnalytics.shopEvent('remove_from_cart', oneItem(values));
  if (name === 'AddToWishlist') await firebaseAnalytics.shopEvent('add_to_wishlist', oneItem(values));
  // Not awaited, so a failing checkout event doesn't keep the plain one below from being sent.
  // quietly runs it at once, so it still goes first.
  if (name === 'BeginCheckout') quietly(() => beginCheckout(values, order));
  return firebaseAnalytics.event(name, values);
}

function sendToAttribution(name: string, values: Values): unknown {
  if (name === 'Purchase') return undefined;
  if (name !== 'AddToCart') return attribution.event(name, values);
  return attribution.event('af_add_to_cart', { af_content_id: values.id, af_currency: currency, price: Number(values.price) || 0 });
}

/**
 * Gives "A,B" for ['A', 'B'], and undefined for anything that isn't a list.
 */
const joined = (list: unknown) => (Array.isArray(list) ? list.join(',') : undefined);

const unlessEmpty = (values: Values) => (Object.keys(values).length ? values : undefined);

function sendToFacebook(name: string, values: Values) {
  if (name !== 'NonPartnershipPurchase') return facebookEvents.event(name, unlessEmpty(values));
  const { skus, contentIds, payInfo, order_name } = values;
  facebookEvents.event(name, { sku: joined(skus), contentIds: joined(contentIds), payInfo, order_name });
}

async function dispatch(tags: readonly string[], name: string, values: Values, order?: Order): Promise<void> {
  if (tags.includes(GOOGLE_EVENT)) {
    await sendToFirebase(name, values, order);
    quietly(() => sendToAttribution(name, values));
  }
  if (tags.includes(MO_ENGAGE_EVENT)) quietly(() => engagement.track(name, unlessEmpty(values)));
  if (tags.includes(FB_EVENT)) sendToFacebook(name, values);
}

/**
 * Reports one action of the shopper to the services that the tags name. Callers needn't await it or handle errors.
 * `order` is read for "BeginCheckout" only, for its lines.
 */
export function sendGenericEvent(tags: readonly string[] = [], name = 'defaultAction', values: Values = {}, order?: Order): Promise<void> {
  const sent = dispatch(tags, name, values, order);
  // Marks the promise as handled, so a caller that ignores it causes no unhandled rejection. The
  // same promise is returned, so one that awaits it still sees the error.
  quietly(() => sent);
  return sent;
}
