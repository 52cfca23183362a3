import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { Refusal } from '@/api/answers';
import { RequestError } from '@/api/client';
import { isIndian } from '@/features/addresses/addressHelpers';
import { refreshAddresses } from '@/features/addresses/refreshAddresses';
import { gatewayOf, type OnlineGateway, type PaymentDetails } from '@/features/payments/options';
import { needsName, payPendingOrder } from '@/features/payments/pay';
import { pendingOrder } from '@/features/payments/pendingOrder';
import { whileTaking, type Reserve } from '@/features/payments/taking';
import { isOpen, type PaymentResult } from '@/features/payments/types';
import { go } from '@/navigation/go';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { Id, UserAddress, UserProfile } from '@/records';
import type { CheckoutData, OrderPayload } from '@/records/purchase';
import { cartList } from '@/shopper/cart';
import { store } from '@/store';
import { holder } from '@/utils/holder';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { finalCalls, placedElsewhere } from './afterOrder';
import { placeCod } from './cashOrder';
import { BeginCheckoutEvent } from './checkoutEvents';
import { emailOf, rememberGuestAddress, type AddressKind, type Delivery } from './delivery';
import { settleEarlierOrders, type EarlierOutcome } from './earlierOrders';
import { followOrders, PLACED, placedText, showMessage } from './finishOrders';
import { switchesOf, tokenRequestOf, type FrozenOrder } from './frozenOrder';
import { checkOrder } from './guards';
import { signUpAsGuest } from './guestAccount';
import { variantsOf } from './orderContents';
import { getNewCheckoutPayload } from './orderPayload';
import { getCodDetails, payableBill } from './orderRules';
import { isBegunElsewhere, noteOrder, type NotedOrder } from './ordersUnderWay';

/** "failed" shows the pop-up with "Retry". "done" is final, as another screen is opening. */
export type PlacementStatus = 'idle' | 'placing' | 'failed' | 'done';

export type Attempt = {
  params: CheckoutParams | undefined;
  details: PaymentDetails;
  /** Shows why no order was placed. */
  showMessage?: (message: string) => void;
  /** Scrolls to the fields with errors. */
  showErrors?: (at: AddressKind) => void;
};

export type Preparation = Attempt & {
  params: CheckoutParams;
  delivery: Delivery;
  /** Creates the guest's account with the e-mail and phone of her address, or else with the typed e-mail. */
  guestAccount: (address: UserAddress, typedEmail: string) => Promise<UserProfile | null>;
};

/** The steps of an order that a checkout can replace by its own. */
export type Steps = {
  onPress?: () => void;
  /** Checks the input and builds the order. Undefined if the shopper has to correct something. */
  prepare: (preparation: Preparation) => Promise<FrozenOrder | undefined>;
  /** Called just before the order is sent. */
  begin: (order: FrozenOrder) => void;
  /** The gateway opens when `onStarted` has resolved. */
  pay: (order: FrozenOrder, gateway: OnlineGateway, onStarted: (id: Id) => Promise<void>) => Promise<PaymentResult>;
  finish: typeof finalCalls;
};

const OOPS = 'Oops! Something went wrong. Please try again....';
const NOT_IN_CART = 'Not all of these pieces are in your cart any more, so nothing was ordered. Have you ordered some already?';
const IN_OTHER_TAB = 'You are ordering some of these pieces in another tab of your browser, so nothing was ordered here.';
const NOT_SHOWN_YET = 'Your address is still loading. Please check it before you order.';
const NOTHING_NOW = 'Nothing was ordered now.';
const CANT_LOOK = 'We couldn’t find out how your last order stands, so nothing was ordered. Please try again in a moment.';

/** Makes a step reject with a `Refusal` that can be shown: the server's message if there is one, otherwise one of the given texts. */
const worded = <Value>(step: Promise<Value>, refused: string, failed: string): Promise<Value> =>
  step.catch((error: unknown) => {
    throw new Refusal(error instanceof RequestError ? failed : (error instanceof Refusal && error.message) || refused);
  });

/** Whether a line is no longer in the stored cart. Another browser tab may have ordered it meanwhile, which this one doesn't notice. */
async function hasLineLeftCart({ isBuyNow, cartItems }: CheckoutData): Promise<boolean> {
  const stored = isBuyNow ? undefined : await cartList.current().catch(() => undefined);
  // The referral gift isn't stored in the cart, so it has no `line_id`.
  return !!stored && cartItems.some((line) => line.line_id && !stored.items.some(({ line_id }) => line_id === line.line_id));
}

/** Whether she waits for an earlier order. She hears of it before her next one, also if she has left the checkout in between. */
let isWaiting = false;

