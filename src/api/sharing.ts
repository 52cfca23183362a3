import type { PageTarget } from '@/navigation/routes';
import type { Id, ProductMini, Reel } from '@/records';
import { getResponse, postResponse, type Query } from './client';

type DeepLinkQuery = { path: string; full_url: string; is_onelink: boolean };

/** Links into and out of the app. */
export const SharingApi = {
  shareProduct: (query: { productId: Id }) => getResponse<{ sharableLink?: string }>('apps/sharing/shareProduct', query),
  getProductFromHandle: (query: { handle: string }) => getResponse<ProductMini>('apps/sharing/getProductFromHandle', query),
  getMultipleProductsFromHandle: (body: { handles: string[]; is_search?: boolean }) =>
    postResponse<ProductMini[]>('apps/sharing/productsByHandle', body),
  /** Finds the screen for a link that the app itself doesn't know. */
  handleDeepLink: (body: DeepLinkQuery) => postResponse<Partial<PageTarget>>('apps/handleDeep', body),
  createUserIssue: (body: { phone: string; issue: string; email: string; name: string }) =>
    postResponse('apps/features/issues/createUserIssue', body),
};

type StockNotice = { userType: 'registered' | 'random'; randomUserId: string | null; productId: Id; firebaseToken: string | null };

/** Back-in-stock notices. */
export const SubscriptionApi = {
  outOfStockSubscription: (body: StockNotice) => postResponse('apps/userSubscriptions/outOfStockSubscription', body),
  /** Detaches this device from the notices that a guest requested on it. */
  unsubscribeNewUser: (body: { firebaseToken: string }) => postResponse('apps/userSubscriptions/unsubscribeNewUser', body),
};

export const ReelsApi = {
  fetchReels: (type: string, page: number, extra?: Query) =>
    getResponse<Reel[]>('apps/reelsScreen/reels', { reelType: type || 'style', page, ...extra }),
  sharedReel: (query: { shared_id: Id }) => getResponse<Reel>('apps/reelsScreen/sharedReel?', query),
  fetchProduct: (styleId: Id) => getResponse<ProductMini[]>('apps/reelsScreen/styleProducts', { styleId }),
  /** Resolves with the answer's body itself. */
  fetchScrollTextOfReels: async () => (await getResponse<string>('apps/reelsScreen/reelsTicker')).data,
};
