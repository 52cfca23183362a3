import type { TempOrder } from '@/api/orders';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import type { Id } from '@/records';
import type { Entry } from './journal';
import { isShopFailing, PAID, pendingOrder, paymentStateOf } from './pendingOrder';

/** How an earlier payment or order stands. What follows from that before a new order is a table in `checkout/earlierOrders`. */
export type Standing =
  /** The order is placed, or the payment can be delivered. */
  | 'paid'
  /** It failed or was cancelled. */
  | 'over'
  /** It may still be paid, but the shopper has closed the gateway's page. */
  | 'closed'
  /** It may still be paid. */
  | 'open'
  /** The shop doesn't know the payment. */
  | 'unknown'
  /** It is paid, and its order is being made. */
  | 'making'
  /** Another tab of the browser is finishing it. */
  | 'finishing'
  /** With cash on delivery, and not placed so far. */
  | 'unplaced'
  /** Nobody can tell whether it was placed. */
  | 'unclear'
  /** The shop answers only with errors of its own. */
  | 'failing'
  /** There is no answer now. */
  | 'silent';

/** An entry of the journal that is looked up before another payment, or in the background. */
export type Earlier<Thing = unknown> = Entry<Thing> & {
  /** The login of a guest's order. */
  token?: string;
  /** Another tab of the browser is taking the payment or delivering it. That tab reports the result and removes the entry. */
  isElsewhere?: boolean;
};

type Look = { standing: Standing; order?: TempOrder | null };

/** How a payment stands by the backend's record of it: null if there is none, undefined if the backend doesn't answer or `isFailing`. */
export function standingOf(order: TempOrder | null | undefined, { needsName, isGivenUp, isElsewhere }: Earlier, isFailing: boolean): Standing {
  const state = paymentStateOf(order, needsName);
  if (state === 'paid') return isElsewhere ? 'finishing' : 'paid';
  if (state === 'over') return 'over';
  if (order === undefined) return isFailing ? 'failing' : 'silent';
  if (order === null) return 'unknown';
  if (order.payment_status === PAID) return 'making';
  return isGivenUp ? 'closed' : 'open';
}

const recordOf = ({ id, needsName = false, token }: Earlier) => pendingOrder(id, needsName, token);

export async function lookUp(entry: Earlier): Promise<Look> {
  const order = await recordOf(entry).read();
  return { standing: standingOf(order, entry, isShopFailing(entry.id)), order };
}

const failedBefore = new Set<string>();

/**
 * What counts at a press. The shop may fail for ever to look something up, so at the first press `failing` is `silent`, and from the second on
 * the shopper decides. To be called once for each press.
 */
export function standingAtPress(id: Id, standing: Standing, isCash = false): Standing {
  if (standing !== 'failing') return standing;
  const isSecond = failedBefore.has(String(id));
  failedBefore.add(String(id));
  return !isSecond ? 'silent' : isCash ? 'failing' : 'unknown';
}

/** Cancels a payment, so that any money is refunded. It may have arrived just before. What is still open afterwards is `silent`. */
export async function callOff(entry: Earlier, before: Standing): Promise<Look> {
  const { state, order } = await recordOf(entry).cancelAndCheck();
  const now = state === 'over' ? 'over' : standingOf(order, entry, isShopFailing(entry.id));
  if (['over', 'paid', 'making', 'finishing'].includes(now)) return { standing: now, order };
  // If the backend still can't say anything about the payment, the shopper's choice decides. But it has to answer.
  return { standing: before === 'unknown' && ['unknown', 'failing'].includes(now) ? 'over' : 'silent' };
}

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

/** What the shopper has to know before she pays for the same again. */
const QUESTIONS: Partial<Record<Standing, string>> = {
  open: 'Your last payment may still arrive. If you pay again, we call it off, and any money that it took comes back to you.',
  making: 'Your last payment has arrived, and its order is being made. If you pay again, you get a second order.',
  unknown: 'We can’t find out whether your last payment arrived. If you pay again, it may be for the second time.',
  finishing: 'Your last payment has arrived, and is being finished at this moment. If you pay again, you pay for a second one.',
};

export const confirmPayAgain = (standing: Standing, more = '') =>
  confirmRepeat('Is it paid already?', `${QUESTIONS[standing] ?? ''}${more && ` ${more}`}`, 'Pay again');

/** Before a new payment for the same thing: while the earlier one may still arrive, the shopper chooses. Only after `over` may the new one begin. */
export async function settlePayment(entry: Earlier): Promise<Standing> {
  const standing = standingAtPress(entry.id, (await lookUp(entry)).standing);
  if (QUESTIONS[standing] && !(await confirmPayAgain(standing))) return standing;
  switch (standing) {
    case 'closed':
    case 'open':
    case 'unknown':
      return (await callOff(entry, standing)).standing;
    // A payment that has arrived isn't cancelled. She pays for a second one.
    case 'making':
    case 'finishing':
      return 'over';
    default:
      return standing;
  }
}
