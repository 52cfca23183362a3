import { addButtonAction, fbAddToCart } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import { Refusal } from '@/api/answers';
import type { Go } from '@/navigation/go';
import { engagement } from '@/platform/vendors/engagement';
import { cartContents, cartSent, changeCart } from '@/shopper/cart';
import { stepCartLine } from '@/shopper/cartLines';
import { LINE_IS_FULL, withOneMore } from '@/shopper/lines';
import type { CartItem } from '@/records';
import { isSameId } from '@/utils/ids';
import { atButton, lineOf, sendTo } from '../buying';
import type { Engraving, PageActions, PageState, PageStore } from '../page';
import { report, reportRemoval } from '../reports';
import { propertiesOf, whatNamesLack } from './names';

/** The line's own price stays the product's; its variant carries the names and what it costs with them. */
function engravedLine(state: PageState, { addOn, finish }: Engraving, giftWrap: boolean): CartItem {
  const { product, variant, names, finalPrice } = state;
  return {
    ...lineOf(state, giftWrap),
    image_url: addOn.ids?.find(({ variant_id }) => isSameId(variant_id, variant.id))?.image_url || product.image_url,
    // The order carries the names only of a line that has a type.
    type: addOn.setType || 'personalised',
    isPersonalised: true,
    color: finish.selectionColor,
    variant: { ...variant, properties: propertiesOf(addOn, names), price: finalPrice },
  };
}

function addCartEvent({ id, title, price, variant }: CartItem): void {
  retail.addToCart({ sku: variant?.sku || 'NA', product_id: id, quantity: 1 });
  report('AddToCart', { id, name: title, currency: 'inr', price, actions: 'add', page: 'Product page' });
}

/** False when the cart has as many of it as it takes. */
async function putIntoCart(line: CartItem): Promise<boolean> {
  let isFull = false;
  const lines = await changeCart((now) => {
    const merged = withOneMore(now, line);
    isFull = !!merged.refusal;
    return merged.lines;
  });
  if (isFull) return false;
  await cartSent(line.id);
  engagement.setAttribute('current_cart_qty', lines.length);
  fbAddToCart(line.id, Number(line.price));
  addButtonAction('add_cart', 'reel_page', { name: line.title, id: line.id });
  return true;
}

async function removeOne({ product }: PageState): Promise<void> {
  const line = (await cartContents()).find(({ id }) => isSameId(id, product.id));
  if (!line) return;
  await stepCartLine(line, -1, { least: 0 });
  reportRemoval(line);
}

export function buyingEngraved(page: PageStore, engraving: Engraving, go: Go) {
  async function sell(isBuyNow: boolean, giftWrap = false): Promise<void> {
    await engraving.namesSettled();
    const lack = whatNamesLack(engraving.addOn, page.get().names);
    if (lack) throw sendTo(page, 'personalised-preview', lack);

    const line = engravedLine(page.get(), engraving, giftWrap);
    addCartEvent(line);
    // Also what is bought at once, so that her names are not lost should she turn back.
    const isTaken = await putIntoCart(line);
    if (isBuyNow) go.push('Cart', { data: line });
    else if (!isTaken) throw new Refusal(LINE_IS_FULL);
  }

  return {
    addToCart: (giftWrap) => atButton(page, 'cart', () => sell(false, giftWrap)),
    buyNow: (purchase) => atButton(page, 'buyNow', () => sell(true, purchase?.giftWrap)),
    onRemoveFromCart: () => atButton(page, 'cart', () => removeOne(page.get())),
  } satisfies Partial<PageActions>;
}
