/*
 * Typed calls to the shop's backend about products, reviews, coupons and collections. Each entry
 * fixes a path and the shapes of its request and answer, then leaves the sending to the helpers of
 * the client or, for whole pages, to `fetchPage`. Nothing is cached or checked here, and the
 * answer types vanish at run time, so they are only a promise about what the server sends. With
 * the main server the payload sits inside an envelope, as `data.data` of the response.
 */
import type { Id, ProductMini, UserProfile, Variant } from '@/records';
import type { CouponEntry, DiscountData } from '@/records/purchase';
import type { ProductReview, UnreviewedOrderItem } from '@/records/reviews';
import type { AfterSellAnswer } from './afterSell';
import { getResponse, getResponseSecondary, postResponse, postResponseSecondary, type ApiResponse } from './client';
import { fetchPage } from './home';
import type { MtoGroup, EngravingConfig } from './personalisation';
import type { ProductInfo, ProductPageDetails, WalletBestPrice } from './productPage';

type Loose = Record<string, unknown>;

/**
 * The open record lets callers read fields that are not listed, but as `unknown`, so they must be
 * narrowed first.
 */
export type ProductDetails = Loose & { variants?: Variant[]; content?: Loose; images?: unknown[] };
/**
 * Either number may be absent, and comparing `undefined` with a number gives false, so handle that
 * case before testing for low stock.
 */
export type Stock = { active_quantity?: number; hurryup_count?: number };

/** Recommended products as "/products/" and a handle. The `token` must be sent with later analytics events about them. */
export type Recommendations = { prods?: string[]; token?: string };

type Recommended = { id: Id; customerId?: UserProfile['shopify_id'] };
type RetailSearchRequest = Recommended & { query: string; page: number; order?: string; filter?: string };

/** The selected cart lines, for the coupon checks. */
export type DiscountPayload = {
  numProducts: number;
  totalPrice: number;
  products: Id[];
  skus: string[];
  /**
   * Keeps the id, price and quantity of one line together, which the flat lists above cannot
   * express.
   */
  products_with_price: { id: Id; variant_id?: Id; sku?: string; price: number; quantity: number }[];
};

export type ReviewTag = { id: Id; title?: string };

/**
 * A product and a rating are enough. Pictures go in as URLs, not as file data, so they need an
 * address before the review is sent.
 */
type MobileReview = {
  productId: Id;
  rating: number;
  review?: string;
  isReco?: boolean;
  image_urls?: string[];
  review_tag_ids?: Id[];
};

/**
 * Both balances are required, so an empty wallet has to be passed as 0 and not left out.
 */
type WalletPriceQuery = { product_id: Id; price: number; primary_wallet_balance: number; promotional_wallet_balance: number };

/**
 * The methods return the helper's promise untouched, so a rejection reaches the caller, who has to
 * handle it.
 */
