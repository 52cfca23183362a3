/*
 * Builds a three-second animation of a key, 180 frames at the default rate. Four carriers form a
 * chain, each the parent of the next, and share out the motion; the key's layers hang from the
 * last one and add their own swing. Two drawings of the key work together: `face` from the front
 * and `thickness` from the edge, kept in step by shared frames and easing. Parents are given as
 * places in `layers`, counted from 1, because `document` numbers the layers that way.
 */
import { carrier, document, fill, group, keys, morph, path, shapes, stroke, trim, type Ease, type Key, type Layer } from './lottie';
import { outlines } from './outlines';

/** A golden key swings round, slides in with its tip ahead, turns a quarter as in unlocking, and comes back. */

const GOLD = '#EDB824';
const LIGHT = '#FFDB45';
const DARK = '#AA6F07';
const BROWN = '#875C1E';

// The key stands upright, its tip at the bottom.
const whole =
  'M343 236V338H322Q312 338 312 348V356Q312 366 322 366H343V378H316Q306 378 306 388V396Q306 406 316 406H343V414H322Q312 414 312 424V432Q312 442 322 442H345Q349 449 358 449H376Q389 449 389 436V236C427 224 453 196 453 160 453 111 414 72 365.5 72 317 72 278 111 278 160 278 196 305 224 343 236Z';
/**
 * Runs clockwise while `whole` runs the other way. Joined in one group, the two cancel out under
 * the fill's nonzero rule, which leaves the hole open; reversing one of them would fill it.
 */
const hole = 'M346 124A19 19 0 0 1 384 124 19 19 0 0 1 346 124Z';

const turn: Ease = [0.33, 0, 0.3, 1];
/**
 * The first group of a list lies on top. In the first strip the light bar spans 347 to 355 and the
 * dark one covers it from 350, so 3 units of light remain at the left.
 */
const strip = (light: string, dark: string) => [group([path(dark), fill(BROWN)]), group([path(light), fill(LIGHT)])];

const face = [
  group([path('M289 142Q293 124 303 112M287 172Q286 166 287 160'), stroke('#FFFFFF', 6)]),
  group([path('M296 192Q288 176 289 158M312 103Q318 97 326 93'), stroke(LIGHT, 7)]),
  group([path(hole + whole), stroke(DARK, 8)]),
  ...strip('M347 240H355V444H347Z', 'M350 239.5H355V443.5H350Z'),
  ...strip('M366 240H376V430H366Z', 'M369 240H376V430H369Z'),
  group([path(hole + whole), fill(GOLD)]),
];

/** Between these frames the key shows its edge: nothing of its width is left. */
const quarter = keys([60, [100, 100], turn], [70, [0.5, 100], turn], [110, [0.5, 100], turn], [120, [100, 100]]);
/**
 * Equal anchor and position make the key narrow around its own axis at x = 364.5 instead of
 * sliding sideways.
 */
const turning = group(face, { anchor: [364.5, 260], position: [364.5, 260], scale: quarter });

/**
 * Shared by the layers that take over from each other at frames 40 and 129, so the angle doesn't
 * jump there. It holds 180 degrees from 40 to 126.
 */
const swing = {
  parent: 5,
  position: [0.376, -5.463, 0],
  anchor: [364.376, 259.537, 0],
  rotation: keys(
    [0, 0, [0.333, 0, 0.667, 1]],
    [9, -14, [0.333, 0, 0.3, 1]],
    [40, 180, [0.66, 0, 0.667, 1]],
    [126, 180, [0.333, 0, 0.3, 1]],
    [154, -14, [0.33, 0, 0.667, 1]],
    [167, 0],
  ),
};

/** How thick the key is: a bar that widens as it turns its edge to the viewer. */
const [slim, broad] = outlines('M343 238H349V442H343ZM350 74H380V447H350Z');
/**
 * `slim` and `broad` have four corners each, as `morph` needs. The bar widens from 6 to 30 units
 * over the same frames and with the same ease as `quarter` narrows the face.
 */
const thickness = [group([morph([60, slim, turn], [70, broad, turn], [110, broad, turn], [120, slim]), stroke(DARK, 8), fill(GOLD)])];
const even: Ease = [0.167, 0.167, 0.833, 0.833];
/**
 * The hold keeps the edge hidden until frame 60, when it appears at once, without a fade, just as
 * the face starts to narrow.
 */
