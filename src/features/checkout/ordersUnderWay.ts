/** Orders in the journal of payments: what became of those whose end no checkout has seen. */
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
  return { remove: () => removeEntry(payer, entry), markGivenUp: () => writeEntry(payer, { ...entry, isGivenUp: true }) };
}

export type NotedOrder = Awaited<ReturnType<typeof noteOrder>>;

async function ordersUnderWay(): Promise<OrderEntry[]> {
  const payers = [...new Set([payerNow(), GUEST])];
  const entries = await Promise.all(payers.map(async (payer) => (await entriesOf<UnderWay>(payer, KEY)).map((entry) => ({ ...entry, payer }))));
  return entries.flat().map((entry) => (isGuests(entry) ? { ...entry, token: guestTokens.get(String(entry.id)) } : entry));
}

const LAST_ORDER = 'Your last order';

/** Her login is gone with the former run of the app, and with it the way to ask. */
const isOutOfReach = (entry: OrderEntry) => isGuests(entry) && !entry.token;

const mayBePlaced = ({ thing }: OrderEntry) =>
  `Your last order may have been placed. ${thing?.guestContact ? `Its confirmation goes to ${thing.guestContact}.` : 'You will get its confirmation by message.'}`;

/** `isUntold`: nobody will ever say. `isAwaited`: she was asked, and would rather wait. */
type Outcome = { state: PaymentState; orderName?: string; payload?: OrderPayload; isUntold?: boolean; isAwaited?: boolean };

const payloadOf = (order: TempOrder | null | undefined) => (order?.order_data ?? undefined) as OrderPayload | undefined;

async function outcomeOf(entry: OrderEntry, look: typeof lookUp): Promise<Outcome> {
  const cash = entry.thing?.cash;
  if (isOutOfReach(entry)) return { state: 'open', isUntold: true };
  if (!cash) {
    const { order, ...outlook } = await look(entry, entry.token);
    return { ...outlook, orderName: order?.order_name, payload: payloadOf(order) };
  }
  const found = await findCashOrder(cash, entry.token);
  if (typeof found !== 'object') return { state: found === 'none' ? 'over' : 'open', isUntold: found === 'untold' };
  const pending = cash.pendingId === null ? null : await pendingOrder(cash.pendingId, true, entry.token).read();
  return { state: 'paid', ...found, payload: payloadOf(pending) };
}

async function openDetails(orderName: string) {
  const order = await dataOf(OrderApi.fetchOrderByName(orderName.replace('#', ''))).catch(() => null);
  if (order) go.push('OrderDetails', { data: order });
  else go.to('MyOrders');
}

/** Each resolves when she has closed it: nothing else opens meanwhile. */
const tell = (title: string, message: string) => new Promise<void>((close) => basicCallToActionAlertSingle(title, message, 'OK', close));

const PLACED = 'Order placed';
const placedWords = (orderName = '') => `Your order ${orderName} has been placed.`.replace('  ', ' ');

const tellWithDetails = (orderName: string) =>
  new Promise<void>((close) =>
    basicCallToActionAlert(PLACED, placedWords(orderName), 'OK', 'View order', close, () => {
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

/** An open checkout asks for itself, before it places an order: one that was finished meanwhile could be ordered again there. Gives the end of it. */
export function keepForCheckout(): () => void {
  openCheckouts++;
  return () => void openCheckouts--;
}

let finishing: Promise<void> | undefined;

/** The backend may still be at work on an order that is paid at the door, or its history lags. */
const mayStillCome = ({ thing, since }: OrderEntry) => !!thing?.cash && Date.now() - since < FOLLOWED_MS;

async function finishEach(): Promise<void> {
  const isSameLogin = sameLogin();
  for (const entry of await ordersUnderWay()) {
    const outcome = await outcomeOf(entry, lookUp);
    if (openCheckouts || !isSameLogin()) return;
    if (outcome.isUntold || (outcome.state === 'over' && !mayStillCome(entry))) await removeEntry(entry.payer, entry);
    if (outcome.isUntold) await tell(LAST_ORDER, mayBePlaced(entry));
    if (outcome.state !== 'paid') continue;
    await finish(entry, outcome);
    await (isGuests(entry) || !outcome.orderName ? tell(PLACED, placedWords(outcome.orderName)) : tellWithDetails(outcome.orderName));
  }
}

/** Tells of orders that were made meanwhile, and takes their lines out of the cart. It calls nothing off and leaves the open screen. Never rejects. */
export function finishOrders(): Promise<void> {
  finishing ??= finishEach().finally(() => (finishing = undefined));
  return finishing;
}

const FOLLOW_EVERY_MS = 30_000;
let following: ReturnType<typeof setTimeout> | undefined;

/** Looks again now and then while the app runs, for a payment that is undecided. */
export function followOrders(until = Date.now() + FOLLOWED_MS): void {
  clearTimeout(following);
  following = setTimeout(async () => {
    await finishOrders();
    if (Date.now() < until && (await ordersUnderWay()).length) followOrders(until);
  }, FOLLOW_EVERY_MS);
}

/** Of a cash order that was never made, as far as anybody knows. Its entry stays until another order takes its place or it is called off. */
const unmadeOrder = (entry: OrderEntry, pendingId: Id) => ({
  pendingId,
  cancel() {
    pendingOrder(pendingId, true, entry.token).cancel();
    return removeEntry(entry.payer, entry);
  },
});

export type EarlierOrders =
  /** A new order may go out. One that is paid at the door takes the place of the `unmade` one, any other calls it off. */
  | { status: 'free'; unmade?: ReturnType<typeof unmadeOrder> }
  /** Some of what she is about to order was ordered already: its confirmation has opened. */
  | { status: 'placed' }
  /** She would rather wait for an earlier order (`isAwaited`), or nobody can say now how it stands. */
  | { status: 'open'; isAwaited?: boolean };

/** Before a new order. */
export async function settleEarlierOrders(params: FrozenOrder['params']): Promise<EarlierOrders> {
  const wanted = variantsOf({ params });
  let unmade: ReturnType<typeof unmadeOrder> | undefined;
  for (const entry of await ordersUnderWay()) {
    const outcome = await outcomeOf(entry, lookUpOrCancel);
    const isAwaited = outcome.isUntold ? !(await confirmRepeat(LAST_ORDER, mayBePlaced(entry), 'Order again')) : outcome.isAwaited;
    if (isAwaited || (outcome.state === 'open' && !outcome.isUntold)) return { status: 'open', isAwaited };
    if (outcome.state !== 'paid') {
      const pendingId = entry.thing?.cash?.pendingId;
      // A guest's pending order is of no use to the account that she has signed in to since.
      if (pendingId && !unmade && isGuests(entry) !== isSignedIn()) unmade = unmadeOrder(entry, pendingId);
      else await removeEntry(entry.payer, entry);
      continue;
    }
    await finish(entry, outcome);
    if (entry.thing?.variantIds.some((id) => wanted.includes(id))) {
      openConfirmation(entry.thing, outcome.payload, outcome.orderName ?? '');
      return { status: 'placed' };
    }
    await tell(PLACED, placedWords(outcome.orderName));
  }
  return { status: 'free', unmade };
}
