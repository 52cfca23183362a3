import type { TempOrder } from '@/api/orders';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import type { Entry } from './journal';
import { pendingOrder, standingOf, type Standing } from './pendingOrder';

/** True when she would rather pay anew. */
export const wantsToPayAnew = (message: string, anew = 'Pay again') =>
  new Promise<boolean>((answer) =>
    basicCallToActionAlert('Is it paid already?', message, 'Wait', anew, () => answer(false), () => answer(true)),
  );

const MAY_ARRIVE = 'Your last payment may still arrive. If you pay again, we call it off, and any money that it took comes back to you.';

type Outlook = { standing: Standing; order?: TempOrder | null };

/** How a payment stands whose end this device hasn't seen. */
export async function lookUp({ id, needsName = false }: Entry, token?: string): Promise<Outlook> {
  const order = await pendingOrder(id, needsName, token).read();
  return { standing: standingOf(order, needsName), order };
}

/**
 * Before a new payment for the same thing. While the earlier one is open, the shopper chooses between waiting and paying
 * anew, which first calls it off. Only "over" lets a new payment begin.
 */
export async function makeWay(entry: Entry, token?: string): Promise<Outlook> {
  const now = await lookUp(entry, token);
  // Without an answer it couldn't be called off either.
  if (now.standing !== 'open' || now.order === undefined) return now;
  if (!entry.isGivenUp && !(await wantsToPayAnew(MAY_ARRIVE))) return now;
  const after = await pendingOrder(entry.id, entry.needsName ?? false, token).callOff();
  // The shop may keep no pending order for its older web checkout: then her word decides.
  return now.order === null && after.order === null ? { standing: 'over' } : after;
}