const seen = keys([0, 0, 'hold'], [60, 100, even], [70, 100, even], [110, 100, even], [120, 100, [0.167, 0, 0.833, 1]], [121, 0]);

const ray = (rotation: number, position: readonly number[]) =>
  group([path('M139-42V-123'), stroke('#FFFFFF', keys([66, 0, [0.167, 0.167, 0.667, 1]], [72, 6, [0.333, 0, 0.833, 0.833]], [82, 0]))], {
    anchor: [139, -42],
    rotation,
    position,
  });

const wiped: Ease = [0.167, 0.167, 0.667, 1];
/**
 * A knock of 4 units right and 2 down that is over after 5 frames. Several can share one list of
 * keys if their frames stay in order: 64, 66, 69, then 112, 114, 117.
 */
const jolt = (frame: number): Key[] => [
  [frame, [256, 256, 0], even],
  [frame + 2, [260, 258, 0], even],
  [frame + 5, [256, 256, 0], even],
];

const layers: Layer[] = [
  shapes(
    [
      ray(-35, [124, -32]),
      ray(-70, [109, -22]),
      ray(70, [169, -22]),
      ray(35, [154, -32]),
      ray(0, [139, -42]),
      trim(keys([74, 0, wiped], [82, 100]), keys([66, 0, wiped], [77.5, 100])),
    ],
    { from: 66, to: 82, position: [83, 199, 0], anchor: [139, -42, 0], scale: [90, 90, 100], rotation: -49.844 },
  ),
  carrier({ to: 180, position: keys(...jolt(64), ...jolt(112)) }),
  carrier({
    parent: 2,
    to: 180,
    rotation: keys([0, 0, [0.33, 0, 0, 1]], [48, -45, turn], [120, -45, turn], [123, -45, [0.33, 0, 0, 1]], [180, 0]),
    position: keys(
      [0, [-42, 72, 0], turn],
      [35, [-52, -34, 0], [0.33, 0.33, 0.3, 0.3]],
      [120, [-52, -34, 0], turn],
      [130, [-84, -38, 0], [0.33, 0, 0, 1]],
      [169, [-42, 72, 0]],
    ),
    scale: keys(
      [0, [100, 100, 100], [0.33, 0, 0, 1]],
      [40, [75, 75, 100], turn],
      [120, [75, 75, 100], turn],
      [130, [75, 75, 100], turn],
      [150, [100, 100, 100]],
    ),
  }),
  carrier({
    parent: 3,
    to: 180,
    position: keys(
      [0, [150, -63, 0], [0.333, 0, 0.3, 1]],
      [40, [10, -63, 0], [0.33, 0.33, 0.3, 0.3]],
      [126, [10, -63, 0], turn],
      [150, [150, -63, 0]],
    ),
  }),
  carrier({
    parent: 4,
    to: 180,
    position: keys(
      [0, [0, 0, 0], [0.333, 0, 0.67, 1]],
      [10, [0, -20, 0], [0.66, 0, 0.34, 1]],
      [40, [0, 380, 0], [0.167, 0, 0.34, 1]],
      [60, [0, 192, 0], [0.167, 0.167, 0.667, 0.667]],
      [120, [0, 192, 0], [0.333, 0, 0.667, 1]],
      [130, [0, 370, 0], [0.333, 0, 0.667, 1]],
      [150, [0, -20, 0], [0.333, 0, 0.667, 1]],
      [160, [0, 0, 0]],
    ),
  }),
  shapes(thickness, {
    parent: 7,
    from: 129,
    to: 180,
    position: [369.877, 260.324, 0],
    anchor: [-37.125, 202.75, 0],
    rotation: -180,
    opacity: seen,
  }),
  shapes(face, { ...swing, from: 129, to: 180 }),
  shapes(face, { ...swing, from: 0, to: 40 }),
  shapes(thickness, { ...swing, from: 40, to: 129, opacity: seen }),
  shapes([turning], { ...swing, from: 40, to: 129 }),
];

/**
 * The carriers and the swing end on the values they began with, so the animation can repeat
 * without a jump.
 */
export const key = { ...document({ name: 'key', size: [512, 512], to: 180, version: '5.5.2' }, layers), tgs: 1 };
