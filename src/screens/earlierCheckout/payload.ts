import { getNewCheckoutPayload, type PayloadInput } from '@/features/checkout/orderPayload';
import type { OrderPayload } from '@/records/purchase';

/** The payment types that only this checkout has, spelled as in the brand's analytics. */
export const ONLINE = 'gateaway';
export const SEZZLE = 'sezzle';

const AMOUNTS = ['initialWalletBalance', 'initialCheckoutAmount', 'discountAmount', 'checkoutFinalAmount', 'giftCardAmount'] as const;

/** The order as this checkout sends it: with amounts as numbers, and without gift cards, which are redeemed once the order exists. */
export async function getSezzleCheckoutPayload(input: PayloadInput): Promise<OrderPayload> {
  const { data, billData, gateway } = input;
  const payload = await getNewCheckoutPayload({ ...input, data: { ...data, appliedGiftCards: undefined } });
  return {
    ...payload,
    ...Object.fromEntries(AMOUNTS.map((name) => [name, Math.trunc(Number(payload[name]))])),
    // Not cut to whole rupees, or the parts would no longer add up to the order's total.
    usedPromoBalance: Number(payload.usedPromoBalance),
    usedWalletAmount: Number(payload.usedWalletAmount),
    transactions: payload.transactions.map((entry) => ({ ...entry, amount: Number(entry.amount) })),
    line_items: payload.line_items.map((line, at) => ({ ...line, gift_message: data.cartItems[at].gift_message })),
    process_cashback: gateway !== 'cod' || billData.totalAmount === 0,
  };
}
