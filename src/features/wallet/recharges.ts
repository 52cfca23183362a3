/** From the payment of a recharge to its money, its coins and its reward. All of it outlives the box that began it. */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { accepted, messageOf, Refusal } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { refreshBalances } from '@/shopper/account';
import { store } from '@/store';
import type { Id } from '@/records';
import { rupees } from '@/utils/format';
import { entriesOf, payerNow } from '../payments/journal';
import type { PaymentDetails } from '../payments/options';
import { payPendingOrder, tokenRequest } from '../payments/pay';
import { finishPurchase, payOnce, resumePurchase } from '../payments/payOnce';
import type { RewardCard } from '../rewards/rewardCard';
import { earnTaskReward } from '../rewards/taskRewards';
import { needsPan, type Recharge } from './rechargeRules';

const PREFIX = 'recharge ';

/** Every screen that recharges finishes what another has left unfinished. */
export const rechargeKey = (amount: number) => `${PREFIX}${amount}`;

/** Those whose end this device hasn't seen. */
export const unfinishedRecharges = async () =>
  (await entriesOf(payerNow())).filter(({ key }) => key.startsWith(PREFIX)).map(({ key, answer }) => ({ amount: Number(key.slice(PREFIX.length)), answer }));

const report = (event: string, amount: number) => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], event, { amount });

/** The PAN isn't kept with an unfinished payment. The shop may have taken the first one, so it is asked before the shopper. */
async function credit(body: Recharge & { transaction_id: Id }) {
  try {
    return await accepted(OrderApi.walletRecharge({ ...body, manualReward: true }));
  } catch (error) {
    if (!(error instanceof Refusal) || !needsPan(body.amount) || body.pan_number) throw error;
    const way = `We have your payment of ${rupees(body.amount)}. Please enter that amount and your PAN again to finish.`;
    throw new Refusal([error.message, way].filter(Boolean).join('\n'));
  }
}

/** The shop's words, and the card that the recharge has won, if any. */
export type RechargeReceipt = { message: string; card: RewardCard | null };

const earnReward = (amount: number) =>
  earnTaskReward('wallet_recharge', { fits: ({ min_wallet_recharge: least }) => least != null && amount >= Number(least) });

/** The second request fetches the cashback; a refusal of that takes nothing from the recharge. */
const creditOf = (recharge: Recharge) => async (transaction_id: Id, isRepeat: boolean): Promise<RechargeReceipt> => {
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

/** No money was taken, and nobody said why. */
export const hasFailed = (result: { status: string; isError?: boolean }) => result.status === 'failed' || !!result.isError;

/** Through Razorpay with the `details` that the shopper chose, without them through Cashfree. */
export const rechargeWallet = (recharge: Recharge, details?: PaymentDetails) =>
  payOnce(rechargeKey(recharge.amount), (onStarted) => charge(recharge.amount, details, onStarted), creditOf(recharge));

/** Books what was paid for earlier. It asks the shopper nothing and calls nothing off. */
export const finishRecharge = (amount: number) => finishPurchase(rechargeKey(amount), creditOf({ amount, pan_link: '', pan_number: '' }));

export const resumeRecharge = (recharge: Recharge) => resumePurchase(rechargeKey(recharge.amount), creditOf(recharge));

/** Books all that was paid for earlier, and gives what to tell the shopper. Never rejects. */
export async function finishRecharges(): Promise<string[]> {
  const news: string[] = [];
  for (const { amount, answer } of await unfinishedRecharges()) {
    const result = await finishRecharge(amount);
    if (result?.status === 'delivered') {
      refreshBalances();
      news.push(result.receipt.message);
      if (result.receipt.card) news.push('Scratch card added to your rewards section');
    }
    // Once: from then on the wallet reminds her.
    if (result?.status === 'owed' && result.error instanceof Refusal && answer !== 'refused') news.push(messageOf(result.error));
  }
  return news;
}
