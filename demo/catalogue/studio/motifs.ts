/*
 * Builds jewellery as flat lists of solids: plates cut from SVG outlines, cords along lines, and
 * stones held by prongs or grains. `hung` finds the point that a motif hangs from, then scales and
 * shifts what `motif` returns. `motif` hands the finish to a builder in MOTIFS, which draws at a
 * radius of about 50 with y upwards and z towards the viewer, and places its parts in nested
 * frames through `put`. The distance fields behind plates and cords share one map, so an outline
 * is measured once and reused at other sizes and in other metals.
 */
import { textOutline } from '../pictures/lettering';
import { facets, girdle, type Cut } from './cuts';
import { engravedIn, metalOf, PEARL, stoneOf, type Metal, type Stone } from './materials';
import { around, closed, fieldOf, linesOf, stations, type Field, type Point } from './outlines';
import { ball, cord, hoop, link, plate, put, rod, stone, type Solid, type Material } from './solids';
import { along, HOME, moved, sized, turned, within, type Vec } from './space';

/** What a motif is made of: the metal, its stone, and whether it has a border of small white stones. */
export type Finish = { metal: Metal; stone: Stone; cut: Cut; pave?: boolean; letter?: string };

/**
 * Keys share one namespace: a bare path is a filled shape, and the prefixes `line ` and `rim `
 * keep unfilled lines apart from it. A key must name everything that its field depends on, or one
 * shape would be served for another.
 */
const fields = new Map<string, Field>();
const remembered = (key: string, make: () => Field) => {
  const found = fields.get(key) ?? make();
  fields.set(key, found);
  return found;
};
/** The filled shape of an SVG path. */
export const shape = (path: string) => remembered(path, () => fieldOf(linesOf(path), true));
/** The line of an SVG path, not filled. */
export const trace = (path: string) => remembered(`line ${path}`, () => fieldOf(linesOf(path), false));

/**
 * These paths have y downwards, as SVG does, and `linesOf` flips them. The point of HEART, written
 * at y 44, therefore ends up at -44, below the centre.
 */
const DISC = 'M0 -44C24.3 -44 44 -24.3 44 0C44 24.3 24.3 44 0 44C-24.3 44 -44 24.3 -44 0C-44 -24.3 -24.3 -44 0 -44Z';
const HEART = 'M0 -20C-7 -40 -42 -42 -44 -12C-45 12 -18 28 0 44C18 28 45 12 44 -12C42 -42 7 -40 0 -20Z';
const DROP = 'M0 -46C8 -26 30 -6 30 16C30 33 17 45 0 45C-17 45 -30 33 -30 16C-30 -6 -8 -26 0 -46Z';
const MOON = 'M16 -43C-12 -46 -42 -26 -42 4C-42 30 -20 46 4 45C22 44 36 34 42 18C32 26 18 28 6 22C-14 13 -18 -20 16 -43Z';
const MOON_MIDDLE = 'M2 -40C-20 -36 -34 -18 -33 4C-31 26 -14 38 8 37C18 37 26 34 32 30';
const LEAF = 'M0 -48C24 -30 32 -2 0 48C-32 -2 -24 -30 0 -48Z';
const PAISLEY = 'M-6 46C-34 42 -40 10 -22 -10C-10 -24 8 -26 14 -46C38 -26 40 8 26 28C18 40 8 48 -6 46Z';
const WING = 'M3 -4C8 -34 30 -46 44 -40C52 -30 40 -4 4 2C34 2 36 22 26 32C16 38 6 20 3 6Z';
const INFINITY = 'M0 0C-14 -20 -44 -24 -46 0C-44 24 -14 20 0 0C14 -20 44 -24 46 0C44 24 14 20 0 0Z';
/**
 * Starts at the origin and grows upwards from there, so that turning copies around the centre
 * keeps their feet together.
 */
const PETAL = 'M0 0C-17 -10 -15 -38 0 -46C15 -38 17 -10 0 0Z';
const BOW_SIDE = 'M0 0C-12 -26 -46 -32 -46 -6C-46 16 -18 14 0 0Z';
const BOW_TAIL = 'M-1 2C-6 18 -16 30 -28 40L-14 38L-10 48C-2 32 3 16 3 2Z';
const FEATHER = 'M2 -48C24 -30 22 6 4 30C-18 14 -20 -24 2 -48Z';
export const BAR = 'M-46 -6C-46 -9 -44 -10 -42 -10L42 -10C44 -10 46 -9 46 -6L46 6C46 9 44 10 42 10L-42 10C-44 10 -46 9 -46 6Z';

