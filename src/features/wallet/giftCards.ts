/** Only the app knows whom a paid gift card is for, so it asks for the card until the shop has made it. */
import { Refusal } from '@/api/answers';
import { WalletApi, type NewGiftCard } from '@/api/user';
import type { Id } from '@/records';
import { rupees } from '@/utils/format';
import { showAlert } from '@/utils/toast';
import { entriesOf, payerNow } from '../payments/journal';
import { finishPurchase, payOnce, type Charge } from '../payments/payOnce';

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
export const buyGiftCard = (order: GiftCardOrder, pay: () => Promise<Charge>) => payOnce(giftCardKey(order.amount), pay, createCard, order);

export const tellEarlierCard = ({ amount, firstName, phoneNumber }: GiftCardOrder) =>
  showAlert(`The gift card of ${rupees(amount)} that you paid for earlier has been sent to ${firstName} (${phoneNumber}).`, true);

/** Has the cards made that are paid for. One that fails again waits for the next time. */
export async function finishGiftCards(): Promise<void> {
  for (const { key } of await entriesOf(payerNow())) {
    const result = key.startsWith(PREFIX) ? await finishPurchase(key, createCard) : undefined;
    if (result?.status === 'delivered') tellEarlierCard(result.receipt);
  }
}
