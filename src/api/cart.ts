/*
 * Describes a line of the cart and wraps the backend's endpoints for the cart, the wishlist,
 * viewed products, gift messages and product checks. The functions keep no state: they put their
 * arguments into a query or a body, and `client` adds the headers and the time limit. They resolve
 * with the whole HTTP answer, so a caller still has to unwrap the envelope, for instance with
 * `dataOf`.
 */
import type { Id, ProductImage, ProductMini, Variant } from '@/records';
import { deleteResponse, getResponse, postResponse } from './client';

/** A cart line as the server keeps it. */
export type CartWishItem = ProductMini & {
  quantity?: number;
  variant?: Variant;
  variantId?: Id;
  images?: ProductImage[];
  type?: string;
  color?: string;
  /** The line is gift-wrapped. */
  gift_wrap?: boolean | null;
  /**
   * In a row that is sent, null and undefined differ: `JSON.stringify` writes null but drops a
   * field that is undefined.
   */
  gift_note_starter?: string | null;
  gift_note_body?: string | null;
  gift_note_end?: string | null;
  photo_booth_url?: string | null;
  px_text1?: string | null;
  px_text2?: string | null;
  px_text3?: string | null;
  px_text4?: string | null;
};

/**
 * `id` is optional because a new row has none yet; `addCartWishItemV2` can answer with one.
 */
export type CartWishRow = { id?: Id; item_type: 'cart'; user_type: 'registered' | 'random'; item: CartWishItem };

type SharedLoveLetter = { to?: string; from?: string; body?: string; offer_data?: Record<string, unknown> };
type ItemPromises = { items?: string[] };
/**
 * A list can be missing, so read each with a fallback.
 */
type FastDeliverySkus = Partial<Record<'same_day_delivery_skus' | 'one_day_delivery_skus' | 'two_day_delivery_skus', string[]>>;

/** The cart, the wishlist, recently viewed products, and messages for gifts. */
export const CartApi = {
  fetchCartWishItemV2: (itemType: 'cart') => getResponse<CartWishRow[]>('v2/features/cart/fetch', { item_type: itemType }),
  addCartWishItemV2: (row: CartWishRow) => postResponse<{ id?: Id }>('v2/features/cart/add', row),
  updateCartWishItemV2: (row: CartWishRow) => postResponse('v2/features/cart/update', row),
  // A GET although it changes the cart: the id 7 is sent as `?id=7`, not in a body.
  removeCartWishItemV2: (rowId: Id) => getResponse('v2/features/cart/remove', { id: rowId }),
  removeAllCartWishItemV2: (itemType: 'cart') => getResponse('v2/features/cart/removeAll', { item_type: itemType }),
  migrateCartWishV2: () => getResponse('v2/cartWish/migrate'),

  // Gives product ids only; names, prices and images have to be fetched separately.
  fetchOmniChannelWishlist: () => getResponse<{ product_id: Id }[]>('v2/omnichannel/getWishlist'),
  addOmniChannelWishlist: (body: { product_id: Id }) => postResponse<{ id?: Id }>('v2/omnichannel/addToWishlist', body),
  // Unlike the cart's removal, this is a DELETE with the id in a JSON body.
  removeOmniChannelWishlistItem: (productId: Id) => deleteResponse('v2/omnichannel/removeFromWishlist', { product_id: productId }),
  // The name comes either as a bare string or inside an object, so handle both before passing it
  // to `fetchShareableWishlist`.
  createShareableWishlist: () => getResponse<string | { name?: string }>('v2/omnichannel/createShareableWishlist'),
  fetchShareableWishlist: (name: string) => getResponse<Id[]>('v2/omnichannel/getShareableWishlist', { name }),

  fetchRecentlyViewed: () => getResponse<{ product_id: Id }[]>('v2/omnichannel/viewedProducts'),
  updateRecentlyViewed: (body: { product_id: Id }) => postResponse('v2/omnichannel/productView', body),

  // The envelope's `data` holds another `data`: after `dataOf`, the messages are at
  // `data.messages`.
  fetchGiftMsgs: () => getResponse<{ data?: { messages?: Record<string, string>[] } }>('v2/giftMessages'),
  fetchLoveLetterMsgs: () => getResponse<string[]>('v2/loveLetterMessages'),
  fetchSharedLoveLetterData: (id: string) => getResponse<SharedLoveLetter>('v2/fetchLoveLetterById', { id }),

  getProductPromises: (body: { is_jackpot: boolean; is_mto: boolean; product_id: Id }) =>
    postResponse<ItemPromises>('v2/features/cart/itemPromises', body),
  getPromoExcluded: (body: { variant_ids: Id[] }) => postResponse<Id[]>('v2/promoExcluded', body),
  getGiftExcluded: () => postResponse<Id[]>('v2/giftExcluded'),
  getShippingExcluded: (body: { variant_ids: Id[] }) => postResponse<Id[]>('v2/internationalShippingExcluded', body),
  // Match the answer by its `sku`, not by position.
  getCustomPromoPercentage: (body: { skus: string[] }) =>
    postResponse<{ sku: string; percentage: number }[]>('v4/screens/products/customPromoPercentage', body),
  fetchFastDeliverySkus: (pincode: string) => getResponse<FastDeliverySkus>('apps/productScreen/getFastDeliverySkus', { pincode }),
  /** Takes the order's name without "#", and the token that placed the order. */
  getOrderTax: (orderName: string, token: string) =>
    getResponse<number | string>('v2/features/orders/totalTaxFromOrderId', { order_name: orderName }, token),
};
