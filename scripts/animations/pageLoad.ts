/*
 * Builds a Lottie document that runs from frame 24 to 82: a lid swings open and shut on a box, a
 * ring rises from it, and three bursts of rays flash. `pictures` are SVG drawings that make.ts
 * renders to PNG and passes back to `pageLoad` by name. The first layer is an unseen carrier, and
 * the others name it as parent 1, so it has to stay first and their positions count from its
 * centre. Earlier layers lie on top, so the ring, as the last, moves behind the box.
 */
import type { Picture } from '../../src/icons/picture';
import { box, circle, heart, moved, solid } from '../../src/icons/shapes';
import { carrier, document, group, keys, path, picture, scene, shapes, stroke, trim, type Ease, type Key } from './lottie';

/** A gift box opens, a diamond ring rises among sparks, and the lid falls shut. */

const lid: Picture = {
  width: 1120,
  height: 512,
  body: [
    box([104, 228, 1012, 208, 44], '#E9718B'),
    box([104, 372, 1012, 64, 32], '#D9587A'),
    box([104, 372, 1012, 30], '#D9587A'),
    box([150, 262, 250, 26, 13], '#FFB8C8'),
    box([508, 228, 204, 208], '#FFE3E9'),
    box([508, 372, 204, 64], '#FDCED6'),
  ].join(''),
};

/**
 * Within a picture later parts are painted over earlier ones, the reverse of the order of layers
 * in a document.
 */
const body: Picture = {
  width: 1268,
  height: 498,
  body: [
    box([160, 8, 946, 472, 56], '#F393A8'),
    box([160, 8, 946, 96], '#DE6583'),
    box([160, 104, 60, 320, 0], '#F7A9BA'),
    box([531, 8, 204, 472], '#FFE3E9'),
    box([531, 8, 204, 96], '#FDCED6'),
    solid(heart(543, 190, 180), '#FF3F6C'),
  ].join(''),
};

/**
 * Drawn in its own units; `ring` shrinks it to 0.86 and then shifts it by 36 and 2. The tip at
 * 259, 398 lands at about 259, 344, on the middle line of the ring's picture.
 */
const stone = [
  solid('M120 40H398L506 168 259 398 12 168Z', '#BFE6FF'),
  solid('M120 40L12 168H150Z', '#8FD0FA'),
  solid('M398 40L506 168H368Z', '#8FD0FA'),
  solid('M120 40H259L150 168Z', '#E3F5FF'),
  solid('M398 40H259L368 168Z', '#D3EEFF'),
  solid('M259 40L150 168H368Z', '#FFFFFF'),
  solid('M12 168H150L259 398Z', '#7EC1FF'),
  solid('M506 168H368L259 398Z', '#5FAAF2'),
  solid('M150 168H368L259 398Z', '#A9DBFF'),
].join('');

const ring: Picture = {
  width: 518,
  height: 538,
  body: [
    solid(circle([259, 366], 156) + circle([259, 366], 112), '#F3B94D'),
    solid(circle([259, 366], 134) + circle([259, 366], 112), '#DE9A2C'),
    moved('translate(36 2) scale(0.86)', stone),
  ].join(''),
};

const settle: Ease = [0.333, 0, 0.667, 1];

/** Eight rays that shoot out from a point and are wiped away from it. */
const burst = (id: string, colour: string) => ({
  id,
  nm: 'Pre-comp 1',
  fr: 29.9700012207031,
  layers: [227, 135, -45, 45, 270, 180, 90, 0].map((rotation, index) =>
    shapes(
      [
        group([path('M85.5 -509H301.5'), stroke(colour, 15, { cap: 'butt' })], {}, 'Shape 1'),
        trim(keys([27, 0, settle], [38, 100]), keys([24, 0, settle], [35, 100])),
      ],
      {
        name: `Shape Layer ${8 - index}`,
        index: index + 1,
        position: [1072, 346, 0],
        anchor: [85.5, -509, 0],
        scale: [100, 100, 100],
        rotation,
      },
    ),
  ),
});

/**
 * The shifted start makes a burst begin at its own frame 24, where its first trim key stands: with
 * `from` at 35 the start is 11, and 35 - 11 = 24. The 876 frames reach to frame 900 of the burst,
 * where its layers end.
 */
const rays = (refId: string, from: number, position: readonly number[], size: number) =>
  scene(refId, [1973, 1710], {
    name: 'Pre-comp 1',
    parent: 1,
    from,
    to: from + 876,
    start: from - 24,
    position,
    anchor: [1068.318, 345.909, 0],
    scale: [size, size, 100],
  });

/**
 * Only the height changes, and smaller is higher. At frame 24 the top of the ring's picture is at
 * 707.432 - 0.9 * 594.609, about 172, level with the box's upper edge, so the box hides the ring;
 * by frame 44 it is 450 units higher.
 */
const rise = (...heights: Key<number>[]) => keys(...heights.map(([frame, y, ease]): Key => [frame, [131.291, y, 0], ease]));

export const pictures = { lid, body, ring };

/**
 * The lid is open from frame 39 to 67, and the ring sinks from 71 while the lid closes. Assets are
 * named one by one, so a new picture needs its own entry there besides a layer.
 */
export const pageLoad = (png: Record<keyof typeof pictures, object>) =>
  document(
    { name: 'colour full icon', size: [1561, 1580], rate: 29.9700012207031, from: 24, to: 82 },
    [
      carrier({ name: 'Null 1', position: [780.5, 876, 0] }),
      rays('comp_1', 35, [279.56, -124.945, 0], 20),
      rays('comp_1', 40, [291.56, -309, 0], 28),
      rays('comp_0', 37, [37.56, -305, 0], 44),
      picture('image_0', {
        name: 'Layer 2',
        parent: 1,
        position: [-365, 180, 0],
        anchor: [113.633, 399.093, 0],
        rotation: keys([24, 0, [1, 0, 0.667, 1]], [39, -90], [67, -90, [0.333, 0, 0, 1]], [77, 0], [78, 0]),
      }),
      picture('image_1', { name: 'Layer 1', parent: 1, position: [133.135, 416.824, 0], anchor: [633.509, 248.62, 0] }),
      picture('image_2', {
        name: 'Layer 3',
        parent: 1,
        position: rise([24, 707.432, settle], [44, 257.432], [71, 257.432, [0.167, 0, 0.667, 1]], [76, 347.432]),
        anchor: [258.748, 594.609, 0],
        scale: [90, 90, 100],
      }),
    ],
    // The light sparks are a scene of their own: not every player can recolour a layer.
    [
      { id: 'image_0', ...png.lid },
      { id: 'image_1', ...png.body },
      { id: 'image_2', ...png.ring },
      burst('comp_0', '#1473E5'),
      burst('comp_1', '#7EC1FF'),
    ],
  );
