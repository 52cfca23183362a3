/*
 * Checks the rules that turn an order and its lines into what the details screen shows. Raw rows
 * go through `readOrder` first, so tags, text ids and amounts are read as in the app. The groups
 * build on each other: the lines and their statuses, the one action these allow, the list of
 * buttons for that action, and finally the bill. Nothing is rendered or requested here, so a
 * failing case points at a rule and not at the screen.
 */
import { billRows } from '@/features/bill/billRows';
import { readOrder } from '@/features/orders/order';
import type { ProductMini } from '@/records';
import type { OrderData, OrderLineItem, OrderMini } from '@/records/orders';
import {
  bandOf,
  claimLines,
  currentActionOf,
  getBlockCancellation,
  getEligibleReturnTypes,
  warrantyRefusalOf,
  type ActionFacts,
  type UnavailableActions,
  type CurrentAction,
} from './actions';
import { getCashBackAmount, mergeItems, ownLines, refundOf, showPendingData, statusByLines } from './lines';
import { billOf, handleTempOrderRes, mrpOf, savingOf } from './orderBill';

/**
 * With no fields given this is a placed order, which is why the bill cases below may fall back on
 * the sum of its lines.
 */
const order = (row: Partial<OrderMini> = {}) => readOrder({ id: 5001, name: '#R1001', ...row });
const line = (values: Partial<OrderLineItem> = {}): OrderLineItem => ({ order_item_id: 1, id: 70, variant_id: 7, sku: 'A', price: 1000, ...values });

describe('the lines', () => {
  const three = [1, 2, 3].map((order_item_id) => line({ order_item_id }));

  // A row stands for one piece of an order, so it owns one line, while the tag of a box makes all
  // three lines its own. The id '2' must match the number 2.
  test.each<[string, Partial<OrderMini>, number[]]>([
    ['the row’s own, whose id may be a text', { item: { id: '2' } }, [2]],
    ['the first when the row names none', {}, [1]],
    ['all of a box', { item: { id: 2 }, tags: 'x, BYOB_Order' }, [1, 2, 3]],
  ])('are %s', (_, row, ids) => expect(ownLines(order(row), three).lines.map((own) => own.order_item_id)).toEqual(ids));

  // Both twins have the SKU 'A', so the SKU alone can't tell which engraving belongs to which
  // status.
  const twins = [line({ userTitle: 'Asha' }), line({ order_item_id: 2, userTitle: 'Mira' })];
  const status = (order_item_id: number | string, sku = 'A') => ({ order_item_id, sku, item_status: 'delivered' });

  // The merged list follows the order of the status rows: '2' comes before 1 here, and the id
  // keeps the type it has in the row. In the second case the id 1 matches but the SKU 'B' doesn't,
  // so nothing of Asha's line may slip into it.
  test.each<[string, unknown, object[]]>([
    [
      'two of one SKU keep their own engravings',
      [status('2'), status(1)],
      [
        { ...twins[1], ...status('2') },
        { ...twins[0], ...status(1) },
      ],
    ],
    ['a row of an unknown SKU stands alone', [status(1, 'B')], [status(1, 'B')]],
    ['rows of other lines change nothing', [status(9)], twins],
    ['nor does an answer that is no list', { rows: [] }, twins],
  ])('merged with their statuses: %s', (_, rows, merged) => expect(mergeItems(twins, rows)).toEqual(merged));

  // The other lines count too: a received line beside a delivered one makes the order "in
  // transit". A cancelled line beside a received one doesn't cancel the order, but a row that is
  // already cancelled stays so whatever its lines say.
  test.each([
    ['received', ['in transit'], 'in transit'],
    ['received', ['received', 'in transit'], 'in transit'],
    ['received', ['received', 'delivered'], 'in transit'],
    ['in transit', ['delivered', 'received'], 'delivered'],
    ['delivered', ['archived'], 'archived'],
    ['delivered', ['return requested'], 'delivered'],
    ['received', ['refunded'], 'delivered'],
    ['received', ['requested to cancel'], 'received'],
    ['received', ['cancelled', 'received'], 'received'],
    ['in transit', ['cancelled', 'cancelled'], 'cancelled'],
    ['in transit', ['RTO', 'cancelled'], 'cancelled'],
    ['cancelled', ['received'], 'cancelled'],
    ['received', [], 'received'],
  ])('of a row that says "%s", now %j, the first of them shown, make the order "%s"', (before, statuses, now) => {
    // The first line plays the row's own and the full list plays the whole order, as the rule
    // needs both.
    const all = statuses.map((item_status, at) => line({ order_item_id: at, item_status }));
    expect(statusByLines(before, all.slice(0, 1), all)).toBe(now);
  });

  // A payload line without a title is no use for display, so the second case has to find its title
  // among the cart's items.
  test.each([
    [[{ title: 'As ordered' }], 'As ordered'],
    [[{ sku: 'A' }], 'As in the cart'],
  ])('of a pending order come from its payload: %j', (line_items, title) => {
    const order_data = { line_items, items: [{ id: 1, title: 'As in the cart', quantity: 1 }] };
    expect(showPendingData(order({ isPending: true, order_data }))).toMatchObject([{ title, item_status: 'Verifying Payment' }]);
  });

  // The numbers can come as a list or as its JSON text. '1012' guards against a plain text search,
  // which would find 101 inside it.
  test.each<[OrderLineItem['sequence_number'], boolean]>([
    [['101'], true],
    ['[100, 101]', true],
    ['1012', false],
    [undefined, false],
  ])('with the sequence numbers %j own refund 101: %s', (sequence_number, isOwn) =>
    expect(!!refundOf(line({ sequence_number }), [{ sequence: 101 }])).toBe(isOwn),
  );

  // The line costs 1000 of 3000, so its plain share of 140 coins would be about 46.7, and the rule
  // rounds that to 50. A line's own 0 is an answer and not a gap, so it wins over the share. A
  // total of 0 must give 0 instead of a division by zero.
  test.each<[Partial<OrderMini>, number | undefined, number]>([
    [{ cashback_amount: '140', total_amount: 3000 }, undefined, 50],
    [{ cashback_amount: 140, total_amount: 3000 }, 0, 0],
    [{ cashback_amount: 140, total_amount: 0 }, undefined, 0],
  ])('share the coins of %j, with %s of their own', (row, item_cashback, coins) =>
    expect(getCashBackAmount(order(row), line({ item_cashback }))).toBe(coins),
  );
});

