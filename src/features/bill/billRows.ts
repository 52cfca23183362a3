import type { BillData } from '@/records/purchase';
import { formatIndianCurrency, rupees } from '@/utils/format';

/** The cart's bill, or the parts of it that are known of a placed order. */
export type Bill = Partial<BillData>;

export type BillRow = { title: string; value: string; kind?: 'discount' | 'coins' | 'freeShipping' };

const size = (amount: unknown) => Math.abs(Number(amount) || 0);
const whole = (amount: unknown) => Math.trunc(Number(amount) || 0);

const discount = (title: string, amount: unknown): BillRow => ({ title, value: `- ${rupees(size(amount))}`, kind: 'discount' });

/** The rows above the total. `hasMemberDiscount` tells whether the shop gives members a discount: only then is there a row for it. */
export function billRows(bill: Bill, hasMemberDiscount: boolean): BillRow[] {
  const shipping = Number(bill.shipping) || 0;
  const members = discount('Ostra Club Discount', bill.zennoClubDiscount);
  const rows: (BillRow | false)[] = [
    { title: 'Total MRP', value: rupees(size(bill.mrp)) },
    size(bill.discountMrp) > 0 && discount('Discount on MRP', bill.discountMrp),
    hasMemberDiscount && (size(bill.zennoClubDiscount) > 0 ? members : { ...members, value: '---' }),
    size(bill.usedPromoBalance) > 0 && { title: 'RUVO Coins', value: `-${formatIndianCurrency(size(bill.usedPromoBalance))}`, kind: 'coins' },
    whole(bill.giftCardAmount) > 0 && discount('Gift Cards', bill.giftCardAmount),
    size(bill.usedWalletAmount) > 0 && { title: 'RUVO Cash', value: `- ₹${formatIndianCurrency(size(bill.usedWalletAmount))}`, kind: 'discount' },
    size(bill.discounts) > 0 && discount(`Coupon applied ${bill.discount_code ? `(${bill.discount_code})` : ''}`, bill.discounts),
    size(bill.giftTotal) > 0 && { title: 'Gift Wraps', value: rupees(whole(bill.giftTotal)) },
    size(bill.membershipTotal) > 0 && { title: 'Membership Amount', value: rupees(whole(bill.membershipTotal)) },
    { title: 'Shipping Charges', ...(shipping ? { value: `₹${shipping.toFixed(2)}` } : { value: '₹0', kind: 'freeShipping' }) },
  ];
  return rows.filter((row) => row !== false);
}

/** How much is saved compared with the MRP, in whole rupees. */
export const savingsOf = (bill: Bill | null | undefined): number => Math.trunc(size(bill?.discountMrp) + size(bill?.zennoClubDiscount));
