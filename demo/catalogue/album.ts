import { BOX } from './pictures/scenes';
import { products } from './products';
import { fileOf, SIDES } from './studio/archive';
import type { Order } from './studio/photographer';
import type { View } from './studio/poses';

const orderOf = (look: Order['look'], view: View): [file: string, order: Order] => [fileOf(look, view), { look, view, side: SIDES[view] }];

/** The photos that are taken ahead, by file name. Pieces that look the same share theirs. */
export const ALBUM = new Map([
  ...products.flatMap(({ look }) => [orderOf(look, 'front'), orderOf(look, 'side'), orderOf(look, 'detail')]),
  orderOf(BOX, 'front'),
]);
