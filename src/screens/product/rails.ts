/*
 * Loads three product lists for the product page, each handed to the page's state by its own
 * promise, so that a slow or failing one doesn't hold up the others.
 */
import { ProductApi } from '@/api/products';
import type { Id } from '@/records';
import { getAddresses } from '@/shopper/addresses';
import { recentlyViewed } from '@/shopper/recentlyViewed';
import { isSameId } from '@/utils/ids';
import type { PageState, PageStore } from './page';

type Rail = Promise<Partial<PageState>>;

async function handleRecoList(productId: Id): Rail {
  // An answer without a list changes nothing in the state.
  const { data: answer } = await ProductApi.getYouMayLikeCollection(productId);
  return Array.isArray(answer.data) ? { youMayLike: answer.data } : {};
}

async function fetchNearbyProds(): Rail {
  // Only the first saved address counts. Without a pincode no request is sent, and nextDay becomes
  // an empty object.
  const pincode = (await getAddresses())[0]?.zipcode;
  return { nextDay: (pincode && (await ProductApi.getNextDayDeliveryProducts(pincode)).data.data) || {} };
}

const viewedBefore = async (productId: Id): Rail => ({ recentlyViewed: (await recentlyViewed()).filter(({ id }) => !isSameId(id, productId)) });

/** Fills each of the page's rails when its products have loaded. If that fails, the rail stays empty. */
export function loadRails(page: PageStore): void {
  const { id } = page.get().product;
  for (const rail of [handleRecoList(id), fetchNearbyProds(), viewedBefore(id)]) rail.then(page.change, () => undefined);
}
