/*
 * Handles what shoppers ask for after delivery: returns, exchanges, replacements, warranty and
 * re-plating, and the value of gold that is given back. Every filing goes through file, which has
 * claimed check the pieces and then marks them as requested. Warranty takes two calls:
 * bookWarrantyPickup remembers the claim under a courier number, and fileWarranty files it by that
 * number. Re-plating uses up a payment before it is filed. Other routes only tell the app
 * beforehand which pieces and addresses qualify.
 */
import { randomInt } from 'node:crypto';

import { findVariant } from '../catalogue';
import { ok, refuse, type Call, type Routes } from '../http';
import { entry } from '../lookup';
import { forAccount, validOrders } from '../shoppers/accounts';
import { CLAIMS, REPLATING } from '../shoppers/claimReasons';
import { claimOn, NO_PICKUP, NO_WARRANTY } from '../shoppers/claims';
import { emailIn, phoneIn } from '../shoppers/contacts';
import { isMade, metalExtra, priceOf } from '../shoppers/lines';
import { sendMessage } from '../shoppers/messages';
import { findOrder, findOrderByName, splitLine } from '../shoppers/orders';
import { buyWith, unspentPayment } from '../shoppers/payments';
import { areaOf } from '../shoppers/places';
import type { Account, OrderLine } from '../shoppers/types';
import { rupees } from '../wording';

/** The statuses in which a piece can be claimed, for each kind of claim. What was re-plated can be re-plated again. */
const CLAIMABLE = {
  return: ['delivered'],
  exchange: ['delivered'],
  replacement: ['delivered'],
  warranty: ['archived'],
  replating: ['closed', 'replating completed'],
};
type Kind = keyof typeof CLAIMABLE;

const FILED = 'Your request has been placed. We will collect the piece within 4 days.';

/** Engraved pieces and customised gold don't come back. */
const isMadeForHer = (line: OrderLine) => line.jewellery_type === 'personalised' || isMade(line.jewellery_type, line.mtoConfig);

/** The pieces in a claim, or the reason why they can't be claimed. */
function claimed(account: Account, kind: Kind, orderId: unknown, itemIds: unknown[]): OrderLine[] | string {
  // The checks run from the general to the particular, and the first that fails gives the message.
  // A text as the result means refusal, so callers test for a string before they use the lines.
  const order = findOrder(account, orderId);
  if (!order) return 'We couldn’t find this order';
  // Ids are compared as numbers, so 17 and "17" both match. A missing id becomes NaN and matches
  // nothing, and ids from elsewhere are dropped without a message.
  const lines = order.lines.filter((line) => itemIds.map(Number).includes(line.order_item_id));
  if (!lines.length) return 'Please choose a piece of this order';
  const isClaimable = ({ item_status }: OrderLine) => CLAIMABLE[kind].includes(item_status);
  // An earlier claim blocks a new one unless the status allows it again. A piece at "replating
  // completed" can be re-plated once more, whereas one at "return requested" stops the whole
  // claim, even if the other pieces are fine.
  if (lines.some((line) => claimOn(line) && !isClaimable(line))) return 'There is a request for this piece already';
  if (kind === 'warranty' && order.tags.includes(NO_WARRANTY)) return 'This order has no warranty';
  // The test for delivered picks out return, exchange and replacement. Warranty and re-plating
  // stay open to engraved and customised pieces, as those are handed back to the shopper.
  if (CLAIMABLE[kind].includes('delivered') && lines.some(isMadeForHer)) return 'A piece that was made for you can’t be returned';
  // There is at least one line by now, so every can't pass on an empty list. One piece in the
  // wrong status refuses them all.
  return lines.every(isClaimable) ? lines : `This piece is not eligible for ${kind}`;
}

type SentLine = {
  order_item_id?: unknown;
  quantity?: unknown;
  reason?: unknown;
  issueText?: unknown;
  images?: unknown;
  selectedImages?: unknown;
} | null;

/**
 * An entry can still be null, which is why its readers use optional chaining.
 */
const sentLines = (lines: unknown): SentLine[] => (Array.isArray(lines) ? lines : []);
const itemIdsOf = (lines: unknown) => sentLines(lines).map((line) => line?.order_item_id);

function reasonOf(line?: SentLine) {
  // Photos and reason can each come under either of two names. Only the number of photos is kept,
  // not the photos.
  const photos = line?.images ?? line?.selectedImages;
  return { reason: String(line?.reason ?? line?.issueText ?? ''), photos: Array.isArray(photos) ? photos.length : 0 };
}

/**
 * The ids normally come from the sent lines. Re-plating passes its own, because its request lists
 * them in a separate field.
 */
