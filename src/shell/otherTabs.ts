import { isLoginReplaced, isSignedIn } from '@/api/identity';
import { isTakingPayment } from '@/features/payments/taking';
import { isSigningIn } from '@/features/signin/underWay';
import { currentRouteName } from '@/navigation/navigate';
import { tabs } from '@/platform/tabs';

const RETRY_MS = 1000;

/** A reload can't open the confirmation of an order again, and a guest finds the order nowhere else. */
const isGuestsOrderConfirmed = () => !isSignedIn() && currentRouteName() === 'OrderConfirm';

/**
 * Restarts this tab when another one has signed in or out, but never in the middle of a payment or a sign-in, nor while a guest reads the
 * confirmation of her order. Returns the function that stops this.
 */
export function followOtherTabs(): () => void {
  let retry: ReturnType<typeof setTimeout>;
  /** Stays true if the login that this tab has missed ends again. */
  let isOverdue = false;
  function check() {
    clearTimeout(retry);
    if (!isOverdue && !isLoginReplaced()) return;
    if (isTakingPayment() || isSigningIn() || isGuestsOrderConfirmed()) retry = setTimeout(check, RETRY_MS);
    // It would send the guest's cart to the account while the tab that she has signed in on does so. It is checked again once it is in front.
    else if (!isSignedIn() && !tabs.isInFront()) isOverdue = true;
    else tabs.restart();
  }
  const stop = tabs.follow(check);
  return () => {
    stop();
    clearTimeout(retry);
  };
}
