/*
 * Checks the bar's amounts at the edges of its range, the condition for promoting a coupon, and
 * the rendered text for a cart with only one line from the collection.
 */
import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { HomeStaticsData } from '@/config/homeStatics';
import { line } from '@/features/cart/testLines';
import { checkShopMoreEligibility, promotedCoupon } from './shopMore';
import { ShopMoreComp } from './ShopMoreComp';

/**
 * Between 900 and 999 lies a gap in which there is no bar. `dynamic_more_discount_amount` is left
 * out, so an invitation names the fixed 80.
 */
const settings = {
  collection_id: 7,
  activation_range: [500, 900],
  trigger_amount: 999,
  more_discount_amount: 80,
  eligible_coupons: [{ name: 'FIRST' }, { name: 'MORE10', value_type: 'percentage', value: 10 }],
};

// At 999 the discount is 10% of the subtotal, 99.9, rounded to 100.
test.each([
  [499, null],
  [500, { triggered: false, shop_more_amount: 499, discount_amount: 80, progress: 0 }],
  [899.7, { triggered: false, shop_more_amount: 99.3 }],
  [901, null],
  [999, { triggered: true, discount_amount: 100, trigger_offer_code: 'MORE10' }],
])('the bar at ₹%d', (subtotal, bar) => {
  // A null row has to match exactly, while the others compare just the fields they list.
  expect(checkShopMoreEligibility(settings, subtotal)).toEqual(bar && expect.objectContaining(bar));
});

test('nothing is promoted to a cart that lacks one of the coupons', () => {
  expect(promotedCoupon(settings, [{ name: 'MORE10' }])).toBeUndefined();
  expect(promotedCoupon(settings, [{ name: 'MORE10' }, { name: 'FIRST' }])?.name).toBe('MORE10');
});

test('only the pieces of the collection count towards its coupon', async () => {
  HomeStaticsData.update({ shop_more_coupon_data: settings });
  jest.spyOn(ProductApi, 'getProductsInCollection').mockResolvedValue(answer({ included_products: ['p-RING'] }));
  render(createElement(ShopMoreComp, { selected: [line('RING', 600), line('CHAIN', 250)], coupons: settings.eligible_coupons }));
  // 999 - 600 = 399. If the chain's 250 counted too, the text would say ₹149.
  expect(await screen.findByText(/^Shop for ₹399 more/)).toBeTruthy();
});
