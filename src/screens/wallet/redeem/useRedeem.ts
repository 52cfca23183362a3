import { useState } from 'react';
import { isResultUnknown, messageOf, Refusal } from '@/api/answers';
import { WalletApi } from '@/api/user';
import { useAction } from '@/components/async';
import { refreshBalances } from '@/shopper/account';
import { showNativeAlert } from '@/utils/toast';

/** Never stored on the device. The balance belongs to this number and PIN, so it is dropped when either changes. */
type Card = { cardNumber: string; cardPin: string; balance?: string; mayBeRedeemed?: boolean };

async function balanceOf(card: Card): Promise<string> {
  const { success, message, data } = await WalletApi.checkBalance(card);
  if (!success) throw new Refusal(message);
  return String(data?.balance ?? 0);
}

async function redeem({ cardNumber, cardPin, balance = '0' }: Card): Promise<void> {
  const { success, message } = await WalletApi.redeemGift({ cardNumber, cardPin, amount: balance });
  if (!success) throw new Refusal(message);
}

/** Resolves once the money has left the card. If an answer is lost, the card's balance shows whether it has: it is checked at once and before the next try. */
async function redeemOnce(card: Card): Promise<void> {
  const { balance, mayBeRedeemed, ...typed } = card;
  if (mayBeRedeemed && (await balanceOf(typed)) !== balance) return;
  await redeem(card).catch(async (error: unknown) => {
    if (!isResultUnknown(error) || (await balanceOf(typed)) === balance) throw error;
  });
}

/** Moves a gift card's money into the wallet: the first press shows the card's balance, the second redeems it. */
export function useRedeem() {
  const [card, setCard] = useState<Card>({ cardNumber: '', cardPin: '' });
  const [isRedeemed, setRedeemed] = useState(false);
  const { balance, mayBeRedeemed, ...typed } = card;

  const { run, isBusy } = useAction(
    async () => {
      if (balance === undefined) return setCard({ ...typed, balance: await balanceOf(typed) });
      await redeemOnce(card).finally(refreshBalances);
      setRedeemed(true);
    },
    (error) => {
      if (balance !== undefined && isResultUnknown(error)) setCard({ ...card, mayBeRedeemed: true });
      showNativeAlert(messageOf(error, 'Something wrong'));
    },
  );

  return {
    ...typed,
    balance,
    isBusy,
    isRedeemed,
    change: (part: Partial<typeof typed>) => setCard({ ...typed, ...part }),
    handleValidate() {
      if (!typed.cardNumber) showNativeAlert('Please enter the Gift Card Number');
      else if (!typed.cardPin) showNativeAlert('Please enter the Pin Number');
      else run();
    },
  };
}
