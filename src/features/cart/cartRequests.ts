import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { UserApi } from '@/api/user';
import type { CartItem, Id, ProductMini, UserProfile } from '@/records';
import type { DiscountData, PriceVariables } from '@/records/purchase';
import { fetchProfile } from '@/shopper/profile';
import { processAddToWishlist1 } from '@/shopper/wishlistToggle';
import type { CoinPercentage } from './bill';
import { hasProperties, variantIdsOf } from './lineValues';

// Requests for what a cart needs besides its lines. Unless stated otherwise they never reject, as the cart works without the answers.

const nothing = () => null;

/** Not in use. */
export async function loginCheck(): Promise<{ userProfile: UserProfile | null; walletBalance: number | null }> {
  if (!(await fetchToken())) return { userProfile: null, walletBalance: null };
  const [userProfile, wallet] = await Promise.all([fetchProfile(), dataOf(UserApi.getWalletBalance()).catch(nothing)]);
  return { userProfile, walletBalance: wallet?.wallet_balance ?? null };
}

/** Adds a line's product to the wishlist and shows the result. Returns whether it is there now: remove the line from the cart only then. */
export async function onAddToWish(line: CartItem): Promise<boolean> {
  const { isWishAdded } = await processAddToWishlist1({ ...line, isPersonalised: hasProperties(line) }, line.id, true, false, '', '', 'Cart');
  return isWishAdded;
}

/** The ready-made gift messages, grouped by occasion. */
export async function fetchGiftMessages(): Promise<Record<string, string[]> | null> {
  const answer = await dataOf(CartApi.fetchGiftMsgs()).catch(nothing);
  if (!answer?.data) return null;
  const texts = (answer.data.messages ?? []).flatMap((message) => Object.entries(message ?? {}));
  const occasions = [...new Set(texts.map(([occasion]) => occasion))];
  return Object.fromEntries(occasions.map((name) => [name, texts.filter(([occasion]) => occasion === name).map(([, text]) => text)]));
}

/** Rejects if the request fails, so that it can be sent again. */
export async function getCustomPromo(body: { skus: string[] }): Promise<CoinPercentage[] | null> {
  const percentages = await dataOf(CartApi.getCustomPromoPercentage(body));
  return Array.isArray(percentages) && percentages.length ? percentages : null;
}

/** The free product that comes with a coupon. */
export const handleDiscountProduct = async (coupon: DiscountData | null): Promise<ProductMini | null> =>
  coupon?.product_id ? dataOf(ProductApi.fetchProductMini({ id: coupon.product_id })).catch(nothing) : null;

/** What the making and the diamonds of each piece cost. A piece whose request fails is left out. */
export async function getPriceVariables(pieces: { product_id: Id; variant_id: Id; price: number }[]) {
  const entries = await Promise.all(
    pieces.map(async ({ product_id, variant_id, price }) => {
      const info = await dataOf(ProductApi.getProductInfo(product_id, price)).catch(nothing);
      return info ? [{ price_variables: (info.price_variables ?? null) as PriceVariables | null, product_id, variant_id }] : [];
    }),
  );
  return entries.flat();
}

/** The variants that can't be shipped abroad. Rejects if the request fails, as the checkout needs the answer. */
export async function shippingExcluded(lines: CartItem[]): Promise<Id[]> {
  const { data: answer } = await CartApi.getShippingExcluded({ variant_ids: variantIdsOf(lines) });
  return answer.data ?? [];
}
