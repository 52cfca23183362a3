/*
 * Buys one gift card and tells the summary screen how far the purchase has got. The details become
 * an order, buyGiftCard carries it out and opens the web checkout through a callback, and the
 * result's status decides what the shopper sees. A payment recorded under the key for this amount
 * also feeds the returned flags.
 */
import { useState } from 'react';
import { useAction } from '@/components/async';
import { usePaidFor } from '@/features/payments';
import { buyGiftCard, giftCardKey, earlierCardMessage, type GiftCardOrder } from '@/features/wallet/giftCards';
import { useGo } from '@/navigation/go';
import type { GiftCardDetails } from '@/navigation/routeParams';
import { showAlert } from '@/utils/toast';
import { showUnfinished } from '../unfinished';
import { payAtWebCheckout } from '../webCheckout';
import { splitBeforeLastWord } from './rules';

export const THANKS = "Thank you for purchasing RUVO gift card! The gift card details have been sent to the receiver's email/phone.";

/**
 * Compares only the recipient's phone number and email. Without another order the first comparison
 * fails, so the result is false.
 */
const isSame = (one: GiftCardOrder, other?: GiftCardOrder) => one.phoneNumber === other?.phoneNumber && one.email === other.email;

export function useGiftCardPurchase({ recipientsName, recipientsPhoneNumber: phone, recipientsEmail: email, ...card }: GiftCardDetails) {
  const go = useGo();
  const [isSent, setSent] = useState(false);
  // Whole rupees only: "750.90" becomes 750. The key, the order and the checkout all use this one
  // value, so they agree.
  const amount = Math.floor(Number(card.amount));
  const order = { amount, ...splitBeforeLastWord(recipientsName), phoneNumber: phone, email };
  const paid = usePaidFor<GiftCardOrder>(giftCardKey(amount));

  const { run, isBusy } = useAction(async () => {
    const result = await buyGiftCard(order, (onStarted) => payAtWebCheckout(amount, { phone, email }, onStarted));
    // The order of the checks matters: the receipt is compared only once the card is delivered. It
    // may belong to an earlier card for someone else, and then the shopper is told so instead of
    // being thanked for this one.
    if (result.status === 'failed') showAlert('Your payment failed. Please try again.');
    else if (result.status !== 'delivered') showUnfinished(result);
    else if (!isSame(order, result.receipt)) showAlert(earlierCardMessage(result.receipt), true);
    else if (go.isFocused()) setSent(true);
    else showAlert(THANKS, true);
  });

  function finish() {
    setSent(false);
    go.to('SettingsNew');
  }

  // A refused payment record counts whoever the recipient is. Otherwise it counts only if it was
  // made for this same recipient.
  const isOwed = !!paid && (paid.answer === 'refused' || isSame(order, paid.thing));
  // `isCreating` needs both a running action and a recorded payment; before there is a record,
  // only `isBusy` is true.
  return { amount, isCreating: isBusy && !!paid, isOwed, isSent, isBusy, pay: run, finish };
}
