import { dataOf } from '@/api/answers';
import { OrderApi, type TempOrder } from '@/api/orders';
import type { Id } from '@/records';
import type { PaymentResult } from './types';

const POLL_MS = 3000;
const UPI_FIRST_READ_MS = 5000;
const UPI_POLL_MS = 2500;
export const UPI_WINDOW_MS = 300_000;

/** The backend's word for paid. */
export const PAID = 'processing';

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Nothing when the backend doesn't tell, which decides nothing. */
export const readPendingOrder = (id: Id): Promise<TempOrder | undefined> => dataOf(OrderApi.getTempOrder(id)).catch(() => undefined);

/** One payment's pending order. `needsName`: it is done only once an order has been made of it. */
export function pendingOrder(id: Id, needsName: boolean) {
  const cancel = () => void OrderApi.cancelTempOrder(id).catch(() => undefined);

  function verdictOn(order: TempOrder | undefined): PaymentResult | undefined {
    if (order?.order_name || (order?.payment_status === PAID && !needsName)) return { status: 'paid', id, order };
    if (order?.payment_status !== 'failed') return undefined;
    cancel();
    return { status: 'failed', id };
  }

  /** Reads it now, and again at most `tries` times. */
  async function checkPayment(tries = 5): Promise<PaymentResult> {
    const verdict = verdictOn(await readPendingOrder(id));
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
      const order = await readPendingOrder(id);
      if (isOver()) break;
      const verdict = verdictOn(order);
      if (verdict || Date.now() >= end) return verdict ?? { status: 'undecided', id };
      await pause(UPI_POLL_MS);
    }
    return undefined;
  }

  /** The gateway or the shopper says that it is off. The money may have been taken in that very moment, so it is read first. */
  async function giveUp(status: 'failed' | 'cancelled'): Promise<PaymentResult> {
    const order = await readPendingOrder(id);
    if (order?.order_name || order?.payment_status === PAID) return verdictOn(order) ?? checkPayment();
    cancel();
    return { status, id };
  }

  return { id, cancel, checkPayment, startPhonePayReconciliation, giveUp };
}

export type PendingOrder = ReturnType<typeof pendingOrder>;
