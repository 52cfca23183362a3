/** Only the app knows whom a paid gift card is for, so it asks for the card until the shop has made it. */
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

/** The receipt is the card that was made: an earlier one of this amount comes first, and then nothing is charged. */
export const buyGiftCard = (order: GiftCardOrder, pay: Pay) => payOnce(giftCardKey(order.amount), pay, createCard, order);

export const newsOfEarlierCard = ({ amount, firstName, phoneNumber }: GiftCardOrder) =>
  `The gift card of ${rupees(amount)} that you paid for earlier has been sent to ${firstName} (${phoneNumber}).`;

/** Has the cards made that are paid for, and gives what to tell the shopper. One that fails again waits for the next time. */
export async function finishGiftCards(): Promise<string[]> {
  const news: string[] = [];
  for (const { key } of await entriesOf(payerNow())) {
    const result = key.startsWith(PREFIX) ? await finishPurchase(key, createCard) : undefined;
    if (result?.status === 'delivered') news.push(newsOfEarlierCard(result.receipt));
  }
  return news;
}
