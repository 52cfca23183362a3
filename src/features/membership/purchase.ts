/** From the price of the membership to a member. It goes on when the screen is left, and one payment is all that it ever takes. */
import { quietly } from '@/analytics/quietly';
import { accepted, Refusal } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { MembershipApi, UserApi } from '@/api/user';
import { constants } from '@/config/constants';
import { holder, useHeld } from '@/utils/holder';
import { engagement } from '@/platform/vendors/engagement';
import { changeProfile, refreshMembership, refreshSecondaryProfile } from '@/shopper/account';
import { store } from '@/store';
import { setIsZennoMemberAction, setUserProfileAction } from '@/store/actions';
import type { Id } from '@/records';
import { showAlert } from '@/utils/toast';
import { STILL_CONFIRMING } from '../payments/confirmation';
import type { PaymentDetails } from '../payments/options';
import { entriesOf, payerNow } from '../payments/journal';
import { payPendingOrder, tokenRequest } from '../payments/pay';
import { finishPurchase, payOnce, resumePurchase, type PurchaseResult } from '../payments/payOnce';
import { report, reportAction } from './reports';

export type Outcome =
  | 'joined'
  /** No money was taken: show `PaymentFailed`. */
  | 'unpaid'
  /** Money was taken, or may yet be, and the membership is still to come. */
  | 'owed'
  | 'awaited'
  /** Nothing began, and where there is a reason the shopper has been told. */
  | 'notStarted';

const KEY = 'membership';
const NOT_ACTIVATED = 'We have your payment, but couldn’t start your membership. Please try again: you won’t pay twice.';

const buying = holder(false);
/** Also for a screen that was opened after the payment began. */
export const useIsBuying = () => useHeld(buying);

const markMember = (value: 'yes' | 'api_error' | 'payment_failed') => quietly(() => engagement.setAttribute('is_tuli_member', value));

/** The shop's words of welcome. An answer that was lost may have made her a member all the same. */
async function askToActivate(transaction_id: Id, amount: number): Promise<string | undefined> {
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

/** Gives what to tell the new member. */
async function handleNewTuli(id: Id): Promise<string> {
  const isSameLogin = sameLogin();
  const { price } = store.getState().zenno;
  const welcome = (await askToActivate(id, price)) || 'Your RUVO Ostra membership has begun';
  if (!isSameLogin()) return welcome;
  changeProfile({ is_tuli_member: true });
  store.dispatch(setUserProfileAction({ paymentPendingFinishesIn: Date.now() }));
  store.dispatch(setIsZennoMemberAction(true));
  markMember('yes');
  report('ZennoMemberActivation', { app_version: constants.versionNumber });
  quietly(() => creditCashback(price));
  return welcome;
}

/** The shop no longer waits for a payment either. */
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
      // The shop may have said no to somebody who is a member by now.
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

/** Before a new payment: an earlier one is finished, or called off if the shopper wishes. Nothing when a new one may begin. */
export const resumeMembership = () => settleEarlier(resumePurchase);

/** Finishes what is paid, and asks the shopper nothing. */
export const catchUpMembership = () => settleEarlier(finishPurchase);

/** The same away from the membership's screen. Gives what to tell the shopper, and never rejects. */
export async function finishMembership(): Promise<string[]> {
  const result = await finishPurchase(KEY, handleNewTuli);
  return result?.status === 'delivered' ? [result.receipt] : [];
}

/** Through Razorpay with the `details` of the payment sheet; without them through Cashfree, which lists its own ways. */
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
  // Whoever is signed in by now has a payment of her own to wait for, or none.
  const outcome = isSameLogin() ? outcomeOf(result) : 'notStarted';
  if (outcome === 'awaited') showAlert(STILL_CONFIRMING, true);
  return outcome;
}
