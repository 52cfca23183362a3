import type { TempOrder } from '@/api/orders';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import type { Id } from '@/records';
import type { Entry } from './journal';
import { isShopFailing, PAID, pendingOrder, paymentStateOf, type PaymentState } from './pendingOrder';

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
const ELSEWHERE = 'Your last payment has arrived, and is being finished at this moment. If you pay again, you pay for a second one.';
const FOR_OTHERS = 'Your last payment is still being confirmed. It is for other pieces, and stays as it is if you order this too.';

/** An entry of the journal that is looked up before another payment, or in the background. */
export type Earlier<Thing = unknown> = Entry<Thing> & {
  /** The login of a guest's order. */
  token?: string;
  /** Another tab of the browser is taking the payment or delivering it. That tab reports the result and removes the entry. */
  isElsewhere?: boolean;
  /** The new order has none of its pieces, so the shopper may want both. */
  isApart?: boolean;
};

/** `isAwaited`: the shopper was asked, and prefers to wait. `isLeft`: she wants the new order beside this one. */
export type LookUpResult = { state: PaymentState; order?: TempOrder | null; isAwaited?: boolean; isLeft?: boolean };

/** Asks the backend how the payment of a journal entry ended. */
export async function lookUp({ id, needsName = false, token }: Earlier): Promise<LookUpResult> {
  const order = await pendingOrder(id, needsName, token).read();
  return { state: paymentStateOf(order, needsName), order };
}

const failedBefore = new Set<string>();

/**
 * Whether the shop has failed to look this payment up at two presses. It may fail for ever then, so the shopper decides. To be called
 * once for each press.
 */
export function hasFailedTwice(id: Id, isFailing = isShopFailing(id)): boolean {
  const isSecond = failedBefore.has(String(id));
  if (isFailing) failedBefore.add(String(id));
  return isSecond && isFailing;
}

/** Asks whether the shopper wants another order beside an earlier one with other pieces. */
export const confirmOther = (message = FOR_OTHERS) => confirmRepeat('Order this too?', message, 'Order this too');

function questionAbout({ isElsewhere }: Earlier, { state, order }: LookUpResult) {
  if (isElsewhere && state === 'paid') return ELSEWHERE;
  if (order?.payment_status === PAID) return BEING_MADE;
  return order ? MAY_ARRIVE : NOBODY_KNOWS;
}

/**
 * Like `lookUp`, before a new payment for the same thing. If the earlier one is still open, the shopper chooses: she waits, or the earlier one is
 * cancelled and she pays again. Only after `over` may the new payment begin.
 */
export async function lookUpOrCancel(entry: Earlier): Promise<LookUpResult> {
  const now = await lookUp(entry);
  if (now.state === 'over' || (now.state === 'paid' && !entry.isElsewhere)) return now;
  // When the backend doesn't answer, the payment couldn't be cancelled either.
  if (now.order === undefined && !hasFailedTwice(entry.id)) return now;
  const question = questionAbout(entry, now);
  const hasClosedGateway = entry.isGivenUp && question === MAY_ARRIVE;
  if (entry.isApart && !hasClosedGateway) return { ...now, state: 'open', ...((await confirmOther()) ? { isLeft: true } : { isAwaited: true }) };
  if (!hasClosedGateway && !(await confirmRepeat('Is it paid already?', question, 'Pay again'))) return { ...now, state: 'open', isAwaited: true };
  // A payment that has arrived isn't cancelled, as its order is about to be made. The shopper can only place a second order.
  if (question === BEING_MADE || question === ELSEWHERE) return { state: 'over' };
  const after = await pendingOrder(entry.id, entry.needsName ?? false, entry.token).cancelAndCheck();
  // If the backend still can't say anything about the payment, the shopper's choice decides. But it has to answer.
  const isUnknown = after.order === null || (after.order === undefined && isShopFailing(entry.id));
  return question === NOBODY_KNOWS && isUnknown ? { state: 'over' } : after;
}
