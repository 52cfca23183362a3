/*
 * Puts one cart through the app's discount calculation and through the shop's own for each coupon,
 * so that a change to one side alone shows up here.
 */
import { calculateDisount } from '../../src/features/cart/discount';
import { findByHandle } from '../catalogue';
import { productInfo } from '../catalogue/details';
import { COUPONS, couponTerms, discountOf } from './coupons';
import { priced, subtotalOf } from './lines';

const pieces = ['silver-crescent-studs', 'silver-forever-ring', 'mira-lab-diamond-ring-in-14kt-rose-gold', 'dhara-chain-in-14kt-gold'];
/**
 * Quantities run 4, 3, 2, 1, so counting units (10) differs from counting lines (4). `priced`
 * returns null if even one piece is unknown.
 */
const lines = priced(pieces.map((handle, at) => ({ variant_id: findByHandle(handle)!.variants[0].id, quantity: 4 - at })))!;

test.each(COUPONS)('the cart and the shop agree on what $name takes off', (coupon) => {
  const price_variable_data = lines.map(({ product, variant, price }) => ({
    product_id: product.id,
    variant_id: variant.id,
    price_variables: productInfo(product, price, '').price_variables,
  }));
  const cart = lines.map(({ product, variant, price, quantity }) => ({ id: product.id, quantity, variant: { ...variant, price } }));
  const billed = calculateDisount({ ...couponTerms(coupon, lines), price_variable_data }, cart, subtotalOf(lines));
  expect(billed?.discountAmount).toBe(discountOf(coupon, lines));
});
