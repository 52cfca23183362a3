import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { Refusal } from '@/api/answers';
import { RequestError } from '@/api/client';
import { CommonStateData } from '@/config/commonState';
import { holder } from '@/utils/holder';
import { isIndian } from '@/features/addresses/addressHelpers';
import { refreshAddresses } from '@/features/addresses/refreshAddresses';
import { gatewayOf, type OnlineGateway, type PaymentDetails } from '@/features/payments/options';
import { payPendingOrder } from '@/features/payments/pay';
import { pendingOrder, readPendingOrder } from '@/features/payments/pendingOrder';
import type { PaymentResult } from '@/features/payments/types';
import { go } from '@/navigation/go';
import type { CheckoutParams } from '@/navigation/handOffs';
import { store } from '@/store';
import type { Id, UserAddress, UserProfile } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { finalCalls } from './afterOrder';
import { placeCod } from './cashOrder';
import { BeginCheckoutEvent } from './checkoutEvents';
import { emailOf, rememberGuestAddress, type AddressKind, type Delivery } from './delivery';
import { switchesOf, tokenRequestOf, type FrozenOrder } from './frozenOrder';
import { checkOrder } from './guards';
import { signUpAsGuest } from './guestAccount';
import { getNewCheckoutPayload } from './orderPayload';
import { getCodDetails, payableBill } from './orderRules';

/** "failed" shows the pop-up with Retry. "done" is for good: the screen is on its way out. */
export type PlacementStatus = 'idle' | 'placing' | 'failed' | 'done';

export type Attempt = {
  params: CheckoutParams | undefined;
  details: PaymentDetails;
  /** Shows why nothing was placed. */
  tell?: (message: string) => void;
  /** Brings the fields with errors into view. */
  showErrors?: (at: AddressKind) => void;
};

export type Preparation = Attempt & {
  params: CheckoutParams;
  delivery: Delivery;
  /** Signs the guest up with her address's contact, else with the typed e-mail. */
  guestAccount: (address: UserAddress, typedEmail: string) => Promise<UserProfile | null>;
};

/** What a checkout may do in a way of its own. */
export type Steps = {
  onPress?: () => void;
  /** From the guards to the payload. Nothing when the shopper has something to mend. */
  prepare: (preparation: Preparation) => Promise<FrozenOrder | undefined>;
  /** The order is about to go out. */
  begin: (order: FrozenOrder) => void;
  pay: (order: FrozenOrder, gateway: OnlineGateway) => Promise<PaymentResult>;
  finish: typeof finalCalls;
};

const OOPS = 'Oops! Something went wrong. Please try again....';

/** Rejects with a `Refusal`, in the server's words where it has some. */
const worded = <Value>(step: Promise<Value>, refused: string, failed: string): Promise<Value> =>
  step.catch((error: unknown) => {
    throw new Refusal(error instanceof RequestError ? failed : (error instanceof Refusal && error.message) || refused);
  });

/** Nobody can say yet whether there is an order. Its history will, and no button is left that would make a second one. */
function leaveUndecided({ isGuest }: FrozenOrder, message: string): PlacementStatus {
  showNativeAlert(message);
  go.toTop();
  go.to('MyOrders', isGuest ? { data: { isGuestPaying: true } } : undefined);
  return 'done';
}

const saved = (delivery: Delivery, kind: AddressKind, address: UserAddress) =>
  address.id ? address : worded(delivery.save(kind, address), 'Error saving address. Please try again', 'error in saving address. Please try again');

async function prepare({ delivery, params, details, showErrors, guestAccount }: Preparation): Promise<FrozenOrder | undefined> {
  const { data, reward_usage_id } = params;
  const state = delivery.get();
  const { isGuest } = state;
  const profile = isGuest ? null : store.getState().settings.userProfile;
  const email = emailOf(state, profile);
  const checked = checkOrder(params, state, email);
  if ('objection' in checked) {
    const { message, notices, errors, at } = checked.objection;
    if (errors) delivery.setErrors(errors);
    if (at) showErrors?.(at);
    if (message) showAlert(message);
    notices?.forEach((notice) => showNativeAlert(notice));
    return undefined;
  }

  const customer = isGuest ? await guestAccount(checked.shipping, email) : profile;
  const shipping = await saved(delivery, 'shipping', checked.shipping);
  const billing = state.isBillingSame ? shipping : await saved(delivery, 'billing', checked.billing);

  const abroad = !isIndian(state.shipping);
  const billData = payableBill(data, abroad);
  if (billData.totalAmount > 0 && !details.option) throw new Refusal('Please select the payment option');
  if (details.option === 'cod' && billData.totalAmount >= 1 && getCodDetails(data, abroad).disabled) {
    throw new Refusal('This order is not eligible for COD. Please change the payment mode');
  }
  refreshAddresses();

  const gateway = gatewayOf(details.option, billData.totalAmount, switchesOf(data));
  const billingEmail = billing.email || shipping.email || email;
  const addresses = { shipping_address: shipping, billing_address: billing };
  const payload = await getNewCheckoutPayload({ data, billData, gateway, ...addresses, billingEmail, userProfile: customer, reward_usage_id });
  if (isGuest) rememberGuestAddress(shipping);
  return { params, details, gateway, shipping, billing, email, isGuest, customer, payload };
}