describe('the current action', () => {
  // With these facts nothing stands in the way of a claim. Each case below changes just the fact
  // that it is about.
  const facts: ActionFacts = { warranty: { product_ids: [] }, hasEnoughOrders: true, isReplatingActive: true };
  const [delivered, archived, closed] = ['delivered', 'archived', 'closed'].map((item_status) => line({ item_status }));

  // The rows also fix the precedence: one delivered line is enough for a return, and a closed line
  // gives re-plating although an archived one could claim the warranty. The excluded product is
  // listed as the text '7' while the line has the number 7. When the warranty facts are missing,
  // the earlier action is kept, so a failed reload doesn't take a claim away.
  test.each<[CurrentAction, string, string, OrderLineItem[], Partial<ActionFacts>?]>([
    ['Cancel Order', 'before all else', 'received', [delivered], {}],
    ['Return Order', 'before later claims', 'closed', [closed, archived, delivered], {}],
    [
      'No Actions',
      'for a free or a blacklisted line',
      'delivered',
      [
        { ...delivered, price: 0 },
        { ...delivered, blackListed: true },
      ],
      {},
    ],
    ['Claim Lifetime Replating', 'before the warranty', 'closed', [archived, closed], {}],
    ['Claim Warranty', 'while nothing is re-plated', 'closed', [archived, closed], { isReplatingActive: false }],
    ['No Actions', 'with too few orders', 'archived', [archived], { hasEnoughOrders: false }],
    ['No Actions', 'for an excluded variant', 'archived', [archived], { warranty: { product_ids: ['7'] } }],
    ['No Actions', 'for an excluded order', 'archived', [archived], { warranty: { is_order_blacklisted: true } }],
    ['No Actions', 'when the backend didn’t say', 'archived', [archived], { warranty: undefined }],
    ['Claim Warranty', 'still, after such a reload', 'archived', [archived], { warranty: undefined, earlier: 'Claim Warranty' }],
    ['No Actions', 'once the claim is filed', 'delivered', [line({ item_status: 'return requested' })], { earlier: 'Return Order' }],
  ])('is "%s" %s', (action, _, order_status, lines, changed) =>
    expect(currentActionOf(order({ order_status }), lines, { ...facts, ...changed })).toBe(action),
  );

  // In the first case two reasons apply, as the piece is only just delivered and there are too few
  // orders. The text about the month has to win.
  test.each<[string, string, OrderLineItem, Partial<ActionFacts>]>([
    ['after 1 month', 'delivered', delivered, { hasEnoughOrders: false }],
    ['no warranty', 'archived', archived, { warranty: { is_order_blacklisted: true } }],
    ['this product', 'archived', archived, { warranty: { product_ids: ['7'] } }],
    ['more orders', 'archived', archived, { hasEnoughOrders: false }],
    ['try again', 'archived', archived, { warranty: undefined }],
    ['Already claimed', 'archived', line({ item_status: 'warranty requested' }), {}],
  ])('leaves the warranty grey with "%s"', (reason, order_status, piece, changed) => {
    const bar = warrantyRefusalOf(order({ order_status }), [piece], { ...facts, ...changed }, true);
    // The refusal is handed to the list as its last argument and must come out as the text of the
    // disabled button. If the entry were missing, `toContain` would get undefined and fail as
    // well.
    const entry = getEligibleReturnTypes(order({ order_status }), 'No Actions', {}, bar).find(({ label }) => label === 'Claim Warranty');
    expect(entry?.disabled_text).toContain(reason);
  });

  test('bars the lines in another state from its claim', () => {
    // A warranty claim takes archived lines, so the delivered one is barred for this claim. The
    // line that was blacklisted before must remain so.
    const lines = claimLines([archived, delivered, { ...archived, blackListed: true }], 'Claim Warranty');
    expect(lines.map(({ blackListed }) => blackListed)).toEqual([false, true, true]);
  });
});

