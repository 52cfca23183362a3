import { dataOf } from '@/api/answers';
import { SharingApi } from '@/api/sharing';
import { fetchPlainLine } from '@/features/cart/freshLines';
import { CartPage } from '@/screens/cart/CartPage';
import { Checkout } from '@/screens/earlierCheckout/Checkout';
import { handleStaticContent } from '@/shell/startup/staticContent';
import { fetchZennoPoints } from '@/shell/startup/zennoPoints';
import { store } from '@/store';
import { setZennoPointsAction } from '@/store/actions';
import { ScreenStory } from '../ScreenStory';
import type { Stories } from '../story';

/** The share of the bill that coins may pay. This cart applies it to the whole bill, but the demo shop to each product; this share passes for all. */
const COIN_PERCENT = 4;

/** Loads what the cart needs and the app usually loads at its start. */
async function ownCart() {
  const { config, statics } = handleStaticContent();
  await Promise.all([config, statics]);
  await fetchZennoPoints();
  store.dispatch(setZennoPointsAction({ promo_cashback_percentage: COIN_PERCENT }));
  return {};
}

async function buyNow() {
  const [{ id }] = await Promise.all([dataOf(SharingApi.getProductFromHandle({ handle: 'silver-forever-ring' })), ownCart()]);
  return { data: await fetchPlainLine(id) };
}

const screens = { Cart: CartPage, Checkout };

export const earlierCart: Stories = {
  CartPage: {
    'with what was put into the cart in the shop; it leads to the earlier checkout': (
      <ScreenStory title="Open the cart" route="Cart" screens={screens} loadParams={ownCart} />
    ),
    'bought at once': <ScreenStory title="Buy a ring now" route="Cart" screens={screens} loadParams={buyNow} />,
  },
};