function file(account: Account, kind: Kind, orderId: unknown, sent: unknown, itemIds = itemIdsOf(sent)) {
  // All pieces are checked before the first one is changed, so a refused claim leaves the order as
  // it was.
  const lines = claimed(account, kind, orderId, itemIds);
  if (typeof lines === 'string') return refuse(lines);
  for (const line of lines) {
    const sentLine = sentLines(sent).find((one) => Number(one?.order_item_id) === line.order_item_id);
    // The status and the claim go onto what splitLine returns, not onto the line itself. The loop
    // runs over the filtered copy from claimed, so changes to the order's own list of lines don't
    // upset it.
    const pieces = splitLine(findOrder(account, orderId)!, line, Number(sentLine?.quantity));
    Object.assign(pieces, { item_status: `${kind} requested`, claim: reasonOf(sentLine) });
  }
  return ok(null, FILED);
}

/**
 * The app says replace where CLAIMABLE and the statuses say replacement.
 */
const EXCHANGES: Record<string, Kind> = { exchange: 'exchange', replace: 'replacement' };

const NOT_COLLECTED = 'We can’t collect from this pincode yet';

function isCollectedFrom({ zipcode, zip }: { zipcode?: string; zip?: string }) {
  // Addresses come in two shapes. With || an empty zipcode falls through to zip as well, which ??
  // would not do.
  const pincode = zipcode || zip;
  // Being within a delivery area is not enough, because NO_PICKUP is a pincode from which nothing
  // is collected.
  return pincode !== NO_PICKUP && !!areaOf(pincode);
}

function pickup(account: Account, { body }: Call) {
  const order = findOrder(account, body.id);
  // An address typed for this pickup goes before the one the order was sent to. The order must
  // exist in either case.
  const address = body.custom_address ?? order?.shipping_address;
  if (!order || !address) return refuse('We couldn’t find this order');
  return isCollectedFrom(address) ? ok() : refuse(NOT_COLLECTED);
}

/** Couriers that were booked for warranty claims which are not filed yet. */
const pickups = new Map<string, { account: Account; orderId: unknown; sent: unknown }>();

function bookWarrantyPickup(account: Account, { body }: Call) {
  // Checked before a number is handed out, and once more by file, as the status can change between
  // the two calls.
  const lines = claimed(account, 'warranty', body.id, itemIdsOf(body.line_items));
  if (typeof lines === 'string') return refuse(lines);
  // The upper limit of randomInt is excluded, so the number has exactly 12 digits. It is kept as
  // text because it serves as the key of the map.
  const awb = String(randomInt(1e11, 1e12));
  pickups.set(awb, { account, orderId: body.id, sent: body.line_items });
  return ok({ awb, shiprocket_id: String(randomInt(1e8, 1e9)) });
}

function fileWarranty(account: Account, { body }: Call) {
  const booked = pickups.get(String(body.awb));
  // The claim belongs to the account that booked it, and an unknown number fails the same
  // comparison. What gets filed is the order and lines stored at booking, not those in this
  // request.
  return booked?.account === account ? file(account, 'warranty', booked.orderId, booked.sent) : refuse('No pickup is booked for this claim');
}

function fileReplating(account: Account, { body }: Call) {
  const itemIds = Array.isArray(body.order_item_ids) ? body.order_item_ids : [];
  // Checked ahead of the payment, so that a piece which can't be re-plated doesn't use it up.
  const lines = claimed(account, 'replating', body.order_id, itemIds);
  if (typeof lines === 'string') return refuse(lines);
  const payment = unspentPayment(account, 'replating');
  if (!payment || payment.amount < REPLATING.price) return refuse('We haven’t received the payment for re-plating');
  // The payment is spent just before filing, with no await in between that could let another
  // request change the order. For the pieces 41 and 42 the text reads "replating 41,42".
  buyWith(account, payment.id, 'replating', `replating ${itemIds}`);
  return file(account, 'replating', body.order_id, body.data?.line_items, itemIds);
}

/**
 * Values in the query are text, hence the conversion before the strict comparison. An unknown
 * order or piece gives undefined, which both callers handle.
 */
const findLine = (account: Account, { query }: Call) =>
  findOrder(account, query.order_id)?.lines.find(({ order_item_id }) => order_item_id === Number(query.order_item_id));