/** What she has to hear before she orders, as another tab may have ordered the same piece meanwhile. "" if nothing. */
function newsOfOtherTabs(): string {
  const orderNames = placedElsewhere.splice(0);
  return orderNames.length ? [...orderNames.map(placedText), 'If you want this one too, press again.'].join(' ') : '';
}

/** Ends a press at an earlier order, so that nothing is ordered. */
function endAtEarlier(outcome: Exclude<EarlierOutcome, 'free'>): PlacementStatus {
  if (outcome === 'silent') throw new Refusal(CANT_LOOK);
  return outcome === 'placed' ? 'done' : 'idle';
}

/** For an order that may have been placed: opens the order history, where it would appear. The checkout closes, so that nothing is ordered twice. */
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

type Note = (id: Id, more: Parameters<typeof noteOrder>[2]) => Promise<NotedOrder>;

async function payOnline(order: FrozenOrder, gateway: OnlineGateway, steps: Steps, note: Note): Promise<PlacementStatus> {
  let noted: NotedOrder | undefined;
  const result = await steps.pay(order, gateway, async (id) => {
    noted = await note(id, { needsName: needsName({ request: tokenRequestOf(order), gateway }) });
  });
  if (!isOpen(result)) await noted?.remove();
  else if (result.status === 'cancelled') await noted?.markGivenUp();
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
  if (!isWaiting) placedElsewhere.splice(0);

  async function guestAccount({ email, phone }: UserAddress, typedEmail: string): Promise<UserProfile | null> {
    const failed = 'Oops! something went wrong. Please try again.';
    return worded(signUpAsGuest(email || typedEmail, phone), failed, failed);
  }

  async function place(attempt: Attempt, reserve: Reserve): Promise<PlacementStatus> {
    const { params } = attempt;
    if (!params) throw new Refusal('Invalid Cart. please verify your cart and proceed.');
    const seen = delivery.get();
    if (!seen.isLoaded) {
      attempt.showErrors?.('shipping');
      throw new Refusal(NOT_SHOWN_YET);
    }
    const { outcome, unplaced, known } = await settleEarlierOrders(params, seen.shipping, reserve);
    // From the cart she is told only of what she waits for: `hasLineLeftCart` notices the rest.
    const newsIfDue = params.data.isBuyNow || isWaiting ? newsOfOtherTabs : () => '';
    isWaiting = outcome === 'awaited';
    if (outcome !== 'free') return endAtEarlier(outcome);
    if (await hasLineLeftCart(params.data)) throw new Refusal(NOT_IN_CART);
    const news = newsIfDue();
    if (news) {
      // Not a toast, as the second tap of a double tap would already order.
      await showMessage(PLACED, news);
      return 'idle';
    }
    // The order goes to the address that was on the screen when she pressed.
    const order = await steps.prepare({ ...attempt, params, delivery: { ...delivery, get: () => seen }, guestAccount });
    if (!order) return 'idle';

    const isUsed = order.gateway === 'cod' && unplaced?.isIdentical;

    /** Writes the order into the journal. Rejects if another tab has begun to order its pieces meanwhile, as while she chose how to pay. */
    const note: Note = async (id, more) => {
      await reserve(id);
      const noted = await noteOrder(order, id, more);
      // In this sequence, as the other tab removes its order from the journal first, and then the pieces from the cart.
      const obstacle = (await isBegunElsewhere(id, params, known)) ? IN_OTHER_TAB : (await hasLineLeftCart(params.data)) && NOT_IN_CART;
      const late = obstacle ? '' : newsIfDue();
      if (!obstacle && !late) return noted;
      // An earlier order whose pending order was to be used may still be placed.
      if (!isUsed) await noted.remove();
      if (!more.cash) pendingOrder(id, true).cancel();
      if (late) await showMessage(PLACED, late);
      throw new Refusal(obstacle || NOTHING_NOW);
    };

    const cancelled = isUsed ? 'free' : await unplaced?.cancel();
    if (cancelled && cancelled !== 'free') return endAtEarlier(cancelled);

    steps.begin(order);
    if (order.gateway !== 'cod') return payOnline(order, order.gateway, steps, note);
    let noted: NotedOrder | undefined;
    const result = await placeCod(order.payload, variantsOf(order), isUsed ? unplaced?.pendingId : undefined, async (cash) => {
      noted = await note(cash.pendingId ?? `cash ${Date.now()}`, { cash });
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
        status.set(await whileTaking((reserve) => place(attempt, reserve)));
      } catch (error) {
        status.set('idle');
        (attempt.showMessage ?? showAlert)((error instanceof Refusal && error.message) || OOPS);
      }
    },
    dismissFailure: () => void (status.get() === 'failed' && status.set('idle')),
  };
}
