import { quietly } from '@/analytics/quietly';
import { accepted, dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { sameLogin } from '@/api/identity';
import { CollectionApi } from '@/api/products';
import { LoyaltyApi, UserApi } from '@/api/user';
import { attribution } from '@/platform/vendors/attribution';
import { refreshSecondaryProfile, restoreProfile } from '@/shopper/account';
import { cartList } from '@/shopper/cart';
import { isUnsent } from '@/shopper/cartChanges';
import { endRefusedLogin } from '@/shopper/refusedLogin';
import { fetchCartItems } from '@/shopper/sync';
import { store } from '@/store';
import { setLoyaltySummary, setMensCollectionProducts } from '@/store/actions';
import { sendIdentity, sendSecondaryProfile, sendUserProperties } from './attributes';

/** Reads the stored profile again, as other screens may have signed the shopper in or changed it. */
export async function handleFocus(): Promise<void> {
  const profile = await restoreProfile();
  if (profile?.id) attribution.setCustomerId(profile.id);
}

/** The server replaces the rows of an older cart by new ones. The device drops the old ones, and keeps only changes that it hasn't sent yet. */
async function migrateCart(): Promise<void> {
  const isSameLogin = sameLogin();
  await accepted(CartApi.migrateCartWishV2());
  if (!isSameLogin()) return;
  await cartList.change(({ items, removed }) => ({ items: items.filter(isUnsent), removed }));
  await fetchCartItems('cart');
}

async function setUpAccount(): Promise<void> {
  try {
    const secondary = await refreshSecondaryProfile({ setUp: true });
    if (!secondary) return;
    if (secondary.is_cart_migrated === false) quietly(migrateCart);
    sendSecondaryProfile(secondary);
  } catch (error) {
    endRefusedLogin(error);
  }
}

/** Sends the shopper's identity to the campaign service, and has the backend set up what her account still lacks. */
export async function setupMoengageUser(): Promise<void> {
  const isSameLogin = sameLogin();
  quietly(async () => {
    const properties = await dataOf(UserApi.getUserProperties());
    if (isSameLogin()) sendUserProperties(properties);
  });
  const profile = await restoreProfile();
  if (profile) await Promise.all([setUpAccount(), sendIdentity(profile)]);
}

/** Loads the data that decide which sections of the page this shopper sees. */
export function fetchUserPersonalisationData(): void {
  const isSameLogin = sameLogin();
  quietly(async () => {
    const { total_order_amounts, total_valid_orders } = await dataOf(LoyaltyApi.fetchLoyaltySummary());
    if (isSameLogin()) store.dispatch(setLoyaltySummary({ total_order_amounts, total_valid_orders }));
  });
  quietly(async () => {
    const { data: answer } = await CollectionApi.fetchMensCollectionProducts();
    if (Array.isArray(answer.data)) store.dispatch(setMensCollectionProducts(answer.data));
  });
}
