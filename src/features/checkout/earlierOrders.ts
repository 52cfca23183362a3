/** What has to happen to earlier orders before a new one is placed. */
import { isSignedIn } from '@/api/identity';
import { callOff, confirmPayAgain, confirmRepeat, standingAtPress, type Standing } from '@/features/payments/earlierPayment';
import { removeEntry } from '@/features/payments/journal';
import { isShopFailing, pendingOrder } from '@/features/payments/pendingOrder';
import type { Reserve } from '@/features/payments/taking';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { Id, UserAddress } from '@/records';
import { refreshBalances } from '@/shopper/account';
import { store } from '@/store';
import { openConfirmation } from './afterOrder';
import { LAST_ORDER, mayBePlaced, PLACED, placedText, settlePlaced, showMessage, whenFinished } from './finishOrders';
import { differencesOf, hasAllOf, hasSomeOf, needTooMuch, variantsOf } from './orderContents';
import { giveUpOrder, isGuests, lookOf, lookUpOrder, orderAgain, ordersUnderWay, type OrderEntry, type OrderLook } from './ordersUnderWay';

type Step =
  /** Its confirmation opens, and nothing is ordered. */
  | 'confirm'
  /** She is told that it is placed, and the new order follows. */
  | 'announce'
  | 'forget'
  /** It is called off, and looked up again, as it may have been paid or placed just before. */
  | 'cancel'
  /** The same order uses its pending order, so that the shop places only one. Any other order cancels it first. */
  | 'replace'
  | 'leave'
  /** Nothing is ordered now. */
  | 'stop';

/**
 * What follows from an earlier order if the new one has some of the `same` pieces or needs the same coins, and if it has only `others`. If it
 * `asks`, she can also wait.
 */
const RULES: Record<Standing, { asks?: true; same: Step; others: Step }> = {
  paid: { same: 'confirm', others: 'announce' },
  // `same` only if she orders all of its pieces again. Of others that she still waits for, `finishOrders` tells her.
  over: { same: 'forget', others: 'leave' },
  closed: { same: 'cancel', others: 'cancel' },
  open: { asks: true, same: 'cancel', others: 'leave' },
  unknown: { asks: true, same: 'cancel', others: 'leave' },
  making: { asks: true, same: 'leave', others: 'leave' },
  finishing: { asks: true, same: 'leave', others: 'leave' },
  unplaced: { same: 'replace', others: 'leave' },
  unclear: { asks: true, same: 'replace', others: 'leave' },
  failing: { asks: true, same: 'forget', others: 'leave' },
  silent: { same: 'stop', others: 'stop' },
};

/** Whether the new order can be placed. "placed": an earlier one is, and its confirmation has opened. "awaited": she prefers to wait for it. */
export type EarlierOutcome = 'free' | 'placed' | 'awaited' | 'silent';

/** An order with cash on delivery that apparently was never placed. It stays in the journal until another order uses its pending order, or it is cancelled. */
type Unplaced = { pendingId: Id; isIdentical: boolean; cancel: () => Promise<EarlierOutcome> };

const FOR_OTHERS = 'Your last payment is still being confirmed. It is for other pieces, and stays as it is if you order this too.';

const NOT_FOR_BOTH = 'Your earlier order is for other pieces, but your coins, RUVO Cash or gift cards may not be enough for both.';

/** Asks whether she wants to order although the earlier order may still come. */
function wantsAnother(entry: OrderEntry, standing: Standing, isSame: boolean, shortage: string): Promise<boolean> {
  const isPayment = !entry.thing?.cash && standing !== 'unclear';
  if (!isSame) return confirmRepeat('Order this too?', isPayment ? FOR_OTHERS : mayBePlaced(entry), 'Order this too');
  return isPayment ? confirmPayAgain(standing, shortage) : confirmRepeat(LAST_ORDER, mayBePlaced(entry), 'Order again');
}

async function cancelOrder(entry: OrderEntry, before: Standing): Promise<OrderLook> {
  const cash = entry.thing?.cash;
  if (!cash) return lookOf(await callOff(entry, before));
  const isAnswered = await pendingOrder(entry.id, true, entry.token).cancel();
  const now = await lookUpOrder(entry);
  if (now.standing === 'paid') return now;
  return { standing: isAnswered && ['unplaced', 'unclear'].includes(now.standing) ? 'over' : 'silent' };
}

