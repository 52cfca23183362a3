import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAction, useLoaded } from '@/components/async';
import { constants } from '@/config/constants';
import type { PaymentDetails, PurchaseResult } from '@/features/payments';
import { getActiveGateways, USUAL_SWITCHES } from '@/features/payments/switches';
import type { RewardCard } from '@/features/rewards/rewardCard';
import type { Recharge } from '@/features/wallet/rechargeRules';
import { finishRecharge, hasFailed, rechargeWallet, resumeRecharge, unfinishedRecharges, type RechargeReceipt } from '@/features/wallet/recharges';
import { refreshBalances } from '@/shopper/account';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { tellUnfinished } from '../unfinished';
import { NO_AMOUNT, rechargeFault } from './rules';

/** With `hasCard` a scratch card is about to open from the box, which must stay on the screen. */
export type OnRecharged = (amount: number, hasCard: boolean) => void;

type Attempt = { recharge: Recharge; details?: PaymentDetails };

/** The new balance is seen first. */
const CARD_DELAY_MS = 1000;

/** The payment half of the recharge box. */
export function useRecharge(onSubmit?: OnRecharged) {
  const { data: switches } = useLoaded('switches', getActiveGateways);
  const [inSheet, setInSheet] = useState<Recharge | null>(null);
  const [failed, setFailed] = useState<Attempt | null>(null);
  const [card, setCard] = useState<RewardCard | null>(null);

  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);

  function finish(amount: number, { message, card: won }: RechargeReceipt) {
    const showsCard = !!won && isMounted.current;
    if (showsCard) setTimeout(() => setCard(won), CARD_DELAY_MS);
    else showAlert(message, true);
    onSubmit?.(amount, showsCard);
  }

  function conclude(attempt: Attempt, result: PurchaseResult<RechargeReceipt>) {
    const { amount } = attempt.recharge;
    if (hasFailed(result)) return isMounted.current ? setFailed(attempt) : showAlert(constants.failedPaymentMethod);
    if (result.status !== 'notStarted') {
      // Money has moved or may have: "Pay Now" must not stay under the shopper's thumb.
      setInSheet(null);
      refreshBalances();
    }
    if (result.status === 'delivered') finish(amount, result.receipt);
    else tellUnfinished(result);
  }

  const payment = useAction(async (attempt: Attempt) => {
    const { recharge, details } = attempt;
    // Money that is there already may need no PAN: the shop says so.
    const earlier = details ? undefined : await resumeRecharge(recharge);
    const fault = rechargeFault(recharge);
    if (earlier) conclude(attempt, earlier);
    else if (fault) showAlert(fault);
    else if (!details && switches?.enabledGateways.razorpay) setInSheet(recharge);
    else conclude(attempt, await rechargeWallet(recharge, details));
  });

  // Left until the next press, a payment that the shop has booked long ago would pass for a new recharge of its amount.
  const finishKept = useEffectEvent(async (amount: number) => {
    const result = await finishRecharge(amount);
    if (result?.status === 'delivered' || result?.status === 'owed') conclude({ recharge: { amount, pan_link: '', pan_number: '' } }, result);
  });
  useEffect(() => {
    unfinishedRecharges().then((recharges) => recharges.forEach(({ amount }) => finishKept(amount)));
  }, []);

  return {
    isBusy: payment.isBusy,
    handlePayAndAdd(recharge: Recharge) {
      if (recharge.amount >= 1) payment.run({ recharge });
      else showAlert(NO_AMOUNT);
    },
    sheet: {
      ...(switches ?? USUAL_SWITCHES),
      visible: !!inSheet,
      amount: inSheet?.amount,
      loading: payment.isBusy,
      onClose: () => setInSheet(null),
      handlePayNow(details: PaymentDetails) {
        if (!details.option) showNativeAlert('Please select the payment option');
        else if (inSheet) payment.run({ recharge: inSheet, details });
      },
    },
    failure: failed && {
      onCancel: () => setFailed(null),
      onRetry() {
        setFailed(null);
        payment.run(failed);
      },
    },
    reward: { card, onDone: () => setCard(null) },
  };
}
