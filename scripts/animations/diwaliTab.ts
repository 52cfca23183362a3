/*
 * Builds a Lottie document of 54 frames in which five outlines of a lamp draw themselves over a
 * white ground while coloured pictures of the same parts fade in beneath them. The path strings
 * feed both the outlines and `pictures`, so line and colour stay aligned on one square of 2000
 * units. make.ts renders `pictures` to PNG and hands the results to `diwaliTab` under the same
 * names. There they become numbered image assets, followed by the scene that places them, which
 * the main layers show as a whole.
 */
import type { Picture } from '../../src/icons/picture';
import { disc, solid } from '../../src/icons/shapes';
import { document, ground, group, keys, path, picture, scene, shapes, stroke, trim, type Ease } from './lottie';

/** An oil lamp draws its own outline, and its colours follow. Every part is drawn where it stands on the lamp. */

const size = [2000, 2000] as const;

const flame =
  'M1010 262C1062 372 1160 452 1160 574C1160 676 1092 744 996 744C900 744 834 676 834 580C834 508 880 466 908 398C930 446 950 466 976 478C958 398 968 322 1010 262Z';
const core = 'M1004 470C1034 538 1082 572 1082 636C1082 694 1044 732 996 732C948 732 912 694 912 644C912 592 982 556 1004 470Z';
const wick = 'M958 700C978 690 1006 690 1026 700L1040 840C1010 852 974 852 946 840Z';
const rim =
  'M244 960C470 1032 720 1062 996 1062C1272 1062 1522 1032 1750 960C1742 1094 1640 1180 1490 1216C1330 1254 1164 1262 996 1262C828 1262 662 1254 502 1216C352 1180 250 1094 244 960Z';
const bowl = 'M344 1170C540 1242 760 1262 992 1262C1224 1262 1446 1242 1642 1170C1570 1322 1320 1406 992 1406C664 1406 416 1322 344 1170Z';
/**
 * A part has to fit the box that `cut` gives it. This one spans 444 to 1532 across and 1510 to
 * 1750 down; its box runs from 433 to 1545 and from 1503 to 1764.
 */
const stand = 'M444 1750C520 1584 740 1510 988 1510C1236 1510 1456 1584 1532 1750Z';

/** Cuts a part of the lamp out as a picture of its own. */
const cut = (left: number, top: number, width: number, height: number, body: string): Picture => ({
  width,
  height,
  viewBox: `${left} ${top} ${width} ${height}`,
  body,
});
const bead = (): Picture => ({ width: 125, height: 125, body: disc([62.4, 62.4], 50, '#F6B93B') + disc([62.4, 62.4], 26, '#FFF1C9') });

/**
 * The order of the keys matters: `diwaliTab` numbers the images by their place here, and `colours`
 * refers to them by that number. The flame is sixth, so it becomes image_5, which the sixth row of
 * `colours` places.
 */
export const pictures = {
  bead0: bead(),
  bead1: bead(),
  bead2: bead(),
  bead3: bead(),
  bead4: bead(),
  flame: cut(764, 240, 508, 605, solid(flame, '#FFB800') + solid(core, '#FF8A1F')),
  wick: cut(885, 656, 197, 230, solid(wick, '#9B7000')),
  rim: cut(236, 946, 1521, 305, solid(rim, '#E9708A')),
  bowl: cut(329, 1157, 1324, 255, solid(bowl, '#C94F6E')),
  stand: cut(433, 1503, 1112, 261, solid(stand, '#E9708A')),
};

/**
 * Anchors are in a picture's own units and positions in the lamp's, so position minus anchor gives
 * the corner passed to `cut`: for the flame 1017.242 - 253.577 is about 764, and 542.017 - 302.298
 * about 240. Earlier rows lie on top, which keeps the beads above the rim and the rim above the
 * bowl.
 */
