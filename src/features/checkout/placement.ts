import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { Refusal } from '@/api/answers';
import { RequestError } from '@/api/client';
import { isIndian } from '@/features/addresses/addressHelpers';
import { refreshAddresses } from '@/features/addresses/refreshAddresses';
import { gatewayOf, type OnlineGateway, type PaymentDetails } from '@/features/payments/options';
import { needsName, payPendingOrder } from '@/features/payments/pay';
import type { PaymentResult } from '@/features/payments/types';
import { go } from '@/navigation/go';
import type { CheckoutParams } from '@/navigation/routeParams';
import { store } from '@/store';
import type { Id, UserAddress, UserProfile } from '@/records';
import type { CheckoutData, OrderPayload } from '@/records/purchase';
import { cartList } from '@/shopper/cart';
import { holder } from '@/utils/holder';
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
import { followOrders, noteOrder, settleEarlierOrders, type NotedOrder } from './ordersUnderWay';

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
  /** The gateway opens when `onStarted` has resolved. */
  pay: (order: FrozenOrder, gateway: OnlineGateway, onStarted: (id: Id) => Promise<void>) => Promise<PaymentResult>;
  finish: typeof finalCalls;
};

const OOPS = 'Oops! Something went wrong. Please try again....';
const NOT_IN_CART = 'Not all of these pieces are in your cart any more, so nothing was ordered. Have you ordered some already?';
const CANT_LOOK = 'We couldn’t find out how your last order stands, so nothing was ordered. Please try again in a moment.';

/** Rejects with a `Refusal`, in the server's words where it has some. */
const worded = <Value>(step: Promise<Value>, refused: string, failed: string): Promise<Value> =>
  step.catch((error: unknown) => {
    throw new Refusal(error instanceof RequestError ? failed : (error instanceof Refusal && error.message) || refused);
  });

/** Another tab of the browser may have ordered some of them meanwhile: it has changed what the device keeps, and nothing here. */
async function hasLineLeftCart({ isBuyNow, cartItems }: CheckoutData): Promise<boolean> {
  const stored = isBuyNow ? undefined : await cartList.current().catch(() => undefined);
  // A referral's gift is in no cart, so it has no name there.
  return !!stored && cartItems.some((line) => line.line_id && !stored.items.some(({ line_id }) => line_id === line.line_id));
}

/** Nobody can say yet whether there is an order. Its history will, and no button is left that would make a second one. */
function leaveUndecided({ isGuest }: FrozenOrder, message: string): PlacementStatus {
  showNativeAlert(message);
  go.toTop();
  go.to('MyOrders', isGuest ? { data: { isGuestPaying: true } } : undefined);
  followOrders();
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
  pay(order, gateway, onStarted) {
    const { details, payload, shipping, billing } = order;
    return payPendingOrder({ gateway, request: tokenRequestOf(order), details, orderData: payload, addresses: { shipping, billing }, onStarted });
  },
  finish: finalCalls,
};

async function payOnline(order: FrozenOrder, gateway: OnlineGateway, steps: Steps): Promise<PlacementStatus> {
  let noted: NotedOrder | undefined;
  const result = await steps.pay(order, gateway, async (id) => {
    noted = await noteOrder(order, id, { needsName: needsName({ request: tokenRequestOf(order), gateway }) });
  });
  if (result.status === 'cancelled' && result.isOpen) await noted?.markGivenUp();
  else if (result.status !== 'undecided') await noted?.remove();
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

  async function guestAccount({ email, phone }: UserAddress, typedEmail: string): Promise<UserProfile | null> {
    const failed = 'Oops! something went wrong. Please try again.';
    return worded(signUpAsGuest(email || typedEmail, phone), failed, failed);
  }

  async function place(attempt: Attempt): Promise<PlacementStatus> {
    const { params } = attempt;
    if (!params) throw new Refusal('Invalid Cart. please verify your cart and proceed.');
    const earlier = await settleEarlierOrders(params);
    if (earlier.status === 'placed') return 'done';
    if (earlier.status === 'open') {
      if (!earlier.isAwaited) throw new Refusal(CANT_LOOK);
      return 'idle';
    }
    if (await hasLineLeftCart(params.data)) throw new Refusal(NOT_IN_CART);
    if (!delivery.get().isLoaded && !delivery.get().shipping.id) await delivery.whenLoaded();
    const order = await steps.prepare({ ...attempt, params, delivery, guestAccount });
    if (!order) return 'idle';

    steps.begin(order);
    if (order.gateway !== 'cod') {
      await earlier.unmade?.cancel();
      return payOnline(order, order.gateway, steps);
    }
    let noted: NotedOrder | undefined;
    const result = await placeCod(order.payload, earlier.unmade?.pendingId, async (cash) => {
      noted = await noteOrder(order, cash.pendingId ?? `cash ${Date.now()}`, { cash });
    });
    if (!('isLost' in result)) await noted?.remove();
    if ('message' in result) throw new Refusal(result.message);
    steps.finish(order, result.payload, result.orderName);
    return 'done';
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
