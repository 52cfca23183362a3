/*
 * Checks which rows a bill gets, their order and the exact text of their amounts.
 */
import { billRows, type Bill } from './billRows';

/**
 * Leaves out `kind`, so colours and the look of free shipping aren't covered.
 */
const lines = (bill: Bill, hasMemberDiscount = false) => billRows(bill, hasMemberDiscount).map(({ title, value }) => `${title}: ${value}`);

// Two amounts above zero give no row here: the 80 because the shop has no member discount, and the
// gift card's 0.5 because it is cut to 0.
test('a plain bill has no rows for what it does not use', () => {
  expect(lines({ mrp: 1999, discountMrp: 0, zennoClubDiscount: 80, usedWalletAmount: 0, giftCardAmount: 0.5, shipping: 0 })).toEqual([
    'Total MRP: ₹1,999',
    'Shipping Charges: ₹0',
  ]);
});

// Discounts of -4500 and -250 lose their sign before the "- " is added, and 50.9 for gift wraps is
// cut to 50, not rounded.
test('a full bill has a row for every amount, whatever its sign', () => {
  const bill = { mrp: 111997, discountMrp: -4500, zennoClubDiscount: 0, usedPromoBalance: 120, giftCardAmount: 200, usedWalletAmount: 1300.4 };
  expect(lines({ ...bill, discounts: -250, discount_code: 'SAVE10', giftTotal: 50.9, membershipTotal: 50, shipping: 1500 }, true)).toEqual([
    'Total MRP: ₹1,11,997',
    'Discount on MRP: - ₹4,500',
    'Ostra Club Discount: ---',
    'RUVO Coins: -120.00',
    'Gift Cards: - ₹200',
    'RUVO Cash: - ₹1,300.40',
    'Coupon applied (SAVE10): - ₹250',
    'Gift Wraps: ₹50',
    'Membership Amount: ₹50',
    'Shipping Charges: ₹1500.00',
  ]);
});
