import { joined, nameOf, pincodeOf } from '@/features/addresses/addressHelpers';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { CartItem, UserAddress } from '@/records';
import type { CheckoutData } from '@/records/purchase';

/** What is in an order, as the journal keeps it to compare a later one with it. */
export type OrderContents = {
  /** The ids of the ordered variants, each as often as it was ordered. */
  variantIds: string[];
  /** Where the order goes, in one line. */
  address?: string;
};

const variantOf = ({ id, variant }: CartItem) => String(variant?.id ?? id);

export const variantsOf = ({ params }: { params: CheckoutParams }) =>
  params.data.cartItems.flatMap((line) => Array<string>(line.quantity || 1).fill(variantOf(line)));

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

export const contentsOf = (params: CheckoutParams, shipping: UserAddress): OrderContents => ({
  variantIds: variantsOf({ params }),
  address: inOneLine(shipping),
});

export const hasSomeOf = (variantIds: string[], { variantIds: others }: OrderContents) => others.some((id) => variantIds.includes(id));

/** Which pieces an earlier order doesn't contain, and how many others it does. */
function comparePieces({ cartItems }: CheckoutData, { variantIds }: OrderContents) {
  const others = [...variantIds];
  const missing = cartItems.flatMap((line) => {
    const count = Array.from({ length: line.quantity || 1 }).filter(() => {
      const at = others.indexOf(variantOf(line));
      if (at >= 0) others.splice(at, 1);
      return at < 0;
    }).length;
    return count ? [`${count > 1 ? `${count} × ` : ''}${line.title || 'another piece'}`] : [];
  });
  return { missing, others: others.length };
}

/** How an earlier order differs from what the shopper wants now. Empty if it is the same order. */
export function differencesOf(earlier: OrderContents, { data }: CheckoutParams, shipping: UserAddress): string {
  const { missing, others } = comparePieces(data, earlier);
  // A guest's form may still be empty.
  const hasOtherAddress = !!earlier.address && !!shipping.address1 && earlier.address !== inOneLine(shipping);
  return joined(
    [
      missing.length ? `Not ordered: ${missing.join(', ')}.` : '',
      others ? `It also has ${others > 1 ? `${others} other pieces` : 'another piece'}.` : '',
      hasOtherAddress ? `It goes to ${earlier.address}.` : '',
    ],
    '\n',
  );
}
