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
 * confirmation of her order. After a login has ended, the home page opens, as the screens of that account close. Returns the function that
 * stops this.
 */
export function followOtherTabs(): () => void {
  let retry: ReturnType<typeof setTimeout>;
  function check() {
    clearTimeout(retry);
    if (!isLoginReplaced()) return;
    if (isTakingPayment() || isSigningIn() || isGuestsOrderConfirmed()) retry = setTimeout(check, RETRY_MS);
    else tabs.restart(isSignedIn() ? 'home' : 'here');
  }
  const stop = tabs.follow(check);
  return () => {
    stop();
    clearTimeout(retry);
  };
}