// A button can be missing or merely disabled, and these cases keep the two apart: a warranty that
// is marked as unavailable vanishes, while one that is just not due yet stays in brackets.
describe('the action list', () => {
  // Disabled actions are in brackets.
  test.each<[Partial<OrderMini>, CurrentAction, UnavailableActions, string]>([
    [{}, 'Cancel Order', {}, 'Cancel Order [Return/Replace] [Claim Warranty] [Replating]'],
    [{}, 'Cancel Order', { cancellation: true, warranty: true }, '[Return/Replace] [Replating]'],
    [{ order_status: 'in transit' }, 'No Actions', { replating: true }, '[Cancel Order] [Return/Replace] [Claim Warranty]'],
    [{ order_status: 'delivered' }, 'Return Order', { exchange: false }, 'Return/Replace [Claim Warranty] [Replating] Exchange Sell'],
    [{ order_status: 'delivered' }, 'Return Order', { return: true }, '[Claim Warranty] [Replating]'],
    [{ order_status: 'archived' }, 'Claim Warranty', {}, 'Claim Warranty [Replating]'],
    [{ order_status: 'archived' }, 'Return Order', {}, 'Return/Replace [Claim Warranty] [Replating]'],
    [{ order_status: 'closed' }, 'Claim Lifetime Replating', {}, 'Replating'],
    [{ order_status: 'cancelled' }, 'No Actions', {}, ''],
    [{ tags: 'non_actionable' }, 'Cancel Order', { exchange: false }, ''],
  ])('of %j, "%s", %j', (row, action, unavailable, shown) => {
    // `exchange: true` means that exchanging is not available. It is the default here, so Exchange
    // and Sell turn up just where a case sets it to false and the status allows them.
    const list = getEligibleReturnTypes(order(row), action, { exchange: true, ...unavailable }).filter(({ hide }) => !hide);
    expect(list.map(({ label, disabled }) => (disabled ? `[${label}]` : label)).join(' ')).toBe(shown);
  });

  // The order is created at 1000 ms, given as a text. 59 minutes later is 3,541,000 and still
  // allowed, 61 minutes later is 3,661,000 and too late. Without the tag for personalised pieces
  // that limit doesn't apply.
  test.each([
    ['personalised_app_order', 59, false],
    ['personalised_app_order', 61, true],
    ['', 61, false],
  ])('with the tags "%s", after %d minutes, blocks cancelling: %s', (tags, minutes, isBlocked) =>
    expect(getBlockCancellation(order({ tags, created_at: '1000' }), 1000 + minutes * 60_000)).toBe(isBlocked),
  );

  test('is read with its offers and the amounts that are known', () => {
    // No `exchange` flag is passed here, so both offers are in the list. An amount is given for
    // the exchange alone, and Sell must then have none instead of a zero.
    const band = bandOf(getEligibleReturnTypes(order({ order_status: 'closed' }), 'Claim Lifetime Replating', {}), { exchange_amount: '₹900' });
    expect(band.map(({ label, amount }) => [label, amount])).toEqual([
      ['Avail Replating', undefined],
      ['Exchange', '₹900'],
      ['Sell', undefined],
    ]);
  });
});

