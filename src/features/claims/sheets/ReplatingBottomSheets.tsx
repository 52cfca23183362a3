/*
 * Shows the claim sheet for a re-plating and takes it through its payment. On opening it tries to
 * finish an earlier claim; sending then resumes an earlier payment if there is one, or else checks
 * the new claim and pays for it. With Razorpay that takes two sends: the first ends as paused with
 * the list of payment methods open, and the second starts from that list. `isChoosing` and
 * `unpaid` decide whether the list and the failure dialog are shown.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useLoaded } from '@/components/async';
import { showNativeAlert } from '@/utils/toast';
import { InAppPaymentModal, PaymentFailed, type PaymentDetails } from '../../payments';
import { getActiveGateways, USUAL_SWITCHES } from '../../payments/switches';
import type { Outcome, Progress } from '../claim';
import { claimRequestService } from '../claimRequestService';
import { finishReplating, payForReplating, resumeReplating } from '../replatingPayment';
import { ClaimSheet } from './ClaimSheet';
import { useClaimSheet, type ClaimSheetProps } from './useClaimSheet';

type ReplatingProps = ClaimSheetProps & {
  replatingInfo?: { points?: string[] } | null;
  /** The price of the whole request, in rupees. */
  replatingPrice?: number;
};

const PAUSED = { status: 'paused' } as const;

/** Re-plating costs money. With Razorpay the app lists the payment methods, Cashfree has its own list. */
export function ReplatingBottomSheets({ replatingInfo, replatingPrice: price, ...props }: ReplatingProps) {
  const sheet = useClaimSheet('Replating', props);
  const switches = useLoaded('gateways', getActiveGateways).data;
  const gateway = switches?.enabledGateways.razorpay ? 'razorpay' : 'cashfree';
  const [isChoosing, setChoosing] = useState(false);
  const [unpaid, setUnpaid] = useState<{ details?: PaymentDetails }>();
  const { claim, wholeClaim } = sheet;

  const pay = async (progress: Progress, details?: PaymentDetails): Promise<Outcome> => {
    const result = await payForReplating({ claim, price, gateway, details, progress });
    // A failed attempt ends as paused and leaves `isChoosing` alone, so an open list of payment
    // methods stays open for another try. An unpaid one leaves it open too and adds the failure
    // dialog; other results close the list.
    if (result.status === 'failed') return PAUSED;
    if (result.status === 'unpaid') setUnpaid({ details });
    else setChoosing(false);
    return result;
  };

  const handleReturn = async (progress: Progress): Promise<Outcome> => {
    // This comes before the new claim is checked or paid for: an outcome found here ends the send,
    // so no second payment is started on top of the earlier one.
    const earlier = await resumeReplating(wholeClaim, progress);
    if (earlier) return earlier;
    if (!claim.lines.length) {
      // The earlier payment failed, and no pieces have been chosen since the sheet was opened.
      sheet.change((now) => ({ ...now, step: 'items' }));
      showNativeAlert('Your payment did not go through. Please start again');
      return PAUSED;
    }
    const check = await claimRequestService.initiateReplating(claim, progress);
    if (check.status !== 'possible') return check;
    // A price of 0 counts as no price, so the list is skipped even with Razorpay and `pay` runs
    // within this same send.
    if (gateway === 'cashfree' || !price) return pay(progress);
    setChoosing(true);
    return PAUSED;
  };

  const proceedToCheckout = (details?: PaymentDetails) => {
    setUnpaid(undefined);
    // A retry of a payment that was started without the list has no `details` and passes; only
    // details that lack an option are turned away.
    if (details && !details.option) return showNativeAlert('Please select the payment option');
    sheet.send((progress) => pay(progress, details));
  };

  // The effect runs on mount only, but the effect event reads the current `sheet` and
  // `wholeClaim`. With nothing to finish, the send ends as paused and the step stays.
  const open = useEffectEvent(() => sheet.send(async (progress) => (await finishReplating(wholeClaim, progress)) ?? PAUSED));
  useEffect(() => open(), []);

  return (
    <ClaimSheet {...props} sheet={sheet} terms={replatingInfo?.points} onSend={() => sheet.send(handleReturn)}>
      <InAppPaymentModal
        {...(switches ?? USUAL_SWITCHES)}
        visible={isChoosing}
        amount={price}
        loading={sheet.isBusy}
        handlePayNow={proceedToCheckout}
        onClose={() => setChoosing(false)}
      />
      {unpaid && <PaymentFailed onCancel={() => setUnpaid(undefined)} onRetry={() => proceedToCheckout(unpaid.details)} />}
    </ClaimSheet>
  );
}
