/** Orders in the journal of payments: what became of those whose end no checkout has seen. */
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { basicCallToActionAlert, basicCallToActionAlertSingle } from '@/components/alerts/dialogs';
import { lookUp, makeWay, wantsToPayAnew } from '@/features/payments/earlierPayment';
import { entriesOf, GUEST, payerNow, strikeEntry, writeEntry, type Entry } from '@/features/payments/journal';
import { guestToken, pendingOrder, type Standing } from '@/features/payments/pendingOrder';
import { go } from '@/navigation/go';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { factsOf, openConfirmation, settleOrder, type OrderFacts } from './afterOrder';
import { findCashOrder, type CashTrace } from './cashOrder';
import type { FrozenOrder } from './frozenOrder';

type UnderWay = OrderFacts & {
  /** The variants that it orders. */
  variantIds: string[];
  /** Of an order that is paid at the door. */
  cash?: CashTrace;
  /** Of a guest's order: where its confirmation goes. */
  guestContact?: string;
};

type OrderEntry = Entry<UnderWay> & { payer: string; token?: string };

const KEY = 'order';

/** A guest's login ends with her checkout and is never stored: her order can be asked after while the app runs. */
const guestTokens = new Map<string, string>();

const isGuests = ({ thing }: Entry<UnderWay>) => thing?.guestContact !== undefined;

const variantsOf = ({ params }: Pick<FrozenOrder, 'params'>) => params.data.cartItems.map(({ id, variant }) => String(variant?.id ?? id));

/** Before money can move. Gives the functions that end the entry. */
export async function noteOrder(order: FrozenOrder, id: Id, more: { needsName?: boolean; cash?: CashTrace }) {
  const payer = order.isGuest ? GUEST : payerNow();
  const { needsName, cash } = more;
  const guestContact = order.isGuest ? order.shipping.email || order.email || order.shipping.phone || '' : undefined;
  const entry: Entry<UnderWay> = { id, key: KEY, since: Date.now(), needsName, thing: { ...factsOf(order), variantIds: variantsOf(order), cash, guestContact } };
  const token = order.isGuest && guestToken();
  if (token) guestTokens.set(String(id), token);
  await writeEntry(payer, entry);
  return { strike: () => strikeEntry(payer, entry), giveUp: () => writeEntry(payer, { ...entry, isGivenUp: true }) };
}

export type NotedOrder = Awaited<ReturnType<typeof noteOrder>>;

async function ordersUnderWay(): Promise<OrderEntry[]> {
  const payers = [...new Set([payerNow(), GUEST])];
  const entries = await Promise.all(payers.map(async (payer) => (await entriesOf<UnderWay>(payer, KEY)).map((entry) => ({ ...entry, payer }))));
  return entries.flat().map((entry) => (isGuests(entry) ? { ...entry, token: guestTokens.get(String(entry.id)) } : entry));
}

/** Her login is gone with the former run of the app, and with it the way to ask. */
const isOutOfReach = (entry: OrderEntry) => isGuests(entry) && !entry.token;

const mayBePlaced = ({ thing }: OrderEntry) =>
  `Your last order may have been placed. ${thing?.guestContact ? `Its confirmation goes to ${thing.guestContact}.` : 'You will get its confirmation by message.'}`;

type Outcome = { standing: Standing; orderName?: string; payload?: OrderPayload; wasAnswered: boolean };

async function outcomeOf(entry: OrderEntry, look: typeof lookUp): Promise<Outcome> {
  const cash = entry.thing?.cash;
  if (cash) {
    const orderName = await findCashOrder(cash, entry.token);
    const pending = orderName && cash.pendingId !== null ? await pendingOrder(cash.pendingId, true, entry.token).read() : undefined;
    return { payload: (pending?.order_data ?? undefined) as OrderPayload | undefined, standing: orderName ? 'paid' : orderName === null ? 'over' : 'open', orderName: orderName ?? undefined, wasAnswered: orderName !== undefined };
  }
  const { standing, order } = await look(entry, entry.token);
  return { standing, orderName: order?.order_name, payload: (order?.order_data ?? undefined) as OrderPayload | undefined, wasAnswered: order !== undefined };
}