describe('the bill', () => {
  // The stored discount is negative. The bill's row and `savingOf` both have to show it as 1000.
  const user_values = { items: 2, total_mrp: 3000, discount_on_mrp: -1000, shipping: 99, total_amount: 1949, bill_data: { giftTotal: 50 } };
  const stored: OrderData = { user_values, giftCardAmount: 200 };
  // `billData` marks a bill of the earlier kind. Its total of 1 is there to be overruled by the
  // order's own total.
  const older: OrderData = { user_values: { ...user_values, billData: { mrp: 2500, discountMrp: -500, totalAmount: 1 } } };
  const ROWS = 'Total MRP ₹3,000, Discount on MRP - ₹1,000, Gift Cards - ₹200, Gift Wraps ₹50, Shipping Charges ₹99.00';
  // The coins used are part of the tag's text, 120 here, and the space after it must not spoil the
  // number.
  const paid = { payment_status: 'paid', tags: 'Membership_Added, promo_wallet_used_amount_120 ' };

  // For the calculated bill, two pieces at 1000 less 120 coins plus 50 for the membership make
  // 1930, and 2500 - 1930 = 570 is the saving. An MRP of 0 or 1700 is raised to the total of 2000,
  // so no saving is left and its row is missing. The 9999 of the first case must have no effect,
  // since a stored bill brings its own MRP.
  test.each<[string, Partial<OrderMini>, OrderData | undefined, number, string, number, number]>([
    ['as stored, with the order’s own total', { total_amount: 1900 }, stored, 9999, ROWS, 1900, 1000],
    ['just as whole while the payment is awaited', { isPending: true }, stored, 0, ROWS, 1949, 1000],
    ['of an earlier checkout', { total_amount: 2099 }, older, 0, 'Total MRP ₹2,500, Discount on MRP - ₹500, Shipping Charges ₹99.00', 2099, 500],
    ['from the sums for a store’s order', { total_amount: 1, tags: 'POS_Order' }, { ...older, giftCardAmount: 200 }, 0, ROWS, 1, 1000],
    ['from the lines, coins and membership', paid, undefined, 2500, 'Total MRP ₹2,500, Discount on MRP - ₹570, Shipping Charges ₹0', 1930, 570],
    ['without a saving while the MRP is unknown', {}, undefined, 0, 'Total MRP ₹2,000, Shipping Charges ₹0', 2000, 0],
    ['without one when the MRP is below the total', {}, undefined, 1700, 'Total MRP ₹2,000, Shipping Charges ₹0', 2000, 0],
  ])('is shown %s', (_, row, data, mrp, rows, totalAmount, saving) => {
    const bill = billOf(order(row), [line({ quantity: 2 })], handleTempOrderRes(order(row), data), mrp);
    expect(
      billRows(bill, false)
        .map(({ title, value }) => `${title} ${value}`)
        .join(', '),
    ).toBe(rows);
    // The earlier bill has no item count, so its 2 comes from the line's quantity.
    expect([bill.items, bill.totalAmount, savingOf(bill)]).toEqual([2, totalAmount, saving]);
  });

  // 1999.9 is cut to 1999, the second product counts as 1.7 × 1000 = 1700, and the missing one
  // adds nothing: 3699 in all.
  test('guesses the MRP of a product that has none', () =>
    expect(mrpOf([{ compare_at_price: '1999.9' }, { compare_at_price: 0, price: 1000 }, null] as ProductMini[])).toBe(3699));
});
