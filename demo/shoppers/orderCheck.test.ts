/*
 * Tests which orders the shop takes, at what price, and what placing, paying and cancelling them
 * does to an account. Small builders make order data in the app's format, and `isAccepted` reduces
 * a check to yes or no. Expected amounts are derived from the catalogue's current prices, so they
 * follow a price change. Stock belongs to the catalogue and not to an account, so a test that
 * takes pieces compares it with a count read beforehand.
 */
import { findByHandle, products, stockOf, type Product } from '../catalogue';
import { createAccount, isMember } from './accounts';
import { afterSellPrice } from './afterSell';
import { cardBalance, createCard } from './giftCards';
import { balance, credit } from './ledger';
import { priceOf } from './lines';
import { FREE_GIFT, JACKPOT_GIFT, REFERRAL_GIFT } from './offers';
import { checkOrder } from './orderCheck';
import { cancelOrder, placeOrder, redeemForOrder } from './orders';
import { orderRow } from './orderViews';
import { applyStep } from './progress';
import type { Account, Order } from './types';

const STUDS = findByHandle('rose-gold-moonlit-solitaire-studs')!;
/**
 * Must be at least 450, the minimum for free shipping, since the amounts expected below add no
 * charge of 99 to it.
 */
const PRICE = priceOf(STUDS.variants[0]);
const OFFERED = products.find(afterSellPrice)!;

/**
 * `more` is spread last, so it can replace the quantity of 1 as well as add fields. Passing
 * undefined as the price gives the shop's price.
 */
const line = ({ variants: [variant] }: Product, price = priceOf(variant), more: object = {}) => ({
  variant_id: variant.id,
  price,
  quantity: 1,
  ...more,
});
const order = (due: number, more: object = {}) => ({ line_items: [line(STUDS)], checkoutFinalAmount: due.toFixed(1), ...more });
const coupon = (code: string) => ({ discount_codes: [{ code }] });
const abroad = { shipping_address: { country: 'Singapore' } };
const prize = { line_items: [line(JACKPOT_GIFT, 0)], reward_usage_id: 'won' };
const afterSell = { line_items: [line(OFFERED, afterSellPrice(OFFERED))], afterSellOrder: true };
const afterSellDue = afterSellPrice(OFFERED)! + (afterSellPrice(OFFERED)! < 450 ? 99 : 0);
/**
 * The gift has to stay the last of several lines with a quantity of 1; anywhere else it is billed
 * in full.
 */
const referral = { line_items: [line(STUDS), line(REFERRAL_GIFT, 0)], referral_gift_added: true };

const shopper = (more: Partial<Account> = {}) => Object.assign(createAccount(), more);
/**
 * The grant's id matches `reward_usage_id` in `prize`. Without that match the pendant would be
 * charged like any other piece.
 */
const winner = () =>
  shopper({
    grants: [
      { id: 'won', reward_id: '203', scratched: true, created_at: 0, claim_timestamp: 0, coupon_code: null, product_sku: null, claimed: false },
    ],
  });
const justOrdered = () => {
  const account = shopper();
  account.lists.orderedAt = Date.now();
  return account;
};
/**
 * `checkOrder` answers with a string when it refuses and with an object otherwise. Passing the due
 * amount as already paid keeps the rules for cash on delivery out of these cases.
 */
const isAccepted = (account: Account, due: number, more: object) => typeof checkOrder(account, order(due, more), Math.floor(due)) !== 'string';

// The coupon row takes its 5% from piece and membership together: at a price of 1000 that is 1050
// less 53, so 997.
test.each([
  ['gift wrap', shopper, PRICE + 50, { line_items: [line(STUDS, PRICE, { gift_card: true })] }],
  ['shipping abroad', shopper, PRICE + 1500, abroad],
  ['a member’s line price', shopper, PRICE, { line_items: [line(STUDS, Math.trunc(PRICE * 0.9))] }],
  ['percents off a membership too', shopper, PRICE + 50 - Math.ceil((PRICE + 50) * 0.05), { isMembershipAdded: true, ...coupon('PREPAID5') }],
  ['the offer after an order', justOrdered, afterSellDue, afterSell],
  ['the referral gift', () => shopper({ wasInvited: true }), PRICE, referral],
])('an order with %s is taken at its price and no lower', (_, who, due, more) => {
  // The shop forgives a gap of one rupee, so one less would still pass and two less is the first
  // whole amount that must fail.
  expect([due, due - 2].map((amount) => isAccepted(who(), amount, more))).toEqual([true, false]);
});

