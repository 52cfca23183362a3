/**
 * The icons of the bottom tabs. The first frame is a tab at rest, a grey outline; on the way to the last one the icon
 * comes to life and stays in colour. Everything stands on a square of 280.
 */
import { circle, heart, seal, sparkle } from '../../src/icons/shapes';
import {
  document,
  ellipse,
  fill,
  group,
  keys,
  linear,
  out,
  path,
  shapes,
  smooth,
  spring,
  stroke,
  trim,
  type Key,
  type Layer,
  type Shape,
} from './lottie';

const REST = '#666666';
const PINK = '#FF3F6C';
const ROSE = '#E9718B';
const GOLD = '#F6B93B';
const LINE = 17;

const middle = [140, 140];
/**
 * `to` is the last frame. Layers that come earlier in the list are drawn over the later ones.
 */
const tab = (name: string, to: number, layers: readonly Layer[]) => document({ name, size: [280, 280], to }, layers);

/**
 * Before `from` the opacity holds at 0 and after `to` at 100, so a piece stays hidden until its
 * turn. `gone` does the reverse.
 */
const shown = (from: number, to: number) => keys([from, 0, linear], [to, 100]);
const gone = (from: number, to: number) => keys([from, 100, linear], [to, 0]);
/** Grows out of nothing and swings into place. */
const pop = (from: number, frames = 24) => keys([from, [0, 0], spring], [from + frames, [100, 100]]);

/** The grey outline turns to colour, and the shape fills. */
const awake = (d: string, turn: number, full: number): (Shape | readonly Shape[])[] => [
  group([path(d), stroke(PINK, LINE)], { opacity: shown(turn, turn + 12) }),
  group([path(d), fill(PINK)], { opacity: shown(full, full + 16) }),
  group([path(d), stroke(REST, LINE)], { opacity: gone(turn, turn + 14) }),
];

/** A small piece that flies up, shows itself on the way and is gone at the end. */
const floating = (d: string, colour: string, from: number, start: readonly [number, number], rise: readonly [number, number]) =>
  shapes([group([path(d), fill(colour)])], {
    position: keys([from, start, out], [from + 46, [start[0] + rise[0], start[1] + rise[1]]]),
    scale: keys([from, [0, 0], spring], [from + 18, [100, 100]], [from + 30, [100, 100]], [from + 46, [40, 40]]),
    opacity: keys([from + 28, 100], [from + 46, 0]),
  });

/** Crouches, jumps and lands about the foot of the icon. */
const hop = (height: number) => ({
  anchor: [140, 238],
  position: keys([10, [140, 238], out], [28, [140, 238 - height], [0.6, 0, 0.85, 0.4]], [44, [140, 238]]),
  scale: keys([0, [100, 100]], [10, [107, 88], out], [24, [96, 105]], [40, [97, 104]], [48, [106, 91]], [62, [98, 103]], [74, [100, 100]]),
});

/**
 * Two open strokes: the roof from eave to eave, and the walls with rounded corners at the floor.
 */
const house = 'M47 133L129 54a16 16 0 0 1 22 0L233 133M72 112V214a18 18 0 0 0 18 18H190a18 18 0 0 0 18-18V112';
/**
 * The same house as one closed outline for the fill. From the eaves at y 133 it steps in to the
 * walls at x 72 and 208.
 */
const solidHouse = 'M47 133L129 54a16 16 0 0 1 22 0L233 133L208 133V214a18 18 0 0 1-18 18H90a18 18 0 0 1-18-18V133Z';

/**
 * The grey outline lasts until frame 28, two frames longer than the pink one needs to appear over
 * it, so the line doesn't thin out in between. The door is gone at 26, before the fill starts at
 * 28. The first sparkle leaves at 44, the frame in which `hop` lands. The white heart is drawn
 * around its own origin, so that `pop` scales it about its centre.
 */
export const home = tab('Home', 120, [
  floating(sparkle([0, 0], 17), GOLD, 44, [206, 84], [26, -38]),
  floating(sparkle([0, 0], 12), PINK, 52, [76, 82], [-24, -34]),
  shapes(
    [
      group([path(heart(-30, -26, 60)), fill('#FFFFFF')], { position: [140, 174], scale: pop(56, 26) }),
      group([path('M116 232V180a10 10 0 0 1 10-10H154a10 10 0 0 1 10 10V232'), stroke(REST, LINE)], { opacity: gone(14, 26) }),
      group([path(house), stroke(PINK, LINE)], { opacity: shown(14, 26) }),
      group([path(solidHouse), fill(PINK)], { opacity: shown(28, 44) }),
      group([path(house), stroke(REST, LINE)], { opacity: gone(14, 28) }),
    ],
    hop(26),
  ),
]);

