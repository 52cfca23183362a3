import { dataOf, isUndecided } from '@/api/answers';
import { RequestError } from '@/api/client';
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

/** The backend's `payment_status` of a payment that has arrived. */
export const PAID = 'processing';
/** "failed" is set by the backend; the others can follow after the app has cancelled the payment. */
const OVER = ['failed', 'cancelled', 'refund due', 'refunded'];

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * `paid`: the money has arrived and, where needed, the order is made. `over`: the payment failed or was cancelled. `open`: it is
 * unknown, also because the backend doesn't answer, and the money may still arrive.
 */
export type PaymentState = 'paid' | 'over' | 'open';

/** `needsName`: the payment counts as paid only when the backend has also made an order of it, which its `order_name` shows. */
export function paymentStateOf(order: TempOrder | null | undefined, needsName?: boolean): PaymentState {
  if (order?.order_name || (order?.payment_status === PAID && !needsName)) return 'paid';
  return OVER.includes(order?.payment_status ?? '') ? 'over' : 'open';
}

/** The login token of a guest's checkout. It is deleted after her order, so code that looks up her payment later passes a copy. */
export const guestToken = () => (!isSignedIn() && CommonStateData.fetchKey('guestToken')) || undefined;

/** Whether the backend itself answered, with an error of its own. */
export const isShopError = (error: unknown): boolean => error instanceof RequestError && Number(error.response?.status) >= 500;

const failing = new Set<string>();

/** Whether the backend answered the last request for this record with an error of its own. No answer at all doesn't count. */
export const isShopFailing = (id: Id): boolean => failing.has(String(id));

function noteFailure(id: Id, error?: unknown) {
  if (isShopError(error)) failing.add(String(id));
  else failing.delete(String(id));
}

/**
 * The backend's record of one payment, whatever is bought. It alone decides whether the payment succeeded, not what the gateway reports.
 * `token` is needed for a guest who may have left her checkout.
 */
export function pendingOrder(id: Id, needsName: boolean, token = guestToken()) {
  /** Undefined when the backend doesn't answer. Null when it answers without a record, as after the login has ended. Both leave the payment open. */
  async function read(): Promise<TempOrder | null | undefined> {
    try {
      const order = await dataOf(OrderApi.getTempOrder(id, token));
      noteFailure(id);
      return order;
    } catch (error) {
      noteFailure(id, error);
      return isUndecided(error) ? undefined : null;
    }
  }

  /** True when the backend has answered, even if it refused. */
  const cancel = (): Promise<boolean> =>
    OrderApi.cancelTempOrder(id, token).then(
      () => true,
      (error: unknown) => !isUndecided(error),
    );

  /** Undefined while the payment is open. */
  function resultOf(order: TempOrder | null | undefined): PaymentResult | undefined {
    const state = paymentStateOf(order, needsName);
    if (state === 'paid' && order) return { status: 'paid', id, order };
    if (state === 'open') return undefined;
    cancel();
    return { status: 'failed', id };
  }

  /** Reads the record, and while the payment is open up to `tries` times more. */
  async function checkPayment(tries = TRIES): Promise<PaymentResult> {
    const result = resultOf(await read());
    if (result || tries === 0) return result ?? { status: 'undecided', id };
    await pause(POLL_MS);
    return checkPayment(tries - 1);
  }

  /** Polls while the shopper pays in a UPI app. Resolves with nothing once `isOver` is true, as the caller has ended the wait itself. */
  async function startPhonePayReconciliation(isOver: () => boolean): Promise<PaymentResult | undefined> {
    await pause(UPI_FIRST_READ_MS);
    const end = Date.now() + UPI_WINDOW_MS;
    while (!isOver()) {
      // The time is checked after the read, so that an app that was suspended for the whole window still reads once more.
      const order = await read();
      if (isOver()) break;
      const result = resultOf(order);
      if (result || Date.now() >= end) return result ?? { status: 'undecided', id };
      await pause(UPI_POLL_MS);
    }
    return undefined;
  }

  /** Cancels the payment, so that any money is refunded, and reads how it ended: `open` if that can't be found out. */
  async function cancelAndCheck(): Promise<{ state: PaymentState; order?: TempOrder | null }> {
    const isAnswered = await cancel();
    // The money may have arrived just before.
    const order = await read();
    const state = paymentStateOf(order, needsName);
    const isCancelled = isAnswered && order && order.payment_status !== PAID;
    return { state: state === 'open' && isCancelled ? 'over' : state, order };
  }

  /**
   * After the gateway reported a failure or the shopper cancelled. She may have paid all the same, so the backend is asked first,
   * and again while it doesn't answer.
   */
  async function cancelUnlessPaid(status: 'failed' | 'cancelled', tries = TRIES): Promise<PaymentResult> {
    const before = await read();
    if (before?.payment_status === PAID || before?.order_name) return resultOf(before) ?? checkPayment();
    if (before) {
      const { state, order } = await cancelAndCheck();
      if (state === 'paid' && order) return { status: 'paid', id, order };
      if (state === 'over') return { status, id };
    }
    if (tries === 0) return { status: 'undecided', id };
    await pause(POLL_MS);
    return cancelUnlessPaid(status, tries - 1);
  }

  /** After the shopper closed the gateway's page. She may have paid before that, so a payment that is still open isn't cancelled. */
  async function afterClose(tries = TRIES): Promise<PaymentResult> {
    const order = await read();
    if (order) return resultOf(order) ?? { status: 'cancelled', id, isOpen: true };
    if (tries === 0) return { status: 'undecided', id };
    await pause(POLL_MS);
    return afterClose(tries - 1);
  }

  return { id, read, cancel, checkPayment, startPhonePayReconciliation, cancelAndCheck, cancelUnlessPaid, afterClose };
}

export type PendingOrder = ReturnType<typeof pendingOrder>;
