/*
 * Holds the state of the membership screen and decides where a press leads. Each time the screen
 * gains focus, an earlier purchase is completed if there is one. `submit` settles such a purchase
 * before it offers payment methods or buys directly, and the outcomes of both paths go through
 * `follow`. Alerts share one state value, so a new one replaces the one before.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { quietly } from '@/analytics/quietly';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { isSignedIn } from '@/api/identity';
import { useAction } from '@/components/async';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { useScreenFocus } from '@/components/useScreenFocus';
import { constants } from '@/config/constants';
import { getZennoPercentage } from '@/config/membership';
import { setPageToOpen } from '@/config/pageToOpen';
import { membershipProgressOf } from '@/features/membership/membershipProgress';
import { isMembershipPending, useMembershipPending } from '@/features/membership/pending';
import { buyMembership, catchUpMembership, resumeMembership, useIsBuying, type Outcome } from '@/features/membership/purchase';
import { reportAction } from '@/features/membership/reports';
import type { PaymentDetails } from '@/features/payments';
import { getActiveGateways, PLAIN_METHODS, razorpayMethods, type PaymentSwitches } from '@/features/payments/switches';
import { useGo } from '@/navigation/go';
import { engagement } from '@/platform/vendors/engagement';
import { refreshMembership, refreshSecondaryProfile } from '@/shopper/account';
import { store, useAppSelector } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { showAlert, showNativeAlert } from '@/utils/toast';

/**
 * `details` keeps the payment choice of the failed attempt; it is absent when the purchase was
 * made without the payment sheet.
 */
export type Alert = { kind: 'signedOut' | 'pending' | 'member' | 'reminder' } | { kind: 'unpaid'; details?: PaymentDetails };

/** The payment methods for the payment sheet; null if Cashfree asks for the method itself. */
async function paymentMethods(): Promise<PaymentSwitches | null> {
  // If the switches can't be fetched, the plain methods are used, so that a failed lookup doesn't
  // stop the purchase.
  const switches = await getActiveGateways().catch(() => PLAIN_METHODS);
  return switches.enabledGateways.cashfree ? null : razorpayMethods(switches);
}

/** Completes an earlier purchase. The profile is loaded first: if it arrived later, it would undo the activation. */
async function catchUp(): Promise<Outcome | undefined> {
  if (!isSignedIn()) return undefined;
  // `allSettled` waits for both requests but ignores their failures, so the catch-up goes ahead
  // even if neither profile could be loaded.
  await Promise.allSettled([refreshMembership(), refreshSecondaryProfile()]);
  const balance = store.getState().settings.userProfile?.wallet_balance;
  // The type check lets a balance of 0 through and leaves out a missing one.
  if (typeof balance === 'number' || typeof balance === 'string') quietly(() => engagement.setAttribute('wallet_balance', balance));
  return catchUpMembership();
}

export function useMembership(openQuestions: boolean) {
  const go = useGo();
  const inFocus = useScreenFocus();
  const isMember = useAppSelector(({ settings }) => settings.isZennoMember === true);
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  const isPending = useMembershipPending();
  const isBuying = useIsBuying();
  const [alert, setAlert] = useState<Alert>();
  const [methods, setMethods] = useState<PaymentSwitches | null>(null);
  /** True from the activation on this screen until the last question is answered. */
  const [isNewMember, setNewMember] = useState(false);
  const [needsBirthday, setNeedsBirthday] = useState(false);

  // No outcome, or "notStarted", changes nothing. "unpaid" leaves the payment sheet as it is, so
  // another method can be chosen there. Other outcomes close the sheet, and "joined" also starts
  // the questions.
  const follow = (outcome: Outcome | undefined, details?: PaymentDetails) => {
    if (!outcome || outcome === 'notStarted') return;
    // The shopper may have left the screen during the request.
    if (outcome === 'unpaid') return go.isFocused() ? setAlert({ kind: 'unpaid', details }) : showAlert(constants.failedPaymentMethod);
    setMethods(null);
    if (outcome === 'joined') setNewMember(true);
  };

  useEffect(() => addPageOpenAnalytics('Zenno2'), []);
  // An effect event sees the latest `go` and `follow` without being a dependency, so the effect
  // below runs on a change of focus and not on every render. A percentage of 0 or less sends the
  // shopper back.
  const onFocus = useEffectEvent(() => (getZennoPercentage() > 0 ? catchUp().then(follow) : go.back()));
  useEffect(() => {
    if (inFocus) onFocus();
  }, [inFocus]);
  // Guards the screen only while a new member still has questions to answer, and shows the
  // reminder.
  useLeaveGuard(isNewMember, () => setAlert({ kind: 'reminder' }));

  const pay = async (details?: PaymentDetails) => {
    setAlert(undefined);
    // No details at all is valid: it is the purchase without a payment sheet. Details without an
    // option mean that nothing was picked in the sheet, so the purchase isn't started.
    if (details && !details.option) return showNativeAlert('Please select the payment option');
    follow(await buyMembership(details), details);
  };

  const submit = useAction(async () => {
    const { weeklyDeals } = store.getState().settings;
    // Comes before the sign-in check, so a member with weekly deals goes straight to them.
    if (isMember && weeklyDeals) {
      go.push('CollectionProductPage', { data: weeklyDeals });
      return reportAction('weekly_deals');
    }
    if (!isSignedIn()) {
      setAlert({ kind: 'signedOut' });
      return reportAction('user_not_logged_in');
    }
    // An earlier payment is settled before a new one can start; otherwise the shopper could pay
    // twice. The pending flag is consulted only if this call returns no outcome.
    const earlier = await resumeMembership();
    if (earlier === 'awaited' || (!earlier && isMembershipPending())) {
      setAlert({ kind: 'pending' });
      return reportAction('payment_pending');
    }
    if (earlier) return follow(earlier);
    if (isMember) return setAlert({ kind: 'member' });
    const offered = await paymentMethods();
    // Without methods for the sheet the purchase starts at once, but only if the shopper is still
    // here after the lookup.
    if (offered) setMethods(offered);
    else if (go.isFocused()) await pay();
  });

  const proceed = () => {
    setAlert(undefined);
    // The page to return to is set before the dispatch, so it is already known when the app turns
    // to signing in.
    if (!isSignedIn()) {
      setPageToOpen('Zenno2');
      store.dispatch(setSignedAction(SIGN_IN));
    } else if (needsBirthday) go.to('EditProfile', { data: { fromZenno: true } });
    else go.to('Home');
  };

  const onAnswered = (asksBirthday: boolean) => {
    setNewMember(false);
    setNeedsBirthday(asksBirthday);
    // The questions are over in either case, but a shopper who has moved to another screen isn't
    // pulled away from it.
    if (!go.isFocused()) return;
    if (asksBirthday) go.to('EditProfile', { data: { fromZenno: true, displayTitle: 'Complete your Profile' } });
    else go.to('Home');
  };

  // `asksQuestions` has three sources, in this order: a member who has just joined is asked
  // whatever the profile says; if the profile, or its answer flag, is missing, `openQuestions`
  // decides; otherwise the stored progress does.
  return {
    isMember,
    hasAgreed: profile?.is_tuli_member === true,
    isPending,
    isBuying,
    asksQuestions: isNewMember || (profile?.all_question_answered === undefined ? openQuestions : membershipProgressOf(profile) === 'withoutAnswers'),
    submit,
    onAnswered,
    methods,
    closePaymentSheet: () => setMethods(null),
    pay,
    alert,
    closeAlert: () => setAlert(undefined),
    proceed,
  };
}

export type Membership = ReturnType<typeof useMembership>;
