/*
 * Tests `getItem` with its three requests mocked: one successful run, then the refusals. Each test
 * calls `shop` first and overrides just the answer it is about.
 */
import type { ProductPageDetails } from '@/api/productPage';
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { LoyaltyApi } from '@/api/user';
import type { Id } from '@/records';
import { getItem } from './freeGift';

/**
 * The first variant belongs to product 6, so code that simply took the first one would return
 * variant 1 instead of 2.
 */
const PRODUCT: ProductPageDetails = {
  product_mini: { id: 7, price: 999, image_url: 'a.jpg' },
  variants: [
    { id: 1, product_id: 6 },
    { id: 2, product_id: 7, price: 999 },
  ],
};

function shop({ id = 7 as Id, product = PRODUCT, isInStock = true }) {
  jest.spyOn(LoyaltyApi, 'getActiveFreeGiftProduct').mockResolvedValue(answer(id));
  jest.spyOn(ProductApi, 'getNewProductDetails').mockResolvedValue(answer(product));
  jest.spyOn(ProductApi, 'checkStock').mockResolvedValue(answer(null, isInStock));
}

test('the gift is the product’s own variant, at no price', async () => {
  shop({});
  expect(await getItem(3)).toMatchObject({
    id: 7,
    quantity: 1,
    price: 0,
    is_jackpot: true,
    variant: { id: 2, price: 0 },
    images: [{ image: 'a.jpg' }],
  });
  // Stock has to be checked for the chosen variant, not for the product alone.
  expect(ProductApi.checkStock).toHaveBeenCalledWith({ id: 7, variant_id: 2, quantity: 1 });
});

// The rows follow the order of the checks in `getItem`. Two of them share a message but differ in
// cause: one product lacks `product_mini`, the other has no variants.
test.each([
  [{ id: '' }, 'Unable to fetch the reward try after sometime'],
  [{ product: { variants: PRODUCT.variants } }, 'There is some error. Please try again.'],
  [{ product: { ...PRODUCT, variants: [] } }, 'There is some error. Please try again.'],
  [{ isInStock: false }, 'out of stock'],
])('with %j the message is “%s”', async (state, message) => {
  shop(state);
  await expect(getItem(3)).rejects.toThrow(message);
});