const star = (spikes: number, inner: number): string => {
  // Even points are tips at radius 47 and odd ones are notches at `inner`: star(5, 22) starts with
  // 0.0 -47.0 and 12.9 -17.8. Fixed decimals also matter because a tiny number such as 5.7e-15
  // would be read by `linesOf` as a command named e.
  const tips = around(spikes * 2, 1).map(([x, y], index) => [x, -y].map((value) => (value * (index % 2 ? inner : 47)).toFixed(1)).join(' '));
  return `M${tips.join('L')}Z`;
};

const flat = (x: number, y: number, z = 0): Vec => [x, y, z];

/** A small white stone with the two grains of metal that hold it. */
export const chip = (metal: Metal, at: Vec, radius: number, frame = HOME): Solid[] => {
  const material = metalOf(metal);
  // 0.74 along both axes puts a grain 1.05 radii from the centre, just over the stone's edge: one
  // at the upper right, the other at the lower left.
  const grain = (side: number) =>
    ball(radius * 0.2, material, moved([at[0] + side * radius * 0.74, at[1] + side * radius * 0.74, at[2] + radius * 0.24]));
  return put(frame, [stone(facets('round', true), stoneOf('white', metal), sized(radius, moved(at))), grain(1), grain(-1)]);
};

/** A stone in a basket of wire with four prongs over its edge; a pearl sits in a cup. */
export function claw({ metal, stone: kind, cut }: Finish, x: number, y: number, radius: number, z = 0): Solid[] {
  const material = metalOf(metal);
  // Everything below is measured in radii of the stone, so wires grow with it: in a solitaire of
  // radius 34 a prong is 0.075 * 34 = 2.55 thick.
  const place = sized(radius, moved(flat(x, y, z)));
  if (kind === 'pearl') return put(place, [ball(0.98, PEARL, moved([0, 0, 0.8])), hoop(0.42, 0.1, 0.08, 0.07, material, moved([0, 0, 0.05]))]);
  // Of eight points around the outline, the odd ones lie at 45, 135, 225 and 315 degrees, which
  // leaves the top, bottom and sides free.
  const corners = girdle(cut, 8).filter((_, index) => index % 2);
  const prongs = corners.flatMap(([cx, cy]) => {
    const [foot, tip]: Vec[] = [
      [cx * 0.5, cy * 0.5, 0],
      [cx * 1.02, cy * 1.02, 0.82],
    ];
    // The foot is at height 0, so the height of the tip alone is the rise in the length below.
    const wire = along(foot, tip);
    return [
      rod(Math.hypot(tip[0] - foot[0], tip[1] - foot[1], tip[2]) / 2, 0.075, material, wire),
      ball(0.115, material, moved([cx * 0.95, cy * 0.95, 0.86])),
    ];
  });
  // `girdle` doesn't repeat its first point, so without `closed` the rim would have a gap. The cut
  // is enough for the key, as the size comes from `place`.
  const rim = remembered(`rim ${cut}`, () => fieldOf([closed(girdle(cut, 40).map(([cx, cy]): Point => [cx * 0.8, cy * 0.8]))], false));
  // The girdle sits at 0.74, between the rim at 0.42 and the prong tips at 0.82, so the prongs
  // reach over the stone's edge.
  const cutStone = stone(facets(cut), stoneOf(kind, metal), moved([0, 0, 0.74]));
  return put(place, [cutStone, ...prongs, cord(rim, 0.06, material, moved([0, 0, 0.42]))]);
}

/** Small stones along the inside of an outline. */
const lined = (path: string, metal: Metal, radius = 3.4, share = 0.8, z = 5) =>
  linesOf(path).flatMap((line) => stations(line, (radius * 2.2) / share).flatMap(({ at: [x, y] }) => chip(metal, [x * share, y * share, z], radius)));

const sheet = (path: string, metal: Metal, depth = 5, dome = 150) => plate(shape(path), depth, Math.min(depth, 3.6), dome, metalOf(metal), HOME);

/**
 * Makes a builder for MOTIFS. `heart` is the point where the stone goes, whatever the outline;
 * without it, as for the star, there is no large stone.
 */
const shaped =
  (path: string, heart?: Point, size = 11) =>
  (finish: Finish): Solid[] => [
    sheet(path, finish.metal),
    ...(finish.pave ? lined(path, finish.metal) : []),
    ...(heart ? claw(finish, heart[0], heart[1], size, 3) : []),
  ];

