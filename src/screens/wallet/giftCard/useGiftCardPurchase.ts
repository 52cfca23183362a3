import { useState } from 'react';
import { Refusal } from '@/api/answers';
import { WalletApi } from '@/api/user';
import { useAction } from '@/components/loading';
import { payOnce } from '@/features/payments';
import { useGo } from '@/navigation/go';
import type { GiftCardDetails } from '@/navigation/handOffs';
import type { Id } from '@/store/models';
import { showAlert } from '@/utils/toast';
import { tellUnfinished } from '../unfinished';
import { payAtWebCheckout } from '../webCheckout';
import { splitName } from './rules';

export const THANKS = "Thank you for purchasing RUVO gift card! The gift card details have been sent to the receiver's email/phone.";

export function useGiftCardPurchase({ recipientsName, recipientsPhoneNumber: phone, recipientsEmail: email, ...card }: GiftCardDetails) {
  const go = useGo();
  const [stage, setStage] = useState<'open' | 'creating' | 'owed' | 'sent'>('open');
  const amount = Math.floor(Number(card.amount));

  async function createCard(transaction_id: Id) {
    setStage('creating');
    const { success, message } = await WalletApi.createGiftCard({ amount, transaction_id, ...splitName(recipientsName), phoneNumber: phone, email });
    if (success !== true) throw new Refusal(message);
  }

  const { run, isBusy } = useAction(async () => {
    const result = await payOnce(`gift card ${amount}`, () => payAtWebCheckout(amount, { phone, email }), createCard);
    setStage(result.status === 'delivered' ? 'sent' : result.status === 'owed' ? 'owed' : 'open');
    if (result.status === 'delivered' && !go.isFocused()) showAlert(THANKS, true);
    if (result.status === 'failed') showAlert('Your payment failed. Please try again.');
    tellUnfinished(result);
  });

  function finish() {
    setStage('open');
    go.to('SettingsNew');
  }

  return { amount, stage, isBusy, pay: run, finish };
}
