import { BOX } from './pictures/scenes';
import { products } from './products';
import { fileOf, SIDES } from './studio/archive';
import type { View } from './studio/poses';
import type { PhotoRequest } from './studio/renderWorker';

const requestFor = (look: PhotoRequest['look'], view: View): [file: string, request: PhotoRequest] => [
  fileOf(look, view),
  { look, view, side: SIDES[view] },
];

/** The photos that are rendered in advance and kept with the code, by file name. Pieces that look the same share them. */
export const ALBUM = new Map([
  ...products.flatMap(({ look }) => [requestFor(look, 'front'), requestFor(look, 'side'), requestFor(look, 'detail')]),
  requestFor(BOX, 'front'),
]);
