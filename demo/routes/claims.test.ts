/*
 * Checks the claim routes through requests to a test shop that is opened once for the file. Each
 * test has deliver set up a new shopper with a delivered order, then asks the routes as that
 * shopper's device. Since every call makes its own account and order, the tests don't disturb each
 * other.
 */
import { products, stockOf, type JewelleryType } from '../catalogue';
import { createAccount, openSession } from '../shoppers/accounts';
import { metalExtra, priceOf } from '../shoppers/lines';
import { placeOrder } from '../shoppers/orders';
import { advance } from '../shoppers/progress';
import type { OrderLine } from '../shoppers/types';
import { openShop } from '../testShop';
import { claimRoutes } from './claims';

/**
 * Assigned in beforeAll, so deliver can be called only from inside a test, not while the table of
 * test.each is built.
 */
let shop: Awaited<ReturnType<typeof openShop>>;
beforeAll(async () => void (shop = await openShop(claimRoutes)));
afterAll(() => shop.close());

const IN_14KT = { metal: '14kt', color: 'Rose Gold' };
const IN_18KT = { metal: '18kt', color: 'Rose Gold' };

/** Delivers pieces to a new shopper. */
function deliver(pieces: [product: (typeof products)[number], mtoConfig?: typeof IN_14KT][]) {
  const account = createAccount();
  const lines = pieces.map(([product, mtoConfig]) => {
    const [variant] = product.variants;
    // Priced as the variant plus the extra for the chosen metal, so that a change of metal shows
    // in what the piece cost.
    return { variant_id: variant.id, quantity: 1, price: priceOf(variant) + metalExtra(product, mtoConfig).additional_price, mtoConfig };
  });
  const total = lines.reduce((sum, { price }) => sum + price, 0);
  const order = placeOrder(account, { line_items: lines, checkoutFinalAmount: total.toFixed(1) }, total);
  // A text in place of an order is the reason for a refusal. Throwing it makes a broken setup fail
  // with that reason.
  if (typeof order === 'string') throw new Error(order);
  advance(order, 'delivered', Date.now());
  const device = shop.device(account.id);
  device.token = openSession(account, account.id);
  return { order, device };
}

test('no piece is worth more in exchange than it costs, whatever metal it was changed to', async () => {
  const gold = products.filter(({ jewelleryType }) => jewelleryType === 'gold');
  // Each gold piece is ordered in both metals within one order, so 3 pieces give 6 lines.
  const { order, device } = deliver(gold.flatMap((piece) => [IN_14KT, IN_18KT].map((make) => [piece, make] as [typeof piece, typeof make])));
  const worth = async ({ order_item_id }: OrderLine) => {
    const { data } = await device.get(`apps/orders/getExchangeAndBuybackDetails?order_id=${order.id}&order_item_id=${order_item_id}`);
    // Strips the currency sign and separators, turning ₹12,345 into 12345. This relies on amounts
    // in whole rupees, as a decimal point would vanish too.
    return Number(data.exchange_amount.replace(/\D/g, ''));
  };
  const values = await Promise.all(order.lines.map(worth));
  // Written as a negated comparison so that NaN, which is neither above nor below the price, fails
  // as well. The list names the pieces at fault.
  expect(order.lines.filter(({ price }, at) => !(values[at] <= price)).map(({ title, mtoConfig }) => [title, mtoConfig])).toEqual([]);
});

describe('what was made for the shopper can’t be sent back, and the list of such pieces says the same', () => {
  // The stock has to last, because each case orders the same piece three times, once per claim.
  const piece = (kind: JewelleryType) => products.find(({ jewelleryType, variants }) => jewelleryType === kind && stockOf(variants[0].id) > 5)!;

  test.each([
    ['customised gold', piece('gold'), IN_14KT, false],
    ['an engraved piece', piece('personalised'), undefined, false],
    ['gold from the stock', piece('gold'), undefined, true],
    ['silver', piece('silver'), undefined, true],
  ])('%s', async (_what, product, mtoConfig, comesBack) => {
    const claims = [
      ['admin/firebaseUpdates/initiateReturn', {}],
      ['v2/features/orderFeatures/initiate', { req_type: 'exchange' }],
      ['v2/features/orderFeatures/initiate', { req_type: 'replace' }],
    ] as const;
    for (const [path, kind] of claims) {
      // A new delivery for each claim, since a filed claim changes the status of the piece and
      // would block the next one.
      const { order, device } = deliver([[product, mtoConfig]]);
      const [{ order_item_id, variant_id }] = order.lines;
      // Asked with req_type=return for exchanges and replacements too, because one rule about made
      // pieces covers all three.
      const listed = (await device.get(`apps/orders/returnBlacklist?req_type=return&id=${order.id}`)).data;
      const { success } = await device.post(path, { ...kind, id: order.id, line_items: [{ order_item_id, quantity: 1 }] });
      expect([listed, success]).toEqual([comesBack ? [] : [variant_id], comesBack]);
    }
  });
});
