import { dataOf } from '@/api/answers';
import { fetchToken } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { CollectionApi, ProductApi } from '@/api/products';
import { amountOf } from '@/features/cart/lineValues';
import type { Id, ProductMini } from '@/records';
import { refreshSecondaryProfile } from '@/shopper/account';
import { holder } from '@/utils/holder';

// What the cart requests on each visit in addition to its lines. Null means "keep the previous value".

export type FreeGiftInfo = Record<'title' | 'image' | 'applied_text' | 'code' | 'slashed_price', string> & { min_amount: number; is_active: boolean };

/** Whether the last answer contained a free gift. If not, the next cart shows no placeholder for it. */
export const giftIsOn = holder(true);

export async function fetchFreeGiftApiInfo(): Promise<FreeGiftInfo | null> {
  const gift = await fetchGift();
  giftIsOn.set(!!gift);
  return gift;
}

async function fetchGift(): Promise<FreeGiftInfo | null> {
  const { data: answer } = await ProductApi.checkfreeGiftCheck();
  const { is_active, title = '', image = '', applied_text = '', code = '', slashed_price = '' } = (answer.data ?? {}) as Partial<FreeGiftInfo>;
  if (answer.status !== 200 || is_active !== true || !code) return null;
  const min_amount = amountOf((await dataOf(ProductApi.checkcouponValidity(code))).prerequisite_subtotal_range);
  return min_amount > 0 ? { title, image, applied_text, code, slashed_price, min_amount, is_active } : null;
}

/** The gift of the referral programme, if one is due to the shopper. */
export async function fetchReferral(): Promise<{ product_id: Id; price?: number } | null> {
  const { is_active, product_id, price } = await dataOf(OrderApi.getReferralActive());
  return is_active && product_id ? { product_id, price } : null;
}

export type AddOns = { products: ProductMini[]; title: string };

export async function fetchAddOns(): Promise<AddOns | null> {
  const { data: answer } = await CollectionApi.fetchCandles();
  return Array.isArray(answer.data) ? { products: answer.data, title: answer.message ?? '' } : null;
}

/** Refreshes the shopper's balances in the store. True when that worked. */
export async function checkToken(): Promise<true | null> {
  if (!(await fetchToken())) return null;
  return (await refreshSecondaryProfile()) && true;
}

type FastDelivery = Partial<Record<`${'same_day' | 'one_day' | 'two_day'}_delivery_skus`, string[]>>;

export function getFastDeliveryTextForSku(sku: string, lists: FastDelivery): string {
  if (lists.same_day_delivery_skus?.includes(sku)) return '<b> Free </b> Delivery By <b> Today </b>';
  if (lists.one_day_delivery_skus?.includes(sku)) return '<b> Free </b> Delivery By <b> Tomorrow </b>';
  if (lists.two_day_delivery_skus?.includes(sku)) return '<b> Free </b> Delivery By <b> Two Days </b>';
  return '<b> Free Delivery </b>';
}
