/*
 * Turns an order into analytics events, on one path when a checkout begins or completes, on the
 * other once the order is placed. The exported function of each path wraps a private one that
 * builds the values and hands them to the services. Both await the reward of the first discount
 * code, and what follows that lookup is sent only if it succeeds. A rejection becomes an event of
 * its own on the first path and is dropped on the second.
 */
import { FB_EVENT, GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent, wholeNumber } from '@/analytics/events';
import { fbLogInitiateCheckout, fbLogPurchase } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import { OrderApi } from '@/api/orders';
import { amountOf, sum } from '@/features/cart/lineValues';
import { getTaskEventData } from '@/features/rewards/rewardCard';
import { engagement } from '@/platform/vendors/engagement';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';

// The brand's reports rely on these names, misspelled ones included ("discounedPrice", "productids").

type Values = Record<string, unknown>;

const EVERYONE = [FB_EVENT, MO_ENGAGE_EVENT, GOOGLE_EVENT];

/**
 * Only null and undefined are dropped: `{ a: 0, b: '', c: null }` becomes `{ a: 0, b: '' }`, so a
 * zero amount still arrives.
 */
const given = (values: Values) => Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null && value !== undefined));

/** Reports to both services. Of the order only its lines are sent, as the rest includes the PINs of gift cards. */
export function reportToBoth(name: string, values: Values, order?: Pick<OrderPayload, 'line_items'>) {
  engagement.track(name, values);
  sendGenericEvent([GOOGLE_EVENT], name, given(values), order);
}

/**
 * Without a task the result is an empty object, so that spreading it adds no keys.
 */
async function rewardValues({ discount_codes }: OrderPayload, rewardUsageId?: Id | null): Promise<Values> {
  const task = await getTaskEventData(discount_codes?.[0]?.code, rewardUsageId);
  return task ? { LoyaltyCouponUsed: task.couponUsed, Taskrew_type: task.type, Tasktitle: task.title, RewardId: task.rewardId } : {};
}

/** The ids of the products, each repeated for every unit. */
export const contentIdsOf = ({ line_items }: OrderPayload): Id[] =>
  line_items.flatMap(({ product_id, quantity }) => Array<Id>(quantity).fill(product_id));

/**
 * Its presence alone decides which event is sent: even an empty object makes it "OrderCompleted".
 */
type Completion = { rewardUsageId?: Id | null; withChain?: boolean };

async function reportPlacement(payload: OrderPayload, gateway: string, completion?: Completion) {
  const { line_items, billing_address: address } = payload;
  // Two units of product 7 and one of product 9 give "7,7,9" and a `totalItems` of 3, but `skus`
  // and `productNames` have one entry per line, here two. The lists can't be matched by position.
  const productIds = contentIdsOf(payload);
  const toPay = wholeNumber(payload.checkoutFinalAmount);
  const coupon = payload.discount_codes?.[0];
  // Spreading undefined adds nothing, so without a coupon its detail keys are absent. The reward
  // is awaited inside the literal: if that rejects, neither call below is reached.
  const values = {
    ...(completion?.withChain && { with_chain: 'yes' }),
    productIds: productIds.join(','),
    skus: line_items.map(({ sku }) => sku || 'NA').join(','),
    productNames: line_items.map(({ title }) => title || 'NA').join(','),
    originalPrice: payload.initialCheckoutAmount,
    discounedPrice: toPay,
    currency: 'inr',
    couponCodeApplied: !!coupon,
    paymentType: gateway,
    ...(coupon && {
      couponCodeName: coupon.code,
      couponCodeType: coupon.type,
      couponCodeAmount: coupon.amount,
      couponCodeAppliedDiscount: payload.discountAmount,
    }),
    totalItems: productIds.length,
    page: 'Checkout Page',
    addressCity: address?.city,
    addressPincode: address?.zipcode,
    usedWalletAmount: payload.usedWalletAmount,
    ...(await rewardValues(payload, completion?.rewardUsageId)),
  };
  reportToBoth(completion ? 'OrderCompleted' : 'BeginCheckout', values, { line_items });
  if (!completion) fbLogInitiateCheckout(productIds, productIds.length, gateway === 'cod' ? 0 : 1, toPay);
}

