import { getNewCheckoutPayload, type PayloadInput } from '@/features/checkout/orderPayload';
import type { OrderPayload } from '@/records/purchase';

/** The ways to pay that only this checkout knows, in the spelling of the brand's reports. */
export const ONLINE = 'gateaway';
export const SEZZLE = 'sezzle';

const AMOUNTS = ['initialWalletBalance', 'initialCheckoutAmount', 'discountAmount', 'checkoutFinalAmount', 'giftCardAmount'] as const;

/** The order in this checkout's form: its amounts are numbers, and its gift cards stay behind, to be redeemed once it exists. */
export async function getSezzleCheckoutPayload(input: PayloadInput): Promise<OrderPayload> {
  const { data, billData, gateway } = input;
  const payload = await getNewCheckoutPayload({ ...input, data: { ...data, appliedGiftCards: undefined } });
  return {
    ...payload,
    ...Object.fromEntries(AMOUNTS.map((name) => [name, Math.trunc(Number(payload[name]))])),
    // Cut to whole rupees too, the parts would no longer add up to the order.
    usedPromoBalance: Number(payload.usedPromoBalance),
    usedWalletAmount: Number(payload.usedWalletAmount),
    transactions: payload.transactions.map((entry) => ({ ...entry, amount: Number(entry.amount) })),
    line_items: payload.line_items.map((line, at) => ({ ...line, gift_message: data.cartItems[at].gift_message })),
    process_cashback: gateway !== 'cod' || billData.totalAmount === 0,
  };
}
