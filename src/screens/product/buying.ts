import { fbAddToCart } from '@/analytics/reports';
import { accepted, Refusal, TRY_AGAIN } from '@/api/answers';
import { fetchToken } from '@/api/identity';
import { FirebaseTokenData } from '@/api/pushToken';
import { SubscriptionApi } from '@/api/sharing';
import { KEYS } from '@/config/storageKeys';
import { cartLine, type Line } from '@/features/cards/cartLine';
import type { MtoConfig } from '@/features/cards/mtoValues';
import { mentionsPhoto } from '@/features/cards/personalPieces';
import type { Go } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';
import type { CartItem, ProductImage } from '@/records';
import { processAddToCart } from '@/shopper/addToCart';
import { cartContents } from '@/shopper/cart';
import { stepCartLine } from '@/shopper/cartLines';
import { showAlert } from '@/utils/toast';
import { hasPhoto, lineInCart, mustBeMade, type FooterButton, type PageActions, type PageState, type PageStore, type Purchase } from './page';
import { addCartEvent, reportNotifyMe, reportRemoval } from './reports';

export const imagesOf = ({ details }: PageState): ProductImage[] => (details.images ?? []).map(({ src }) => ({ image: src, viewType: 'image' }));

/** The cart line for the page's product, as the shopper has chosen it. */
export const lineOf = (state: PageState, giftWrap?: boolean, make?: MtoConfig): Line =>
  cartLine(state.product, state.variant, { images: imagesOf(state), photo: state.photo, giftWrap, make });

/** The error that refuses a purchase. It also scrolls to the section where the shopper can add what is missing. */
export function refuseAt(page: PageStore, section: string, message: string): Refusal {
  page.change({ jumpTarget: { section } });
  return new Refusal(message);
}

/** Runs the work of a footer button, once at a time, and shows a toast if it fails. False if it failed or was running already. */
export async function runButton(page: PageStore, button: FooterButton, work: () => Promise<boolean | void>): Promise<boolean> {
  const others = () => page.get().buying.filter((other) => other !== button);
  if (page.get().buying.includes(button)) return false;
  page.change({ buying: [...others(), button] });
  try {
    return (await work()) !== false;
  } catch (error) {
    showAlert((error instanceof Refusal && error.message) || TRY_AGAIN);
    return false;
  } finally {
    page.change({ buying: others() });
  }
}

async function notifyOutOfstock(page: PageStore): Promise<void> {
  const { product } = page.get();
  reportNotifyMe(product);
  const isRegistered = !!(await fetchToken());
  const request = SubscriptionApi.outOfStockSubscription({
    userType: isRegistered ? 'registered' : 'random',
    randomUserId: isRegistered ? '' : await keyValue.get(KEYS.random_id),
    productId: product.id,
    firebaseToken: await FirebaseTokenData.get(),
  });
  await accepted(request).catch(() => Promise.reject(new Refusal()));
  page.open('thanks');
}

/** Takes one of the page's product out of the cart. `shown` is that product as a cart line. */
export async function removeFromCart(shown: CartItem): Promise<void> {
  const line = lineInCart(await cartContents(), shown);
  if (!line) return;
  await stepCartLine(line, -1, { least: 0 });
  reportRemoval(line);
}

type Setting = { go: Go; attributionToken?: string | null; extrasSettled: () => Promise<boolean> };

export function buying(page: PageStore, { go, attributionToken, extrasSettled }: Setting) {
  async function sell(isBuyNow: boolean, purchase: Purchase): Promise<boolean> {
    const { giftWrap, mto, forced, box } = purchase;
    // The shopper gets the variant that was shown when she pressed.
    const { variant, stock } = page.get();
    const hasExtras = await extrasSettled();
    const state = { ...page.get(), variant, stock };

    if (stock.isOut && !forced && !mto) {
      if (mustBeMade(state)) page.open('customise');
      else await notifyOutOfstock(page);
      return false;
    }
    if (!hasExtras && mentionsPhoto(state.product)) throw new Refusal(TRY_AGAIN);
    if (state.info.photo_booth_active && !hasPhoto(state)) throw refuseAt(page, 'photo-booth', 'Please upload a photo.');
    // The extras have loaded only now, and say that the product is a box, which the shopper must fill first.
    if (state.info.build_your_box_config && !box) return false;

    const line = lineOf(state, giftWrap, mto);
    addCartEvent(state, isBuyNow, purchase, attributionToken);
    if (mto) go.push('Cart', { data: line, isMto: true });
    else if (box)
      go.push('Cart', { data: box.items, UiItems: box.UiItems, byobDiscountData: box.discount_data, isByob: true, byobImage: box.image_url });
    else {
      const added = await processAddToCart(line, line.id, stock.activeQuantity, undefined, isBuyNow);
      if (!added) throw new Refusal();
      if (added.addToCartTitle1) fbAddToCart(line.id, Number(line.price));
      if (isBuyNow) go.push('Cart', { data: added.finalItem });
      else return !added.isFull;
    }
    return true;
  }

  return {
    addToCart: (giftWrap) => runButton(page, 'cart', () => sell(false, { giftWrap })),
    // The offer strip can be pressed before the stock is known. Like the footer's buttons it does nothing until then.
    buyNow: (purchase = {}) => runButton(page, 'buyNow', async () => page.get().stock.isKnown && sell(true, purchase)),
    onRemoveFromCart: () => runButton(page, 'cart', () => removeFromCart(lineOf(page.get()))),
  } satisfies Partial<PageActions>;
}
