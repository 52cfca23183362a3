import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { fetchToken } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { UserApi } from '@/api/user';
import { fetchProfile } from '@/shopper/profile';
import { processAddToWishlist1 } from '@/shopper/wishlistToggle';
import type { CartItem, Id, ProductMini, UserProfile } from '@/records';
import type { DiscountData, PriceVariables } from '@/records/purchase';
import type { CoinPercentage } from './bill';
import { hasProperties, variantIdsOf } from './lineValues';

// What the carts ask around their lines. Unless it says so, none of it rejects: a cart goes on without.

const nothing = () => null;

export async function loginCheck(): Promise<{ userProfile: UserProfile | null; walletBalance: number | null }> {
  if (!(await fetchToken())) return { userProfile: null, walletBalance: null };
  const [userProfile, wallet] = await Promise.all([fetchProfile(), dataOf(UserApi.getWalletBalance()).catch(nothing)]);
  return { userProfile, walletBalance: wallet?.wallet_balance ?? null };
}

/** Whether the piece is on the wishlist afterwards; only then take its line out. The shopper has been told either way. */
export async function onAddToWish(line: CartItem): Promise<boolean> {
  const { isWishAdded } = await processAddToWishlist1({ ...line, isPersonalised: hasProperties(line) }, line.id, true, false, '', '', 'Cart');
  return isWishAdded;
}

/** The ready-made gift messages by their occasion. */
export async function fetchGiftMessages(): Promise<Record<string, string[]> | null> {
  const answer = await dataOf(CartApi.fetchGiftMsgs()).catch(nothing);
  if (!answer?.data) return null;
  const texts = (answer.data.messages ?? []).flatMap((message) => Object.entries(message ?? {}));
  const occasions = [...new Set(texts.map(([occasion]) => occasion))];
  return Object.fromEntries(occasions.map((name) => [name, texts.filter(([occasion]) => occasion === name).map(([, text]) => text)]));
}

export async function getCustomPromo(body: { skus: string[] }): Promise<CoinPercentage[] | null> {
  const percentages = await dataOf(CartApi.getCustomPromoPercentage(body)).catch(nothing);
  return Array.isArray(percentages) && percentages.length ? percentages : null;
}

/** The piece that a coupon gives away. */
export const handleDiscountProduct = async (coupon: DiscountData | null): Promise<ProductMini | null> =>
  coupon?.product_id ? dataOf(ProductApi.fetchProductMini({ id: coupon.product_id })).catch(nothing) : null;

/** What each piece costs in labour and diamonds; one whose answer doesn't come is left out. */
export async function getPriceVariables(pieces: { product_id: Id; variant_id: Id; price: number }[]) {
  const entries = await Promise.all(
    pieces.map(async ({ product_id, variant_id, price }) => {
      const info = await dataOf(ProductApi.getProductInfo(product_id, price)).catch(nothing);
      return info ? [{ price_variables: (info.price_variables ?? null) as PriceVariables | null, product_id, variant_id }] : [];
    }),
  );
  return entries.flat();
}

/** The variants that are not sent abroad. Rejects without an answer: the checkout can't do without. */
export async function shippingExcluded(lines: CartItem[]): Promise<Id[]> {
  const { data: answer } = await CartApi.getShippingExcluded({ variant_ids: variantIdsOf(lines) });
  return answer.data ?? [];
}
