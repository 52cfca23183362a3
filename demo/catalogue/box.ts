import { BOX } from './pictures/scenes';
import { idOf } from './seeded';
import type { Product } from './types';

const handle = 'build-your-own-box';
const id = idOf(handle);

/** The empty gift box that a shopper fills with pieces. It isn't jewellery, so no collection lists it. */
export const GIFT_BOX: Product = {
  id,
  handle,
  title: 'Build Your Own Box',
  productType: 'Gift Box',
  jewelleryType: 'silver',
  variants: [{ id: idOf(`${handle}/One Size`), product_id: id, sku: 'BX0001', title: 'One Size', price: 299, compare_at_price: 499, app_price: 0 }],
  design: handle,
  story: 'A velvet-lined keepsake box, filled with the pieces that you choose.',
  look: BOX,
  colour: 'Pink',
  metal: 'Silver',
  stone: '',
  style: 'Classic',
  gender: 'Unisex',
  occasions: [],
  weight: 80,
  millimetres: 90,
  popularity: 0,
  age: 200,
  badge: '',
  onOffer: false,
  deliveryDays: 2,
};

/** Its pictures show it with these pieces inside. */
export const SHOWN_IN_BOX = ['rose-gold-titli-studs', 'silver-chandni-halo-ring', 'rose-gold-little-heart-pendant-with-chain'];
