/*
 * Gathers product lists for the home page rails from a recommendation service, a retail
 * recommender, campaign ids in the store and the device's own history. Each loader resolves to
 * only the fields it has, and one reducer merges them into the shared lists, so loaders can finish
 * in any order. Nothing is requested before isDrawn is true.
 */
import { createContext, useEffect, useReducer } from 'react';
import { getVisitorId } from '@/api/identity';
import { ProductApi } from '@/api/products';
import { SharingApi } from '@/api/sharing';
import { keyValue } from '@/platform/keyValue';
import { KEYS } from '@/shell/config/storageKeys';
import { store, useAppSelector } from '@/store';
import type { ProductMini } from '@/store/models';
import { afterPaint } from '@/utils/afterPaint';
import { parseJson } from '@/utils/json';
import { getNetcoreItems, getRecomemdedPayload, transformNetcorePayload } from './recommendationService';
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

/**
 * An answer without a result gives an empty object, which leaves the current list alone instead of
 * clearing it.
 */
const fromService: Feed = async () => {
  const { data } = await getNetcoreItems(getRecomemdedPayload(store.getState().settings.userProfile?.id ?? ''));
  return data?.result ? { recommended: transformNetcorePayload(data.result) } : {};
};

/**
 * Takes two requests: the first yields product paths, the second the products themselves. A path
 * such as '/products/red-scarf' is cut to the handle 'red-scarf' in between.
 */
const fromRetail: Feed = async () => {
  const { data } = await ProductApi.getGoogleRecommendations({ id: await getVisitorId() });
  if (!Array.isArray(data?.prods)) return {};
  const handles = data.prods.map((path) => String(path).replace('/products/', ''));
  const { data: answer } = await SharingApi.getMultipleProductsFromHandle({ handles });
  return answer.data ? { retail: records(answer.data), retailToken: data.token || '' } : {};
};

const fromCampaign =
  (ids: unknown[]): Feed =>
  async () => {
    const product_ids = ids.filter((id): id is string => typeof id === 'string' && id !== '');
    const { data: answer } = await ProductApi.fetchMultipleProductMini({ product_ids });
    return answer.data ? { campaign: records(answer.data) } : {};
  };

/**
 * Reverses the stored order, so a history saved as a, b, c is given as c, b, a.
 */
const fromDevice: Feed = async () => {
  const viewed = records<ProductMini>(parseJson(await keyValue.get(KEYS.RecentlyViewedItems)));
  return viewed.length ? { recentlyViewed: viewed.reverse() } : {};
};

/**
 * Replaces only the fields present in the news; those of other loaders survive.
 */
const merge = (feeds: ProductFeeds, news: Partial<ProductFeeds>): ProductFeeds => ({ ...feeds, ...news });

/** Fills the lists once the page is drawn. What fails stays as it was and is not asked for again. */
export function useProductFeeds(isDrawn: boolean, isInFront: boolean): ProductFeeds {
  const [feeds, take] = useReducer(merge, EMPTY);
  const campaignIds = useAppSelector(({ settings }) => settings.moeRecoIds);

  useEffect(() => {
    if (!isDrawn) return undefined;
    return afterPaint(() => [fromService, fromRetail].forEach((feed) => feed().then(take, () => undefined)));
  }, [isDrawn]);

  // When the ids change or the owner unmounts, the cleanup clears isCurrent, so a late answer for
  // older ids cannot overwrite a newer one.
  useEffect(() => {
    let isCurrent = true;
    const takeNewest = (news: Partial<ProductFeeds>) => isCurrent && take(news);
    if (isDrawn && campaignIds.length > 0) fromCampaign(campaignIds)().then(takeNewest, () => undefined);
    return () => {
      isCurrent = false;
    };
  }, [isDrawn, campaignIds]);

  // Reads again whenever the screen comes back to the front, because the history may have grown
  // meanwhile.
  useEffect(() => {
    if (isDrawn && isInFront) fromDevice().then(take, () => undefined);
  }, [isDrawn, isInFront]);

  return feeds;
}
