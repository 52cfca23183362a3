/*
 * Joins the shared placement with this checkout's own steps: preparing the order, paying at a
 * gateway or at Sezzle, and confirming. The placement calls the steps passed to it, and they
 * report to the screen through `shown`. Two callbacks, `cancel` and `comeBack`, exist only while a
 * payment waits for the shopper, and let the screen end that wait from outside. A new press resets
 * `shown`, so nothing from an earlier attempt stays visible.
 */
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import type { Delivery } from '@/features/checkout/delivery';
import { tokenRequestOf, type FrozenOrder } from '@/features/checkout/frozenOrder';
import { createPlacement } from '@/features/checkout/placement';
import type { OnlineGateway } from '@/features/payments/options';
import { payPendingOrder } from '@/features/payments/pay';
import { pendingOrder } from '@/features/payments/pendingOrder';
import type { PaymentResult } from '@/features/payments/types';
import type { Go } from '@/navigation/go';
import type { GatewayPageParams } from '@/navigation/routeParams';
import type { CartItem, Id } from '@/records';
import { holder } from '@/utils/holder';
import { showNativeAlert } from '@/utils/toast';
import { confirmOrder, logInitiateCheckout } from './confirm';
import { SEZZLE } from './payload';
import { preparing } from './prepare';
import { usesezzle } from './sezzle';

const IDLE = { showLoader: false, outOfStockItems: [] as CartItem[], wasCancelled: false };

/** Places the order as every checkout does, with this one's own steps and what they show. */
export function createOrdering(delivery: Delivery, go: Go) {
  const shown = holder(IDLE);
  /** Cancels the payment. Set while a gateway handles it. */
  let cancel: (() => void) | undefined;
  /** Called when the shopper returns from Sezzle's page. Set while that is open. */
  let comeBack: (() => void) | undefined;

  // Waits for whichever comes first, the gateway's result or the shopper's cancellation. A promise
  // settles once, so the later of the two is ignored.
  async function payAtGateway(order: FrozenOrder, gateway: OnlineGateway, note: (id: Id) => Promise<void>): Promise<PaymentResult> {
    const result = await new Promise<PaymentResult>((resolve) => {
      const onStarted = async (id: Id) => {
        // The id is noted before `cancel` is set, so a payment can't be cancelled before its
        // pending order is recorded.
        await note(id);
        shown.change({ showLoader: true });
        cancel = () => {
          shown.change({ wasCancelled: true });
          // Resolving with a promise makes the result follow the cancellation's own answer, which
          // need not be 'cancelled'.
          resolve(pendingOrder(id, true).cancelUnlessPaid('cancelled'));
        };
      };
      const request = { ...tokenRequestOf(order), transaction_type: 'order' } as const;
      payPendingOrder({ gateway, request, orderData: order.payload, onStarted }).then(resolve);
    });
    // From here on, going back only shows the request to wait.
    cancel = undefined;
    // A cancelled payment is passed on as a failed one, and `wasCancelled` is what tells the two
    // apart on the screen.
    if (result.status !== 'cancelled') return result;
    shown.change({ wasCancelled: true });
    return { status: 'failed', id: result.id };
  }

  async function visitSezzle(data: GatewayPageParams) {
    await new Promise<void>((resolve) => {
      // Set before navigating, so that a return can't come before there is something to resolve.
      comeBack = resolve;
      go.to('SezzleWebview', { data });
    });
    comeBack = undefined;
  }

  const placement = createPlacement(delivery, {
    onPress: () => shown.set(IDLE),
    prepare: preparing({
      showLoader: (showLoader) => shown.change({ showLoader }),
      showOutOfStock: (outOfStockItems) => shown.change({ outOfStockItems }),
    }),
    begin(order) {
      // Cash on delivery opens no gateway, so its loader shows at once. At a gateway it appears
      // only when the payment has started.
      shown.change({ showLoader: order.gateway === 'cod' });
      logInitiateCheckout(order);
    },
    pay: (order, gateway, note) =>
      order.details.option === SEZZLE ? usesezzle(order.payload, visitSezzle, note) : payAtGateway(order, gateway, note),
    finish: (...placed) => confirmOrder(go, ...placed),
  });

  return {
    ...placement,
    shown,
    hideOutOfStock: () => shown.change({ outOfStockItems: [] }),
    /** Called whenever the screen comes back into view. */
    onReturn: () => comeBack?.(),
    /** Called if the shopper goes back while the order is being placed. Only a payment can still be cancelled. */
    confirmPaymentCancellation() {
      if (!cancel) return showNativeAlert('Please wait while we confirm your order');
      // `cancel` is read when the button is pressed, not when the dialog opens. If the payment
      // ended in between, it is undefined and nothing happens.
      basicCallToActionAlert('Existing Payment', 'Are you sure you want to exit payment?', 'No', 'Yes', undefined, () => cancel?.());
    },
  };
}