/** `count` copies of a part around a centre, each raised towards the viewer at its outer end. */
const petals = (count: number, part: Solid[], lift = 16, first = 0) =>
  Array.from({ length: count }, (_, index) => put(turned(0, 0, first + (360 / count) * index), put(turned(lift), part))).flat();

const ring = (finish: Finish, radius: number, wire: number, frame = HOME) => hoop(radius, wire, wire, wire * 0.98, metalOf(finish.metal), frame);

const ENAMEL: [radius: number, colour: Vec][] = [
  [8.5, [0.004, 0.006, 0.02]],
  [16.5, [0.11, 0.45, 0.72]],
  [24, [0.9, 0.92, 0.94]],
  [60, [0.008, 0.04, 0.26]],
];
/**
 * The first band whose radius exceeds the distance wins, so ENAMEL must stay sorted from the
 * inside out: (12, 9) is 15 from the centre and falls in the band up to 16.5. The last radius, 60,
 * has to exceed what DISC can reach, which is 44, or no band would be found.
 */
const EYE: Material = { kind: 'glossy', sheen: 0.05, colour: (x, y) => ENAMEL.find(([radius]) => Math.hypot(x, y) < radius)![1] };

const MOTIFS: Record<Motif, (finish: Finish) => Solid[]> = {
  solitaire: (finish) => claw(finish, 0, 0, 34),
  // The border stones reach inwards to 38 - 6.6 = 31.4, which just clears the middle stone of
  // radius 30.
  halo: (finish) => [
    sheet(DISC, finish.metal, 4, 0),
    ...around(16, 38).flatMap(([x, y]) => chip(finish.metal, [x, y, 6], 6.6)),
    ...claw(finish, 0, 0, 30, -3),
  ],
  trio: (finish) => [...claw(finish, -31, 0, 14), ...claw(finish, 31, 0, 14), ...claw(finish, 0, 0, 21)],
  // Six stones at radius 28 are also 28 apart, so those of radius 12.5 leave a gap of 3. The
  // middle one is raised by 4.
  cluster: (finish) => [...around(6, 28).flatMap(([x, y]) => claw(finish, x, y, 12.5)), ...claw(finish, 0, 0, 15, 4)],
  heart: shaped(HEART, [0, 0]),
  drop: shaped(DROP, [0, -14], 13),
  star: shaped(star(5, 22)),
  // The stones swell towards the middle of the crescent and shrink at its horns. With ten of them,
  // the first has a radius of about 2.9 and the fifth almost 5.
  moon: ({ metal, pave }) => [
    sheet(MOON, metal),
    ...(pave
      ? stations(linesOf(MOON_MIDDLE)[0], 9.5).flatMap(({ at: [x, y] }, index, all) =>
          chip(metal, [x, y, 5], 2.4 + 2.6 * Math.sin((Math.PI * (index + 0.6)) / all.length)),
        )
      : []),
  ],
  sun: (finish) => [sheet(star(14, 32), finish.metal, 4), ...claw(finish, 0, 0, 17, 2)],
  leaf: ({ metal, pave }) => [
    sheet(LEAF, metal, 4, 90),
    ...(pave ? lined(LEAF, metal, 3.2, 0.8, 4.4) : []),
    cord(trace('M0 -38L0 48M0 -18L12 -26M0 -18L-12 -26M0 2L16 -10M0 2L-16 -10M0 20L11 10M0 20L-11 10'), 0.9, metalOf(metal), moved([0, 0, 4])),
  ],
  // `lined` spaces stones before it shrinks the outline: 3.2 * 2.2 / 0.78 is about 9 along the
  // path, which becomes about 7 once shrunk, a little more than a stone's width of 6.4.
  paisley: (finish) => [
    sheet(PAISLEY, finish.metal),
    ...(finish.pave ? lined(PAISLEY, finish.metal, 3.2, 0.78) : []),
    ...claw(finish, 0, -16, 10, 3),
  ],
  flower: (finish) => [
    ...petals(5, [sheet(PETAL, finish.metal, 3, 42), ...(finish.pave ? chip(finish.metal, [0, 30, 3.2], 6) : [])], 14),
    ...claw(finish, 0, 0, 12, 2),
  ],
  // At half size and 24 up, the point of each heart lands at 24 - 22 = 2, so the four leaves meet
  // beneath the stone in the middle.
  clover: (finish) => [
    ...petals(
      4,
      put(sized(0.5, moved([0, 24, 0])), [sheet(HEART, finish.metal, 6, 90), ...(finish.pave ? lined(HEART, finish.metal, 5, 0.8, 6) : [])]),
      6,
    ),
    ...claw(finish, 0, 0, 7, 3),
  ],
  // The outer petals come first and each later one lies 1.4 higher, so the upright petal, which is
  // also larger, ends on top. All of them turn about their foot at (0, -30).
  lotus: (finish) => [
    ...[-72, 72, -38, 38, 0].flatMap((degrees, index) =>
      put(sized(degrees ? 1.2 : 1.4, moved([0, -30, index * 1.4], turned(0, 0, -degrees))), put(turned(8), [sheet(PETAL, finish.metal, 2.4, 34)])),
    ),
    ...claw(finish, 0, -24, 8, 8),
  ],
  butterfly: (finish) => {
    const wing = [
      sheet(WING, finish.metal, 2.6, 80),
      ...(finish.pave ? [...claw(finish, 27, 24, 8.5, 1.5), ...chip(finish.metal, [20, -18, 3], 6)] : []),
    ];
    const body = trace('M0 -14L0 24');
    const horns = trace('M-1 -15C-4 -26 -10 -30 -14 -31M1 -15C4 -26 10 -30 14 -31');
    // The left wing is the right one, turned over.
    const mirrored = put(turned(0, 180), [plate(shape(WING), 2.6, 2.6, 80, metalOf(finish.metal), HOME)]);
    // Turning a wing over also turns its front to the back, so its stones can't come along. They
    // are set afresh here, at the opposite x.
    const left = finish.pave ? [...claw(finish, -27, 24, 8.5, 1.5), ...chip(finish.metal, [-20, -18, 3], 6)] : [];
    // Opposite tilts of 14 degrees keep the wings symmetrical, and the body covers the seam
    // between them.
    return [
      ...put(turned(0, -14), wing),
      ...put(turned(0, 14), [...mirrored, ...left]),
      cord(body, 3.4, metalOf(finish.metal), moved([0, 0, 2])),
      cord(horns, 0.9, metalOf(finish.metal), moved([0, 0, 3])),
    ];
  },
  // The path starts at the crossing and runs through the left loop first, so keeping the first
  // half of the stations sets stones on that loop alone.
  infinity: ({ metal, pave }) => [
    cord(trace(INFINITY), 4, metalOf(metal), HOME),
    ...(pave
      ? stations(linesOf(INFINITY)[0], 7.4)
          .filter((_, index, all) => index < all.length / 2)
          .flatMap(({ at: [x, y] }) => chip(metal, [x, y, 3.4], 3.2))
      : []),
  ],
  // The path of each side covers the left only, and a copy turned over makes the right. The tails
  // lie 2 further back, behind the loops.
  bow: (finish) => [
    sheet(BOW_SIDE, finish.metal, 3.4, 46),
    ...put(turned(0, 180), [sheet(BOW_SIDE, finish.metal, 3.4, 46)]),
    ...put(moved([0, 0, -2]), [sheet(BOW_TAIL, finish.metal, 2.4, 70), ...put(turned(0, 180), [sheet(BOW_TAIL, finish.metal, 2.4, 70)])]),
    ...claw(finish, 0, 0, 9, 2),
  ],
  eye: ({ metal }) => [sheet(DISC, metal, 4, 0), ...put(sized(0.86, moved([0, 0, 2.6])), [plate(shape(DISC), 3, 2.6, 170, EYE, HOME)])],
  feather: ({ metal }) => [
    sheet(FEATHER, metal, 2.4, 60),
    cord(trace('M3 -40C4 -4 4 20 -6 48'), 1.4, metalOf(metal), moved([0, 0, 2.2])),
    cord(trace('M4 -20L14 -30M5 -8L17 -18M5 4L16 -4M4 16L13 9M3 -16L-7 -25M4 -4L-10 -12M4 8L-8 1'), 0.7, engravedIn(metal), moved([0, 0, 2.4])),
  ],
  // Two rings that lean against each other, linked.
  knot: (finish) => [ring(finish, 24, 3.8, moved([-14, 0, 0], turned(12, 14))), ring(finish, 24, 3.8, moved([14, 0, 0], turned(-12, 14)))],
  // Seven stones 12 apart with a width of 11.2 leave gaps of 0.8 and end at 41.6, within the bar's
  // 46.
  bar: ({ metal, pave }) => [
    sheet(BAR, metal, 4, 260),
    ...(pave ? [-36, -24, -12, 0, 12, 24, 36].flatMap((x) => chip(metal, [x, 0, 4.4], 5.6)) : []),
  ],
  // The lotus is looked up when a coin is drawn, not while MOTIFS is being filled, and it gets the
  // same finish, including the stone.
  coin: (finish) => [
    sheet(DISC, finish.metal, 3.4, 260),
    ...around(28, 39).map(([x, y]) => ball(2, metalOf(finish.metal), moved([x, y, 3.2]))),
    ...put(sized(0.5, moved([0, 4, 3.4])), MOTIFS.lotus(finish)),
  ],
  initial: ({ metal, letter = 'A' }) => {
    const { d, width } = textOutline(letter);
    // Letters are drawn at 0.27 of their outline's size and centred by half their scaled width: a
    // width of 200 shifts by -27. `topOfLetter` uses the same 0.27, so change both together.
    return put(sized(0.27, moved([(-width * 0.27) / 2, -44, 0])), [plate(shape(d), 16, 12, 900, metalOf(metal), HOME)]);
  },
};

