/*
 * Turns a tap on a heart into a change of the stored wishlist, a message to the shopper and
 * analytics events. `inWishlist` is the state before the tap, so true means that the tap removes
 * the product. One entry point has the whole product and answers at once; the other loads a
 * summary before it adds anything. Events are sent without being awaited, so a slow variant
 * request doesn't hold up the heart.
 */
import { FB_EVENT, GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addButtonAction } from '@/analytics/reports';
import { sameLogin } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { engagement } from '@/platform/vendors/engagement';
import type { Id, ProductMini } from '@/records';
import { showAlert } from '@/utils/toast';
import { addNewWishItem, deleteWishlistContent } from './wishlist';

const ADDED = 'Product added to wishlist successfully';
const REMOVED = 'Product removed from Wishlist ';

type WishlistEventProperties = Record<string, unknown>;

const properties = (product: ProductMini, inWishlist: boolean, page: string): WishlistEventProperties => ({
  id: product.id,
  name: product.title,
  currency: 'inr',
  price: product.price,
  actions: inWishlist ? 'remove' : 'add',
  page,
});

/**
 * Never rejects, so the event is sent in any case. A refused or failed request, a product without
 * variants and a variant without an id all give 'NA' for both values.
 */
async function firstVariant(id: Id): Promise<WishlistEventProperties> {
  const unknown = { variant_id: 'NA', sku: 'NA' };
  try {
    const { data: answer } = await ProductApi.fetchProductDetails({ id });
    const variant = answer.success === true ? answer.data?.variants?.[0] : undefined;
    return variant?.id ? { variant_id: variant.id, sku: variant.sku } : unknown;
  } catch {
    return unknown;
  }
}

/** Reports the tap in the background, as the product's first variant must be loaded for it. */
async function triggerWishlistEevnt(values: WishlistEventProperties, inWishlist: boolean, customEvent?: string | null): Promise<void> {
  const complete = { ...values, ...(await firstVariant(values.id as Id)) };
  const name = inWishlist ? 'RemoveFromWishlist' : 'AddToWishlist';
  engagement.track(name, complete);
  sendGenericEvent([GOOGLE_EVENT, FB_EVENT], name, complete);
  // Only additions send the custom event, and to a different pair of services than the standard
  // one.
  if (!inWishlist && customEvent) sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], customEvent, complete);
}

/** For the heart on product pages. Returns at once; storage and server get the change later. */
export function processAddToWishlist(
  product: ProductMini,
  inWishlist: boolean,
  collectionName: string | null = null,
  collectionId: Id | null = null,
  customEvent: string | null = null,
): { addedToWish: boolean } {
  const values = properties(product, inWishlist, 'Product page');
  // The collection's id is reported only together with a name; an id alone is left out.
  if (collectionName !== null) Object.assign(values, { collectionName, collectionId });
  triggerWishlistEevnt(values, inWishlist, customEvent);
  addButtonAction(inWishlist ? 'remove_wish' : 'add_wish', 'product_page', { name: product.title });
  // Neither change is awaited. Both resolve with false instead of rejecting when the list can't be
  // read, and the returned state follows from the tap alone.
  if (inWishlist) {
    deleteWishlistContent(product.id);
    showAlert(REMOVED);
  } else {
    addNewWishItem(product);
    showAlert(ADDED, true);
  }
  return { addedToWish: !inWishlist };
}

async function addSummary(productId: Id, isPersonalised?: boolean): Promise<boolean> {
  const isSameLogin = sameLogin();
  try {
    const { data: answer } = await ProductApi.fetchProductMini({ id: productId });
    // The summary may arrive after somebody has signed in or out. The tap belonged to the earlier
    // login, so nothing is added and no message appears.
    if (!isSameLogin()) return false;
    // The order matters: the product is added only after the summary has passed both checks.
    // `isPersonalised` comes from the card and, being spread last, replaces a value in the
    // summary.
    if (answer.success !== true || !answer.data || !(await addNewWishItem({ ...answer.data, isPersonalised }))) {
      showAlert('There is some error. please try again.');
      return false;
    }
    showAlert(ADDED, true);
    return true;
  } catch {
    showAlert('An error occurred. Please try again.');
    return false;
  }
}

/** For the heart on cards, in reels and in the cart. Loads the product's summary first. Resolves with the heart's new state. */
export async function processAddToWishlist1(
  product: ProductMini,
  productId: Id,
  sendEvents: boolean,
  inWishlist: boolean,
  collectionName?: string | null,
  collectionTitle?: string | null,
  page?: string,
  customEvent?: string | null,
): Promise<{ isWishAdded: boolean }> {
  if (sendEvents) {
    const values = properties(product, inWishlist, page || '');
    if (collectionTitle !== null && collectionTitle !== undefined) values.collectionName = collectionName;
    triggerWishlistEevnt(values, inWishlist, customEvent);
  }
  // An addition is awaited until it is stored, so the heart fills only on success. A removal needs
  // just the id and returns without waiting.
  if (!inWishlist) return { isWishAdded: await addSummary(productId, product.isPersonalised) };
  deleteWishlistContent(productId);
  showAlert(REMOVED);
  return { isWishAdded: false };
}
