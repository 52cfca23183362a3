import { nameLines } from '../../src/icons/brand';
import { sparkle, star } from '../../src/icons/shapes';
import { brandRing } from '../brandRing';
import { document, ellipse, fill, group, keys, linear, out, path, shapes, smooth, stroke, trim, type Layer } from './lottie';

/**
 * What shows while the app starts: the ring of the splash picture in the same place, and a light that runs round its band
 * and flashes in the stone. It ends as it began, so it can be repeated.
 */

const LOOP = 132;
const middle = [207, 449] as const;
const radius = 48.6;
const jewel = brandRing(radius);
const band = ellipse([0, 0], [2 * radius - jewel.band, 2 * radius - jewel.band]);
const tones = ['#FFE3EA', '#F78FA6', '#E9718B', '#F9A5B7', '#FFC2CF'];

const light = (length: number, width: number, opacity: number) =>
  group([band, trim(0, length, keys([0, 180 - 1.8 * length, linear], [LOOP, 540 - 1.8 * length])), stroke('#FFFFFF', width, { opacity })]);

/** The light reaches the stone when half of the loop is over. */
const flash = LOOP / 2;

const glint = (from: number, at: readonly [number, number], size: number, colour: string): Layer =>
  shapes([group([path(sparkle([0, 0], size)), fill(colour)])], {
    position: at,
    scale: keys([from, [0, 0], out], [from + 16, [100, 100], smooth], [from + 40, [0, 0]]),
    rotation: keys([from, -35, out], [from + 40, 20]),
  });

export const loader = document({ name: 'loader', size: [414, 861], to: LOOP }, [
  glint(flash - 4, [242, 366], 15, '#FF3F6C'),
  glint(flash + 4, [170, 376], 10, '#F3BF6B'),
  glint(flash + 12, [250, 396], 7, '#E9718B'),
  shapes(
    jewel.stone.map((facet, index) => group([path(facet), fill(tones[index])])),
    {
      position: [middle[0], middle[1] - jewel.rise],
      scale: keys([flash - 10, [100, 100], out], [flash + 6, [112, 112], smooth], [flash + 34, [100, 100]]),
    },
  ),
  shapes([light(5, 3, 80), light(10, 3, 40), light(16, 3, 30)], { position: middle }),
  shapes([group([band, stroke('#E9718B', jewel.band)])], { position: middle }),
  shapes([group([path(nameLines(84, 21.5)), stroke('#1E1F20', 1.8)]), group([path(star([91, 19.6], 2.9, 2.9, 2)), fill('#E9718B')])], {
    position: [middle[0] - 46, middle[1] + 78],
  }),
]);
