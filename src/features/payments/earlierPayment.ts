import type { TempOrder } from '@/api/orders';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import type { Entry } from './journal';
import { PAID, pendingOrder, paymentStateOf, type PaymentState } from './pendingOrder';

/** Asks the shopper whether to wait for an earlier payment or order, or to repeat it. True when she wants to repeat it. */
export const confirmRepeat = (title: string, message: string, repeat: string) =>
  new Promise<boolean>((answer) =>
    basicCallToActionAlert(
      title,
      message,
      'Wait',
      repeat,
      () => answer(false),
      () => answer(true),
    ),
  );

const MAY_ARRIVE = 'Your last payment may still arrive. If you pay again, we call it off, and any money that it took comes back to you.';
const BEING_MADE = 'Your last payment has arrived, and its order is being made. If you pay again, you get a second order.';
const NOBODY_KNOWS = 'We can’t find out whether your last payment arrived. If you pay again, it may be for the second time.';

/** `isAwaited`: the shopper was asked, and prefers to wait. */
type LookUpResult = { state: PaymentState; order?: TempOrder | null; isAwaited?: boolean };

/** Asks the backend how the payment of a journal entry ended. */
export async function lookUp({ id, needsName = false }: Entry, token?: string): Promise<LookUpResult> {
  const order = await pendingOrder(id, needsName, token).read();
  return { state: paymentStateOf(order, needsName), order };
}

/**
 * The same before a new payment for the same thing. If the earlier one is still open, the shopper chooses: she waits, or the earlier one is
 * cancelled and she pays again. Only after `over` may the new payment begin.
 */
export async function lookUpOrCancel(entry: Entry, token?: string): Promise<LookUpResult> {
  const now = await lookUp(entry, token);
  // When the backend doesn't answer, the payment couldn't be cancelled either.
  if (now.state !== 'open' || now.order === undefined) return now;
  // A payment that has arrived isn't cancelled, as its order is about to be made. The shopper can only place a second order.
  const isPaid = now.order?.payment_status === PAID;
  const question = isPaid ? BEING_MADE : now.order ? MAY_ARRIVE : NOBODY_KNOWS;
  const hasClosedGateway = entry.isGivenUp && question === MAY_ARRIVE;
  if (!hasClosedGateway && !(await confirmRepeat('Is it paid already?', question, 'Pay again'))) return { ...now, isAwaited: true };
  if (isPaid) return { state: 'over' };
  const after = await pendingOrder(entry.id, entry.needsName ?? false, token).cancelAndCheck();
  // If the backend has no record of the payment, the shopper's choice decides.
  return now.order === null && after.order === null ? { state: 'over' } : after;
}