/** Reports "BeginCheckout", or with `completion` "OrderCompleted". Never rejects. */
export const BeginCheckoutEvent = (payload: OrderPayload, gateway: string, completion?: Completion): Promise<void> =>
  reportPlacement(payload, gateway, completion).catch((error: Error | undefined) => {
    const name = completion ? 'OrderCompletedError' : 'BeginCheckoutError';
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], name, { error: error?.message ?? JSON.stringify(error) });
  });

async function sendNonPartnershipTagEvent(code: string | undefined, values: Values): Promise<void> {
  // Without a code nothing is asked. A failed request gives null and counts as no partnership, so
  // the event is still sent.
  const isPartners = !!code && !!(await OrderApi.checkPartnershipTag(code).catch(() => null))?.data.data;
  if (!isPartners) await sendGenericEvent(EVERYONE, 'NonPartnershipPurchase', values);
}

type Purchase = {
  orderName: string;
  /**
   * Only "cod" makes `payInfo` 0. Null, undefined and any other text make it 1.
   */
  option?: string | null;
  afterSellOrder?: boolean;
  rewardUsageId?: Id | null;
  hasLetter?: boolean;
  isByob?: boolean;
  guestToken?: string;
};

async function reportPurchase(payload: OrderPayload, { orderName: order_name, option, ...order }: Purchase) {
  const { line_items, discountAmount, initialCheckoutAmount } = payload;
  // One id per line whatever its quantity, unlike `contentIdsOf`.
  const contentIds = line_items.map(({ product_id }) => product_id);
  const numItems = payload.user_values.items;
  const payInfo = option === 'cod' ? 0 : 1;
  // 1499.5 less 200 gives 1299, as the fraction is cut off, not rounded. An amount that is
  // undefined or not numeric makes the difference NaN, which becomes 0.
  const finalPrice = Math.trunc(Number(initialCheckoutAmount) - Number(discountAmount)) || 0;
  const gold = line_items.filter(({ sku }) => sku?.startsWith('GD'));
  const goldTotal = sum(gold, ({ price, quantity }) => amountOf(price) * quantity);
  const code = payload.discount_codes?.[0]?.code;

  const items = line_items.map(({ sku = '', quantity }) => ({ sku, quantity }));
  retail.purchase({ discount: discountAmount, items, order_name, total: initialCheckoutAmount, guestToken: order.guestToken });
  fbLogPurchase(contentIds, numItems, payInfo, finalPrice);

  // Collects the promises instead of awaiting each, so that a slow event doesn't hold up the next.
  const sent: Promise<void>[] = [];
  const report = (name: string, values: Values, tags = EVERYONE) => sent.push(sendGenericEvent(tags, name, values));
  const brief = { productids: contentIds.join(','), totalItems: numItems, payMode: payInfo, finalPrice };
  if (gold.length) report('GoldPurchase', brief);
  // Gold pieces that add up to 0 are reported as a purchase, but not as revenue.
  if (goldTotal) report('GoldRevenue', { ...brief, goldProdsPrice: Math.trunc(goldTotal) });
  if (order.isByob) report('BYOBOrderCompleted', brief);
  if (order.hasLetter) report('LetterAdded', { letterAdded: 'yes', ...brief });
  sendGenericEvent([GOOGLE_EVENT], 'Purchase', { contentIds, numItems, payInfo, discountedPrice: finalPrice, line_items, order_name });

  const skus = line_items.map(({ sku }) => sku);
  // The events above are started before this lookup, so if it fails, only those below are lost.
  const named = { skus, contentIds, payInfo, order_name: order_name || 'NA', ...(await rewardValues(payload, order.rewardUsageId)) };
  reportToBoth('Ordercomp_id', named);
  sent.push(sendNonPartnershipTagEvent(code, named));
  if (order.afterSellOrder) report('AftersellOrdercompl_id', named, [GOOGLE_EVENT, MO_ENGAGE_EVENT]);
  reportToBoth('WalletUsed', { usedAmount: payload.usedWalletAmount });
  if (payload.discount_codes) reportToBoth('couponCodeApplied', { code, discountUsed: discountAmount });
  // Waits for the others even if one rejects, where `Promise.all` would end at the first failure.
  await Promise.allSettled(sent);
}

/** Reports a placed order. Resolves when all events have been sent; never rejects. */
export const checkoutEvent = (payload: OrderPayload, purchase: Purchase): Promise<void> => reportPurchase(payload, purchase).catch(() => undefined);