const USUAL_STEPS: Steps = {
  onPress: () => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'CheckoutFinalAction'),
  prepare,
  begin: ({ payload, gateway }) => void BeginCheckoutEvent(payload, gateway),
  pay(order, gateway) {
    const { details, payload, shipping, billing } = order;
    return payPendingOrder({ gateway, request: tokenRequestOf(order), details, orderData: payload, addresses: { shipping, billing } });
  },
  finish: finalCalls,
};

async function payOnline(order: FrozenOrder, gateway: OnlineGateway, steps: Steps): Promise<PlacementStatus> {
  const result = await steps.pay(order, gateway);
  switch (result.status) {
    case 'paid':
      steps.finish(order, { ...order.payload, ...(result.order.order_data as Partial<OrderPayload> | null) }, result.order.order_name ?? '');
      return 'done';
    case 'undecided':
      return leaveUndecided(order, 'We are verifying your payment. Please don’t pay again.');
    case 'notStarted':
      throw new Refusal(result.message);
    default:
      return result.status === 'failed' ? 'failed' : 'idle';
  }
}

/** Places one checkout's order: one attempt at a time, and none after one has succeeded. */
export function createPlacement(delivery: Delivery, steps = USUAL_STEPS) {
  const status = holder<PlacementStatus>('idle');
  /** A cash order whose answer never came. */
  let lost: { id: Id; order: FrozenOrder } | undefined;

  /** Whether it was made after all. While the backend can't say, no other order is sent. */
  async function confirmLost({ id, order }: NonNullable<typeof lost>): Promise<boolean> {
    const pending = await readPendingOrder(id);
    if (!pending) throw new Refusal(OOPS);
    if (pending.order_name) steps.finish(order, order.payload, pending.order_name);
    return !!pending.order_name;
  }

  async function guestAccount({ email, phone }: UserAddress, typedEmail: string): Promise<UserProfile | null> {
    // A lost order can be asked after only in the account that sent it.
    if (lost) return lost.order.customer;
    const failed = 'Oops! something went wrong. Please try again.';
    return worded(signUpAsGuest(email || typedEmail, phone), failed, failed);
  }

  async function place(attempt: Attempt): Promise<PlacementStatus> {
    const { params } = attempt;
    if (!params) throw new Refusal('Invalid Cart. please verify your cart and proceed.');
    if (lost?.order.isGuest && !CommonStateData.fetchKey('guestToken')) lost = undefined;
    if (lost && (await confirmLost(lost))) return 'done';
    if (!delivery.get().isLoaded && !delivery.get().shipping.id) await delivery.whenLoaded();
    const order = await steps.prepare({ ...attempt, params, delivery, guestAccount });
    if (!order) return 'idle';

    steps.begin(order);
    const earlierId = lost?.id;
    lost = undefined;
    if (order.gateway !== 'cod') {
      if (earlierId !== undefined) pendingOrder(earlierId, true).cancel();
      return payOnline(order, order.gateway, steps);
    }
    const result = await placeCod(order.payload, earlierId);
    if ('orderName' in result) {
      steps.finish(order, result.payload, result.orderName);
      return 'done';
    }
    if ('isUntraceable' in result) return leaveUndecided(order, 'Your order may have been placed. Please check before you order again.');
    if (result.lostId !== undefined) lost = { id: result.lostId, order };
    throw new Refusal(result.message);
  }

  return {
    status,
    /** Never rejects. */
    async onCheckout(attempt: Attempt): Promise<void> {
      if (status.get() === 'placing' || status.get() === 'done') return;
      status.set('placing');
      steps.onPress?.();
      try {
        status.set(await place(attempt));
      } catch (error) {
        status.set('idle');
        (attempt.tell ?? showAlert)((error instanceof Refusal && error.message) || OOPS);
      }
    },
    dismissFailure: () => void (status.get() === 'failed' && status.set('idle')),
  };
}
