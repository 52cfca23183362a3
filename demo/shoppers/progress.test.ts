/*
 * Places paid orders, walks them through the steps of progress.ts and compares the purses, refunds
 * or search results afterwards. applyStep and cancelOrder change the account and the order in
 * place, so the assertions read the same objects that the steps worked on. Every test starts with
 * a fresh account, because balances are compared as exact amounts.
 */
import { products, stockOf } from '../catalogue';
import { createAccount } from './accounts';
import { moveClaims } from './claims';
import { balance, credit } from './ledger';
import { priceOf } from './lines';
import { cancelOrder, placeOrder } from './orders';
import { searchOrders } from './orderViews';
import { applyStep } from './progress';

const [variant] = products.find((product) => product.jewelleryType === 'silver' && stockOf(product.variants[0].id) > 9)!.variants;
const CASH = 200;
const online = priceOf(variant) - CASH;

function paidOrder() {
  const account = createAccount();
  credit(account.cash, CASH, { id: 'recharge', title: 'Wallet recharge' });
  const data = { line_items: [{ variant_id: variant.id, quantity: 1 }], usedWalletAmount: CASH, checkoutFinalAmount: online };
  const order = placeOrder(account, data, online);
  // placeOrder answers a refusal as a string, so this shows its reason and leaves only the order
  // type.
  if (typeof order === 'string') throw new Error(order);
  return { account, order };
}

// `refused` holds the indexes of steps that must be turned down. In the second row the order is
// closed at index 2, so another 'delivered' (3) and 'not accepted' (4) fail.
test.each([
  { steps: ['shipped'], refused: [], cashback: false, cash: 0, refund: undefined },
  { steps: ['delivered', 'a month old', 'six months old', 'delivered', 'not accepted'], refused: [3, 4], cashback: true, cash: 0, refund: undefined },
  { steps: ['refunded', 'not accepted', 'not accepted', 'delivered'], refused: [0, 2, 3], cashback: false, cash: CASH, refund: online },
  { steps: ['cancel', 'shipped', 'refunded', 'refunded'], refused: [1, 3], cashback: false, cash: CASH, refund: online },
  { steps: ['delivered', 'returned', 'returned', 'refunded', 'cancel'], refused: [2, 4], cashback: true, cash: CASH, refund: online },
])('money moves once along $steps', ({ steps, refused, cashback, cash, refund }) => {
  const { account, order } = paidOrder();
  const answers = steps.map((step) => (step === 'cancel' ? cancelOrder(account, order.id) : applyStep(account, order, step)));
  // A step that worked answers "", which is falsy and drops out here.
  expect(answers.flatMap((refusal, at) => (refusal ? at : []))).toEqual(refused);
  expect(balance(account.coins)).toBe(cashback ? order.cashback_amount : 0);
  expect(balance(account.cash)).toBe(cash);
  expect(order.lines[0].refund?.amount).toBe(refund);
});

test.each([
  ['delivered', 'a month old'],
  ['shipped', 'not accepted'],
])('who joins with an order gets the membership’s price and her 10%% back once, and only if it is delivered: %s, %s', (...steps) => {
  const account = createAccount();
  const price = priceOf(variant);
  const billed = 2 * price + 50;
  const order = placeOrder(
    account,
    { line_items: [{ variant_id: variant.id, quantity: 2 }], isMembershipAdded: true, checkoutFinalAmount: billed },
    billed,
  );
  if (typeof order === 'string') throw new Error(order);
  steps.forEach((step) => applyStep(account, order, step));
  // With a price of 999 she is billed 2 * 999 + 50 = 2048. The member's price is trunc(899.1) =
  // 899, so 2048 - 1798 = 250 comes back.
  expect(balance(account.cash)).toBe(steps[0] === 'delivered' ? billed - 2 * Math.trunc(price - price * 0.1) : 0);
});

test('a return is found among the returned pieces at every stage until its refund', () => {
  const { account, order } = paidOrder();
  applyStep(account, order, 'delivered');
  order.lines[0].item_status = 'return requested';
  for (const step of ['picked up', 'approved', 'completed']) {
    expect(moveClaims(account, order, step)).toBe('');
    expect(searchOrders([order], { item_status: 'returned' }, '')).toHaveLength(1);
  }
});