/**
 * Spares writing equal widths and heights: `[10, 86, out]` becomes `[10, [86, 86], out]`.
 */
const beat = (...sizes: Key<number>[]) => keys(...sizes.map(([frame, size, ease]): Key => [frame, [size, size], ease]));

/**
 * Anchor and position are the same point, so the heart swells in place. It beats twice, to 112 at
 * frame 24 and, more weakly, to 108 at 48. The small hearts set off between the beats and after
 * them, at 34, 42 and 50; each flies for 46 frames, so the last is gone at 96. The white gleam is
 * listed before the heart to lie on top, and shows from 60, when the fill has long been complete
 * at 34.
 */
export const valentines = tab("Valentine's", 120, [
  shapes([group([path('M86 116A32 32 0 0 1 110 84'), stroke('#FFFFFF', 13)], { opacity: shown(60, 76) }), ...awake(heart(40, 54, 200), 8, 18)], {
    anchor: [140, 150],
    position: [140, 150],
    scale: beat([0, 100], [10, 86, out], [24, 112], [34, 94, out], [48, 108], [64, 98], [78, 100]),
  }),
  floating(heart(-15, -14, 30), PINK, 34, [86, 84], [-38, -52]),
  floating(heart(-18, -17, 36), ROSE, 42, [140, 84], [4, -58]),
  floating(heart(-14, -13, 28), PINK, 50, [194, 84], [38, -46]),
]);

const lid = 'M48 96H232a10 10 0 0 1 10 10V126a10 10 0 0 1-10 10H48a10 10 0 0 1-10-10V106a10 10 0 0 1 10-10Z';
/**
 * The chest starts at y 128 and the lid ends at 136, so they overlap by 8 and no gap shows while
 * the lid is shut.
 */
const chest = 'M58 128H222V220a16 16 0 0 1-16 16H74a16 16 0 0 1-16-16Z';
/**
 * Two closed loops, mirrored about x 140, which both start and end in the knot at y 94.
 */
const bow =
  'M140 94C124 58 104 38 84 42 60 48 66 84 90 90 106 94 124 94 140 94ZM140 94C156 58 176 38 196 42 220 48 214 84 190 90 174 94 156 94 140 94Z';

/**
 * The lid turns about its lower left corner, so −10 degrees lifts its right side. It is open from
 * frame 32 to 66, and the pieces leave at 20, 30 and 38 from under its right end. It falls shut at
 * 80 and bounces once, by 3 degrees, while the chest gives way until 84. Move the closing keys of
 * both layers together. The pieces are listed between lid and chest, so they pass behind the one
 * and in front of the other.
 */
export const gifts = tab('Gifts', 120, [
  shapes(
    [group([path('M140 96V138'), stroke('#FFFFFF', 20, { cap: 'butt' })]), group([path(lid), fill(PINK)]), group([path(bow), stroke(PINK, 15)], {})],
    {
      anchor: [40, 136],
      position: keys([12, [40, 136], out], [32, [40, 132]], [66, [40, 132], [0.6, 0, 0.9, 0.6]], [80, [40, 136]]),
      rotation: keys([12, 0, out], [32, -10], [66, -10, [0.6, 0, 0.9, 0.6]], [80, 0, out], [86, -3], [94, 0]),
    },
  ),
  floating(heart(-18, -17, 36), ROSE, 20, [196, 134], [54, -34]),
  floating(sparkle([0, 0], 19), GOLD, 30, [214, 132], [34, -84]),
  floating(heart(-13, -12, 26), PINK, 38, [200, 132], [56, -4]),
  shapes([group([path('M140 128V236'), stroke('#FFFFFF', 20, { cap: 'butt' })]), group([path(chest), fill(PINK)])], {
    anchor: [140, 236],
    position: [140, 236],
    scale: keys([0, [100, 100]], [12, [104, 92], out], [28, [98, 103]], [40, [100, 100]], [78, [100, 100]], [84, [103, 95]], [96, [100, 100]]),
  }),
]);

