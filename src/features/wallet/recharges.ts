/** Recharges the wallet: takes the payment, has the money credited and fetches the reward. It goes on when its screen is closed. */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { accepted, messageOf, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import type { Id } from '@/records';
import { refreshBalances } from '@/shopper/account';
import { store } from '@/store';
import { rupees } from '@/utils/format';
import { entriesOf, payerNow } from '../payments/journal';
import type { PaymentDetails } from '../payments/options';
import { payPendingOrder, tokenRequest } from '../payments/pay';
import { finishPurchase, payOnce, resumePurchase } from '../payments/payOnce';
import type { RewardCard } from '../rewards/rewardCard';
import { earnTaskReward } from '../rewards/taskRewards';
import { needsPan, type Recharge } from './rechargeRules';

const PREFIX = 'recharge ';

/** Every screen uses the same key, so that each finishes a recharge that another has begun. */
export const rechargeKey = (amount: number) => `${PREFIX}${amount}`;

/** The recharges that aren't credited yet, as far as this device knows. */
export const unfinishedRecharges = async () =>
  (await entriesOf(payerNow()))
    .filter(({ key }) => key.startsWith(PREFIX))
    .map(({ key, answer }) => ({ amount: Number(key.slice(PREFIX.length)), answer }));

const report = (event: string, amount: number) => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], event, { amount });

/** An unfinished payment is stored without its PAN. The shop may have it already, so the shopper is asked for it again only when the shop refuses. */
async function credit(body: Recharge & { transaction_id: Id }) {
  try {
    return await accepted(OrderApi.walletRecharge({ ...body, manualReward: true }));
  } catch (error) {
    if (!(error instanceof Refusal) || !needsPan(body.amount) || body.pan_number) throw error;
    const request = `We have your payment of ${rupees(body.amount)}. Please enter that amount and your PAN again to finish.`;
    throw new Refusal([error.message, request].filter(Boolean).join('\n'));
  }
}

/** The shop's message, and the scratch card that the recharge has won, if any. */
export type RechargeReceipt = { message: string; card: RewardCard | null };

const earnReward = (amount: number) =>
  earnTaskReward('wallet_recharge', { fits: ({ min_wallet_recharge: least }) => least != null && amount >= Number(least) });

/** The second request credits the cashback. If the shop refuses that, the recharge counts all the same. */
const creditOf =
  (recharge: Recharge) =>
  async (transaction_id: Id, isRepeat: boolean): Promise<RechargeReceipt> => {
    if (!isRepeat) report('WalletRecharged', recharge.amount);
    const body = { transaction_id, ...recharge };
    const [{ message }] = await Promise.all([credit(body), OrderApi.walletRecharge({ ...body, manualReward: true, isTuliSpecial: true })]);
    report('WalletRechargedCompletion', recharge.amount);
    return { message: message || `₹${recharge.amount} added to your wallet`, card: await earnReward(recharge.amount) };
  };

async function charge(amount: number, details: PaymentDetails | undefined, onStarted: (id: Id) => Promise<void>) {
  const isCashfree = !details;
  const request = tokenRequest('wallet', amount, isCashfree, store.getState().settings.userProfile);
  const result = await payPendingOrder({ gateway: isCashfree ? 'cashfree_app' : 'razorpay_app', request, details, onStarted });
  if (hasFailed(result)) OrderApi.walletPaymentReset().catch(() => undefined);
  return result;
}

/** The payment failed without a message to show. */
export const hasFailed = (result: { status: string; isError?: boolean }) => result.status === 'failed' || !!result.isError;

/** Pays through Razorpay with the `details` that the shopper chose, or without them through Cashfree. */
export const rechargeWallet = (recharge: Recharge, details?: PaymentDetails) =>
  payOnce(rechargeKey(recharge.amount), (onStarted) => charge(recharge.amount, details, onStarted), creditOf(recharge));

/** Credits what was paid for earlier. It asks the shopper nothing and cancels no payment. */
export const finishRecharge = (amount: number) => finishPurchase(rechargeKey(amount), creditOf({ amount, pan_link: '', pan_number: '' }));

export const resumeRecharge = (recharge: Recharge) => resumePurchase(rechargeKey(recharge.amount), creditOf(recharge));

/** Credits all that was paid for earlier, and returns the messages to show. Never rejects. */
export async function finishRecharges(): Promise<string[]> {
  const messages: string[] = [];
  for (const { amount, answer } of await unfinishedRecharges()) {
    const result = await finishRecharge(amount);
    if (result?.status === 'delivered') {
      refreshBalances();
      messages.push(result.receipt.message);
      if (result.receipt.card) messages.push('Scratch card added to your rewards section');
    }
    // Shown only once. After that, the wallet reminds the shopper.
    if (result?.status === 'owed' && result.error instanceof Refusal && answer !== 'refused') messages.push(messageOf(result.error));
  }
  return messages;
}