async function openDetails(orderName: string) {
  const order = await dataOf(OrderApi.fetchOrderByName(orderName.replace('#', ''))).catch(() => null);
  if (order) go.push('OrderDetails', { data: order });
  else go.to('MyOrders');
}

function tellPlaced(entry: OrderEntry, orderName = '') {
  const message = `Your order ${orderName} has been placed.`.replace('  ', ' ');
  if (isGuests(entry) || !orderName) basicCallToActionAlertSingle('Order placed', message, 'OK');
  else basicCallToActionAlert('Order placed', message, 'OK', 'View order', undefined, () => void openDetails(orderName));
}

async function finish(entry: OrderEntry, { orderName = '', payload }: Outcome) {
  await strikeEntry(entry.payer, entry);
  if (entry.thing) settleOrder(entry.thing, payload, orderName, entry.token);
}

let openCheckouts = 0;

/** An open checkout asks for itself, before it places an order: one that was finished meanwhile could be ordered again there. Gives the end of it. */
export function keepForCheckout(): () => void {
  openCheckouts++;
  return () => void openCheckouts--;
}

let finishing: Promise<void> | undefined;

async function finishEach(): Promise<void> {
  for (const entry of await ordersUnderWay()) {
    if (openCheckouts) return;
    if (isOutOfReach(entry)) {
      await strikeEntry(entry.payer, entry);
      basicCallToActionAlertSingle('Your last order', mayBePlaced(entry), 'OK');
      continue;
    }
    const outcome = await outcomeOf(entry, lookUp);
    if (openCheckouts) return;
    if (outcome.standing === 'over') await strikeEntry(entry.payer, entry);
    if (outcome.standing !== 'paid') continue;
    await finish(entry, outcome);
    tellPlaced(entry, outcome.orderName);
  }
}

/** Tells of orders that were made meanwhile, and takes their lines out of the cart. It calls nothing off and leaves the open screen. Never rejects. */
export function finishOrders(): Promise<void> {
  finishing ??= finishEach().finally(() => (finishing = undefined));
  return finishing;
}

const FOLLOW_EVERY_MS = 30_000;
const FOLLOWED_MS = 30 * 60 * 1000;
let following: ReturnType<typeof setTimeout> | undefined;

/** Looks again now and then while the app runs, for a payment that is undecided. */
export function followOrders(until = Date.now() + FOLLOWED_MS): void {
  clearTimeout(following);
  following = setTimeout(async () => {
    await finishOrders();
    if (Date.now() < until && (await ordersUnderWay()).length) followOrders(until);
  }, FOLLOW_EVERY_MS);
}

export type EarlierOrders =
  /** A new order may go out, a cash order that was never made under its old pending order. */
  | { status: 'free'; pendingId?: Id }
  /** Some of what she is about to order was ordered already: its confirmation has opened. */
  | { status: 'placed' }
  /** She waits for the money of an earlier order, or nobody can say how that stands. */
  | { status: 'open'; wasAnswered: boolean };

/** Before a new order. */
export async function settleEarlierOrders(params: FrozenOrder['params']): Promise<EarlierOrders> {
  const wanted = variantsOf({ params });
  let pendingId: Id | undefined;
  for (const entry of await ordersUnderWay()) {
    if (isOutOfReach(entry)) {
      if (!(await wantsToPayAnew(mayBePlaced(entry), 'Order again'))) return { status: 'open', wasAnswered: true };
      await strikeEntry(entry.payer, entry);
      continue;
    }
    const outcome = await outcomeOf(entry, makeWay);
    if (outcome.standing === 'open') return { status: 'open', wasAnswered: outcome.wasAnswered };
    if (outcome.standing === 'over') {
      pendingId = entry.thing?.cash?.pendingId ?? undefined;
      await strikeEntry(entry.payer, entry);
      continue;
    }
    await finish(entry, outcome);
    if (entry.thing?.variantIds.some((id) => wanted.includes(id))) {
      openConfirmation(entry.thing, outcome.payload, outcome.orderName ?? '');
      return { status: 'placed' };
    }
    tellPlaced(entry, outcome.orderName);
  }
  return { status: 'free', pendingId };
}
