import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { withAppPrice } from '@/features/cards';
import { lineInStock } from '@/features/cards/cartLine';
import { reasonForOwnPage } from '@/features/cards/personalPieces';
import { putIntoCart } from '@/shopper/addToCart';
import { cartContents } from '@/shopper/cart';
import type { Id, ProductMini } from '@/records';
import { holds, isSameId } from '@/utils/ids';
import { showNativeAlert } from '@/utils/toast';
import { report } from '../../reports';
import { SOLD_OUT, SOME_ERROR } from '../pieces';

const variantOf = ({ variantId, default_variant_id }: ProductMini) => (variantId ?? default_variant_id) as Id;

/** Those of these products that can be bought now. */
export async function fetchProducts(product_ids: Id[]): Promise<ProductMini[]> {
  const products = await dataOf(ProductApi.fetchMultipleProductMini({ product_ids }));
  const stock = await dataOf(ProductApi.getBulkStockStatus({ variant_ids: products.map(variantOf) }));
  const isThere = (id: Id) => stock.some(({ variant_id, active_quantity }) => isSameId(variant_id, id) && Number(active_quantity) > 0);
  return products.filter((product) => isThere(variantOf(product))).map(withAppPrice);
}

/** What keeps the piece out of the cart; nothing when it is there. */
async function addPiece(productId: Id): Promise<string | undefined> {
  const line = await lineInStock(productId);
  return line ? (await putIntoCart(line, { once: true })).obstacle : SOLD_OUT;
}

/** Adds, one after the other, the pieces that the cart lacks. True when there is something to see in the cart. */
export async function addSelection(selection: ProductMini[], leaveOut: (piece: ProductMini) => void): Promise<boolean> {
  report('AddSelectedToCart', { selectedItems: selection.map(({ id }) => id) });
  const cart = await cartContents();
  const lacking = selection.filter(({ id }) => !holds(cart, id));
  // Told before anything is added, or the confirmation would cover it.
  const reasons = await Promise.all(lacking.map(reasonForOwnPage));
  const reason = reasons.find(Boolean);
  if (reason) {
    showNativeAlert(reason);
    leaveOut(lacking[reasons.indexOf(reason)]);
    return false;
  }
  let hasAdded = false;
  for (const piece of lacking) {
    const obstacle = await addPiece(piece.id).catch(() => SOME_ERROR);
    if (!obstacle) hasAdded = true;
    else if (obstacle !== SOLD_OUT) showNativeAlert(obstacle);
    else if (piece === selection.at(-1)) showNativeAlert('Oops! Item is out of stock');
    else {
      showNativeAlert(SOLD_OUT);
      leaveOut(piece);
    }
  }
  return hasAdded || (!lacking.length && selection.length > 1);
}

export function confirmationOf(selection: ProductMini[], mainProdId: Id): string {
  const word = holds(selection, mainProdId) ? 'products' : selection.length > 1 ? 'Products' : 'Product';
  return `${word} successfully added to cart`;
}
