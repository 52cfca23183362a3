import { CartApi } from '@/api/cart';
import { ProductApi } from '@/api/products';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { fetchStock } from '@/features/cards/productRequests';
import type { Id, Variant } from '@/records';
import { isAmong, isSameId } from '@/utils/ids';
import { newestOnly } from '@/utils/newest';
import { asShown, withAnswer, withoutAmounts } from './extras';
import { UNKNOWN_STOCK, type PageStore, type PageStock } from './page';

/** If the request fails, the product counts as in stock, as the cart checks again. */
async function checkItemStock(productId: Id, variantId: Id, { hurryUpThreshold }: PageStock): Promise<PageStock> {
  const answer = await fetchStock(productId, variantId).catch(() => null);
  const quantity = answer?.data?.active_quantity;
  return {
    isKnown: true,
    isOut: !!answer && answer.success !== true,
    activeQuantity: typeof quantity === 'number' ? quantity : UNKNOWN_STOCK.activeQuantity,
    hurryUpThreshold: answer?.data?.hurryup_count || hurryUpThreshold,
  };
}

/** Returns a function that tells whether a variant can be gift-wrapped. The list of those that can't is loaded again while it is empty. */
export function giftWrapTest() {
  let excluded: Id[] = [];
  return async (variantId: Id): Promise<boolean> => {
    if (excluded.length === 0) {
      const answer = await CartApi.getGiftExcluded().catch(() => null);
      if (Array.isArray(answer?.data.data)) excluded = answer.data.data;
    }
    return !isAmong(variantId, excluded);
  };
}

/** Loads the data of the chosen variant. Answers for a variant that is no longer chosen are ignored. */
export function variantLoads(page: PageStore) {
  const productId = page.get().product.id;
  const takesGiftWrap = giftWrapTest();
  const choose = newestOnly();
  let isChosen = choose();
  let extras = Promise.resolve(false);
  let hasExtras = false;

  async function loadExtras({ price }: Variant): Promise<boolean> {
    const isStillChosen = isChosen;
    const answer = (await ProductApi.getProductInfo(productId, price).catch(() => null))?.data.data;
    if (isStillChosen()) {
      hasExtras ||= !!answer;
      page.change({ info: withAnswer(page.get().info, answer ? asShown(answer, productId, getCurrentRemoteConfig()) : {}) });
    }
    return !!answer;
  }

  /** Resolves when the extras have loaded or failed. Stock and gift wrap load separately. */
  async function load(variant: Variant): Promise<void> {
    const isStillChosen = (isChosen = choose());
    const { stock: former, variant: formerVariant, info } = page.get();
    const isSamePrice = Number(variant.price) === Number(formerVariant.price);
    page.change({ variant, stock: { ...former, isKnown: false }, info: isSamePrice ? info : withoutAmounts(info) });
    checkItemStock(productId, variant.id, former).then((stock) => isStillChosen() && page.change({ stock }));
    takesGiftWrap(variant.id).then((showGiftWrap) => isStillChosen() && page.change({ showGiftWrap }));
    extras = loadExtras(variant);
    await extras;
  }

  return {
    load,
    setActiveVariant(variant: Variant): void {
      if (!isSameId(variant.id, page.get().variant.id)) load(variant);
    },
    /**
     * Only the extras say whether a product needs a photo or is a box, so a purchase waits for them, and loads them again if they failed.
     * Resolves with false if none have loaded since the page opened.
     */
    async extrasSettled(): Promise<boolean> {
      if (!(await extras)) {
        extras = loadExtras(page.get().variant);
        await extras;
      }
      return hasExtras;
    },
  };
}
