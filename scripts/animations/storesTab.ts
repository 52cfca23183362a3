/*
 * Draws a shop and a map pin, each in grey and in pink, and builds the Lottie document that moves
 * between them. The caller passes one image entry for each picture, and `storesTab` refers to them
 * as `image_0` to `image_3`, by their order. The grey pair stands until frame 60. Then the pink
 * shop unfolds in two halves, and the pink pin falls to where the grey one stood.
 */
import type { Picture } from '../../src/icons/picture';
import { circle, line, solid } from '../../src/icons/shapes';
import { document, keys, picture, scene, windowed, type Ease } from './lottie';

/** A shop folds up out of its roof and its floor, and a map pin drops in front of it. */

const awning = 'M150 60H745L840 262H55Z';
/**
 * Four half circles of radius 98 side by side: 55 + 4 × 196 = 839, which meets the awning's right
 * corner at 840.
 */
const scallops = 'M55 262a98 98 0 0 0 196 0 98 98 0 0 0 196 0 98 98 0 0 0 196 0 98 98 0 0 0 196 0';
const walls = 'M118 372V650a46 46 0 0 0 46 46H720a46 46 0 0 0 46-46V372';

const pinShape = 'M169.5 436C70 330 22 250 22 170a147.5 147.5 0 0 1 295 0C317 250 269 330 169.5 436Z';

/**
 * The fills come first, so that the strokes lie over their edges. Scallops and walls are open
 * paths, which `Z` closes for the fill only.
 */
const shop = (colour: string, inside: string): Picture => ({
  width: 895,
  height: 753,
  body: solid(`${walls}Z`, inside) + solid(`${scallops}Z`, inside) + line(awning, 66, colour) + line(scallops, 66, colour) + line(walls, 66, colour),
});
/**
 * The white outline is drawn first, and the fill then covers its inner half. The 22 left outside
 * reach from x 0 to 339, the whole width, and set the pin off from the shop.
 */
const pin = (colour: string): Picture => ({
  width: 339,
  height: 460,
  body: line(pinShape, 44, 'white') + solid(`${pinShape}${circle([169.5, 170], 58)}`, colour) + solid(circle([169.5, 170], 58), 'white'),
});

/**
 * The order counts: `pinAtRest` must come out as `image_0` and `shop` as `image_3`, so `png` needs
 * its keys in this order too.
 */
export const pictures = {
  pinAtRest: pin('#666666'),
  shopAtRest: shop('#666666', 'white'),
  pin: pin('#FF3F6C'),
  shop: shop('#FF3F6C', '#FFD9E1'),
};

const grow: Ease = [0.333, 0, 0.667, 1];
/**
 * Both halves of the shop share these keys, so that they grow in step.
 */
const unfold = keys([61, [0, 0, 100], grow], [83, [100, 100, 100]]);

/**
 * Position minus anchor is the same for the grey shop and both pink halves: 529.912 − 447.258 =
 * 531.912 − 449.258 = 82.654 across, and 130.655 down. So the unfolded shop lies exactly over the
 * resting one. The halves scale about anchors near the roof and the floor, and their windows meet
 * at y 389.346. Change these numbers together.
 */
export const storesTab = (png: Record<keyof typeof pictures, object>) => ({
  ...document(
    { name: 'store locator', size: [1080, 1080], to: 180, version: '5.12.2' },
    [scene('comp_0', [1080, 1080], { name: 'Store Locator 1080', to: 3007, position: [540, 540, 0], anchor: [540, 540, 0] })],
    [
      ...Object.values(png).map((image, index) => ({ id: `image_${index}`, ...image })),
      {
        id: 'comp_0',
        nm: 'Store Locator 1080',
        fr: 60,
        layers: [
          picture('image_0', { name: 'Layer 2', to: 60, position: [798.398, 782.179, 0], anchor: [169.264, 229.734, 0] }),
          picture('image_1', { name: 'Layer 1', to: 60, position: [529.912, 506.996, 0], anchor: [447.258, 376.341, 0] }),
          picture('image_2', {
            name: 'Layer 2 copy 2',
            from: 60,
            to: 3007,
            anchor: [169.264, 229.734, 0],
            opacity: keys([77, 0, [0.167, 0.167, 0.833, 0.833]], [95, 100]),
            position: keys([76, [798.398, 253.179, 0], grow], [104, [798.398, 782.179, 0]]),
          }),
          windowed(
            picture('image_3', {
              name: 'Layer 1 copy 3',
              from: 60,
              to: 3007,
              position: [531.912, 164.996, 0],
              anchor: [449.258, 34.341, 0],
              scale: unfold,
            }),
            [-114.654, -32.654],
            [1075.346, 389.346],
          ),
          windowed(
            picture('image_3', {
              name: 'Layer 1 copy 2',
              from: 60,
              to: 3007,
              position: [531.912, 880.996, 0],
              anchor: [449.258, 750.341, 0],
              scale: unfold,
            }),
            [-180.654, 389.346],
            [1105.346, 857.346],
          ),
        ].map((layer, index) => ({ ind: index + 1, ...layer })),
      },
    ],
  ),
  props: {},
});
