import type { PageTarget } from '@/navigation/routes';
import type { Id } from '@/records';
import { getResponse, postResponse } from './client';

/** A server's object without a fixed type. Its fields are checked where they are read. */
type Loose = Record<string, unknown>;

/** One block of a server-built page. Its `type` decides what else it holds. */
export type PageSection = Loose & { type?: string; index?: number; title?: string; items?: unknown };

export const fetchPage = (pageName: string) => getResponse<PageSection[]>('v2/dynamic-pages/getDynamic', { page_name: pageName });

type NoticeText = {
  text?: string;
  styles?: { fontSize?: number | string; fontFamily?: string; color?: string };
  new_line?: boolean;
};

/** A notice of what another shopper has just bought or viewed. */
export type FomoItem = {
  content?: { image_url?: string; texts?: NoticeText[] };
  /** Spelt as the server spells it. */
  naviagtion?: Partial<PageTarget>;
};

type WishlistShareSchedule = { name: string; partner_name: string; phone: string; product_ids: Id[]; schedule_time: number };
type Suggestions = { predictiveSearch?: { queries?: { text: string }[]; collections?: { title: string; handle: string }[] } };

/** The home screen, and what the whole app needs. */
export const HomeApi = {
  versionCheck: (query: { version: number }) => getResponse<boolean>('apps/versionCheck', query),
  fetchAppKeys: () => getResponse('v2/appKeys'),
  getUnlockOfferIds: () => getResponse<{ offer_ids?: Id[] }>('v2/dynamic-pages/getOfferIdsByUserId'),
  redeemOfferWithPromoCoins: (body: { offer_id: Id; promo_coins: number }) => postResponse('v2/dynamic-pages/redeemOfferWithPromo', body),
  getGoldPriceStatus: () => getResponse<{ gold_lowest_in_week?: boolean; gold_lowest_in_month?: boolean }>('v2/products/getGoldPrice'),
  fetchDynamicHomeContent: (pageName = 'home_page') => fetchPage(pageName),

  menuActive: () => getResponse<Loose>('apps/homeScreen/menuActive'),
  fetchHamburgerRes: () => getResponse<unknown[]>('apps/homeScreen/hamburgerMenu'),
  trendingList: () => getResponse<unknown[]>('apps/homeScreen/trendingList'),
  localSearchCollections: () => getResponse<unknown[]>('apps/homeScreen/localSearchCollections'),
  getPredictiveSearchRes: (term: string) => getResponse<Suggestions>('apps/recommendations/searchSuggestions', { search_term: term }),

  firebaseToken: (body: { firebase_token: string }) => postResponse('apps/users/updateFirebaseToken', body),
  getGiftFinderData: () => getResponse<Loose>('v2/giftFinderConfig'),
  fetchCurrentFomo: () => getResponse<FomoItem>('v2/ads/fomo'),
  scheduleWishlistShare: (body: WishlistShareSchedule) => postResponse('apps/homeScreen/scheduleWishlistShare', body),
  getReferralAmount: () => getResponse<number | string>('apps/homeScreen/getReferralAmount'),
};

type CombinedHomeStatics = { home_static_data?: Loose; cta_statics?: Loose; hamburger_menu?: unknown[] };

/** Content that the brand changes without a release. */
export const StaticsApi = {
  getHomeStaticContent: () => getResponse<CombinedHomeStatics>('v2/combinedHomeStatics'),
  /** The reasons of each kind of claim. */
  getReturnTypes: () => getResponse<Record<string, { points?: unknown }>>('v2/returnTypes'),
  sendRefundSms: (body: { order_id: Id; sku: string; url: string }) => postResponse('v2/refundSms', body),
};