export const ProductApi = {
  fetchProductDetails: (query: { id: Id }) => getResponse<ProductDetails>('apps/productScreen/fetchProductDetails', query),
  // With `mini` the answer has a few pictures, without it all of them. `fetchProductData` and its
  // personalised twin build their halves from this answer.
  getNewProductDetails: (query: { id: Id; mini?: 'yes' }) => getResponse<ProductPageDetails>('v4/screens/products/productDetails', query),
  fetchProductMini: (query: { id: Id }) => getResponse<ProductMini>('apps/productScreen/fetchProductMini', query),
  fetchMultipleProductMini: (body: { product_ids: Id[] }) => postResponse<ProductMini[]>('apps/productScreen/fetchMultipleProductMini?', body),
  latestVariants: (body: { ids: Id[] }) => postResponse<Variant[]>('apps/productScreen/latestVariants', body),
  // `onlyStock` is either 'yes' or left out; there is no value for "no".
  checkStock: (query: { id: Id; variant_id: Id; quantity: number; onlyStock?: 'yes' }) => getResponse<Stock>('apps/productScreen/checkStock1', query),
  // Each entry carries its own `variant_id`, so match the answer by that and not by its position
  // in the request.
  getBulkStockStatus: (body: { variant_ids: Id[] }) =>
    postResponse<{ variant_id: Id; active_quantity?: number }[]>('v4/screens/products/checkStockBulk', body),
  fetchVariantVideos: (query: { sku: string }) => getResponse<Loose[]>('apps/productScreen/variantVideo', query),
  // A false `orderDetails` becomes `undefined`, so the flag is either true or has no value.
  // `getProductInfo(7)` passes id 7, price 0 and no flag; `getProductInfo(7, 500, true)` passes
  // all three.
  getProductInfo: (id: Id, price: number | string = 0, orderDetails = false) =>
    getResponse<ProductInfo>('v2/products/productInfo', { id, price, orderDetails: orderDetails || undefined }),
  // The ids are wrapped in objects, as in `[{ id: 7 }, { id: 8 }]`, while the answer's entries are
  // typed with a SKU only and do not name their product.
  getProductsSku: (body: { ids: { id: Id }[] }) => postResponse<{ sku: string }[]>('v2/products/getSkusForProducts', body),
  getProductsInCollection: (body: { product_ids: Id[]; collection_id: Id }) =>
    postResponse<{ included_products?: Id[] }>('v2/products/checkProductsInCollection', body),
  getSilverText: (id: Id) => getResponse<string>('apps/productScreen/infoTitle', { id }),
  careTips: (query: { sku: string }) => getResponse<string>('apps/productScreen/careTip', query),

  getMtoOptions: (id: Id) => getResponse<MtoGroup[]>('v2/products/goldCustomizationOptions', { id }),
  // Beyond `id` and `default_metal` the body is open, so the compiler will not catch a misspelt
  // option key.
  getMtoPrice: (body: Loose & { id: Id; default_metal: string }) =>
    postResponse<{ additional_price?: number; additional_compare_at_price?: number }>('v2/products/goldCustomizationPrice', body),
  getTodayGoldPrice: () => getResponse<unknown>('v2/products/goldPrice'),
  getNewWalletBestPrice: (body: WalletPriceQuery) => postResponse<WalletBestPrice>('v2/products/getWalletBestPrice', body),
  checkItemIsPersonalised: (id: Id) => getResponse<boolean>('apps/collectionScreen/personalisedCheck', { id }),
  getPersonlisedProductDetails: (query: { product_id: Id; variant_id?: Id }) =>
    getResponse<EngravingConfig>('apps/collectionScreen/personalisedAddon2', query),
  /** Unlike the secondary server's other answers, this one has the usual envelope. */
  getHindi: (text: string) => getResponseSecondary<ApiResponse<string>>('getHindi', { text }),

  getNextDayDeliveryProducts: (pincode: string) =>
    getResponse<{ title?: string; products?: ProductMini[] }>('v2/products/nextDayDeliveryProducts', { pincode }),
  // The number of days is fixed at 1; callers choose the pincode only.
  checkDeliveryEstimation: (pincode: string) => getResponse<unknown>('apps/productScreen/checkDeliveryEstimations', { days: 1, pincode }),
  // An `error` can arrive inside a resolved answer, so a fulfilled promise alone does not mean
  // there is a `message`. The two flags differ in form: `isPersonalised` is a boolean that must be
  // given, `isMto` is 'yes' or left out.
  getDeliveryTimeSecondary: (query: { pin: string; isPersonalised: boolean; sku?: string; isMto?: 'yes' }) =>
    getResponseSecondary<{ message?: string; error?: unknown }>('getDeliveryTime', query),

  // The payload has a `data` field of its own, inside the envelope's, and it may be null or
  // missing.
  getAfterSellProduct: () => getResponse<{ data?: AfterSellAnswer | null }>('v2/products/aftersellProducts'),
  addShareProduct: (body: { product_id: Id }) => postResponse('v2/products/sharedProduct', body),
  getSharedProductCount: () => getResponse<number>('v2/products/sharedProductCount'),

  getYouMayLikeCollection: (productId: Id) => getResponse<ProductMini[]>('apps/recommendations/youMayLike', { product_id: productId }),
  // Without an envelope the type argument describes the whole body, so `prods` is not nested under
  // a further `data` as a main server payload would be.
  getGoogleRecommendations: (body: { id: Id }) => postResponseSecondary<Recommendations>('retail/getReco', body),
  getGoogleSimilarProducts: (body: Recommended & { productId: Id }) => postResponseSecondary<Recommendations>('retail/getOthersReco', body),
  getGoogleFBT: (body: { products: { id: Id; quantity: number }[]; id: Id }) => postResponseSecondary<Recommendations>('retail/getFBT', body),
  getCategoryRecommendations: (body: Recommended & { category: string }) => postResponseSecondary<Recommendations>('retail/getCategoryReco', body),
  getRetailSearchProducts: (body: RetailSearchRequest) => postResponseSecondary<Loose & { products?: unknown[] }>('retail/getSearch', body),

  // The average and the count may come as strings, so convert them before doing sums: "4" + 1
  // gives "41", not 5.
  getProductReviewNew: (query: { id: Id; page?: number; order?: string; image_only?: 'yes' }) =>
    getResponse<{ reviews?: ProductReview[]; avg_review?: number | string; review_count?: number | string }>('v4/screens/products/reviews', query),
  fetchProductReviews: (query: { productId: Id }) => getResponse<unknown>('apps/reviews/fetchReviews', query),
  getUserUniqueReview: (productId: Id) => getResponse<{ reviewed?: boolean }>('v2/admin/reviews/uniqueReview', { product_id: productId }),
  fetchUserReview: (productId: Id) => getResponse<{ rating?: number }>('apps/reviews/fetchUserReview', { product_id: productId }),
  // Asks for three tags at most; `getAllReviewTags` has no such limit.
  fetchProductTopReviewTags: (productId: Id) => getResponse<ReviewTag[]>('apps/reviews/topReviewTags', { product_id: productId, limit: 3 }),
  getAllReviewTags: () => getResponse<ReviewTag[]>('v2/admin/reviews/allReviewTags'),
  getRecentNotReviewedOrders: () => getResponse<UnreviewedOrderItem[]>('apps/reviews/orderItemsNotReviewed'),
  addMobileReview: (body: MobileReview) => postResponse('apps/reviews/addMobileReview', body),

  // Only the coupon's name is required, so a code can be checked without a cart, whereas
  // `getCartCoupons` needs the full payload.
  checkDiscount: (body: Partial<DiscountPayload> & { name: string }) => postResponse<DiscountData>('apps/discount/checkDiscount', body),
  getCartCoupons: (body: DiscountPayload) => postResponse<{ coupons?: CouponEntry[] }>('apps/discount/eligibleCoupons', body),
  displayCoupons: (query?: { id: Id }) => getResponse<{ coupons?: CouponEntry[] }>('apps/discount/displayCoupons', query),
  // The payload is the list itself, while `getCartCoupons` and `displayCoupons` wrap theirs in an
  // object with `coupons`.
  getRewardCoupons: (query?: { id: Id }) => getResponse<CouponEntry[]>('apps/discount/displayCouponsRewards', query),
  checkfreeGiftCheck: () => getResponse<Loose & { is_active?: boolean; code?: string }>('apps/discount/freeGiftCheck'),
  // The code travels under the key `name`, the same key that `checkDiscount` uses.
  checkcouponValidity: (code: string) =>
    getResponse<Loose & { prerequisite_subtotal_range?: unknown }>('apps/discount/couponValidity', { name: code }),
};

