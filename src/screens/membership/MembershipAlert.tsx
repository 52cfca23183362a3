/*
 * Shows the one dialog that matches the current membership alert, or nothing when there is none.
 */
import { Confirm } from '@/components/alerts';
import { PaymentFailed } from '@/features/payments';
import { useGo } from '@/navigation/go';
import type { Membership } from './useMembership';

const NOTICES = {
  signedOut: { title: 'Not Logged In', message: 'You are not logged In. Please login first to see complete profile details.' },
  pending: { title: 'Payment Confirmation', message: 'Please wait while we confirm your payment' },
  member: { title: 'Already a Member', message: 'You are already a RUVO Ostra Member. Please continue shopping.' },
};

export function MembershipAlert({ alert, closeAlert, proceed, pay }: Pick<Membership, 'alert' | 'closeAlert' | 'proceed' | 'pay'>) {
  // The hook has to run before the early return below, so that hooks are called in the same order
  // on each render.
  const go = useGo();
  if (!alert) return null;
  if (alert.kind === 'unpaid') return <PaymentFailed onCancel={closeAlert} onRetry={() => pay(alert.details)} />;
  // The kinds handled separately must not reach the NOTICES lookup, which has no entry for them.
  // The yes slot holds the dismissing choice and the no slot the one that goes on.
  if (alert.kind !== 'reminder') return <Confirm {...NOTICES[alert.kind]} yes={['Cancel', closeAlert]} no={['Proceed', proceed]} />;
  const skip = () => {
    closeAlert();
    go.to('Home');
  };
  return (
    <Confirm
      title="Uh-oh! You Forgot to Complete your Profile"
      message="Complete your profile to create a personalized shopping experience"
      yes={['Skip', skip]}
      no={['Complete Profile', closeAlert]}
    />
  );
}
