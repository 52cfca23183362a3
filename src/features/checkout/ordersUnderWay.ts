/** Orders in the payment journal whose result no checkout has seen: finds out whether they were placed, and tells the shopper. */
import { dataOf } from '@/api/answers';
import { isSignedIn, sameLogin } from '@/api/identity';
import { OrderApi, type TempOrder } from '@/api/orders';
import { basicCallToActionAlert, showDisplayAlert } from '@/components/alerts/dialogs';
import { joined, nameOf, pincodeOf } from '@/features/addresses/addressHelpers';
import {
  confirmOther,
  confirmRepeat,
  hasFailedTwice,
  lookUp,
  lookUpOrCancel,
  type Earlier,
  type LookUpResult,
} from '@/features/payments/earlierPayment';
import { entriesOf, GUEST, payerNow, removeEntry, writeEntry, type Entry } from '@/features/payments/journal';
import { guestToken, pendingOrder } from '@/features/payments/pendingOrder';
import { withReservations, type Reserve } from '@/features/payments/taking';
import { go } from '@/navigation/go';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { CartItem, Id, UserAddress } from '@/records';
import type { CheckoutData, OrderPayload } from '@/records/purchase';
import { isSameId } from '@/utils/ids';
import { factsOf, openConfirmation, settleOrder, type OrderFacts } from './afterOrder';
import { findCashOrder, type CashTrace } from './cashOrder';
import type { FrozenOrder } from './frozenOrder';

type UnderWay = OrderFacts & {
  /** The ids of the ordered variants, each as often as it was ordered. */
  variantIds: string[];
  /** Where the order goes, in one line. */
  address?: string;
  /** Set for a cash-on-delivery order. */
  cash?: CashTrace;
  /** Set for a guest's order: the e-mail or phone that its confirmation is sent to. */
  guestContact?: string;
};

type OrderEntry = Earlier<UnderWay> & { payer: string };

const KEY = 'order';

/** The logins of guests' orders, by order id. They are never stored, so such an order can be looked up only until the app is closed. */
const guestTokens = new Map<string, string>();

const isGuests = ({ thing }: Entry<UnderWay>) => thing?.guestContact !== undefined;

const variantOf = ({ id, variant }: CartItem) => String(variant?.id ?? id);

export const variantsOf = ({ params }: Pick<FrozenOrder, 'params'>) =>
  params.data.cartItems.flatMap((line) => Array<string>(line.quantity || 1).fill(variantOf(line)));

const inOneLine = (address: UserAddress) =>
  joined([
    nameOf(address) || address.full_name,
    address.address2,
    address.address1,
    address.city,
    address.province,
    pincodeOf(address),
    address.phone,
  ]);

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
    thing: { ...factsOf(order), variantIds: variantsOf(order), address: inOneLine(order.shipping), cash, guestContact },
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

/** Whether an order of some of these pieces was begun after `time`, which only another tab can have done. */
export async function isBegunSince(time: number, params: CheckoutParams): Promise<boolean> {
  const wanted = variantsOf({ params });
  return (await ordersUnderWay()).some(({ since, thing }) => since > time && thing?.variantIds.some((id) => wanted.includes(id)));
}

const LAST_ORDER = 'Your last order';

/** A guest's order from before the app was restarted: its login is gone, so it can't be looked up. */
const isOutOfReach = (entry: OrderEntry) => isGuests(entry) && !entry.token;

const mayBePlaced = ({ thing }: OrderEntry) =>
  `Your last order may have been placed. ${thing?.guestContact ? `Its confirmation goes to ${thing.guestContact}.` : 'You will get its confirmation by message.'}`;

/** `isUnclear`: it can't be found out whether the order was placed. `isFailing`: the shop answers only with errors of its own. */
type Outcome = Omit<LookUpResult, 'order'> & { orderName?: string; payload?: OrderPayload; isUnclear?: boolean; isFailing?: boolean };

const payloadOf = (order: TempOrder | null | undefined) => (order?.order_data ?? undefined) as OrderPayload | undefined;

