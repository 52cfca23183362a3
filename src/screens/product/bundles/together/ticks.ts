import { FB_EVENT, GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { addButtonAction } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import type { Go } from '@/navigation/go';
import { engagement } from '@/platform/vendors/engagement';
import type { CartItem, Id, ProductMini } from '@/records';
import { putIntoCart } from '@/shopper/addToCart';
import { changeCart } from '@/shopper/cart';
import { isAmong, isSameId } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import type { PageState } from '../../page';
import { report } from '../../reports';
import { isInStock, pieceToAdd, showPiece, SOLD_OUT } from '../pieces';

const PAGE_NAME = 'product_page_frequently_bought';

/** A removal is reported as "AddToCart" too; `actions` distinguishes them. */
function reportChange(actions: 'add' | 'remove', { id, title: name, price, variant }: CartItem): void {
  const sku = variant?.sku || 'NA';
  const values = { id, name, sku, variant_id: variant?.id || 'NA', currency: 'inr', price, actions, page: 'ProductPageFrequentlyBought' };
  addButtonAction(`${actions}_cart`, PAGE_NAME, { name, id });
  report(`${actions}_cart_click`, { pageName: PAGE_NAME, name, id });
  retail.addToCart({ sku, product_id: id, quantity: 1 });
  if (sku.startsWith('GD')) sendGenericEvent([FB_EVENT], 'GoldAdd2Cart', values);
  sendGenericEvent([GOOGLE_EVENT], 'AddToCart', values);
  quietly(() => engagement.track('AddToCart', values));
}

const without = (lines: CartItem[], productId: Id) => lines.filter(({ id }) => !isSameId(id, productId));

/**
 * Puts a product into the cart. If one of its `alternatives` is there, it is replaced. A piece that can be added only from its
 * own page has that opened, as its card leads nowhere.
 */
export async function tick(piece: ProductMini, alternatives: Id[], page: PageState, go: Go): Promise<void> {
  const { line, reason } = await pieceToAdd(piece, page);
  if (reason) {
    showAlert(reason);
    if (!isSameId(piece.id, page.product.id)) showPiece(go.push, piece);
    return;
  }
  if (!(await isInStock(line))) return showAlert(SOLD_OUT);
  const { result, obstacle } = await putIntoCart(line, {
    once: true,
    removeReplaced(lines) {
      const alternative = lines.find(({ id }) => isAmong(id, alternatives));
      if (!alternative) return lines;
      showAlert('Only one chain can be selected');
      return without(lines, alternative.id);
    },
  });
  if (obstacle) return showAlert(obstacle);
  // Another press has added it meanwhile, and has reported that.
  if (result === 'there already') return undefined;
  reportChange('add', line);
  showAlert('Product successfully added to cart', true);
}

/** Removes all lines of a product from the cart, also those that can no longer be bought. */
export async function untick(productId: Id): Promise<void> {
  let line: CartItem | undefined;
  const cart = await changeCart((lines) => {
    line = lines.find(({ id }) => isSameId(id, productId));
    return without(lines, productId);
  });
  quietly(() => engagement.setAttribute('current_cart_qty', cart.length));
  if (line) reportChange('remove', line);
  showAlert('Product removed from cart');
}
