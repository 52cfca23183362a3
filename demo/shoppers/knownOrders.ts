/*
 * Fills an account with sample orders by sending made-up checkout data through placeOrder and then
 * moving each order on to the wanted status. The account must have its addresses first, because
 * the first one becomes both the shipping and the billing address. Placing an order can draw on
 * the shop's shared stock, so pieces are picked by what is in stock.
 */
import { products, returnStock, stockOf, type JewelleryType, type Product } from '../catalogue';
import { NO_WARRANTY } from './claims';
import { isMade, priceOf } from './lines';
import { endUndelivered, placeOrder } from './orders';
import { startPayment } from './payments';
import { advance, applyStep } from './progress';
import type { Account, Personalisation } from './types';

const MINUTE = 60 * 1000;
const DAY = 24 * 60 * MINUTE;

/** Pieces of different types that are in stock, so that orders of them can be placed. */
function inStock(kind: JewelleryType, least = 1): Product[] {
  // Only the first variant counts, as that is the one checkoutOf orders.
  const pieces = products.filter((product) => product.jewelleryType === kind && stockOf(product.variants[0].id) >= least);
  // Keeps a piece only if it is the first of its productType, so two rings and a chain become one
  // ring and the chain.
  return pieces.filter((piece, index) => pieces.findIndex(({ productType }) => productType === piece.productType) === index);
}

/**
 * The fields of line are copied into each order line, while flags go to the top level of the
 * checkout data. The quantity applies to each line alike.
 */
type Details = { quantity?: number; line?: Personalisation; flags?: Record<string, true>; isUnpaid?: boolean; tag?: string };

/** The order's data as the app's checkout sends it. */
function checkoutOf(account: Account, pieces: Product[], { quantity = 1, line, flags }: Details = {}) {
  const lines = pieces.map(({ id, title, variants: [variant] }) => ({
    product_id: id,
    title,
    variant_id: variant.id,
    sku: variant.sku,
    price: priceOf(variant),
    quantity,
    ...line,
  }));
  // The line price is for a single piece, so the quantity is multiplied in here: one piece at 500
  // with quantity 3 gives 1500.
  const total = lines.reduce((sum, { price }) => sum + price * quantity, 0);
  // With a compare_at_price of 800 in that example, mrp is 2400, and the discount fields, being
  // total minus mrp, hold -900.
  const mrp = pieces.reduce((sum, { variants }) => sum + variants[0].compare_at_price * quantity, 0);
  const items = lines.length * quantity;
  return {
    total,
    data: {
      ...flags,
      line_items: lines,
      items: lines.map(({ product_id, title, price }) => ({ id: product_id, title, price })),
      shipping_address: account.addresses[0],
      billing_address: account.addresses[0],
      checkoutFinalAmount: total.toFixed(1),
      giftCardAmount: '0.0',
      user_values: {
        items,
        total_mrp: mrp,
        discount_on_mrp: total - mrp,
        zenno_club_discount: 0,
        used_promo_balance: 0,
        used_wallet_amount: 0,
        coupon_discount: 0,
        shipping: 0,
        total_amount: total,
        bill_data: { items, mrp, discountMrp: total - mrp, zennoClubDiscount: 0, shipping: 0, normalPrice: total, totalAmount: total },
      },
    },
  };
}

/** Places an order in the past and gives it its present status. */
function orderedBefore(account: Account, ago: number, pieces: Product[], status: string, details: Details = {}) {
  const then = Date.now() - ago;
  const { total, data } = checkoutOf(account, pieces, details);
  const order = placeOrder(account, data, details.isUnpaid ? 0 : total, then);
  // A string in place of an order means that none was placed, so this sample is left out and the
  // rest still follow.
  if (typeof order === 'string') return;
  if (details.tag) order.tags.push(details.tag);
  // Leaves here, so the restocking and the advance below don't run for these two statuses.
  if (status === 'cancelled' || status === 'RTO') return endUndelivered(account, order, status, then);
  // Put back into the stock, which has been refilled since.
  order.lines.forEach((line) => isMade(line.jewellery_type, line.mtoConfig) || returnStock(line.variant_id, line.quantity));
  // A returned order has to be delivered first; applyStep then makes the return on top of that.
  advance(order, status === 'returned' ? 'delivered' : status, then + 4 * DAY);
  if (status === 'returned') applyStep(account, order, status);
}

/** One order of every kind, the oldest first. */
export function giveOrders(account: Account) {
  // Both lists are taken once, before any order is placed, so the positions used below keep
  // meaning the same pieces.
  const [silver, gold] = [inStock('silver'), inStock('gold')];
  // Wraps round when there are fewer types than the position asks for: with four silver types,
  // piece(5) is the one at index 1. The result is a list of one, or an empty list if there is no
  // silver.
  const piece = (at: number) => silver.slice(at % silver.length).slice(0, 1);
  const engraved: Details = { line: { properties: { Text: 'Asha' }, color: 'Silver' }, flags: { isPersonalised: true } };
  const made: Details = { line: { mtoConfig: { metal: '14kt', color: 'yellow', size: '12' } }, flags: { isMtoOrder: true } };

  orderedBefore(account, 240 * DAY, piece(0), 'closed');
  orderedBefore(account, 150 * DAY, piece(1), 'cancelled');
  orderedBefore(account, 100 * DAY, piece(5), 'RTO', { isUnpaid: true });
  orderedBefore(account, 90 * DAY, piece(4), 'archived', { tag: NO_WARRANTY });
  orderedBefore(account, 60 * DAY, piece(2), 'archived');
  orderedBefore(account, 28 * DAY, piece(0), 'delivered', { tag: 'POS_Order' });
  orderedBefore(account, 26 * DAY, piece(1), 'returned');
  orderedBefore(account, 24 * DAY, silver.slice(2, 5), 'delivered', { flags: { isByobOrder: true } });
  // Asks for the stock anew with a minimum of 3, because the silver list only promises one of each
  // piece.
  orderedBefore(account, 22 * DAY, inStock('silver', 3).slice(0, 1), 'delivered', { quantity: 3 });
  orderedBefore(account, 20 * DAY, gold.slice(0, 1), 'delivered');
  orderedBefore(account, 12 * DAY, silver.slice(3, 5), 'delivered');
  orderedBefore(account, 5 * DAY, gold.slice(0, 1), 'received', made);
  orderedBefore(account, DAY, piece(5), 'in transit');
  orderedBefore(account, DAY / 4, piece(2), 'received', { isUnpaid: true });
  orderedBefore(account, 61 * MINUTE, inStock('personalised').slice(0, 1), 'received', engraved);
  orderedBefore(account, 10 * MINUTE, piece(1), 'received');

  // This checkout goes to startPayment instead of placeOrder, with the same data that an order
  // would have.
  const { total, data } = checkoutOf(account, piece(3));
  startPayment(account, 'order', total, data, 'Razorpay');
}

/** Adds `count` delivered orders that are older than all others. */
export function giveLongHistory(account: Account, count: number) {
  // Unlike inStock, this keeps several pieces of the same type, which gives a long history more
  // variety.
  const pieces = products.filter((product) => product.jewelleryType === 'silver' && stockOf(product.variants[0].id) > 0);
  // Starts at 250 days, beyond the 240 of the oldest order in giveOrders, and goes back one day
  // each time: a count of 3 gives 250, 251 and 252 days.
  for (let at = 0; at < count; at++) orderedBefore(account, (250 + at) * DAY, [pieces[at % pieces.length]], 'closed');
  // The loop adds ever older orders, so the whole list is sorted in place to put the newest first.
  account.orders.sort((a, b) => b.created_at - a.created_at);
}
