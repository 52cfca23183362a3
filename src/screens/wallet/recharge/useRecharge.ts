import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAction, useLoaded } from '@/components/async';
import { constants } from '@/config/constants';
import { entriesOf, payerNow, type PaymentDetails, type PurchaseResult } from '@/features/payments';
import { getActiveGateways, USUAL_SWITCHES } from '@/features/payments/switches';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { refreshBalances } from '@/shopper/account';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { tellUnfinished } from '../unfinished';
import { earnRechargeReward, finishRecharge, hasFailed, rechargeWallet, resumeRecharge } from './rechargeWallet';
import { amountsIn, rechargeFault, type Recharge } from './rules';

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

  const isDrawn = useRef(false);
  useEffect(() => {
    isDrawn.current = true;
    return () => void (isDrawn.current = false);
  }, []);

  async function finish(amount: number, message?: string) {
    const won = await earnRechargeReward(amount);
    const showsCard = !!won && isDrawn.current;
    if (showsCard) setTimeout(() => setCard(won), CARD_DELAY_MS);
    else showAlert(message || `₹${amount} added to your wallet`, true);
    onSubmit?.(amount, showsCard);
  }

  async function conclude(attempt: Attempt, result: PurchaseResult<string | undefined>) {
    const { amount } = attempt.recharge;
    if (hasFailed(result)) return isDrawn.current ? setFailed(attempt) : showAlert(constants.failedPaymentMethod);
    if (result.status !== 'notStarted') {
      // Money has moved or may have: "Pay Now" must not stay under the shopper's thumb.
      setInSheet(null);
      refreshBalances();
    }
    if (result.status === 'delivered') await finish(amount, result.receipt);
    else tellUnfinished(result);
  }

  const payment = useAction(async (attempt: Attempt) => {
    const { recharge, details } = attempt;
    const needsSheet = !details && switches?.enabledGateways.razorpay;
    const result = await (needsSheet ? resumeRecharge(recharge) : rechargeWallet(recharge, details));
    if (result) await conclude(attempt, result);
    else setInSheet(recharge);
  });

  // Left until the next press, a payment that the shop has booked long ago would pass for a new recharge of its amount.
  const finishKept = useEffectEvent(async (amount: number) => {
    const recharge = { amount, pan_link: '', pan_number: '' };
    const result = await finishRecharge(recharge);
    if (result?.status === 'delivered' || result?.status === 'owed') await conclude({ recharge }, result);
  });
  useEffect(() => {
    entriesOf(payerNow()).then((entries) => amountsIn(entries.map(({ key }) => key)).forEach((amount) => finishKept(amount)));
  }, []);

  return {
    isBusy: payment.isBusy,
    handlePayAndAdd(recharge: Recharge) {
      const fault = rechargeFault(recharge);
      if (fault) showAlert(fault);
      else payment.run({ recharge });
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