/**
 * The percent sign is a layer of its own over the seal, so that it can wobble from frame 62 while
 * the seal stands still. The seal turns in until 44. The stroke is drawn from its upper right end
 * from 24 on; the `hold` key switches it on in that very frame without a fade, so that nothing of
 * it shows earlier. The two rings follow at 30 and 38.
 */
export const offers = tab('Offers', 90, [
  shapes(
    [
      group([path(circle([0, 0], 15)), stroke('#FFFFFF', 14)], { position: [106, 108], scale: pop(30, 20) }),
      group([path(circle([0, 0], 15)), stroke('#FFFFFF', 14)], { position: [174, 172], scale: pop(38, 20) }),
      group([path('M178 94L102 186'), stroke('#FFFFFF', 16), trim(0, keys([24, 0, smooth], [44, 100]))], {
        opacity: keys([23, 0, 'hold'], [24, 100]),
      }),
    ],
    { anchor: middle, position: middle, rotation: keys([62, 0], [68, -8], [75, 7], [82, 0]) },
  ),
  shapes([group([path(seal([0, 0], 106, 93, 10)), fill(PINK)])], {
    position: middle,
    scale: keys([0, [40, 40], spring], [30, [100, 100]]),
    rotation: keys([0, -108, out], [44, 0]),
  }),
]);

/**
 * The head ends at y 139 and the bust begins at 168. Their outlines take 8.5 each of these 29,
 * which leaves a gap of 12.
 */
const head = circle([140, 94], 45);
const bust = 'M52 228C54 190 88 168 140 168C192 168 226 190 228 228A8 8 0 0 1 220 236H60A8 8 0 0 1 52 228Z';

/**
 * The smile's trim starts with both ends at 50, the middle of the curve, and they run to 0 and
 * 100, so it spreads to both corners at once. It waits until frame 58, when the head has been full
 * since 38. The bust wakes 4 frames after the head. The head tilts about a point just below its
 * circle, as on a neck, and the bust stretches from its foot.
 */
export const profile = tab('Profile', 120, [
  shapes(
    [
      group([path('M121 101Q140 120 159 101'), stroke('#FFFFFF', 11), trim(keys([58, 50], [76, 0]), keys([58, 50], [76, 100]))], {
        opacity: keys([57, 0, 'hold'], [58, 100]),
      }),
      ...awake(head, 8, 22),
    ],
    {
      anchor: [140, 150],
      position: keys([0, [140, 150]], [12, [140, 158], out], [28, [140, 140]], [44, [140, 150]]),
      rotation: keys([40, 0], [54, -11], [70, 9], [86, 0]),
    },
  ),
  shapes(awake(bust, 12, 28), {
    anchor: [140, 232],
    position: [140, 232],
    scale: keys([0, [100, 100]], [12, [104, 92], out], [28, [98, 105]], [44, [100, 100]]),
  }),
]);

/** A thread with a flower of gold in its middle, as sisters tie it to their brothers' wrists. */
export const rakhi = tab('Rakhi', 120, [
  shapes([group([path(sparkle([0, 0], 20)), fill('#FFFFFF')], { position: middle, scale: pop(62, 22), rotation: keys([62, -45, out], [100, 0]) })]),
  shapes([group([ellipse([0, 0], [66, 66]), fill(PINK)], { position: middle, scale: pop(26) })]),
  shapes([group([ellipse([0, 0], [92, 92]), fill(GOLD)], { position: middle, scale: pop(20) })]),
  shapes(
    Array.from({ length: 8 }, (_, index) =>
      group([path('M0-38C-30-56-24-92 0-96 24-92 30-56 0-38Z'), fill(index % 2 ? ROSE : PINK)], {
        rotation: index * 45,
        scale: pop(30 + index * 2),
      }),
    ),
    { position: middle, rotation: keys([28, -60, out], [84, 0]) },
  ),
  ...[-1, 1].map((side) => shapes([group([ellipse([0, 0], [25, 25]), fill(GOLD)], { position: [140 + side * 112, 140 - 8], scale: pop(18) })])),
  shapes([
    group([path('M140 140C90 140 50 136 14 116'), stroke(PINK, 13), trim(0, keys([0, 0, smooth], [28, 100]))]),
    group([path('M140 140C190 140 230 136 266 116'), stroke(PINK, 13), trim(0, keys([0, 0, smooth], [28, 100]))]),
  ]),
]);
