/*
 * Builds the loyalty screens' pictures as SVG text from shared shape helpers. Fixed pictures are
 * built once when the module loads, while those that depend on the screen's size are functions.
 * Shapes that come later in a body are painted over earlier ones, so the order of the joined parts
 * matters throughout.
 */
import { rupee } from '@/icons/figures';
import { svgText } from '@/icons/picture';
import { box, burst, circle, disc, glow, gradient, line, moved, ring, solid, sparkle, star, type Point } from '@/icons/shapes';
import { GOLD, LIGHT_GOLD, LIGHT_VIOLET, VIOLET } from '@/utils/colors';

export const NIGHT = '#1A1C4B';
/** The background of everything about the jackpot, from top to bottom. */
export const JACKPOT_BACKGROUND = [NIGHT, '#514086'] as const;
export const GOLD_LEAF = [GOLD, '#FFF0C2', LIGHT_GOLD, GOLD] as const;

/**
 * The name must match the gradient that `gilded` defines, so this fill works only in a body passed
 * to `gilded`.
 */
const GILT = 'url(#gilt)';
const gilded = (width: number, height: number, body: string) =>
  svgText({
    width,
    height,
    body:
      gradient(
        'gilt',
        [0, 0],
        [width, height],
        [
          [0, '#FFF0C2'],
          [0.5, LIGHT_GOLD],
          [1, GOLD],
        ],
      ) + body,
  });

/**
 * The coin is drawn around the point 20, 20 and then shifted: a centre of [26, 54] gives a shift
 * of 6 and 34.
 */
const coin = (centre: Point) =>
  moved(
    `translate(${centre[0] - 20} ${centre[1] - 20})`,
    disc([20, 20], 19.5, GOLD) +
      disc([20, 20], 17.5, LIGHT_GOLD) +
      ring([20, 20], 14.5, 1, '#FFF0C2') +
      rupee({ left: 14.5, top: 12, width: 12, height: 17 }, '#9A6B1F'),
  );

export const GOLD_COIN = svgText({ width: 40, height: 40, body: coin([20, 20]) });

/**
 * Transforms apply from the inside out: place, scale, then turn. The first coin's centre goes from
 * 26, 54 to 20.8, 43.2 and is then turned around the nearby point 22, 42. The second coin is
 * painted over the first.
 */
export const RUPEE_COINS = svgText({
  width: 74,
  height: 64,
  body:
    moved('rotate(-16 22 42) scale(.8)', coin([26, 54])) +
    moved('rotate(12 48 28) scale(1.15)', coin([42, 25])) +
    solid(sparkle([12, 14], 7) + sparkle([62, 58], 5), 'white', 'opacity=".85"'),
});

const face = (r: number) => disc([24, 24], r, '#FFF6DE') + ring([24, 24], r, 0.8, GOLD);

/** The medals of the timeline, more ornate from one milestone to the next. */
const CIRCLES = [
  gilded(48, 48, disc([24, 24], 23, GILT) + face(19) + solid(star([24, 24.5], 11, 4.8), '#C86076')),
  gilded(48, 48, disc([24, 24], 23, GILT) + face(20)),
  gilded(48, 48, solid(burst([24, 24], 25, 21.5, 20), GILT) + face(19.5)),
  gilded(48, 48, solid(burst([24, 24], 26, 19.5, 12), GILT) + face(18)),
];
/**
 * Milestones beyond the last medal repeat it, so with four medals index 7 gives the one at index
 * 3. The index must not be negative.
 */
export const getCircleImage = (index: number) => CIRCLES[Math.min(index, CIRCLES.length - 1)];

/**
 * The shackle comes first so that the body covers its ends, which reach down to 12 while the body
 * starts at 11.
 */
const padlock = (shackle: string, colour: string, keyhole: string) =>
  svgText({
    width: 22,
    height: 26,
    body: line(shackle, 2.4, colour) + box([2, 11, 18, 14, 3], colour) + disc([11, 16.5], 2, keyhole) + line('M11 17v4', 1.6, keyhole),
  });
export const LOCKED = padlock('M6 12V7.5a5 5 0 0 1 10 0V12', VIOLET, 'white');
/**
 * This path has no final stroke down to the body. Its arc stops in the air at 15.8, 5.1, which
 * makes the lock look open.
 */
export const UNLOCKED = padlock('M6 12V6.5a5 5 0 0 1 9.8-1.4', GOLD, 'white');

export const GIFT_BOX = svgText({
  width: 22,
  height: 26,
  body:
    box([2, 13, 18, 12, 1.5], LIGHT_VIOLET) +
    box([0.5, 8.5, 21, 5.5, 1.5], VIOLET) +
    box([9, 8.5, 4, 16.5], LIGHT_GOLD) +
    line('M11 8C9 1 3 2.5 5 6c1 1.7 4 2 6 2s5-.3 6-2c2-3.5-4-5-6 2', 1.7, GOLD),
});

/** Gold dust that thins out downwards. */
export function glitter(width: number, height: number, count: number): string {
  // The places follow from the index alone, so the same arguments give the same picture. Squaring
  // the vertical fraction draws grains upwards: one halfway down moves to a quarter of the height.
  const grains = Array.from({ length: count }, (_, index) => {
    // Steps that never repeat scatter the grains without a pattern.
    const place: Point = [((index * 0.7549) % 1) * width, ((index * 0.5698) % 1) ** 2 * height];
    // Every fifth grain, beginning with the first, is a sparkle. The others are circles with a
    // radius of 0.5, 0.9 or 1.3.
    return index % 5 ? circle(place, 0.5 + (index % 3) * 0.4) : sparkle(place, 2.5 + (index % 3) * 1.5);
  });
  // All grains share one path, which keeps the picture to a single element.
  return svgText({ width, height, body: `<path d="${grains.join('')}" fill="${LIGHT_GOLD}" opacity=".7"/>` });
}

/** Light that fans out from the middle. */
export function rays(width: number, height: number, opacity: number): string {
  const centre: Point = [width / 2, height / 2];
  // One step is a 32nd of a full turn, and the edge lies a whole width away from the middle. At
  // 400 by 200, step 0 gives "600 100".
  const edge = (step: number) => [Math.cos, Math.sin].map((along, axis) => Math.round(centre[axis] + along((step * Math.PI) / 16) * width)).join(' ');
  // Each beam spans one step and leaves the next one empty, so 16 beams and 16 equal gaps fill the
  // circle.
  const beams = Array.from({ length: 16 }, (_, index) => `M${centre.join(' ')}L${edge(2 * index)}L${edge(2 * index + 1)}z`);
  return svgText({
    width,
    height,
    body:
      glow('light', centre, width * 0.7, [
        [0, 'white', opacity],
        [1, 'white', 0],
      ]) + solid(beams.join(''), 'url(#light)'),
  });
}

/** The top of a white circle far wider than the screen, on black. */
export const arc = (width: number, height: number) => {
  // The control point is chosen so that the curve peaks at 2 for any height: at height 40 the ends
  // lie at 38 and the control point at -34, whose mean is 2. That leaves room for the line, which
  // is 3 thick. The ends lie 2 outside the picture, so they aren't seen.
  const rim = `M-2 ${height - 2}Q${width / 2} ${6 - height} ${width + 2} ${height - 2}`;
  // The fill continues 4 below the rim's ends and thus past the bottom edge, so no black strip
  // remains under the white.
  return svgText({ width, height, body: solid(`${rim}v4H-2z`, 'white') + line(rim, 3, '#F3E2B8') });
};
