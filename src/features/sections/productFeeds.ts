import { createContext, startTransition, useEffect, useReducer } from 'react';
import { getVisitorId, sameLogin } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { recentlyViewed } from '@/shopper/recentlyViewed';
import { store, useAppSelector } from '@/store';
import type { ProductMini } from '@/records';
import { afterPaint } from '@/utils/afterPaint';
import { getNetcoreItems, getRecomemdedPayload, transformNetcorePayload } from './recommendationService';
import { retailProducts } from './retailProducts';
import { records } from './sectionStyles';

/** The lists behind the rails that no section brings along. An empty one has no rail. */
export type ProductFeeds = {
  recommended: ProductMini[];
  retail: ProductMini[];
  /** Names the retail recommendation that brought its products. */
  retailToken: string;
  campaign: ProductMini[];
  recentlyViewed: ProductMini[];
};

const EMPTY: ProductFeeds = { recommended: [], retail: [], retailToken: '', campaign: [], recentlyViewed: [] };

/** Beside the sections' own props: a list that arrives redraws its own rail and no other. */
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

const merge = (feeds: ProductFeeds, news: Partial<ProductFeeds>): ProductFeeds => ({ ...feeds, ...news });

/** What fails stays as it was. A rail that comes is drawn between frames: the shopper may be scrolling. */
function fill(feed: Feed, add: (news: Partial<ProductFeeds>) => void): void {
  const isSameLogin = sameLogin();
  feed().then(
    (news) => isSameLogin() && startTransition(() => add(news)),
    () => undefined,
  );
}

/** Fills the lists once the page is drawn. */
export function useProductFeeds(isRendered: boolean, isInFront: boolean): ProductFeeds {
  const [feeds, add] = useReducer(merge, EMPTY);
  const campaignIds = useAppSelector(({ settings }) => settings.moeRecoIds);
  const shopper = useAppSelector(({ settings }) => settings.userProfile?.id);

  // Every list was chosen for one shopper, and leaves with her.
  useEffect(() => (shopper === undefined ? undefined : () => add(EMPTY)), [shopper]);

  useEffect(() => {
    if (!isRendered) return undefined;
    return afterPaint(() => {
      fill(fromService, add);
      fill(fromRetail, add);
    });
  }, [isRendered, shopper]);

  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    if (!isRendered || campaignIds.length === 0) return;
    fill(fromCampaign(campaignIds), (news) => isNewest() && add(news));
  }, [begin, isRendered, campaignIds, shopper]);

  useEffect(() => {
    if (isRendered && isInFront) fill(fromDevice, add);
  }, [isRendered, isInFront, shopper]);

  return feeds;
}
