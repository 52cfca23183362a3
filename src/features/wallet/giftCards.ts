/** The payment doesn't tell the shop whom a gift card is for. So the app keeps that with the payment, and requests the card until it is made. */
import { Refusal } from '@/api/answers';
import { WalletApi, type NewGiftCard } from '@/api/user';
import type { Id } from '@/records';
import { rupees } from '@/utils/format';
import { entriesOf, payerNow } from '../payments/journal';
import { finishPurchase, payOnce, type Pay } from '../payments/payOnce';

export type GiftCardOrder = Omit<NewGiftCard, 'transaction_id' | 'amount'> & { amount: number };

const PREFIX = 'gift card ';

export const giftCardKey = (amount: number) => `${PREFIX}${amount}`;

async function createCard(transaction_id: Id, _isRepeat: boolean, order?: GiftCardOrder): Promise<GiftCardOrder> {
  if (!order) throw new Refusal();
  const { success, message } = await WalletApi.createGiftCard({ ...order, transaction_id });
  if (success !== true) throw new Refusal(message);
  return order;
}

/** The receipt is the card that was made. That may be an earlier one of this amount that is paid for already, and then nothing is charged. */
export const buyGiftCard = (order: GiftCardOrder, pay: Pay) => payOnce(giftCardKey(order.amount), pay, createCard, order);

export const earlierCardMessage = ({ amount, firstName, phoneNumber }: GiftCardOrder) =>
  `The gift card of ${rupees(amount)} that you paid for earlier has been sent to ${firstName} (${phoneNumber}).`;

/** Requests all cards that are paid for, and returns the messages to show. One that fails is tried again next time. */
export async function finishGiftCards(): Promise<string[]> {
  const messages: string[] = [];
  for (const { key } of await entriesOf(payerNow())) {
    const result = key.startsWith(PREFIX) ? await finishPurchase(key, createCard) : undefined;
    if (result?.status === 'delivered') messages.push(earlierCardMessage(result.receipt));
  }
  return messages;
}
