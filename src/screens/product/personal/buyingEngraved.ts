/*
 * Provides the cart actions of a page whose product carries names. Each action runs through
 * runButton, waits until the names are settled, and only then reads the page to build the cart
 * line. Selling also checks the names first and reports the purchase; removing builds its line in
 * the same way, so both describe the same piece.
 */
import { addButtonAction, fbAddToCart } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import { Refusal } from '@/api/answers';
import { cartLine } from '@/features/cards/cartLine';
import type { Go } from '@/navigation/go';
import type { CartItem } from '@/records';
import { putIntoCart } from '@/shopper/addToCart';
import { isSameId } from '@/utils/ids';
import { runButton, imagesOf, removeFromCart, refuseAt } from '../buying';
import type { Engraving, PageActions, PageState, PageStore } from '../page';
import { report } from '../reports';
import { propertiesOf, faultOfNames } from './names';

/**
 * Prefers the picture of the chosen variant from the engraving's settings and falls back to the
 * product's own. The price is the page's final price, which includes additional letters.
 */
function engravedLine(state: PageState, { addOn, finish }: Engraving, giftWrap?: boolean): CartItem {
  const { product, variant, names, finalPrice } = state;
  const image_url = addOn.ids?.find(({ variant_id }) => isSameId(variant_id, variant.id))?.image_url || product.image_url;
  const engraving = { names: propertiesOf(addOn, names), price: finalPrice, type: addOn.setType || 'personalised', color: finish.selectionColor };
  return cartLine({ ...product, image_url }, variant, { images: imagesOf(state), giftWrap, engraving });
}

function addCartEvent({ id, title, price, variant }: CartItem): void {
  retail.addToCart({ sku: variant?.sku || 'NA', product_id: id, quantity: 1 });
  report('AddToCart', { id, name: title, currency: 'inr', price, actions: 'add', page: 'Product page' });
}

export function buyingEngraved(page: PageStore, engraving: Engraving, go: Go) {
  async function sell(isBuyNow: boolean, giftWrap = false): Promise<void> {
    // A request for Hindi script may still be running. The page must be read after this wait, or
    // the line could carry an outdated name and price.
    await engraving.namesSettled();
    const fault = faultOfNames(engraving.addOn, page.get().names);
    // Stops before anything is reported or put into the cart, and points to the preview, where the
    // names are entered.
    if (fault) throw refuseAt(page, 'personalised-preview', fault);

    const line = engravedLine(page.get(), engraving, giftWrap);
    addCartEvent(line);
    // "Buy Now" also puts the product into the cart, so that the names aren't lost if the shopper goes back.
    const { line: own, obstacle } = await putIntoCart(line, { once: isBuyNow });
    // These two reports are sent only if the cart took the line.
    if (!obstacle) {
      fbAddToCart(line.id, Number(line.price));
      addButtonAction('add_cart', 'reel_page', { name: line.title, id: line.id });
    }
    // "Buy Now" opens the cart even if there was an obstacle, with the id of the line that the
    // cart holds. A plain add shows the obstacle as a refusal instead.
    if (isBuyNow) go.push('Cart', { data: { ...line, line_id: own.line_id } });
    else if (obstacle) throw new Refusal(obstacle);
  }

  async function removeOne(): Promise<void> {
    // The names are part of the line to remove, so they have to be settled here too.
    await engraving.namesSettled();
    await removeFromCart(engravedLine(page.get(), engraving));
  }

  return {
    addToCart: (giftWrap) => runButton(page, 'cart', () => sell(false, giftWrap)),
    buyNow: (purchase) => runButton(page, 'buyNow', () => sell(true, purchase?.giftWrap)),
    onRemoveFromCart: () => runButton(page, 'cart', removeOne),
  } satisfies Partial<PageActions>;
}