/**
 * Finds out how earlier orders stand, and does what the table says. To be called before a new one is placed, which goes to `shipping`. What is
 * reserved must stay so until that order has ended, as it may use an earlier pending order.
 */
export async function settleEarlierOrders(
  params: CheckoutParams,
  shipping: UserAddress,
  reserve: Reserve,
): Promise<{ outcome: EarlierOutcome; unplaced?: Unplaced; known: Id[] }> {
  const wanted = variantsOf({ params });
  let unplaced: Unplaced | undefined;

  async function settle(entry: OrderEntry, now: OrderLook): Promise<EarlierOutcome> {
    const { payer, thing, isElsewhere } = entry;
    const hasSame = !!thing && (now.standing === 'over' ? hasAllOf : hasSomeOf)(wanted, thing);
    // If the earlier order is made only after the new one, its coins are gone: the shop has her money and can't make the order.
    const needsTooMuch = (isPlaced = false) => !!thing && needTooMuch(thing, params, store.getState().settings.userProfile, isPlaced);
    let isShort = !thing?.cash && !hasSame && now.standing !== 'over' && needsTooMuch();
    if (isShort && now.standing === 'paid') {
      // Without an answer, the known balances may still include what it has taken.
      isShort = !(await refreshBalances()) || needsTooMuch(true);
    }
    const shortage = isShort ? NOT_FOR_BOTH : '';
    const isSame = hasSame || isShort;
    const differences = shortage || (thing ? differencesOf(thing, params, shipping) : '');
    async function forget(): Promise<EarlierOutcome> {
      // What another tab is taking is also removed by that tab.
      if (!isElsewhere) await removeEntry(payer, entry);
      return 'free';
    }
    async function cancel(): Promise<EarlierOutcome> {
      const after = await cancelOrder(entry, now.standing);
      if (after.standing !== 'over') return settle(entry, after);
      if (!isShopFailing(entry.id)) return forget();
      // The shop couldn't say, so the entry stays: `finishOrders` tells her if it was paid after all. If it failed, she hears of it unless she
      // has closed its page herself or ordered all its pieces again.
      if (thing && hasAllOf(wanted, thing)) await giveUpOrder(entry);
      return 'free';
    }

    const rule = RULES[now.standing];
    if (rule.asks && !(await wantsAnother(entry, now.standing, isSame, shortage))) return 'awaited';
    switch (isSame ? rule.same : rule.others) {
      case 'confirm':
        await settlePlaced(entry, now);
        if (differences) await showMessage('This is your earlier order', `${placedText(now.orderName)} Nothing was ordered now.\n${differences}`);
        if (thing) openConfirmation(thing, now.payload, now.orderName ?? '');
        return 'placed';
      case 'announce':
        await settlePlaced(entry, now);
        await showMessage(PLACED, placedText(now.orderName));
        return 'free';
      case 'forget':
        return forget();
      case 'cancel':
        return cancel();
      case 'replace': {
        const pendingId = thing?.cash?.pendingId;
        if (!pendingId) return forget();
        // Only one can be used, and a guest's can't be used by an account that she has signed in to since.
        if (unplaced || isGuests(entry) === isSignedIn()) return cancel();
        unplaced = { pendingId, isIdentical: !differences, cancel };
        return 'free';
      }
      case 'leave':
        return 'free';
      case 'stop':
        return 'silent';
    }
  }

  await whenFinished();
  const earlier = await ordersUnderWay();
  const known = earlier.map(({ id }) => id);
  for (const found of earlier) {
    const isElsewhere = !(await reserve(found.id));
    const entry = await orderAgain(found);
    if (!entry) continue;
    const order = { ...entry, isElsewhere };
    const now = await lookUpOrder(order);
    const outcome = await settle(order, { ...now, standing: standingAtPress(order.id, now.standing, !!order.thing?.cash) });
    if (outcome !== 'free') return { outcome, known };
  }
  return { outcome: 'free', unplaced, known };
}
