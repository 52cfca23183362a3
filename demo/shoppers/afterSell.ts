import { productMini, products, stockOf, type Product } from '../catalogue';

/** Four small silver pieces. They have only one size, so one tap is enough to buy them. */
const OFFERED = products
  .filter(({ jewelleryType, variants }) => jewelleryType === 'silver' && variants.length === 1 && stockOf(variants[0].id) > 10)
  .filter((product, place, all) => all.findIndex(({ productType }) => productType === product.productType) === place)
  .slice(0, 4);

/** A piece's price in the offer after an order. Undefined if it isn't part of the offer. */
export const afterSellPrice = (product: Product): number | undefined =>
  OFFERED.includes(product) ? Math.floor(Number(product.variants[0].compare_at_price) * 0.3) : undefined;

export const afterSellOffer = (origin: string) => ({
  title: 'A little something to go with it',
  description: 'Yours at 70% off until the clock runs out',
  timeout: 5,
  scratch_card_title: 'A thank-you from us',
  scratch_card_subtitle: 'Scratch to see what it is',
  scratch_card_scratched_title: 'It’s yours!',
  scratch_card_scratched_subtitle: 'But only for a few minutes',
  scratch_card_description: 'Four favourites at <b> 70% off </b>',
  products: OFFERED.map((product) => ({ ...productMini(product, origin), price: afterSellPrice(product), app_price: null })),
});
