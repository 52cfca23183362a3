import { findByHandle, findVariant, type Product } from '../catalogue';
import { collection } from '../catalogue/collections';
import { allAccounts, validOrders } from './accounts';
import type { PricedLine } from './lines';
import type { Account, Order } from './types';

// Pieces with special rules in the cart. `docs/demo.md` lists them.

function piece(handle: string): Product {
  const product = findByHandle(handle);
  if (!product) throw new Error(`No piece is called ${handle}`);
  return product;
}

export const SHIPPING = { min_amount: 450, shipping_charges: 99, international_shipping_charges: 1500 };

export const JACKPOT_GIFT = piece('silver-chandni-halo-pendant-with-chain');
export const FREE_GIFT = piece('silver-crescent-studs');
export const REFERRAL_GIFT = piece('silver-evening-star-studs');

const isKeptForGood = ({ lines }: Order) => lines.some(({ item_status }) => ['archived', 'closed'].includes(item_status));
const heldGift = ({ order_data, lines }: Order) => order_data.referral_gift_added === true && lines.some(({ id }) => id === REFERRAL_GIFT.id);

/** The gift comes with the first order of a shopper who signed up with a referral code, and once for each friend she invited who has kept a piece. */
export function getsReferralGift(account?: Account): boolean {
  if (!account) return false;
  const orders = validOrders(account);
  if (account.wasInvited && !orders.length) return true;
  const earned = allAccounts().filter((friend) => friend.invitedBy === account && friend.orders.some(isKeptForGood)).length;
  const afterWelcome = account.wasInvited ? orders.slice(0, -1) : orders;
  return earned > afterWelcome.filter(heldGift).length;
}

/** The app sends the referral gift as an order's last line. It is free if the shopper is entitled to it. */
export const withReferralGift = (lines: PricedLine[], account: Account): PricedLine[] =>
  lines.map((line, at) => {
    const isGift = at > 0 && at === lines.length - 1 && line.product === REFERRAL_GIFT && line.quantity === 1;
    return isGift && getsReferralGift(account) ? { ...line, price: 0 } : line;
  });

/** Sold only together with another piece. */
export const ADD_ONS = collection('nose-pins').products.filter(({ handle }) => handle.includes('phool'));

/** This chain is sold only with a pendant. */
export const SKU_PAIRS = [{ parent: 'PD', child: piece('golden-sangam-layered-chain').variants[0].sku }];

const variantIds = (handle: string) => piece(handle).variants.map(({ id }) => id);

export const EXCLUDED = {
  fromCoins: variantIds('silver-banyan-pendant-with-chain'),
  fromGiftWrap: variantIds('silver-lucky-leaf-bracelet'),
  fromAbroad: variantIds('silver-tulsi-mangalsutra'),
};

/** Those of the requested variants that are in the list. */
export const excludedOf = (list: string[], variantIds: unknown): string[] =>
  (Array.isArray(variantIds) ? variantIds : []).flatMap((id) => findVariant(id)?.variant.id ?? []).filter((id) => list.includes(id));

/** How much of a silver piece's price can be paid with coins, in percent. The app uses it for all pieces without a percentage of their own. */
export const COIN_PERCENT = 20;

/** How much of a piece's price may be paid with coins, in percent. */
export const coinPercentOf = ({ jewelleryType }: Product): number => ({ silver: COIN_PERCENT, personalised: 10, gold: 5 })[jewelleryType];

export const takesWallet = ({ variants: [{ id }] }: Product) => !EXCLUDED.fromCoins.includes(id);

const EARRINGS_COUPON = { name: 'EARRINGS15', value_type: 'percentage', value: 15 };

/** The bar in the cart that shows how much is missing for the earrings' coupon. The app promotes the second of the coupons. */
export const SHOP_MORE = {
  collection_id: collection('earrings').id,
  activation_range: [500, 2499],
  trigger_amount: 2500,
  eligible_coupons: [{ name: 'RUVO10', value_type: 'percentage', value: 10 }, EARRINGS_COUPON],
  more_discount_amount: 375,
  dynamic_more_discount_amount: false,
};