// Apart from the prizes, the after-order offer and the referral gift, these orders offer the full
// price, so it is the coupon or membership rule that turns them down.
test.each([
  ['the offer without an order before it', shopper(), afterSellDue, afterSell],
  ['the referral gift uninvited', shopper(), PRICE, referral],
  ['a prize that was not won', shopper(), 0, prize],
  ['another piece as the prize', winner(), 0, { ...prize, line_items: [line(STUDS, 0)] }],
  ['a first order’s coupon as a guest', shopper({ isGuest: true }), PRICE, coupon('FIRST15')],
  ['a membership as a guest', shopper({ isGuest: true }), PRICE + 50, { isMembershipAdded: true }],
  ['a second membership', shopper({ memberUntil: Infinity }), PRICE + 50, { isMembershipAdded: true }],
  ['the coupon for abroad within India', shopper(), PRICE * 3, { line_items: [line(STUDS, PRICE, { quantity: 3 })], ...coupon('ABROAD500') }],
])('%s is refused', (_, account, due, more) => {
  expect(isAccepted(account, due, more)).toBe(false);
});

// The account holds coins for the whole price, so the 5% limit for gold decides and not the
// balance. The limit has one rupee of tolerance: at a price of 20000, 1000 coins pass and 1002
// don't.
test.each([String, Number])('coins pay a twentieth of gold and no more, however the order writes them', (written) => {
  const gold = products.find(({ jewelleryType, variants }) => jewelleryType === 'gold' && stockOf(variants[0].id) > 0)!;
  const price = priceOf(gold.variants[0]);
  const account = shopper();
  credit(account.coins, price, { id: 'coins', title: '' });
  const takes = (coins: number) => isAccepted(account, price - coins, { line_items: [line(gold)], usedPromoBalance: written(coins) });
  expect([price / 20, price / 20 + 2].map(takes)).toEqual([true, false]);
});

// Wrap comes to 200 because it costs 50 for each of the 3 + 1 units. `more` goes into the lines
// and the order alike; each looks only at its own fields.
test.each([
  ['nothing else', {}, 0],
  ['gift wrap', { gift_card: true }, 200],
  ['a coupon', coupon('FLAT200'), -200],
  ['a membership', { isMembershipAdded: true }, 50],
])('an order with %s brings 5%% of its price in coins, as the cart has promised, and its lines share them', (_what, more, extra) => {
  const line_items = [line(STUDS, PRICE, { quantity: 3, ...more }), line(OFFERED, undefined, more)];
  const due = PRICE * 3 + priceOf(OFFERED.variants[0]) + extra;
  const { cashback_amount, lines } = placeOrder(shopper(), order(due, { line_items, ...more }), due) as Order;
  expect(cashback_amount).toBe(Math.trunc(due * 0.05));
  // Shares that are rounded line by line could miss the total by a coin, so the sum has to match
  // exactly.
  expect(lines.reduce((sum, { item_cashback }) => sum + item_cashback, 0)).toBe(cashback_amount);
  expect(lines[0].item_cashback).toBeGreaterThan(lines[1].item_cashback);
});

test('a long name raises what an engraved piece costs, but not its MRP', () => {
  const necklace = findByHandle('silver-meera-signature-name-necklace')!;
  const [variant] = necklace.variants;
  const price = priceOf(variant) + 300;
  const placed = placeOrder(shopper(), order(price, { line_items: [line(necklace, price, { properties: { Text: 'Anuradha' } })] }), price);
  expect(placed).toMatchObject({ lines: [{ price, compare_at_price: variant.compare_at_price }] });
});

test('there is no cash on delivery abroad', () => {
  // The full price with shipping is offered but nothing is paid, so the order gets past the price
  // check and reaches the rules for cash on delivery.
  expect(checkOrder(shopper(), order(PRICE + 1500, abroad), 0)).toBe('Cash on delivery is only for India');
});

