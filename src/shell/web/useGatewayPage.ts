import { basicCallToActionAlert } from '@/components/alerts';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { KEYS } from '@/config/storageKeys';
import type { GatewayPageParams } from '@/navigation/routeParams';
import { keyValue } from '@/platform/keyValue';

/** Stores the outcome. The checkout reads it when this page has closed. */
const keepOutcome = (outcome: 'success' | 'failed') => keyValue.set(KEYS.sezzleCheckoutStatus, outcome).catch(() => undefined);

/**
 * For a web page that may be a gateway's checkout. If it is, going back must be confirmed, and two addresses end the
 * payment. Returns the page's `onLoadStart`.
 */
export function useGatewayPage({ sezzleCheckout, result }: GatewayPageParams): (address: string) => void {
  const isCheckout = sezzleCheckout === true;

  const leave = useLeaveGuard(isCheckout, (giveUp) =>
    basicCallToActionAlert('Are you sure?', 'Are you sure you want to cancel the transaction?', 'No', 'Yes', undefined, () =>
      keepOutcome('failed').then(giveUp),
    ),
  );

  return (address) => {
    if (!isCheckout || !result) return;
    if (address === result.checkout_cancel_url) keepOutcome('failed').then(leave);
    else if (address === result.checkout_complete_url) keepOutcome('success').then(leave);
  };
}
