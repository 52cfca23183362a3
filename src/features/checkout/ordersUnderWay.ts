/** Orders in the payment journal whose result no checkout has seen: finds out whether they were placed, and tells the shopper. */
import { dataOf } from '@/api/answers';
import { isSignedIn, sameLogin } from '@/api/identity';
import { OrderApi, type TempOrder } from '@/api/orders';
import { basicCallToActionAlert, basicCallToActionAlertSingle } from '@/components/alerts/dialogs';
import { lookUp, lookUpOrCancel, confirmRepeat } from '@/features/payments/earlierPayment';
import { entriesOf, GUEST, payerNow, removeEntry, writeEntry, type Entry } from '@/features/payments/journal';
import { guestToken, pendingOrder, type PaymentState } from '@/features/payments/pendingOrder';
import { go } from '@/navigation/go';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { factsOf, openConfirmation, settleOrder, type OrderFacts } from './afterOrder';
import { findCashOrder, type CashTrace } from './cashOrder';
import type { FrozenOrder } from './frozenOrder';

type UnderWay = OrderFacts & {
  /** The ids of the ordered variants. */
  variantIds: string[];
  /** Set for a cash-on-delivery order. */
  cash?: CashTrace;
  /** Set for a guest's order: the e-mail or phone that its confirmation is sent to. */
  guestContact?: string;
};

type OrderEntry = Entry<UnderWay> & { payer: string; token?: string };

const KEY = 'order';

/** The logins of guests' orders, by order id. They are never stored, so such an order can be looked up only until the app is closed. */
const guestTokens = new Map<string, string>();

const isGuests = ({ thing }: Entry<UnderWay>) => thing?.guestContact !== undefined;

const variantsOf = ({ params }: Pick<FrozenOrder, 'params'>) => params.data.cartItems.map(({ id, variant }) => String(variant?.id ?? id));

/** Writes an order into the journal, which has to happen before any money can move. Returns the functions that end the entry. */
export async function noteOrder(order: FrozenOrder, id: Id, more: { needsName?: boolean; cash?: CashTrace }) {
  const payer = order.isGuest ? GUEST : payerNow();
  const { needsName, cash } = more;
  const guestContact = order.isGuest ? order.shipping.email || order.email || order.shipping.phone || '' : undefined;
  const entry: Entry<UnderWay> = {
    id,
    key: KEY,
    since: Date.now(),
    needsName,
    thing: { ...factsOf(order), variantIds: variantsOf(order), cash, guestContact },
  };
  const token = order.isGuest && guestToken();
  if (token) guestTokens.set(String(id), token);
  await writeEntry(payer, entry);
  return { remove: () => removeEntry(payer, entry), markGivenUp: () => writeEntry(payer, { ...entry, isGivenUp: true }) };
}

export type NotedOrder = Awaited<ReturnType<typeof noteOrder>>;

async function ordersUnderWay(): Promise<OrderEntry[]> {
  const payers = [...new Set([payerNow(), GUEST])];
  const entries = await Promise.all(payers.map(async (payer) => (await entriesOf<UnderWay>(payer, KEY)).map((entry) => ({ ...entry, payer }))));
  return entries.flat().map((entry) => (isGuests(entry) ? { ...entry, token: guestTokens.get(String(entry.id)) } : entry));
}

const LAST_ORDER = 'Your last order';

/** A guest's order from before the app was restarted: its login is gone, so it can't be looked up. */
const isOutOfReach = (entry: OrderEntry) => isGuests(entry) && !entry.token;

const mayBePlaced = ({ thing }: OrderEntry) =>
  `Your last order may have been placed. ${thing?.guestContact ? `Its confirmation goes to ${thing.guestContact}.` : 'You will get its confirmation by message.'}`;

/** `isUnclear`: it can't be found out whether the order was placed. `isAwaited`: the shopper was asked, and prefers to wait. */
type Outcome = { state: PaymentState; orderName?: string; payload?: OrderPayload; isUnclear?: boolean; isAwaited?: boolean };

const payloadOf = (order: TempOrder | null | undefined) => (order?.order_data ?? undefined) as OrderPayload | undefined;

async function outcomeOf(entry: OrderEntry, look: typeof lookUp): Promise<Outcome> {
  const cash = entry.thing?.cash;
  if (isOutOfReach(entry)) return { state: 'open', isUnclear: true };
  if (!cash) {
    const { order, ...outlook } = await look(entry, entry.token);
    return { ...outlook, orderName: order?.order_name, payload: payloadOf(order) };
  }
  const found = await findCashOrder(cash, entry.token);
  if (typeof found !== 'object') return { state: found === 'none' ? 'over' : 'open', isUnclear: found === 'unclear' };
  const pending = cash.pendingId === null ? null : await pendingOrder(cash.pendingId, true, entry.token).read();
  return { state: 'paid', ...found, payload: payloadOf(pending) };
}