async function outcomeOf(entry: OrderEntry, look: typeof lookUp): Promise<Outcome> {
  const cash = entry.thing?.cash;
  if (isOutOfReach(entry)) return { state: 'open', isUnclear: true };
  if (!cash) {
    const { order, ...outlook } = await look(entry);
    return { ...outlook, orderName: order?.order_name, payload: payloadOf(order) };
  }
  const found = await findCashOrder(cash, entry.thing?.variantIds ?? [], entry.token);
  if (typeof found !== 'object') return { state: found === 'none' ? 'over' : 'open', isUnclear: found === 'unclear', isFailing: found === 'failing' };
  const pending = cash.pendingId === null ? null : await pendingOrder(cash.pendingId, true, entry.token).read();
  return { state: 'paid', ...found, payload: payloadOf(pending) };
}

async function openDetails(orderName: string) {
  const order = await dataOf(OrderApi.fetchOrderByName(orderName.replace('#', ''))).catch(() => null);
  if (order) go.push('OrderDetails', { data: order });
  else go.to('MyOrders');
}

/** Shows a message. Resolves when the shopper has closed it, so that nothing else opens meanwhile. */
const showMessage = (title: string, message: string) => showDisplayAlert(title, message, 'OK');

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

/** Ends one entry if its result is certain. Returns the message for the shopper, if any. */
async function finishOne({ payer, id }: OrderEntry, isSameLogin: () => boolean, reserve: Reserve): Promise<(() => Promise<void>) | undefined> {
  if (!(await reserve(id))) return undefined;
  // Another tab may have finished it just before.
  const entry = (await ordersUnderWay()).find((each) => each.payer === payer && isSameId(each.id, id));
  const outcome = entry && (await outcomeOf(entry, lookUp));
  if (!outcome || openCheckouts || !isSameLogin()) return undefined;
  if (outcome.isUnclear || (outcome.state === 'over' && !mayStillCome(entry))) await removeEntry(payer, entry);
  if (outcome.isUnclear) return () => showMessage(LAST_ORDER, mayBePlaced(entry));
  if (outcome.state !== 'paid') return undefined;
  await finish(entry, outcome);
  const { orderName } = outcome;
  return () => (isGuests(entry) || !orderName ? showMessage(PLACED, placedText(orderName)) : showMessageWithDetails(orderName));
}

