/** From the payment of a recharge to its money, its coins and its reward. All of it outlives the box that began it. */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { accepted, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { finishPurchase, payOnce, payPendingOrder, resumePurchase, tokenRequest, type PaymentDetails } from '@/features/payments';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import { store } from '@/store';
import type { Id } from '@/records';
import { rupees } from '@/utils/format';
import { needsPan, rechargeKey, type Recharge } from './rules';

const report = (event: string, amount: number) => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], event, { amount });

/** Gives the shop's words. The second request fetches the cashback; a refusal of that takes nothing from the recharge. */
const creditOf = (recharge: Recharge) => async (transaction_id: Id, isRepeat: boolean) => {
  if (!isRepeat) report('WalletRecharged', recharge.amount);
  // The PAN isn't kept with an unfinished payment.
  if (needsPan(recharge.amount) && !recharge.pan_number) {
    throw new Refusal(`We have your payment of ${rupees(recharge.amount)}. Please enter that amount and your PAN again to finish.`);
  }
  const body = { transaction_id, ...recharge, manualReward: true };
  const [{ message }] = await Promise.all([accepted(OrderApi.walletRecharge(body)), OrderApi.walletRecharge({ ...body, isTuliSpecial: true })]);
  report('WalletRechargedCompletion', recharge.amount);
  return message;
};

async function charge(amount: number, details: PaymentDetails | undefined, onStarted: (id: Id) => Promise<void>) {
  const isCashfree = !details;
  const request = tokenRequest('wallet', amount, isCashfree, store.getState().settings.userProfile);
  const result = await payPendingOrder({ gateway: isCashfree ? 'cashfree_app' : 'razorpay_app', request, details, onStarted });
  if (hasFailed(result)) OrderApi.walletPaymentReset().catch(() => undefined);
  return result;
}

/** No money was taken, and nobody said why. */
export const hasFailed = (result: { status: string; isError?: boolean }) => result.status === 'failed' || !!result.isError;

/** Through Razorpay with the `details` that the shopper chose, without them through Cashfree. */
export const rechargeWallet = (recharge: Recharge, details?: PaymentDetails) =>
  payOnce(rechargeKey(recharge.amount), (onStarted) => charge(recharge.amount, details, onStarted), creditOf(recharge));

/** Books what was paid for earlier. It asks nothing and calls nothing off. */
export const finishRecharge = (recharge: Recharge) => finishPurchase(rechargeKey(recharge.amount), creditOf(recharge));

export const resumeRecharge = (recharge: Recharge) => resumePurchase(rechargeKey(recharge.amount), creditOf(recharge));

/** The card that a recharge of this amount has won, if any. Never rejects. */
export const earnRechargeReward = (amount: number) =>
  earnTaskReward('wallet_recharge', { fits: ({ min_wallet_recharge: least }) => least != null && amount >= Number(least) });
