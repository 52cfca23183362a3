import { findByHandle, findVariant, type Product } from '../catalogue';
import { collection } from '../catalogue/collections';
import { allAccounts, validOrders } from './accounts';
import type { PricedLine } from './lines';
import type { Account, Order } from './types';

// The pieces that the cart treats in a way of their own. `docs/demo.md` names them.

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

/** It comes with the first order of a shopper who signed up with a referral code, and once for each of her own friends who has kept a piece. */
export function getsReferralGift(account?: Account): boolean {
  if (!account) return false;
  const orders = validOrders(account);
  if (account.wasInvited && !orders.length) return true;
  const earned = allAccounts().filter((friend) => friend.invitedBy === account && friend.orders.some(isKeptForGood)).length;
  const afterWelcome = account.wasInvited ? orders.slice(0, -1) : orders;
  return earned > afterWelcome.filter(heldGift).length;
}

/** The app sends the referral gift as an order's last line. It is free for whom it is meant. */
export const withReferralGift = (lines: PricedLine[], account: Account): PricedLine[] =>
  lines.map((line, at) => {
    const isGift = at > 0 && at === lines.length - 1 && line.product === REFERRAL_GIFT && line.quantity === 1;
    return isGift && getsReferralGift(account) ? { ...line, price: 0 } : line;
  });

/** Sold only beside another piece. */
export const ADD_ONS = collection('nose-pins').products.filter(({ handle }) => handle.includes('phool'));

/** This chain is sold only with a pendant. */
export const SKU_PAIRS = [{ parent: 'PD', child: piece('golden-sangam-layered-chain').variants[0].sku }];

const variantIds = (handle: string) => piece(handle).variants.map(({ id }) => id);

export const EXCLUDED = {
  fromCoins: variantIds('silver-banyan-pendant-with-chain'),
  fromGiftWrap: variantIds('silver-lucky-leaf-bracelet'),
  fromAbroad: variantIds('silver-tulsi-mangalsutra'),
};

/** Those of the asked variants that are on the list. */
export const excludedOf = (list: string[], asked: unknown): string[] =>
  (Array.isArray(asked) ? asked : []).flatMap((id) => findVariant(id)?.variant.id ?? []).filter((id) => list.includes(id));

/** What coins pay of silver, in percent. The app reckons with it where it isn't told another share. */
export const COIN_PERCENT = 20;

/** How much of a piece's price may be paid with coins, in percent. */
export const coinPercentOf = ({ jewelleryType }: Product): number => ({ silver: COIN_PERCENT, personalised: 10, gold: 5 })[jewelleryType];

export const takesWallet = ({ variants: [{ id }] }: Product) => !EXCLUDED.fromCoins.includes(id);

const EARRINGS_COUPON = { name: 'EARRINGS15', value_type: 'percentage', value: 15 };

/** The bar that tells how far the cart's earrings are from their coupon. The app promotes the second of the coupons. */
export const SHOP_MORE = {
  collection_id: collection('earrings').id,
  activation_range: [500, 2499],
  trigger_amount: 2500,
  eligible_coupons: [{ name: 'RUVO10', value_type: 'percentage', value: 10 }, EARRINGS_COUPON],
  more_discount_amount: 375,
  dynamic_more_discount_amount: false,
};