async function finishEach(): Promise<void> {
  const isSameLogin = sameLogin();
  for (const entry of await ordersUnderWay()) {
    if (openCheckouts || !isSameLogin()) return;
    const tell = await withReservations((reserve) => finishOne(entry, isSameLogin, reserve));
    await tell?.();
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

export type EarlierOrders =
  /** A new order can be placed. If there is an `unmade` one, it uses its pending order or cancels it. */
  | { status: 'free'; unmade?: ReturnType<typeof unmadeOrder> }
  /** Some of the pieces were already ordered, and the confirmation of that order has opened. */
  | { status: 'placed' }
  /** The shopper prefers to wait for an earlier order (`isAwaited`), or its state can't be found out now. */
  | { status: 'open'; isAwaited?: boolean };

/** Which pieces an earlier order doesn't contain, and how many others it does. */
function comparePieces({ cartItems }: CheckoutData, { variantIds }: UnderWay) {
  const others = [...variantIds];
  const missing = cartItems.flatMap((line) => {
    const count = Array.from({ length: line.quantity || 1 }).filter(() => {
      const at = others.indexOf(variantOf(line));
      if (at >= 0) others.splice(at, 1);
      return at < 0;
    }).length;
    return count ? [`${count > 1 ? `${count} × ` : ''}${line.title || 'another piece'}`] : [];
  });
  return { missing, others: others.length };
}

/** How an earlier order differs from what the shopper wants now. Empty if it is the same order. */
function differencesOf(thing: UnderWay, { data }: CheckoutParams, shipping: UserAddress): string {
  const { missing, others } = comparePieces(data, thing);
  // A guest's form may still be empty.
  const hasOtherAddress = !!thing.address && !!shipping.address1 && thing.address !== inOneLine(shipping);
  return joined(
    [
      missing.length ? `Not ordered: ${missing.join(', ')}.` : '',
      others ? `It also has ${others > 1 ? `${others} other pieces` : 'another piece'}.` : '',
      hasOtherAddress ? `It goes to ${thing.address}.` : '',
    ],
    '\n',
  );
}

/** Opens the confirmation of an earlier order instead of placing the new one, and tells the shopper first how they differ. */
async function confirmEarlier(entry: OrderEntry, thing: UnderWay, outcome: Outcome, differences: string): Promise<void> {
  await finish(entry, outcome);
  if (differences) await showMessage('This is your earlier order', `${placedText(outcome.orderName)} Nothing was ordered now.\n${differences}`);
  openConfirmation(thing, outcome.payload, outcome.orderName ?? '');
}

/** A cash-on-delivery order that apparently was never placed. Its journal entry stays until another order uses its pending order, or it is cancelled. */
const unmadeOrder = (entry: OrderEntry, thing: UnderWay, pendingId: Id, differences: string) => ({
  pendingId,
  /** Only the same order may use the pending order. If the shop was just slow, it places the earlier one, and that would be confirmed as the new one. */
  isSame: !differences,
  /** "placed": the shop has placed it after all, and its confirmation has opened. "open": that can't be found out now. */
  async cancel(): Promise<'over' | 'placed' | 'open'> {
    await pendingOrder(pendingId, true, entry.token).cancel();
    const outcome = await outcomeOf(entry, lookUp);
    if (outcome.state === 'open' && !outcome.isUnclear) return 'open';
    if (outcome.state === 'paid') await confirmEarlier(entry, thing, outcome, differences);
    else await removeEntry(entry.payer, entry);
    return outcome.state === 'paid' ? 'placed' : 'over';
  },
});

/** Finds out what the shopper wants if an earlier order with cash on delivery may have been placed. */
async function askAboutCash(entry: OrderEntry): Promise<Outcome> {
  const message = mayBePlaced(entry);
  if (!(await (entry.isApart ? confirmOther(message) : confirmRepeat(LAST_ORDER, message, 'Order again')))) return { state: 'open', isAwaited: true };
  return entry.isApart ? { state: 'open', isLeft: true } : { state: 'over' };
}

/** Finds out how an earlier order ended. Where that can't be known, the shopper decides whether it counts as `over`. */
async function outcomeFor(entry: OrderEntry): Promise<Outcome> {
  const isCash = !!entry.thing?.cash;
  if (isCash && entry.isElsewhere) return askAboutCash(entry);
  const outcome = await outcomeOf(entry, lookUpOrCancel);
  const { isUnclear, isFailing } = outcome;
  return isUnclear || (isFailing && hasFailedTwice(entry.id, true)) ? { ...(await askAboutCash(entry)), isFailing } : outcome;
}

/**
 * Finds out what happened to earlier orders. To be called before a new one is placed, which goes to `shipping`. What is reserved must stay
 * so until that order has ended, as it may use an earlier pending order.
 */
export async function settleEarlierOrders(params: CheckoutParams, shipping: UserAddress, reserve: Reserve): Promise<EarlierOrders> {
  const wanted = variantsOf({ params });
  let unmade: ReturnType<typeof unmadeOrder> | undefined;
  await finishing;
  for (const { payer, id } of await ordersUnderWay()) {
    const isElsewhere = !(await reserve(id));
    // Another tab may have finished it just before.
    const found = (await ordersUnderWay()).find((each) => each.payer === payer && isSameId(each.id, id));
    if (!found) continue;
    const isApart = !found.thing?.variantIds.some((variantId) => wanted.includes(variantId));
    const entry = { ...found, isElsewhere, isApart };
    const outcome = await outcomeFor(entry);
    if (outcome.isLeft) continue;
    // What another tab is taking is also confirmed or removed by that tab.
    if (outcome.state === 'open' || (outcome.state === 'paid' && isElsewhere)) return { status: 'open', isAwaited: outcome.isAwaited };
    if (isElsewhere) continue;
    const { thing } = entry;
    const differences = thing ? differencesOf(thing, params, shipping) : '';
    if (outcome.state === 'over') {
      // Other pieces may still come, and their pending order stays their own.
      if (isApart && mayStillCome(entry)) continue;
      const pendingId = thing?.cash?.pendingId;
      const isUsable = !isApart && !outcome.isFailing;
      // A guest's pending order can't be used by an account that she has signed in to since.
      if (pendingId && isUsable && !unmade && isGuests(entry) !== isSignedIn()) unmade = unmadeOrder(entry, thing, pendingId, differences);
      else await removeEntry(payer, entry);
      continue;
    }
    if (thing && !isApart) {
      await confirmEarlier(entry, thing, outcome, differences);
      return { status: 'placed' };
    }
    await finish(entry, outcome);
    await showMessage(PLACED, placedText(outcome.orderName));
  }
  return { status: 'free', unmade };
}