async function openDetails(orderName: string) {
  const order = await dataOf(OrderApi.fetchOrderByName(orderName.replace('#', ''))).catch(() => null);
  if (order) go.push('OrderDetails', { data: order });
  else go.to('MyOrders');
}

/** Shows a message. Resolves when the shopper has closed it, so that nothing else opens meanwhile. */
const showMessage = (title: string, message: string) => new Promise<void>((close) => basicCallToActionAlertSingle(title, message, 'OK', close));

const PLACED = 'Order placed';
const placedText = (orderName = '') => `Your order ${orderName} has been placed.`.replace('  ', ' ');

const showMessageWithDetails = (orderName: string) =>
  new Promise<void>((close) =>
    basicCallToActionAlert(PLACED, placedText(orderName), 'OK', 'View order', close, () => {
      openDetails(orderName);
      close();
    }),
  );

async function finish(entry: OrderEntry, { orderName = '', payload }: Outcome) {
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

let finishing: Promise<void> | undefined;

/** A cash-on-delivery order may still appear: the backend may be processing it, or be late in listing it. */
const mayStillCome = ({ thing, since }: OrderEntry) => !!thing?.cash && Date.now() - since < FOLLOWED_MS;

async function finishEach(): Promise<void> {
  const isSameLogin = sameLogin();
  for (const entry of await ordersUnderWay()) {
    const outcome = await outcomeOf(entry, lookUp);
    if (openCheckouts || !isSameLogin()) return;
    if (outcome.isUnclear || (outcome.state === 'over' && !mayStillCome(entry))) await removeEntry(entry.payer, entry);
    if (outcome.isUnclear) await showMessage(LAST_ORDER, mayBePlaced(entry));
    if (outcome.state !== 'paid') continue;
    await finish(entry, outcome);
    await (isGuests(entry) || !outcome.orderName ? showMessage(PLACED, placedText(outcome.orderName)) : showMessageWithDetails(outcome.orderName));
  }
}

/** Tells the shopper about orders that have been placed meanwhile, and removes their lines from the cart. Cancels no order, and doesn't change the screen. Never rejects. */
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

/** A cash-on-delivery order that apparently was never placed. Its journal entry stays until another order uses its pending order, or it is cancelled. */
const unmadeOrder = (entry: OrderEntry, pendingId: Id) => ({
  pendingId,
  cancel() {
    pendingOrder(pendingId, true, entry.token).cancel();
    return removeEntry(entry.payer, entry);
  },
});

export type EarlierOrders =
  /** A new order can be placed. If there is an `unmade` one, a cash-on-delivery order uses its pending order, and any other order cancels it. */
  | { status: 'free'; unmade?: ReturnType<typeof unmadeOrder> }
  /** Some of the pieces were already ordered, and the confirmation of that order has opened. */
  | { status: 'placed' }
  /** The shopper prefers to wait for an earlier order (`isAwaited`), or its state can't be found out now. */
  | { status: 'open'; isAwaited?: boolean };

/** Finds out what happened to earlier orders. To be called before a new one is placed. */
export async function settleEarlierOrders(params: FrozenOrder['params']): Promise<EarlierOrders> {
  const wanted = variantsOf({ params });
  let unmade: ReturnType<typeof unmadeOrder> | undefined;
  for (const entry of await ordersUnderWay()) {
    const outcome = await outcomeOf(entry, lookUpOrCancel);
    const isAwaited = outcome.isUnclear ? !(await confirmRepeat(LAST_ORDER, mayBePlaced(entry), 'Order again')) : outcome.isAwaited;
    if (isAwaited || (outcome.state === 'open' && !outcome.isUnclear)) return { status: 'open', isAwaited };
    if (outcome.state !== 'paid') {
      const pendingId = entry.thing?.cash?.pendingId;
      // A guest's pending order can't be used by an account that she has signed in to since.
      if (pendingId && !unmade && isGuests(entry) !== isSignedIn()) unmade = unmadeOrder(entry, pendingId);
      else await removeEntry(entry.payer, entry);
      continue;
    }
    await finish(entry, outcome);
    if (entry.thing?.variantIds.some((id) => wanted.includes(id))) {
      openConfirmation(entry.thing, outcome.payload, outcome.orderName ?? '');
      return { status: 'placed' };
    }
    await showMessage(PLACED, placedText(outcome.orderName));
  }
  return { status: 'free', unmade };
}
