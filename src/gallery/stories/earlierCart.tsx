import { dataOf } from '@/api/answers';
import { SharingApi } from '@/api/sharing';
import { fetchPlainLine } from '@/features/cart/freshLines';
import { CartPage } from '@/screens/cart/CartPage';
import { Checkout } from '@/screens/earlierCheckout/Checkout';
import { handleStaticContent } from '@/shell/startup/staticContent';
import { fetchZennoPoints } from '@/shell/startup/zennoPoints';
import { store } from '@/store';
import { setZennoPointsAction } from '@/store/actions';
import { OnStage } from '../Stage';
import type { Stories } from '../story';

/** This cart takes one share of the whole bill in coins, and the demo shop judges each piece: so much passes even with wrapped gold. */
const COIN_PERCENT = 4;

/** A cart needs what the app asks at its start. */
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
    'with what was put into the cart in the shop; it leads to the earlier checkout': <OnStage title="Open the cart" route="Cart" screens={screens} handOff={ownCart} />,
    'bought at once': <OnStage title="Buy a ring now" route="Cart" screens={screens} handOff={buyNow} />,
  },
};
