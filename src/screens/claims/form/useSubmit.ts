import { useState } from 'react';
import { Keyboard } from 'react-native';
import { sameLogin } from '@/api/identity';
import { useAction, useNewest } from '@/components/async';
import { OPEN_PAYMENT, showLateResult, type ClaimResult, type Progress } from '@/features/claims/claim';
import { reportClaim } from '@/features/claims/claimRequestService';
import type { ReplatingResult } from '@/features/claims/replatingPayment';
import type { OrderMini } from '@/records/orders';
import { showAlert } from '@/utils/toast';
import { showSuccess } from '../showSuccess';
import type { ClaimItems } from './useClaimItems';

/** Resolves with nothing if it ended before a claim was sent. */
type Sending = (progress: Progress) => Promise<ClaimResult | ReplatingResult | void>;

export const reportButton = (kind: string, order?: OrderMini) =>
  reportClaim(`${kind}_CLAIM_BUTTON`, { order_id: order?.id, order_name: order?.name });

/** Whether a form can't be sent yet. A toast says why. */
export function isBlocked({ items, isUploading }: ClaimItems, isAccepted = true): boolean {
  const reason =
    (!isAccepted && 'Please check the box to continue') ||
    (!items.length && 'Please choose the items in your order history first') ||
    (isUploading && 'Please wait until your photo is uploaded');
  if (reason) showAlert(reason);
  return !!reason;
}

/** Sends a form, once at a time. Returns the current step and the result. */
export function useSubmit(success: [title: string, subText: string]) {
  const [step, setStep] = useState<string>();
  const [ending, setEnding] = useState<ClaimResult | ReplatingResult | void>();
  const begin = useNewest();

  const { run, isBusy } = useAction(async (send: Sending) => {
    const isOpen = begin();
    Keyboard.dismiss();
    setStep(undefined);
    setEnding(undefined);
    const isSameLogin = sameLogin();
    const result = await send(setStep);
    setEnding(result);
    // If the shopper has left the form, a toast shows the result, and she stays where she is.
    if (!isOpen()) return result && isSameLogin() && showLateResult(showAlert, result);
    if (result?.status === 'awaited') showAlert(OPEN_PAYMENT.awaited);
    if (result?.status === 'filed') showSuccess(...success);
  });

  return { run, isBusy, step: isBusy ? step : undefined, ending, dismiss: () => setEnding(undefined) };
}

export type Submit = ReturnType<typeof useSubmit>;
