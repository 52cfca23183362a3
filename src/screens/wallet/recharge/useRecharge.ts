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
import { showUnfinished } from '../unfinished';
import { LEAST_RECHARGE, NO_AMOUNT, rechargeFault } from './rules';

/** With `hasCard` the recharge box is about to open a scratch card, so it must stay mounted. */
export type OnRecharged = (amount: number, hasCard: boolean) => void;

type Attempt = { recharge: Recharge; details?: PaymentDetails };

/** Time for the shopper to see the new balance before the scratch card opens. */
const CARD_DELAY_MS = 1000;

/** The payment part of the recharge box. */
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
      // The shopper has paid, or may have, so the sheet with "Pay Now" closes before she can press it again.
      setInSheet(null);
      refreshBalances();
    }
    if (result.status === 'delivered') finish(amount, result.receipt);
    else showUnfinished(result);
  }

  const payment = useAction(async (attempt: Attempt) => {
    const { recharge, details } = attempt;
    // A payment made earlier is completed first. It may need no PAN: that is the server's decision.
    const earlier = details ? undefined : await resumeRecharge(recharge);
    const fault = rechargeFault(recharge);
    if (earlier) conclude(attempt, earlier);
    else if (fault) showAlert(fault);
    else if (!details && switches?.enabledGateways.razorpay) setInSheet(recharge);
    else conclude(attempt, await rechargeWallet(recharge, details));
  });

  // Completes earlier payments when the box opens. Otherwise the next press for the same amount would only complete the old one, and look like a new recharge.
  const finishEarlier = useEffectEvent(async (amount: number) => {
    const result = await finishRecharge(amount);
    if (result?.status === 'delivered' || result?.status === 'owed') conclude({ recharge: { amount, pan_link: '', pan_number: '' } }, result);
  });
  useEffect(() => {
    unfinishedRecharges().then((recharges) => recharges.forEach(({ amount }) => finishEarlier(amount)));
  }, []);

  return {
    isBusy: payment.isBusy,
    handlePayAndAdd(recharge: Recharge) {
      if (recharge.amount >= LEAST_RECHARGE) payment.run({ recharge });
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