/**
 * A new name needs a builder in MOTIFS to compile, but not an entry in TOPS: `hung` then takes [0,
 * 46].
 */
export type Motif =
  | 'solitaire'
  | 'halo'
  | 'trio'
  | 'cluster'
  | 'heart'
  | 'drop'
  | 'star'
  | 'moon'
  | 'sun'
  | 'leaf'
  | 'paisley'
  | 'flower'
  | 'clover'
  | 'lotus'
  | 'butterfly'
  | 'infinity'
  | 'bow'
  | 'eye'
  | 'feather'
  | 'knot'
  | 'bar'
  | 'coin'
  | 'initial';

/** Draws a motif with a radius of 50, facing the camera. */
export const motif = (name: Motif, finish: Finish): Solid[] => MOTIFS[name](finish);

/** Where a motif of radius 50 has the ring that it hangs from. */
const TOPS: Partial<Record<Motif, [x: number, y: number]>> = {
  solitaire: [0, 36],
  trio: [0, 22],
  cluster: [0, 41],
  heart: [0, 26],
  moon: [12, 43],
  paisley: [13, 44],
  clover: [0, 36],
  lotus: [0, 36],
  butterfly: [0, 15],
  infinity: [0, 4],
  bow: [0, 6],
  feather: [2, 46],
  knot: [0, 23],
  bar: [0, 10],
};

