/*
 * Finds a collection's gift through requests that build on one another: its id, the product's
 * data, then the stock. A failed check throws a `Refusal` with the message to show, so later
 * requests aren't sent.
 */
import { Refusal } from '@/api/answers';
import { fetchProductData } from '@/api/productData';
import { ProductApi } from '@/api/products';
import { LoyaltyApi } from '@/api/user';
import { cartLine } from '@/features/cards/cartLine';
import type { CartItem, Id } from '@/records';

export const NO_REWARD = 'Unable to fetch the reward try after sometime';

/** The free gift that a collection offers at present, as a cart line with the price 0. Rejects with the reason if there is none. */
export async function getItem(collectionId: Id): Promise<CartItem> {
  const { data: answer } = await LoyaltyApi.getActiveFreeGiftProduct({ collection_id: collectionId });
  const id = answer.data;
  if (!id) throw new Refusal(NO_REWARD);

  const [summary, details] = await fetchProductData({ id });
  const variants = details.data?.data.variants ?? [];
  // The gift's own variant is preferred: for gift 7, variants of products 6 and 7 give the second.
  // Without a match the first is used, and an empty list leaves undefined for the check below.
  const variant = variants.find(({ product_id }) => product_id === id) ?? variants[0];
  if (!summary.success || !variant) throw new Refusal('There is some error. Please try again.');

  const { data: stock } = await ProductApi.checkStock({ id, variant_id: variant.id, quantity: 1 });
  // Anything but a literal true, a missing field included, counts as out of stock.
  if (stock.success !== true) throw new Refusal('out of stock');

  const line = cartLine(summary.data.data, variant);
  // Line and variant each carry a price, so both are set to 0. Spreading makes copies, which
  // leaves the fetched variant unchanged.
  return { ...line, price: 0, variant: { ...variant, price: 0 }, is_jackpot: true };
}