/** The value of a piece's gold: most of today's price in its metal, a little less if it is paid out than in exchange for new jewellery. */
function goldValue(line: OrderLine) {
  const found = findVariant(line.variant_id);
  // Uses today's price, with the extra for the metal that was chosen. If the variant is no longer
  // found, the price paid stands in.
  const today = found ? priceOf(found.variant) + metalExtra(found.product, line.mtoConfig).additional_price : line.price;
  // For a piece that costs 10,000 today, gold is 7,800 and stones are 700, so it is worth 8,500 in
  // exchange. Paid out it brings 95% of the gold, 7,410, and nothing for the stones.
  const [gold, stones] = [Math.round(today * 0.78), Math.round(today * 0.07)];
  const inMoney = Math.round(gold * 0.95);
  const row = (name: string, amount: number, sold: number, isBold = false) => ({ values: [name, rupees(amount), rupees(sold)], isBold });
  return {
    exchange_amount: rupees(gold + stones),
    buy_back_amount: rupees(inMoney),
    table_data: [row('Gold', gold, inMoney), row('Stones', stones, 0), row('Total', gold + stones, inMoney, true)],
  };
}

/** The pieces that can't be claimed, by the kind of claim. Solid gold has no plating. */
const refused: Record<string, (line: OrderLine) => boolean> = { return: isMadeForHer, replating: (line) => line.jewellery_type === 'gold' };

export const claimRoutes: Routes = {
  'GET v2/returnTypes': () => ok(CLAIMS),
  'GET v2/features/replating/replatingActive': () => ok(REPLATING),
  'GET v2/features/warranty/warrantyCount': () => ok(1),
  'GET apps/orders/returnBlacklist': forAccount((account, { query }) => {
    const lines = findOrder(account, query.id)?.lines ?? [];
    // Where there is no rule for the req_type, the optional call gives undefined and no piece is
    // listed.
    return ok(lines.filter((line) => entry(refused, query.req_type)?.(line)).map(({ variant_id }) => variant_id));
  }),
  'GET apps/orders/warrantyBlacklist': forAccount((account, { query }) => {
    const order = findOrder(account, query.order_id);
    const hasNoWarranty = !!order?.tags.includes(NO_WARRANTY);
    // The tag is on the order, so either all its pieces are listed or none. The field is called
    // product_ids but holds variant ids.
    return ok({ is_order_blacklisted: hasNoWarranty, product_ids: hasNoWarranty ? order!.lines.map(({ variant_id }) => variant_id) : [] });
  }),
  // An answer with data means that the shop doesn't take the piece back.
  'GET apps/orders/isExchangeAndBuybackEligible': forAccount((account, call) => {
    const line = findLine(account, call);
    const sellable = line?.jewellery_type === 'gold' && ['delivered', 'archived', 'closed'].includes(line.item_status);
    return ok(sellable ? null : { reason: 'Only delivered gold jewellery can be exchanged or sold' });
  }),
  'GET apps/orders/getExchangeAndBuybackDetails': forAccount((account, call) => {
    const line = findLine(account, call);
    return line?.jewellery_type === 'gold' ? ok(goldValue(line)) : refuse('Only gold jewellery can be exchanged or sold');
  }),

  'POST v2/features/orderFeatures/pickupAvailability': forAccount(pickup),
  'POST apps/features/warranty/checkPickupAvailability': forAccount(pickup),
  'POST admin/firebaseUpdates/initiateReturn': forAccount((account, { body }) =>
    body.custom_address && !isCollectedFrom(body.custom_address) ? refuse(NOT_COLLECTED) : file(account, 'return', body.id, body.line_items),
  ),
  'POST v2/features/orderFeatures/initiate': forAccount((account, { body }) => {
    const kind = EXCHANGES[body.req_type];
    return kind ? file(account, kind, body.id, body.line_items) : refuse('Exchange or replacement?');
  }),
  'POST v2/features/replating/newTempReplating': forAccount(fileReplating),
  'POST apps/features/warranty/initiateWarranty': forAccount(bookWarrantyPickup),
  'POST apps/features/warranty/newWarranty': forAccount(fileWarranty),
  'POST apps/features/warranty/registerWarranty': forAccount((account, { body }) => {
    // Drops everything before the first digit and any leading zeros, so "#ZX00123" and "123" both
    // become ZX123.
    const order = findOrderByName(account, `ZX${String(body.order_name).replace(/^\D*0*/, '')}`);
    return order && validOrders(account).includes(order) ? ok(null, 'Your warranty is registered') : refuse('We couldn’t find this order');
  }),

  'POST apps/features/issues/createUserIssue': ({ body }) => {
    // Works without an account, so the message must contain a phone number or an email address
    // that can be recognised.
    if (!body.issue || !(phoneIn(body.phone) || emailIn(body.email))) return refuse('Please describe the issue and tell us how to reach you');
    sendMessage('support', `${body.name}: ${body.issue}`);
    return ok(null, 'Thank you. We will get back to you within a day.');
  },
};
