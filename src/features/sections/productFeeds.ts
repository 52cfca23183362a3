import { createContext, startTransition, useEffect, useReducer } from 'react';
import { getVisitorId, sameLogin } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import type { ProductMini } from '@/records';
import { recentlyViewed } from '@/shopper/recentlyViewed';
import { store, useAppSelector } from '@/store';
import { afterPaint } from '@/utils/afterPaint';
import { getNetcoreItems, getRecomemdedPayload, transformNetcorePayload } from './recommendationService';
import { retailProducts } from './retailProducts';
import { records } from './sectionStyles';

/** The products of rails whose sections contain none themselves. A rail with an empty list isn't shown. */
export type ProductFeeds = {
  recommended: ProductMini[];
  retail: ProductMini[];
  /** Identifies the recommendation from which the `retail` products come. */
  retailToken: string;
  campaign: ProductMini[];
  recentlyViewed: ProductMini[];
};

const EMPTY: ProductFeeds = { recommended: [], retail: [], retailToken: '', campaign: [], recentlyViewed: [] };

/** A context, so that an answer renders only the rails that use it, not all sections. */
export const FeedsContext = createContext(EMPTY);

type Feed = () => Promise<Partial<ProductFeeds>>;

const fromService: Feed = async () => {
  const { data } = await getNetcoreItems(getRecomemdedPayload(store.getState().settings.userProfile?.id ?? ''));
  return data?.result ? { recommended: transformNetcorePayload(data.result) } : {};
};

const fromRetail: Feed = async () => {
  const { data } = await ProductApi.getGoogleRecommendations({ id: await getVisitorId() });
  const found = await retailProducts(data);
  return found ? { retail: found.products, retailToken: found.token } : {};
};

const fromCampaign =
  (ids: unknown[]): Feed =>
  async () => {
    const product_ids = ids.filter((id): id is string => typeof id === 'string' && id !== '');
    const { data: answer } = await ProductApi.fetchMultipleProductMini({ product_ids });
    return answer.data ? { campaign: records(answer.data) } : {};
  };

const fromDevice: Feed = async () => {
  const viewed = await recentlyViewed();
  return { recentlyViewed: viewed.length ? viewed : EMPTY.recentlyViewed };
};

const merge = (feeds: ProductFeeds, changes: Partial<ProductFeeds>): ProductFeeds => ({ ...feeds, ...changes });

/** Loads one list; after a failure the earlier one stays. The result is rendered with low priority, as the shopper may be scrolling. */
function loadFeed(feed: Feed, add: (changes: Partial<ProductFeeds>) => void): void {
  const isSameLogin = sameLogin();
  feed().then(
    (changes) => isSameLogin() && startTransition(() => add(changes)),
    () => undefined,
  );
}

/** Loads the lists once the page is rendered. */
export function useProductFeeds(isRendered: boolean, isInFront: boolean): ProductFeeds {
  const [feeds, add] = useReducer(merge, EMPTY);
  const campaignIds = useAppSelector(({ settings }) => settings.moeRecoIds);
  const shopper = useAppSelector(({ settings }) => settings.userProfile?.id);

  // The lists are meant for one shopper, so they are cleared when she signs out.
  useEffect(() => (shopper === undefined ? undefined : () => add(EMPTY)), [shopper]);

  useEffect(() => {
    if (!isRendered) return undefined;
    return afterPaint(() => {
      loadFeed(fromService, add);
      loadFeed(fromRetail, add);
    });
  }, [isRendered, shopper]);

  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    if (!isRendered || campaignIds.length === 0) return;
    loadFeed(fromCampaign(campaignIds), (changes) => isNewest() && add(changes));
  }, [begin, isRendered, campaignIds, shopper]);

  useEffect(() => {
    if (isRendered && isInFront) loadFeed(fromDevice, add);
  }, [isRendered, isInFront, shopper]);

  return feeds;
}
