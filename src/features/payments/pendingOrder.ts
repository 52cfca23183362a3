import { dataOf, isResultUnknown } from '@/api/answers';
import { isSignedIn } from '@/api/identity';
import { OrderApi, type TempOrder } from '@/api/orders';
import { CommonStateData } from '@/config/commonState';
import type { Id } from '@/records';
import type { PaymentResult } from './types';

const POLL_MS = 3000;
const TRIES = 5;
const UPI_FIRST_READ_MS = 5000;
const UPI_POLL_MS = 2500;
export const UPI_WINDOW_MS = 300_000;

/** The backend's word for paid. */
export const PAID = 'processing';
/** "failed" is the backend's own; the others may follow a payment that was called off. */
const OVER = ['failed', 'cancelled', 'refund due', 'refunded'];

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Open also while the backend doesn't answer: that is never a "not paid". */
export type PaymentState = 'paid' | 'over' | 'open';

/** The one reading of the backend's words. `needsName`: it is done only once an order has been made of it. */
export function paymentStateOf(order: TempOrder | null | undefined, needsName?: boolean): PaymentState {
  if (order?.order_name || (order?.payment_status === PAID && !needsName)) return 'paid';
  return OVER.includes(order?.payment_status ?? '') ? 'over' : 'open';
}

/** What a guest's requests carry. It ends with her checkout, but her payment is asked after as long as the app runs. */
export const guestToken = () => (!isSignedIn() && CommonStateData.fetchKey('guestToken')) || undefined;

/** One payment's pending order, as `token` may see it: that of a guest who has left her checkout, else the shopper's own. */
export function pendingOrder(id: Id, needsName: boolean, token = guestToken()) {
  /**
   * Undefined while the backend doesn't answer. Null when it answers, but tells nothing, as of a payment that it has
   * forgotten, or to a login that has ended. Neither decides anything.
   */
  const read = (): Promise<TempOrder | null | undefined> =>
    dataOf(OrderApi.getTempOrder(id, token)).catch((error: unknown) => (isResultUnknown(error) ? undefined : null));

  /** True once the backend has heard it. */
  const cancel = (): Promise<boolean> =>
    OrderApi.cancelTempOrder(id, token).then(
      () => true,
      (error: unknown) => !isResultUnknown(error),
    );

  /** Nothing while it is open. */
  function verdictOn(order: TempOrder | null | undefined): PaymentResult | undefined {
    const state = paymentStateOf(order, needsName);
    if (state === 'paid' && order) return { status: 'paid', id, order };
    if (state === 'open') return undefined;
    cancel();
    return { status: 'failed', id };
  }

  /** Reads it now, and again at most `tries` times. */
  async function checkPayment(tries = TRIES): Promise<PaymentResult> {
    const verdict = verdictOn(await read());
    if (verdict || tries === 0) return verdict ?? { status: 'undecided', id };
    await pause(POLL_MS);
    return checkPayment(tries - 1);
  }

  /** After a UPI app. Nothing once `isOver`: whoever ended it has the last word. */
  async function startPhonePayReconciliation(isOver: () => boolean): Promise<PaymentResult | undefined> {
    await pause(UPI_FIRST_READ_MS);
    const end = Date.now() + UPI_WINDOW_MS;
    while (!isOver()) {
      // The clock comes after the read, so that an app that slept through the window still gets its answer.
      const order = await read();
      if (isOver()) break;
      const verdict = verdictOn(order);
      if (verdict || Date.now() >= end) return verdict ?? { status: 'undecided', id };
      await pause(UPI_POLL_MS);
    }
    return undefined;
  }

  /** Calls the payment off, so that its money comes back. "open" means that nobody can say whether it is off. */
  async function cancelAndCheck(): Promise<{ state: PaymentState; order?: TempOrder | null }> {
    const isHeard = await cancel();
    // The money may have been taken in that very moment.
    const order = await read();
    const state = paymentStateOf(order, needsName);
    const isOff = isHeard && order && order.payment_status !== PAID;
    return { state: state === 'open' && isOff ? 'over' : state, order };
  }

  /** The gateway or the shopper says that it is off. That is no proof, so the backend is asked, and again while it doesn't answer. */
  async function cancelUnlessPaid(status: 'failed' | 'cancelled', tries = TRIES): Promise<PaymentResult> {
    const before = await read();
    if (before?.payment_status === PAID || before?.order_name) return verdictOn(before) ?? checkPayment();
    if (before) {
      const { state, order } = await cancelAndCheck();
      if (state === 'paid' && order) return { status: 'paid', id, order };
      if (state === 'over') return { status, id };
    }
    if (tries === 0) return { status: 'undecided', id };
    await pause(POLL_MS);
    return cancelUnlessPaid(status, tries - 1);
  }

  /** The shopper closed the gateway's page. It may have charged before it could say so: an open pending order is left as it is. */
  async function afterClose(tries = TRIES): Promise<PaymentResult> {
    const order = await read();
    if (order) return verdictOn(order) ?? { status: 'cancelled', id, isOpen: true };
    if (tries === 0) return { status: 'undecided', id };
    await pause(POLL_MS);
    return afterClose(tries - 1);
  }

  return { id, read, cancel, checkPayment, startPhonePayReconciliation, cancelAndCheck, cancelUnlessPaid, afterClose };
}

export type PendingOrder = ReturnType<typeof pendingOrder>;
