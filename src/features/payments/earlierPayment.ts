import type { TempOrder } from '@/api/orders';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import type { Entry } from './journal';
import { PAID, pendingOrder, paymentStateOf, type PaymentState } from './pendingOrder';

/** True when she would rather go on than wait. */
export const confirmRepeat = (title: string, message: string, anew: string) =>
  new Promise<boolean>((answer) => basicCallToActionAlert(title, message, 'Wait', anew, () => answer(false), () => answer(true)));

const MAY_ARRIVE = 'Your last payment may still arrive. If you pay again, we call it off, and any money that it took comes back to you.';
const BEING_MADE = 'Your last payment has arrived, and its order is being made. If you pay again, you get a second order.';
const NOBODY_KNOWS = 'We can’t find out whether your last payment arrived. If you pay again, it may be for the second time.';

/** `isAwaited`: she was asked, and would rather wait. */
type Outlook = { state: PaymentState; order?: TempOrder | null; isAwaited?: boolean };

/** How a payment stands whose end this device hasn't seen. */
export async function lookUp({ id, needsName = false }: Entry, token?: string): Promise<Outlook> {
  const order = await pendingOrder(id, needsName, token).read();
  return { state: paymentStateOf(order, needsName), order };
}

/**
 * Before a new payment for the same thing. While the earlier one is open, the shopper chooses between waiting and paying
 * anew, which first calls it off. Only "over" lets a new payment begin.
 */
export async function lookUpOrCancel(entry: Entry, token?: string): Promise<Outlook> {
  const now = await lookUp(entry, token);
  // Without an answer it couldn't be called off either.
  if (now.state !== 'open' || now.order === undefined) return now;
  // With the money there, calling it off could undo an order that is about to be made.
  const isPaid = now.order?.payment_status === PAID;
  const question = isPaid ? BEING_MADE : now.order ? MAY_ARRIVE : NOBODY_KNOWS;
  const hasChosen = entry.isGivenUp && question === MAY_ARRIVE;
  if (!hasChosen && !(await confirmRepeat('Is it paid already?', question, 'Pay again'))) return { ...now, isAwaited: true };
  if (isPaid) return { state: 'over' };
  const after = await pendingOrder(entry.id, entry.needsName ?? false, token).cancelAndCheck();
  // Where the shop has nothing to show, her word decides.
  return now.order === null && after.order === null ? { state: 'over' } : after;
}
