import { isIndian, joined, nameOf, pincodeOf } from '@/features/addresses/addressHelpers';
import { amountOf, toOneDecimal } from '@/features/cart/lineValues';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { CartItem, UserAddress, UserProfile } from '@/records';
import type { CheckoutData } from '@/records/purchase';
import { parseItem } from '@/shopper/lines';
import { rupees } from '@/utils/format';
import { payableBill } from './orderRules';

/** What is in an order, as the journal keeps it to compare a later one with it. */
export type OrderContents = {
  /** The ids of the ordered variants, each as often as it was ordered. */
  variantIds: string[];
  /** Those pieces, each with the names and the photo on it, and as it was made to order. Entries of earlier versions have only the ids. */
  pieces?: string[];
  /** Where the order goes, in one line. */
  address?: string;
  /** What is left to pay. */
  total?: number;
  /** What the order takes from her coins, her RUVO Cash and gift cards. */
  balances?: Balances;
};

type Balances = { coins: number; cash: number; giftCards: number };

const variantOf = ({ id, variant }: CartItem) => String(variant?.id ?? id);

const eachOf = ({ cartItems }: CheckoutData, name: (line: CartItem) => string) =>
  cartItems.flatMap((line) => Array<string>(line.quantity || 1).fill(name(line)));

export const variantsOf = ({ params }: { params: CheckoutParams }) => eachOf(params.data, variantOf);

function namesOn(line: CartItem) {
  const { px_text1, px_text2, px_text3, px_text4 } = parseItem(line);
  return [px_text1, px_text2, px_text3, px_text4];
}

/** An empty text equals a missing one. */
function pieceOf(line: CartItem): string {
  const { size, metal, color } = line.mtoConfig ?? {};
  return [variantOf(line), ...namesOn(line), parseItem(line).photo_booth_url, size, metal, color].map((text) => text ?? '').join('\n');
}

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

const totalOf = ({ data }: CheckoutParams, shipping: UserAddress) => payableBill(data, !isIndian(shipping)).totalAmount;

const balancesOf = ({ data: { billData } }: CheckoutParams): Balances => ({
  coins: amountOf(billData.usedPromoBalance),
  cash: amountOf(billData.usedWalletAmount),
  giftCards: amountOf(billData.giftCardAmount),
});

export const contentsOf = (params: CheckoutParams, shipping: UserAddress): OrderContents => ({
  variantIds: variantsOf({ params }),
  pieces: eachOf(params.data, pieceOf),
  address: inOneLine(shipping),
  total: totalOf(params, shipping),
  balances: balancesOf(params),
});

export const hasSomeOf = (variantIds: string[], { variantIds: others }: OrderContents) => others.some((id) => variantIds.includes(id));
export const hasAllOf = (variantIds: string[], { variantIds: others }: OrderContents) => others.every((id) => variantIds.includes(id));

/**
 * Whether two orders together need more coins or RUVO Cash than she has. What a placed one has taken is no longer in her balances. Two orders
 * with gift cards always do, as it isn't known which cards were used.
 */
export function needTooMuch({ balances: earlier }: OrderContents, params: CheckoutParams, profile: UserProfile | null, isPlaced: boolean): boolean {
  if (!earlier) return false;
  const now = balancesOf(params);
  const isShort = (before: number, next: number, balance: unknown) =>
    before > 0 && next > 0 && toOneDecimal(isPlaced ? next : before + next) > amountOf(balance);
  return (
    isShort(earlier.coins, now.coins, profile?.promotional_wallet_balance) ||
    isShort(earlier.cash, now.cash, profile?.primary_wallet_balance) ||
    (earlier.giftCards > 0 && now.giftCards > 0)
  );
}

/** Which pieces an earlier order doesn't contain, and how many others it does. */
function comparePieces({ cartItems }: CheckoutData, { variantIds, pieces }: OrderContents) {
  const others = [...(pieces ?? variantIds)];
  const nameInOrder = pieces ? pieceOf : variantOf;
  const missing = cartItems.flatMap((line) => {
    const count = Array.from({ length: line.quantity || 1 }).filter(() => {
      const at = others.indexOf(nameInOrder(line));
      if (at >= 0) others.splice(at, 1);
      return at < 0;
    }).length;
    const names = joined(namesOn(line));
    return count ? [`${count > 1 ? `${count} × ` : ''}${line.title || 'another piece'}${names && ` “${names}”`}`] : [];
  });
  return { missing, others: others.length };
}

/** How an earlier order differs from what the shopper wants now. Empty if it is the same order. */
export function differencesOf(earlier: OrderContents, params: CheckoutParams, shipping: UserAddress): string {
  const { missing, others } = comparePieces(params.data, earlier);
  // A guest's form may still be empty.
  const hasOtherAddress = !!earlier.address && !!shipping.address1 && earlier.address !== inOneLine(shipping);
  return joined(
    [
      missing.length ? `Not ordered: ${missing.join(', ')}.` : '',
      others ? `It also has ${others > 1 ? `${others} other pieces` : 'another piece'}.` : '',
      hasOtherAddress ? `It goes to ${earlier.address}.` : '',
      earlier.total !== undefined && earlier.total !== totalOf(params, shipping) ? `It costs ${rupees(earlier.total)}.` : '',
    ],
    '\n',
  );
}
