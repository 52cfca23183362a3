/** Orders in the payment journal: whose result no checkout has seen. */
import type { TempOrder } from '@/api/orders';
import { lookUp, type Earlier, type Standing } from '@/features/payments/earlierPayment';
import { entriesOf, GUEST, payerNow, removeEntry, writeEntry, type Entry } from '@/features/payments/journal';
import { guestToken, pendingOrder } from '@/features/payments/pendingOrder';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { Id } from '@/records';
import type { OrderPayload } from '@/records/purchase';
import { isAmong, isSameId } from '@/utils/ids';
import { factsOf, type OrderFacts } from './afterOrder';
import { findCashOrder, type CashTrace } from './cashOrder';
import type { FrozenOrder } from './frozenOrder';
import { contentsOf, hasSomeOf, variantsOf, type OrderContents } from './orderContents';

export type UnderWay = OrderFacts &
  OrderContents & {
    /** Set for a cash-on-delivery order. */
    cash?: CashTrace;
    /** Set for a guest's order: the e-mail or phone that its confirmation is sent to. */
    guestContact?: string;
  };

export type OrderEntry = Earlier<UnderWay> & { payer: string };

const KEY = 'order';

/** The logins of guests' orders, by order id. They are never stored, so such an order can be looked up only until the app is closed. */
const guestTokens = new Map<string, string>();

export const isGuests = ({ thing }: Entry<UnderWay>) => thing?.guestContact !== undefined;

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
    thing: { ...factsOf(order), ...contentsOf(order.params, order.shipping), cash, guestContact },
  };
  const token = order.isGuest && guestToken();
  if (token) guestTokens.set(String(id), token);
  await writeEntry(payer, entry);
  return { remove: () => removeEntry(payer, entry), markGivenUp: () => writeEntry(payer, { ...entry, isGivenUp: true }) };
}

export type NotedOrder = Awaited<ReturnType<typeof noteOrder>>;

export async function ordersUnderWay(): Promise<OrderEntry[]> {
  const payers = [...new Set([payerNow(), GUEST])];
  const entries = await Promise.all(payers.map(async (payer) => (await entriesOf<UnderWay>(payer, KEY)).map((entry) => ({ ...entry, payer }))));
  return entries.flat().map((entry) => (isGuests(entry) ? { ...entry, token: guestTokens.get(String(entry.id)) } : entry));
}

/** Reads an entry again. Undefined if another tab has finished it meanwhile. */
export const orderAgain = async ({ payer, id }: OrderEntry): Promise<OrderEntry | undefined> =>
  (await ordersUnderWay()).find((each) => each.payer === payer && isSameId(each.id, id));

/** Notes that the shopper has given up an order, so that she isn't told if it fails. */
export async function giveUpOrder({ payer, id }: OrderEntry): Promise<void> {
  const stored = (await entriesOf(payer, KEY)).find((entry) => isSameId(entry.id, id));
  if (stored) await writeEntry(payer, { ...stored, isGivenUp: true });
}

/**
 * Whether another tab has begun to order some of these pieces before the order `id`, apart from the `known` orders. As both tabs have written
 * theirs before they ask, exactly one of them goes on.
 */
export async function isBegunElsewhere(id: Id, params: CheckoutParams, known: Id[]): Promise<boolean> {
  const wanted = variantsOf({ params });
  const first = (await ordersUnderWay()).find((entry) => !isAmong(entry.id, known) && !!entry.thing && hasSomeOf(wanted, entry.thing));
  return !!first && !isSameId(first.id, id);
}

/** How an order stands. Once it is placed, also its name and what the backend has stored of it. */
export type OrderLook = { standing: Standing; orderName?: string; payload?: OrderPayload };

const payloadOf = (order: TempOrder | null | undefined) => (order?.order_data ?? undefined) as OrderPayload | undefined;

export const lookOf = ({ standing, order }: Awaited<ReturnType<typeof lookUp>>): OrderLook => ({
  standing,
  orderName: order?.order_name,
  payload: payloadOf(order),
});

export async function lookUpOrder(entry: OrderEntry): Promise<OrderLook> {
  const { thing, token, isElsewhere } = entry;
  const cash = thing?.cash;
  if (cash && isElsewhere) return { standing: 'finishing' };
  // A guest's order from before the app was restarted: its login is gone.
  if (isGuests(entry) && !token) return { standing: 'unclear' };
  if (!cash) return lookOf(await lookUp(entry));
  const found = await findCashOrder(cash, thing.variantIds, token);
  if (typeof found !== 'object') return { standing: found };
  const pending = cash.pendingId === null ? null : await pendingOrder(cash.pendingId, true, token).read();
  return { standing: 'paid', ...found, payload: payloadOf(pending) };
}
