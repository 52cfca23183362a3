/** Finds out in the background how orders have ended that no checkout waits for any more, and tells the shopper. */
import { dataOf } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { OrderApi } from '@/api/orders';
import { basicCallToActionAlert, showDisplayAlert } from '@/components/alerts/dialogs';
import { removeEntry } from '@/features/payments/journal';
import { withReservations, type Reserve } from '@/features/payments/taking';
import { go } from '@/navigation/go';
import type { OrderData } from '@/records/orders';
import type { OrderPayload } from '@/records/purchase';
import { rupees } from '@/utils/format';
import { settleOrder, withoutPins } from './afterOrder';
import { isGuests, lookUpOrder, orderAgain, ordersUnderWay, type OrderEntry, type OrderLook } from './ordersUnderWay';

export const LAST_ORDER = 'Your last order';
export const PLACED = 'Order placed';
export const placedText = (orderName = '') => `Your order ${orderName} has been placed.`.replace('  ', ' ');

export const mayBePlaced = ({ thing }: OrderEntry) =>
  `Your last order may have been placed. ${thing?.guestContact ? `Its confirmation goes to ${thing.guestContact}.` : 'You will get its confirmation by message.'}`;

/** Names the amount, as she may have ordered something else since. The money may have arrived, but too late or for pieces that are sold out. Gateways take no paise. */
const notPlaced = ({ thing }: OrderEntry) =>
  `We couldn’t confirm your payment${thing?.total ? ` of ${rupees(Math.floor(thing.total))}` : ''}, so its order wasn’t placed. Any amount that was taken from your account comes back to you within 7 working days.`;

/** Shows a message. Resolves when the shopper has closed it, so that nothing else opens meanwhile. */
export const showMessage = (title: string, message: string) => showDisplayAlert(title, message, 'OK');

async function openDetails(orderName: string, payload?: OrderPayload) {
  const order = await dataOf(OrderApi.fetchOrderByName(orderName.replace('#', ''))).catch(() => null);
  // Only the payload tells gold that is being made, which can't be cancelled, from any other order.
  if (order) go.push('OrderDetails', { data: { ...order, ...(payload && { order_data: withoutPins(payload) as OrderData }) } });
  else go.to('MyOrders');
}

const showMessageWithDetails = (orderName: string, payload?: OrderPayload) =>
  new Promise<void>((close) =>
    basicCallToActionAlert(PLACED, placedText(orderName), 'OK', 'View order', close, () => {
      openDetails(orderName, payload);
      close();
    }),
  );

/** Removes a placed order from the journal, and its lines from the cart. */
export async function settlePlaced(entry: OrderEntry, { orderName = '', payload }: OrderLook) {
  await removeEntry(entry.payer, entry);
  if (entry.thing) settleOrder(entry.thing, payload, orderName, entry.token);
}

const FOLLOWED_MS = 30 * 60 * 1000;

let openCheckouts = 0;

/**
 * Keeps `finishOrders` from finishing anything until the returned function is called. An open checkout looks up earlier
 * orders itself before it places one. If they were finished before that, it wouldn't notice that it orders the same again.
 */
export function keepForCheckout(): () => void {
  openCheckouts++;
  return () => void openCheckouts--;
}

/** Ends one entry if its result is certain. Returns the message for the shopper, if any. */
async function finishOne(found: OrderEntry, isSameLogin: () => boolean, reserve: Reserve): Promise<(() => Promise<void>) | undefined> {
  if (!(await reserve(found.id))) return undefined;
  const entry = await orderAgain(found);
  const now = entry && (await lookUpOrder(entry));
  if (!now || openCheckouts || !isSameLogin()) return undefined;
  switch (now.standing) {
    case 'paid': {
      await settlePlaced(entry, now);
      const { orderName, payload } = now;
      return () => (isGuests(entry) || !orderName ? showMessage(PLACED, placedText(orderName)) : showMessageWithDetails(orderName, payload));
    }
    case 'over':
      await removeEntry(entry.payer, entry);
      // Who closed the gateway's page herself expects no order.
      return entry.isGivenUp ? undefined : () => showMessage('Order not placed', notPlaced(entry));
    case 'unclear':
      await removeEntry(entry.payer, entry);
      return () => showMessage(LAST_ORDER, mayBePlaced(entry));
    case 'unplaced':
      // It may still appear: the backend may be processing it, or be late in listing it.
      if (Date.now() - entry.since >= FOLLOWED_MS) await removeEntry(entry.payer, entry);
      return undefined;
    default:
      return undefined;
  }
}

async function finishEach(): Promise<void> {
  const isSameLogin = sameLogin();
  for (const entry of await ordersUnderWay()) {
    if (openCheckouts || !isSameLogin()) return;
    const tell = await withReservations((reserve) => finishOne(entry, isSameLogin, reserve));
    await tell?.();
  }
}

let finishing: Promise<void> | undefined;

/** Resolves when `finishOrders` is no longer at work. */
export const whenFinished = async () => finishing;

/** Tells the shopper how her orders have ended meanwhile, and removes the lines of placed ones from the cart. Cancels no order, and doesn't change the screen. Never rejects. */
export function finishOrders(): Promise<void> {
  finishing ??= finishEach().finally(() => (finishing = undefined));
  return finishing;
}

const FOLLOW_EVERY_MS = 30_000;
let following: ReturnType<typeof setTimeout> | undefined;

/** Repeats `finishOrders` for half an hour, while the result of a payment is unknown. */
export function followOrders(until = Date.now() + FOLLOWED_MS): void {
  clearTimeout(following);
  following = setTimeout(async () => {
    await finishOrders();
    if (Date.now() < until && (await ordersUnderWay()).length) followOrders(until);
  }, FOLLOW_EVERY_MS);
}
