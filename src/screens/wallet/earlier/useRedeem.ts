import { useState } from 'react';
import { messageOf, Refusal } from '@/api/answers';
import { WalletApi } from '@/api/user';
import { useAction } from '@/components/async';
import { refreshBalances } from '@/shopper/account';
import { showNativeAlert } from '@/utils/toast';

/** Lives in memory only. The balance belongs to this number and PIN, and goes with any change of them. */
type Card = { cardNumber: string; cardPin: string; balance?: string };

/** Moves a gift card into the wallet: the first press asks for its balance, the second takes it. */
export function useRedeem() {
  const [{ balance, ...typed }, setCard] = useState<Card>({ cardNumber: '', cardPin: '' });
  const [isRedeemed, setRedeemed] = useState(false);

  async function check() {
    const { success, message, data } = await WalletApi.checkBalance(typed);
    if (!success) throw new Refusal(message);
    setCard({ ...typed, balance: String(data?.balance ?? 0) });
  }

  async function redeem(amount: string) {
    // Also after a lost answer the wallet shows what came of it.
    const { success, message } = await WalletApi.redeemGift({ ...typed, amount }).finally(refreshBalances);
    if (!success) throw new Refusal(message);
    setRedeemed(true);
  }

  const { run, isBusy } = useAction(
    () => (balance === undefined ? check() : redeem(balance)),
    (error) => showNativeAlert(messageOf(error, 'Something wrong')),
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
