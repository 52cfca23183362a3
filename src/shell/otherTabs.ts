import { isLoginReplaced, isSignedIn } from '@/api/identity';
import { isTakingPayment } from '@/features/payments/taking';
import { isSigningIn } from '@/features/signin/underWay';
import { tabs } from '@/platform/tabs';

const RETRY_MS = 1000;

/**
 * Restarts this tab when another one has signed in or out, but never in the middle of a payment or a sign-in. After a login has ended, the
 * home page opens, as the screens of that account close. Returns the function that stops this.
 */
export function followOtherTabs(): () => void {
  let retry: ReturnType<typeof setTimeout>;
  function check() {
    clearTimeout(retry);
    if (!isLoginReplaced()) return;
    if (isTakingPayment() || isSigningIn()) retry = setTimeout(check, RETRY_MS);
    else tabs.restart(isSignedIn() ? 'home' : 'here');
  }
  const stop = tabs.follow(check);
  return () => {
    stop();
    clearTimeout(retry);
  };
}
