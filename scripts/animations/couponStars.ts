/*
 * Builds the animation behind a won coupon, 300 frames long. The beams are an SVG picture,
 * exported through `pictures`; `couponStars` takes it back as an image and turns it behind the
 * stars. Each entry of `flights` is flown twice, once per wave, by `fly`.
 */
import type { Picture } from '../../src/icons/picture';
import { glow, solid } from '../../src/icons/shapes';
import { document, ellipse, fill, group, keys, linear, path, picture, shade, shapes, stroke, type Layer } from './lottie';

/** Behind a won coupon a beam of light turns, and two waves of stars fly out of its middle. */

const middle = [256, 256] as const;

/**
 * Twelve wedges from the centre to a circle with the radius 256, one each 30 degrees and 11
 * degrees wide. The first runs from -5.5 to 5.5 degrees, around the point at the right, 512 256.
 */
const beams = Array.from({ length: 12 }, (_, index) => {
  const at = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(256 + 256 * Math.cos(angle)).toFixed(1)} ${(256 + 256 * Math.sin(angle)).toFixed(1)}`;
  };
  return `M256 256L${at(index * 30 - 5.5)}L${at(index * 30 + 5.5)}Z`;
}).join('');

/**
 * The wedges are filled with the glow by its id, `beam`, so both names must agree. The white fades
 * out at 96 % of the radius, before the wedges end.
 */
export const pictures: Record<'light', Picture> = {
  light: {
    width: 256,
    height: 256,
    viewBox: '0 0 512 512',
    body: `${glow('beam', middle, 256, [
      [0, 'white', 0.8],
      [0.4, 'white', 0.45],
      [0.75, 'white', 0.12],
      [0.96, 'white', 0],
    ])}${solid(beams, 'url(#beam)', 'shape-rendering="auto"')}`,
  },
};

/**
 * Ten corners, 36 degrees apart, lie in turn on the outer and the inner radius. The -90 puts the
 * first at the top: 0.000 -218.540.
 */
const star = Array.from({ length: 10 }, (_, index) => {
  const [reach, angle] = [index % 2 ? 116.9 : 241.6, ((index * 36 - 90) * Math.PI) / 180];
  return `${(reach * Math.cos(angle)).toFixed(3)} ${(23.06 + reach * Math.sin(angle)).toFixed(3)}`;
});

/**
 * Times are in frames. `starts` holds the start of the first and of the second wave, `size` is the
 * final scale in percent, and `turn` the first and last angle in degrees.
 */
type Flight = {
  starts: readonly [number, number];
  length: number;
  to: readonly [number, number];
  size: number;
  turn: readonly [number, number];
};

/**
 * The second wave starts 132 frames after the first in each flight. The last star ends at frame
 * 288, so all are gone before the animation ends at 300.
 */
const flights: Flight[] = [
  { starts: [0, 132], length: 90, to: [60, 447], size: 12.062, turn: [0, 360] },
  { starts: [15, 147], length: 90, to: [432, 430], size: 17.062, turn: [0, 405] },
  { starts: [30, 162], length: 60, to: [430, 91], size: 5.062, turn: [0, 405] },
  { starts: [48, 180], length: 90, to: [212, 72], size: 13.062, turn: [14, 405] },
  { starts: [8, 140], length: 90, to: [62, 166], size: 7.063, turn: [39, 405] },
  { starts: [32, 164], length: 75, to: [69, 308], size: 12.062, turn: [39, 364] },
  { starts: [43, 175], length: 90, to: [322, 438], size: 12.062, turn: [39, 453] },
  { starts: [58, 190], length: 90, to: [464, 350], size: 5.062, turn: [39, 453] },
  { starts: [66, 198], length: 90, to: [416, 239], size: 13.062, turn: [39, 394] },
  { starts: [19, 151], length: 120, to: [354, 86], size: 13.062, turn: [39, 381] },
];

/**
 * A star leaves the middle, and reaches its place, size and angle at `end`. It brightens for 30
 * frames and then fades to nothing, so a flight must last longer than 30. The layer itself stays
 * for 600 frames, but is invisible after `end`.
 */
const fly = ({ starts, length, to, size, turn }: Flight, wave: 0 | 1, number: number): Layer => {
  const from = starts[wave];
  const end = from + length;
  return shapes([group([path(`M${star.join('L')}Z`), fill('#87BFFF')], { position: [255.85, 255.969] })], {
    name: number === 1 ? 'star' : `star ${number}`,
    from,
    to: from + 600,
    start: from,
    anchor: [...middle, 0],
    position: keys([from, [...middle, 0], linear], [end, [...to, 0]]),
    scale: keys([from, [8.062, 8.062, 100], linear], [end, [size, size, 100]]),
    rotation: keys([from, turn[0], linear], [end, turn[1]]),
    opacity: keys([from, 0, linear], [from + 30, 90, linear], [end, 0]),
  });
};

/**
 * `png` holds the image data for each key of `pictures`. The stars are listed from number 20 down
 * to 1; the first wave is numbered before it is reversed, so each flight keeps its number. The
 * beams turn exactly once in 300 frames, so a repeat starts without a jump. The asset's id must
 * match the one that the picture layer names.
 */
export const couponStars = (png: Record<keyof typeof pictures, object>) =>
  document(
    { name: 'coupon stars', size: [512, 512], to: 300 },
    [
      ...flights.map((flight, index) => fly(flight, 1, 20 - index)),
      ...flights.map((flight, index) => fly(flight, 0, index + 1)).reverse(),
      shapes(
        [
          group(
            [
              ellipse([0, 0], [310.206, 310.206]),
              stroke('#87BFFF', 0, { cap: 'butt' }),
              shade(
                'radial',
                [0, 0],
                [155.083, 1.754],
                [
                  [0, '#FD7EFF', 1],
                  [0.5, '#F894FF', 0.5],
                  [1, '#DCD5FF', 0],
                ],
              ),
            ],
            { position: [29.103, 48.103] },
            'Ellipse 1',
          ),
        ],
        { name: 'Shape Layer 1', to: 600, anchor: [29.103, 48.103, 0], position: [...middle, 0] },
      ),
      picture('image_0', {
        name: 'light/light-def.ai',
        to: 600,
        anchor: [...middle, 0],
        position: [...middle, 0],
        scale: [82.031, 82.031, 100],
        rotation: keys([0, 0, linear], [300, 360]),
      }),
    ],
    [{ id: 'image_0', ...png.light, w: 512, h: 512 }],
  );