test('a prize is free once', () => {
  const account = winner();
  expect(placeOrder(account, order(0, prize), 0)).toMatchObject({ total_amount: 0, payment_status: 'paid' });
  // The same account and grant are used again on purpose: the first order has used the prize up,
  // so this one gets a reason instead of an order.
  expect(placeOrder(account, order(0, prize), 0)).toEqual(expect.any(String));
});

test('an order takes its coins, cash, card and pieces, and gives the membership and the coupon’s free piece', () => {
  const account = shopper();
  credit(account.coins, 500, { id: 'coins', title: '' });
  credit(account.cash, 500, { id: 'cash', title: '' });
  const card = createCard(500);
  const gifts = stockOf(FREE_GIFT.variants[0].id);
  // The 620.5 is 120.5 in coins, 300 from the wallet and 200 from the card. The rest is due on
  // delivery, as the amount paid is 0.
  const data = order(PRICE * 4 + 50 - 620.5, {
    line_items: [line(STUDS, PRICE, { quantity: 4 })],
    ...coupon('FREEGIFT'),
    isMembershipAdded: true,
    usedPromoBalance: '120.5',
    usedWalletAmount: '300.0',
    giftCardAmount: '200.0',
    giftCardDetails: [{ code: card.number, pin: card.pin, amount: 200 }],
  });
  expect(placeOrder(account, data, 0)).toMatchObject({ lines: [{ id: STUDS.id }, { id: FREE_GIFT.id, price: 0 }] });
  expect([balance(account.coins), balance(account.cash), cardBalance(card.number, card.pin)]).toEqual([379.5, 200, 300]);
  expect(stockOf(FREE_GIFT.variants[0].id)).toBe(gifts - 1);
  expect(isMember(account)).toBe(true);
});

describe('an order whose gift cards are to pay afterwards', () => {
  // `due` is paid online at once, while `cards` is only promised. The order counts as promised
  // because it names the gateway but has no `giftCardDetails`.
  function promising(due: number, cards: number, more: object = {}) {
    const account = shopper();
    const placed = placeOrder(account, order(due, { giftCardAmount: cards, transactions: [{ gateway: 'qwikcilver' }], ...more }), due) as Order;
    return { account, placed };
  }

  test('is not paid, brings nothing and stays in the shop until they have paid all of it, and no more', () => {
    const { account, placed } = promising(0, PRICE + 50, { isMembershipAdded: true });
    // Holds far more than the order costs, so a refusal below never comes from an empty card.
    const card = createCard(PRICE * 3);
    const redeem = (amount: number, pin = card.pin) => redeemForOrder(placed.name, card.number, pin, amount);
    // Each call tries to deliver the order, so the last entry is the reason for a refusal or an
    // empty string once it went through.
    const standing = () => [orderRow(placed, placed.lines[0], '').payment_status, isMember(account), applyStep(account, placed, 'delivered')];

    // The calls run in sequence against one debt of PRICE + 50. Asking for one rupee more is
    // refused whole, and the accepted PRICE leaves 50 open.
    expect([redeem(PRICE, 'wrong'), redeem(-1), redeem(NaN), redeem(PRICE + 51), redeem(PRICE)]).toEqual([false, false, false, false, true]);
    expect(standing()).toEqual(['pending', false, 'Its gift cards have not paid yet']);
    expect([redeem(50), redeem(50)]).toEqual([true, false]);
    expect(standing()).toEqual(['paid', true, '']);
  });

  test('gives back what was paid online when it is cancelled, and takes no card after that', () => {
    const { account, placed } = promising(PRICE - 100, 100);
    const card = createCard(100);
    cancelOrder(account, placed.id);
    // The promised 100 never arrived, so only the online part comes back. The card could pay it,
    // which leaves the cancellation as the reason for the refusal that follows.
    expect(placed.lines[0].refund?.amount).toBe(PRICE - 100);
    expect(redeemForOrder(placed.name, card.number, card.pin, 100)).toBe(false);
  });
});