/** A letter hangs from that part of its upper edge which is nearest to its middle. */
function topOfLetter(letter: string): [x: number, y: number] {
  const { d, width } = textOutline(letter);
  // Points about 5 apart stand in for the whole outline, so long straight edges offer places
  // between their corners too.
  const points = linesOf(d).flatMap((line) => stations(line, 5).map(({ at }) => at));
  const top = Math.max(...points.map(([, y]) => y));
  // Anything within 16 of the highest point counts as upper edge. Of those points, the one nearest
  // to the middle wins, even if it isn't the very highest.
  const [x] = points.filter(([, y]) => y > top - 16).sort(([a], [b]) => Math.abs(a - width / 2) - Math.abs(b - width / 2))[0];
  return [(x - width / 2) * 0.27, 43];
}

/** A motif that hangs from the point given. */
export function hung(name: Motif, finish: Finish, [x, y, z]: Vec, radius: number): Solid[] {
  // Offsets are for radius 50 and shrink with the motif: a heart of radius 25 hung at y 100 has
  // its centre at 100 - 26 * 25 / 50 = 87.
  const [right, up] = name === 'initial' && finish.letter ? topOfLetter(finish.letter) : (TOPS[name] ?? [0, 46]);
  return put(sized(radius / 50, moved([x - (right * radius) / 50, y - (up * radius) / 50, z])), motif(name, finish));
}

/** A chain along a line: links take turns in lying flat and standing up. */
export const chain = (line: Point[], metal: Metal, size = 1, frame = HOME): Solid[] =>
  stations(line, 4.3 * size).map(({ at: [x, y], angle }, index) =>
    link(
      1.3 * size,
      1.4 * size,
      0.5 * size,
      metalOf(metal),
      within(frame, within(moved([x, y, 0], turned(0, 0, angle)), turned(index % 2 ? 50 : -40))),
    ),
  );
