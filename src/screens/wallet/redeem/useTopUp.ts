/*
 * Pays for a recharge at the web checkout and then books it into the wallet. `topUp` joins the two
 * steps under the key of the amount, the same key that the recharge box uses, and `useTopUp` turns
 * the result into messages, the failure dialog and the way back.
 */
import { useState } from 'react';
import { accepted } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { useAction } from '@/components/async';
import { payOnce, usePaidFor } from '@/features/payments';
import { rechargeKey } from '@/features/wallet/recharges';
import { useGo } from '@/navigation/go';
import type { Id } from '@/records';
import { refreshBalances } from '@/shopper/account';
import { store } from '@/store';
import { showAlert } from '@/utils/toast';
import { LEAST_RECHARGE, NO_AMOUNT } from '../recharge/rules';
import { showUnfinished } from '../unfinished';
import { payAtWebCheckout } from '../webCheckout';

function topUp(amount: number) {
  // A function, so that the booking after the checkout reads the profile as it is then.
  const profile = () => store.getState().settings.userProfile ?? {};
  async function handleRecharge(transaction_id: Id) {
    const body = { transaction_id, amount };
    const { message } = await accepted(OrderApi.walletRecharge(body));
    refreshBalances();
    // Not awaited, and its failure is swallowed: the recharge is already accepted, so this request
    // can neither delay nor undo it.
    if (profile().is_tuli_member) OrderApi.walletRecharge({ ...body, isTuliSpecial: true }).then(refreshBalances, () => undefined);
    return message;
  }
  return payOnce(rechargeKey(amount), (onStarted) => payAtWebCheckout(amount, profile(), onStarted), handleRecharge);
}

/** A recharge through the web checkout. The screen closes once the money is in the wallet. */
export function useTopUp(amount: number) {
  const go = useGo();
  const [hasFailed, setFailed] = useState(false);
  const paid = usePaidFor(rechargeKey(amount));

  const { run, isBusy } = useAction(async () => {
    setFailed(false);
    if (amount < LEAST_RECHARGE) return showAlert(NO_AMOUNT);
    const result = await topUp(amount);
    setFailed(result.status === 'failed');
    // A failed payment passes here too, after its dialog is set; only a delivered one closes the
    // screen.
    if (result.status !== 'delivered') return showUnfinished(result);
    showAlert(result.receipt, true);
    go.back();
  });

  const submit = () => void run();
  return { submit, isBusy, isOwed: !!paid && !isBusy, failure: hasFailed && { onCancel: () => setFailed(false), onRetry: submit } };
}
