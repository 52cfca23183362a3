/** Buys the membership: payment, activation and cashback. It continues when the screen is closed, and never charges twice. */
import { quietly } from '@/analytics/quietly';
import { accepted, Refusal } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { MembershipApi, UserApi } from '@/api/user';
import { constants } from '@/config/constants';
import { engagement } from '@/platform/vendors/engagement';
import type { Id } from '@/records';
import { changeProfile, refreshMembership, refreshSecondaryProfile } from '@/shopper/account';
import { store } from '@/store';
import { setIsZennoMemberAction, setUserProfileAction } from '@/store/actions';
import { holder, useHeld } from '@/utils/holder';
import { showAlert } from '@/utils/toast';
import { STILL_CONFIRMING } from '../payments/confirmation';
import { entriesOf, payerNow } from '../payments/journal';
import type { PaymentDetails } from '../payments/options';
import { payPendingOrder, tokenRequest } from '../payments/pay';
import { finishPurchase, payOnce, resumePurchase, type PurchaseResult } from '../payments/payOnce';
import { report, reportAction } from './reports';

export type Outcome =
  | 'joined'
  /** No money was taken: show `PaymentFailed`. */
  | 'unpaid'
  /** The shopper has paid ("owed") or may have paid ("awaited"), but the membership hasn't started yet. */
  | 'owed'
  | 'awaited'
  /** No payment was started. If the shopper can know the reason, a toast has shown it. */
  | 'notStarted';

const KEY = 'membership';
const NOT_ACTIVATED = 'We have your payment, but couldn’t start your membership. Please try again: you won’t pay twice.';

const buying = holder(false);
/** Whether a payment is running, also if another screen started it. */
export const useIsBuying = () => useHeld(buying);

const markMember = (value: 'yes' | 'api_error' | 'payment_failed') => quietly(() => engagement.setAttribute('is_tuli_member', value));

/** Requests the activation and returns the server's welcome message. If the answer is lost, the profile tells whether it worked. */
async function requestActivation(transaction_id: Id, amount: number): Promise<string | undefined> {
  try {
    return (await accepted(MembershipApi.activateTuli({ amount, transaction_id }))).message;
  } catch (error) {
    if ((await refreshMembership().catch(() => null))?.is_tuli_member === true) return undefined;
    markMember('api_error');
    throw error;
  }
}

async function creditCashback(amount: number) {
  await OrderApi.walletRecharge({ amount, msg: 'RUVO Ostra cashback', isTuliSpecial: true, zennoSetup: true }).catch(() => undefined);
  await refreshMembership().finally(refreshSecondaryProfile);
}

/** Activates the membership and returns the message for the new member. */
async function handleNewTuli(id: Id): Promise<string> {
  const isSameLogin = sameLogin();
  const { price } = store.getState().zenno;
  const welcome = (await requestActivation(id, price)) || 'Your RUVO Ostra membership has begun';
  if (!isSameLogin()) return welcome;
  changeProfile({ is_tuli_member: true });
  store.dispatch(setUserProfileAction({ paymentPendingFinishesIn: Date.now() }));
  store.dispatch(setIsZennoMemberAction(true));
  markMember('yes');
  report('ZennoMemberActivation', { app_version: constants.versionNumber });
  quietly(() => creditCashback(price));
  return welcome;
}

/** Tells the server to stop waiting for a payment. */
const endWait = () => UserApi.resetZennoPending().then(() => refreshSecondaryProfile());

function paymentError(): Outcome {
  markMember('payment_failed');
  quietly(endWait);
  return 'unpaid';
}

function outcomeOf(result: PurchaseResult<string>): Outcome {
  switch (result.status) {
    case 'delivered':
      showAlert(result.receipt, true);
      return 'joined';
    case 'owed':
      showAlert((result.error instanceof Refusal && result.error.message) || NOT_ACTIVATED);
      quietly(refreshSecondaryProfile);
      return 'owed';
    case 'undecided':
    case 'underWay':
      quietly(refreshSecondaryProfile);
      return 'awaited';
    case 'failed':
      return paymentError();
    case 'cancelled':
      return 'notStarted';
    case 'notStarted':
      if (result.isError) return paymentError();
      showAlert(result.message);
      // The payment may have been refused because the shopper is already a member.
      quietly(refreshMembership);
      return 'notStarted';
  }
}

async function settleEarlier(settle: typeof finishPurchase): Promise<Outcome | undefined> {
  const isSameLogin = sameLogin();
  const [earlier] = await entriesOf(payerNow(), KEY);
  const result = await settle(KEY, handleNewTuli);
  if (!isSameLogin()) return 'notStarted';
  if (earlier && !result) await endWait().catch(() => undefined);
  return result && outcomeOf(result);
}

/** To be called before a new payment: finishes an earlier one, or cancels it if the shopper wants that. Undefined if a new one can begin. */
export const resumeMembership = () => settleEarlier(resumePurchase);

/** Finishes an earlier payment without asking the shopper anything. */
export const catchUpMembership = () => settleEarlier(finishPurchase);

/** Like `catchUpMembership`, for other screens. Returns the messages for the shopper, and never rejects. */
export async function finishMembership(): Promise<string[]> {
  const result = await finishPurchase(KEY, handleNewTuli);
  return result?.status === 'delivered' ? [result.receipt] : [];
}

/** Pays through Razorpay with the `details` of the payment sheet. Without them it pays through Cashfree, which shows its own list of payment methods. */
export async function buyMembership(details?: PaymentDetails): Promise<Outcome> {
  if (buying.get()) return 'notStarted';
  const pay = (onStarted: (id: Id) => Promise<void>) => {
    const { zenno, settings } = store.getState();
    reportAction('initiate_payment');
    const request = tokenRequest('zenno', zenno.price, !details, settings.userProfile);
    return payPendingOrder({ gateway: details ? 'razorpay_app' : 'cashfree_app', request, details, onStarted });
  };
  const isSameLogin = sameLogin();
  buying.set(true);
  const result = await payOnce(KEY, pay, handleNewTuli).finally(() => buying.set(false));
  // If somebody else is signed in by now, the result doesn't concern her.
  const outcome = isSameLogin() ? outcomeOf(result) : 'notStarted';
  if (outcome === 'awaited') showAlert(STILL_CONFIRMING, true);
  return outcome;
}