export type CollectionMini = { id: Id; name?: string; handle?: string; image_url?: string; is_category?: boolean };

export type CollectionDetails = {
  cover_image?: string;
  num_products?: number;
  auto_scroll_index?: number;
  timeout_duration?: number;
};

type CollectionPage = { collection_id: Id; page: number; sort_by?: string; pincode?: string };
/** The chosen filters are further fields of the same object. */
type FilteredPage = Loose & { collection_id: Id; page: number; pincode?: string };

/** Collections, and the server-built pages with offers and gifts. */
export const CollectionApi = {
  fetchCollectionSearchList: () => getResponse<CollectionMini[]>('apps/collectionScreen/list'),
  fetchIdFromHandle: (query: { handle: string }) => getResponse<{ id: Id; name?: string }>('apps/collectionScreen/fetchIdFromHandle', query),
  fetchCollectionData: (id: Id) => getResponse<CollectionDetails>('apps/collectionScreen/details', { id }),
  // Spreading an `undefined` `extra` adds nothing, so without a pincode the query holds just the
  // id.
  fetchCollectionFilter: (id: Id, extra?: { pincode?: string }) =>
    getResponse<unknown>('apps/productScreen/fetchCollectionFilterNew', { id, ...extra }),
  fetchCollectionProducts: (body: CollectionPage) => postResponse<ProductMini[]>('apps/homeScreen/collectionProductsNew', body),
  fetchCollectionProductsWithFilter: (body: FilteredPage) => postResponse<ProductMini[]>('apps/productScreen/fetchFilteredProducts', body),
  fetchCollectionProductsWithFilterCount: (body: Omit<FilteredPage, 'page'>) =>
    postResponse<{ count?: number }>('apps/productScreen/fetchFilteredProductsCount', body),
  fetchCandles: () => getResponse<ProductMini[]>('apps/collectionScreen/candleProducts'),
  // Entries may be null, so filter them out before reading any field.
  personalisedProducts: () => getResponse<(ProductMini | null)[]>('apps/collectionScreen/personalisedProducts2'),
  fetchMensCollectionProducts: () => getResponse<ProductMini[]>('apps/productScreen/fetchMensCollectionProducts'),
  getActiveArrival: () => getResponse<{ new_arrival_active?: boolean }>('apps/collectionScreen/offerContent'),
  // This and `fetchGiftContent` differ only in their default page name; both accept another name
  // and load it through the same function as the home screen's module.
  fetchOfferContent: (pageName = 'offers') => fetchPage(pageName),
  fetchGiftContent: (pageName = 'gift_page') => fetchPage(pageName),
};