const colours = {
  id: 'comp_0',
  nm: 'color',
  fr: 29.9700012207031,
  layers: (
    [
      ['Layer 2', [358.068, 1083.56], [62.388, 62.392]],
      ['Layer 3', [1621.9, 1087.56], [62.388, 62.392]],
      ['Layer 4', [989.263, 1103.94], [62.388, 62.392]],
      ['Layer 5', [651.951, 1297.19], [62.388, 62.392]],
      ['Layer 6', [1325.67, 1297.19], [62.388, 62.392]],
      ['Layer 7', [1017.242, 542.017], [253.577, 302.298]],
      ['Layer 8', [983.744, 770.262], [98.276, 114.586]],
      ['Layer 12', [996.079, 1097.973], [760.251, 152.067]],
      ['Layer 11', [990.655, 1284.78], [661.794, 127.38]],
      ['Layer 10', [988.803, 1633.715], [555.768, 130.455]],
    ] as const
  ).map(([name, position, anchor], index) => ({
    ind: index + 1,
    ...picture(`image_${index}`, { name, position: [...position, 0], anchor: [...anchor, 0] }),
  })),
};

type Draw = { start?: Parameters<typeof trim>[0]; end?: Parameters<typeof trim>[1]; offset: number };

/** The lamp's parts have fixed positions in the document. A layer's own position is only the point around which it turns. */
const outline = (
  name: string,
  d: string,
  colour: string,
  width: number,
  at: readonly number[],
  anchor: readonly number[],
  { start = 0, end = 100, offset }: Draw,
  to = 900,
) =>
  shapes([group([path(d), { ...stroke(colour, width), lj: 1, ml: 4 }], { anchor: at, position: anchor }, 'Group 1'), trim(start, end, offset)], {
    name,
    position: [...at, 0],
    anchor: [...anchor, 0],
    to,
  });

/**
 * A trim shows what lies between its two ends, whichever is larger. So the bowl, whose start falls
 * from 100 to 0, and the stand, whose start rises from 0 to 100 against an end of 0, both grow
 * from nothing to a full outline by frame 156.
 */
const along = (ease: Ease, from: number, to: number) => keys([120, from, ease], [156, to]);
/**
 * The scene that ends at 151 carries this fade; the one that begins there is already at 100, so
 * the handover doesn't show. The flame's outline ends at the same frame.
 */
const lit = keys([144, 0, [0.167, 0.167, 0.833, 0.833]], [151, 100]);
const whole = { name: 'color', position: [1000, 1000, 0], anchor: [1000, 1000, 0] };

export const diwaliTab = (png: Record<keyof typeof pictures, object>) =>
  document(
    { name: 'main file', size, rate: 29.9700012207031, from: 120, to: 174 },
    [
      outline(
        'Layer 8 Outlines',
        flame,
        '#FFB800',
        55.273,
        [997.357, 506.607],
        [224.456, 290.419],
        { end: along([0, 0, 0.239, 1], 0, 100), offset: -69 },
        151,
      ),
      outline('Layer 7 Outlines', wick, '#9B7000', 52.527, [991.459, 767.286], [91.577, 128.247], {
        end: along([0.333, 0, 0.667, 1], 0, 100),
        offset: -93,
      }),
      outline('Layer 11 Outlines', rim, '#E9708A', 55.266, [997.044, 1106.497], [815.622, 215.029], {
        end: along([0, 0, 0.177, 1], 0, 100),
        offset: -215,
      }),
      outline('Layer 9 Outlines', bowl, '#E9708A', 55.266, [994.085, 1275.755], [712.07, 187.801], {
        start: along([0, 0, 0.237, 1], 100, 0),
        offset: 3,
      }),
      outline('Layer 10 Outlines', stand, '#E9708A', 55.266, [988.155, 1634.31], [605.561, 186.626], {
        start: along([0, 0, 0.237, 1], 0, 100),
        end: 0,
        offset: -192,
      }),
      { ...scene('comp_0', size, { ...whole, from: 151, to: 895, start: -5, opacity: lit }), ind: 7 },
      { ...scene('comp_0', size, { ...whole, from: 139, to: 151, start: -5, opacity: lit }), ind: 8 },
      { ...ground('#ffffff', size, { name: 'White Solid 1', position: [1000, 1000, 0], anchor: [1000, 1000, 0] }), ind: 10 },
    ],
    [...Object.values(png).map((image, index) => ({ id: `image_${index}`, ...image })), colours],
  );
