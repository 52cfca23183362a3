/*
 * Builds the solids that make up a piece of jewellery, or its box, from a description of form,
 * motif, metal, stone and text. `arranged` in poses.ts picks a function from the table at the end
 * by the form, calls it with the look and the finish, and then turns and scales the result for the
 * camera. Each function works in the piece's own coordinates: it makes parts around an origin and
 * moves them into place with `put`. Pieces that go round a finger, wrist or ankle share `front`
 * for the angles and `onRing` for the frames, while necklaces follow curves, some of them traced
 * once on loading and shared between calls.
 */
import { textOutline } from '../pictures/lettering';
import type { Cut } from './cuts';
import { engravedIn, glossy, metalOf, ONYX, type Metal, type Stone } from './materials';
import { BAR, chain, chip, claw, hung, motif, shape, trace, type Finish, type Motif } from './motifs';
import { around, closed, linesOf, stations, type Point } from './outlines';
import { ball, bell, cord, hoop, link, plate, put, rod, type Solid } from './solids';
import { HOME, moved, sized, turned, within, type Frame, type Vec } from './space';

/**
 * Not the enum `Form` of solids.ts, which names single solids. A new name here also needs an entry
 * in `PIECES` and in `POSES`, as both are records over this type.
 */
export type Form =
  | 'ring'
  | 'band'
  | 'signet'
  | 'studs'
  | 'drops'
  | 'hoops'
  | 'jhumkas'
  | 'nosepin'
  | 'pendant'
  | 'station'
  | 'name'
  | 'engraved'
  | 'mangalsutra'
  | 'chain'
  | 'curb'
  | 'bracelet'
  | 'tennis'
  | 'bangle'
  | 'kada'
  | 'links'
  | 'anklet'
  | 'box';

/** Everything that a picture of a piece depends on. */
export type Look = { form: Form; motif: Motif; metal: Metal; stone: Stone; cut: Cut; pave?: boolean; text?: string };

/**
 * The solids come back unposed. A drawer may ignore parts of the look that mean nothing to its
 * form.
 */
type Draw = (look: Look, finish: Finish) => Solid[];

const isStone = (name: Motif) => ['solitaire', 'halo', 'trio', 'cluster'].includes(name);

/** The frame of a part on a ring around z, facing outwards. At 0 `degrees` it is nearest to the camera; `lean` tilts it up. */
const onRing = (radius: number, degrees: number, lean = 0, height = 0): Frame =>
  within(turned(0, 0, degrees), within(moved([0, -radius, height], turned(90)), turned(-lean)));

/** Places along the front of a ring, `gap` apart. */
const front = (radius: number, gap: number, from: number, to: number) => {
  // The arc `gap` as an angle in degrees: 15.8 on a radius of 97 is about 9.33.
  const step = (gap / radius) * (180 / Math.PI);
  // The number of gaps that fit, so there is one place more than this. From -84 to -26.1 in steps
  // of 9.33 there are 6 gaps and 7 places.
  const count = Math.floor((to - from) / step);
  // What is left over is halved between both ends to keep the row centred. In the same example 1.9
  // degrees remain, so the first place is at about -83.04 rather than -84.
  return Array.from({ length: count + 1 }, (_, index) => from + (to - from - count * step) / 2 + index * step);
};

const ring: Draw = ({ motif: name, metal, pave }, finish) => {
  // `trio` is also in `isStone`, so its wider size has to be tested first. The radius sets both
  // the scale of the head and the space kept free for it.
  const radius = name === 'trio' || name === 'infinity' ? 56 : isStone(name) ? 46 : 48;
  // Half the angle that the head takes up on the ring. A radius of 48 gives 28.4 degrees, and 0.92
  // brings that to 26.1, so the stones of the shoulders begin slightly under its edge.
  const clear = (radius / 97) * (180 / Math.PI) * 0.92;
  const shoulders = pave ? [...front(97, 15.8, -84, -clear), ...front(97, 15.8, clear, 84)] : [];
  return [
    hoop(88, 9, 11.5, 8, metalOf(metal), HOME),
    ...shoulders.flatMap((degrees) => put(onRing(96.6, degrees), chip(metal, [0, 0, 0.4], 7.6))),
    ...put(within(onRing(97, 0, 14), sized(radius / 50)), motif(name, finish)),
  ];
};

const plainBand: Draw = ({ metal, pave }) => {
  const material = metalOf(metal);
  // With stones the band is one broad hoop. They sit 12.2 degrees apart, which makes 25 of them
  // between -150 and 150 and leaves the back bare.
  if (pave)
    return [
      hoop(88, 9, 14, 5, material, HOME),
      ...front(97, 20.6, -150, 150).flatMap((degrees) => put(onRing(96.4, degrees), chip(metal, [0, 0, 0.6], 10.2))),
    ];
  // The three parts form one profile. The middle hoop reaches a radius of 97 up to 12 either side,
  // the rims reach 96.4 from 13 to 21, and the wide hoop beneath shows at 93 as the groove between
  // them.
  return [
    hoop(86, 7, 20, 4, material, HOME),
    hoop(88, 9, 12, 4, material, HOME),
    ...[-17, 17].map((z) => hoop(88, 8.4, 4, 3.4, material, moved([0, 0, z]))),
  ];
};

const SIGNET = 'M-44 -14C-44 -30 -34 -36 0 -36C34 -36 44 -30 44 -14L44 14C44 30 34 36 0 36C-34 36 -44 30 -44 14Z';
/**
 * Both plates use the same outline, the upper one at 0.8 of the size, so that the lower one
 * remains visible as a border. Only a black stone changes the material of the face.
 */
const signet: Draw = ({ metal, stone }) => [
  hoop(88, 10, 15, 8, metalOf(metal), HOME),
  ...put(onRing(97, 0, 14), [
    plate(shape(SIGNET), 9, 6, 0, metalOf(metal), HOME),
    plate(shape(SIGNET), 3, 1.4, 420, stone === 'black' ? ONYX : metalOf(metal), sized(0.8, moved([0, 0, 7.6]))),
  ]),
];

const studs: Draw = ({ motif: name, metal }, finish) => {
  const head = motif(name, finish);
  // The post runs backwards along z, from about -2 to -46. The clasp is one loop of wire drawn
  // twice, the second time turned by 180 degrees.
  const post = [
    rod(22, 1.7, metalOf(metal), moved([0, 0, -24], turned(0, 90))),
    ...[-1, 1].map((side) =>
      cord(
        trace('M0 0C-2 -10 12 -13 13 -3C13 3 6 3 5 -1'),
        1.6,
        metalOf(metal),
        within(moved([0, 0, -34], turned(0, 90)), turned(side > 0 ? 0 : 180)),
      ),
    ),
  ];
  // Only the second stud gets the post, because it is turned far enough to the side to show what
  // is behind the head.
  return [
    ...put(sized(1.05, moved([-70, 6, 0], turned(-6, 12, 6))), head),
    ...put(sized(1.05, moved([66, -12, 0], turned(-10, -30, -8))), [...head, ...post]),
  ];
};

/** Two of the same earring, the second a little lower and turned. */
const pair = (earring: Solid[], apart = 64, turn = 16) => [
  ...put(moved([-apart, 8, 0], turned(0, turn)), earring),
  ...put(moved([apart, -8, 0], turned(0, -turn * 1.6)), earring),
];

const HOOK = 'M16 -108C18 -140 -2 -150 -6 -130C-8 -114 0 -104 0 -88';
const drops: Draw = ({ motif: name, metal }, finish) =>
  pair([
    cord(trace(HOOK), 1.5, metalOf(metal), HOME),
    ...claw(finish, 0, 76, 9),
    ...chain(
      [
        [0, 64],
        [0, 24],
      ],
      metal,
      1.2,
    ),
    ...hung(name, finish, [0, 22, 0], 50),
  ]);

const hoops: Draw = ({ metal, pave, motif: name }, finish) => {
  // The axis lies in the picture, so that the hoop is seen nearly from its edge.
  const stones = pave ? front(87, 11, -116, 116).flatMap((degrees) => put(onRing(86, degrees), chip(metal, [0, 0, 0.4], 5.2))) : [];
  // The stones are placed while the hoop still lies around z, and both are then turned together.
  // Turning the hoop alone would leave the stones behind.
  const hoopOf = put(turned(0, 90), [hoop(83, 3, 7, 2.8, metalOf(metal), HOME), ...stones]);
  // A bar or a stone motif leaves the hoops plain; other motifs hang from the lowest point.
  const charm = name === 'bar' || isStone(name) ? [] : hung(name, finish, [0, -88, 0], 27);
  // The charm gets the position but not the turn, so it faces the front while its hoop is seen at
  // an angle.
  const one = (x: number, y: number, turn: number) => [...put(moved([x, y, 0], turned(8, turn)), hoopOf), ...put(moved([x, y, 0]), charm)];
  return [...one(-62, 24, 34), ...one(66, 4, 26)];
};

const DOME = 'M-46 40L-46 32C-45 -4 -24 -30 0 -33C24 -30 45 -4 46 32L46 40Z';
const jhumkas: Draw = ({ metal, stone, motif: name }, finish) => {
  const material = metalOf(metal);
  // One wire along half the outline of the dome. Repeated around the axis it becomes the ribs.
  const rib = cord(trace('M46 33C45 -4 24 -30 2 -33'), 0.9, material, HOME);
  const drip = [
    rod(3, 0.8, material, moved([0, -45, 0], turned(0, 0, 90))),
    ...(stone === 'pearl' ? claw({ ...finish, stone }, 0, -56, 5.4, -4) : [ball(4.6, material, moved([0, -53, 0]))]),
  ];
  // Hides the imported `around` inside this function. It passes angles to `part`, starting half a
  // step in: 18 parts stand at 10, 30, 50 degrees and so on.
  const around = (count: number, part: (degrees: number) => Solid[]) =>
    Array.from({ length: count }, (_, index) => part((360 / count) * (index + 0.5))).flat();
  // Everything on the dome is built upright around y, and is tilted as a whole only when the
  // earring is put together below.
  const dome = [
    bell(shape(DOME), material, HOME),
    ...around(22, (degrees) => put(turned(0, degrees), [rib])),
    ...[-41, -20].map((y) => hoop(y < -30 ? 46.5 : 46, 2.4, 2.4, 2.3, material, moved([0, y, 0], turned(90)))),
    ...around(26, (degrees) => put(turned(0, degrees), put(moved([46.4, -30.5, 0], turned(0, 90)), chip(metal, [0, 0, 0.4], 4.6)))),
    ...around(18, (degrees) => put(turned(0, degrees), put(moved([44, 0, 0]), drip))),
  ];
  return pair(
    [
      ...put(sized(0.8, moved([0, 84, 0])), motif(name, finish)),
      link(5, 4, 1.3, material, moved([0, 45, 0], turned(0, 40, 90))),
      ...put(moved([0, 4, 0], turned(7)), dome),
    ],
    68,
    6,
  );
};

const nosepin: Draw = ({ metal, motif: name }, finish) => [
  cord(trace('M6 6C30 40 62 62 96 62C118 62 122 36 104 32'), 3, metalOf(metal), moved([0, 0, -6])),
  ...put(sized(1.24, moved([-22, 22, 0], turned(-6, 14))), motif(name, finish)),
];

const NECK: Point[] = linesOf('M-116 -212C-106 -108 -50 -30 0 -8C50 -30 106 -108 116 -212')[0];

const pendant: Draw = ({ motif: name, metal, text = '' }, finish) => {
  // `letter` replaces the one in the finish, so that each pendant of a longer text can show its
  // own.
  const hang = (place: number, y: number, radius: number, letter = finish.letter) => [
    link(3, 4, 1.6, metalOf(metal), moved([place, y + radius * 0.16, 1], turned(0, 50, 90))),
    ...hung(name, { ...finish, letter }, [place, y, 2], radius),
  ];
  // Two letters hang at -31 and 31 with a radius of 33. A single letter or no text gives one
  // pendant of radius 64, which uses the letter already in the finish.
  const pendants = text.length > 1 ? [...text].flatMap((letter, index) => hang(index * 62 - 31, 14, 33, letter)) : hang(0, -8, 64);
  return [...chain(NECK, metal), ...pendants];
};

const STRAND = linesOf('M-116 -212C-108 -20 -66 84 0 92C66 84 108 -20 116 -212')[0];
/**
 * The two outermost places at each end are dropped, so the upper part of the chain stays free of
 * motifs. The angle of the line is ignored, which keeps the motifs upright.
 */
const station: Draw = ({ metal, motif: name }, finish) => [
  ...chain(STRAND, metal),
  ...stations(STRAND, 62)
    .slice(2, -2)
    .flatMap(({ at: [x, y] }) => put(sized(0.42, moved([x, y, 2])), motif(name, finish))),
];

/**
 * Callers count `y` upwards, whereas path data counts it downwards, hence the minus signs. The
 * sign of `x` chooses the side of the neck and makes the curve bulge outwards there.
 */
const lineTo = (x: number, y: number): Point[] => linesOf(`M${x * 1.12} -212C${x * 1.1} -110 ${x + Math.sign(x) * 18} ${-y - 40} ${x} ${-y}`)[0];

/**
 * The Devanagari block. Without the `g` flag `test` keeps no position, so the shared expression
 * can be used for word after word.
 */
const HINDI = /[\u0900-\u097F]/;

/** The chain of a lower name: from the neck, past the names above it, to the name's end. */
const layerTo = (x: number, y: number, layer: number): Point[] => {
  // Each layer starts 9 further out, at 96, 105, 114, so that the chain of a lower name passes
  // outside those above.
  const out = Math.sign(x) * (96 + layer * 9);
  return linesOf(`M${out} -212C${out} ${-y - 70} ${out * 0.96} ${-y - 16} ${x} ${-y}`)[0];
};

const name: Draw = ({ metal, text = 'Aanya' }) => {
  // A hyphen separates names that hang below one another, each with its own pair of chains.
  const names = text.split('-');
  const isOne = names.length === 1;
  const gap = Math.min(84, 250 / names.length);
  return names.flatMap((word, layer) => {
    const { d, width } = textOutline(word, 'script');
    // Limits height and width at once. For two names `gap` is 84, so a word 1000 wide gets the
    // smaller of 0.19 and 0.16 and ends up 160 wide.
    const scale = isOne ? Math.min(0.3, 236 / width) : Math.min(gap / 440, 160 / width);
    const edge = (width * scale) / 2;
    // Stacks the names evenly around -36, the first on top: two names have their baselines at 6
    // and -78.
    const base = isOne ? -44 : ((names.length - 1) / 2 - layer) * gap - 36;
    // Hindi hangs from the line above its letters.
    const end = base + scale * (HINDI.test(word) ? 296 : 126);
    // The chains are asked to end 4 inside the edges of the word, so that they meet the letters
    // instead of stopping beside them.
    const to = (x: number) => (isOne ? lineTo(x, end) : layerTo(x, end, layer));
    return [
      ...chain(to(4 - edge), metal),
      ...chain(to(edge - 4), metal),
      ...put(sized(scale, moved([-edge, base, 0])), [plate(shape(d), 13, 10, 1500, metalOf(metal), HOME)]),
    ];
  });
};

const PLATE = 'M-78 -14C-78 -18 -75 -20 -72 -20L72 -20C75 -20 78 -18 78 -14L78 14C78 18 75 20 72 20L-72 20C-75 20 -78 18 -78 14Z';
const ROUND = 'M0 -58C32 -58 58 -32 58 0C58 32 32 58 0 58C-32 58 -58 32 -58 0C-58 -32 -32 -58 0 -58Z';
/**
 * The motif is not drawn here; `coin` merely selects the round plate. Text is shrunk to at most
 * 124 on the long plate, which is 156 wide, and 86 on the coin, which is 116 wide.
 */
const engraved: Draw = ({ metal, text = 'forever', motif: kind }) => {
  const isCoin = kind === 'coin';
  const { d, width } = textOutline(text, 'script');
  const scale = Math.min(0.076, (isCoin ? 86 : 124) / width);
  const face = [
    plate(shape(isCoin ? ROUND : PLATE), 4, 3, isCoin ? 320 : 420, metalOf(metal), HOME),
    ...put(sized(scale, moved([(-width * scale) / 2, -6, 3.6])), [plate(shape(d), 6, 2, 0, engravedIn(metal), HOME)]),
  ];
  // The coin hangs from the middle of a whole chain, by a link. The long plate is part of the
  // chain instead: its two halves end at 80 on either side, just past the plate's edge at 78.
  return isCoin
    ? [...chain(NECK, metal), link(2, 4, 1.4, metalOf(metal), moved([0, 3, 1], turned(0, 50, 90))), ...put(moved([0, -62, 0]), face)]
    : [...chain(lineTo(-80, -36), metal), ...chain(lineTo(80, -36), metal), ...put(moved([0, -36, 0]), face)];
};

/**
 * `as const` keeps `kind` a literal type, which the union `Material` requires.
 */
const BEAD = { kind: 'glossy' as const, sheen: 0.06, colour: (): Vec => [0.006, 0.006, 0.008] };
/**
 * Beads of radius 4.8 are set 9.6 apart, so neighbours just touch along the line. One in six, at
 * index 3, 9, 15, is of metal.
 */
const mangalsutra: Draw = ({ motif: name, metal }, finish) => [
  ...stations(NECK, 9.6).flatMap(({ at: [x, y] }, index) =>
    index % 6 === 3 ? [ball(4.4, metalOf(metal), moved([x, y, 0]))] : [ball(4.8, BEAD, moved([x, y, 0]))],
  ),
  link(3, 4, 1.6, metalOf(metal), moved([0, 2, 1], turned(0, 50, 90))),
  ...hung(name, finish, [0, -8, 2], 56),
];

const LONG = linesOf('M-116 -212C-108 -70 -72 62 0 90C72 62 108 -70 116 -212')[0];
const SHORT = linesOf('M-88 -212C-80 -80 -52 16 0 36C52 16 80 -80 88 -212')[0];
/**
 * The short chain lies 4 nearer to the camera than the long one.
 */
const layered: Draw = ({ metal }) => [...chain(LONG, metal, 2.2), ...chain(SHORT, metal, 1.7, moved([0, 0, 4]))];

/** Heavy links that lie flat and close, each over the one before. */
const curbLinks = (line: Point[], metal: Metal, size = 1) =>
  stations(line, 6.4 * size).map(({ at: [x, y], angle }) =>
    link(1.6 * size, 4.2 * size, 1.9 * size, metalOf(metal), within(moved([x, y, 0], turned(0, 0, angle)), within(turned(34, 0, 0), turned(0, 14)))),
  );
/**
 * At size 1.25 the links are 19.25 long but only 8 apart, so they overlap.
 */
const curb: Draw = ({ metal }) => curbLinks(linesOf('M-108 -214C-104 -80 -70 62 0 82C70 62 104 -80 108 -214')[0], metal, 1.25);

const wrist = (radius: number) => closed(around(90, radius, radius));

const links: Draw = ({ metal, motif: kind }, finish) => [
  ...curbLinks(wrist(130), metal, 1.2),
  ...put(onRing(134, 0, 42, 2), kind === 'bar' ? [plate(shape(BAR), 4, 3, 260, metalOf(metal), sized(1.1))] : put(sized(0.62), motif(kind, finish))),
];

/**
 * The stones leave out the angles between -30 and 30, where the motif sits.
 */
const bracelet: Draw = ({ motif: kind, metal }, finish) => [
  ...chain(wrist(130), metal, 1.3),
  ...[-58, -44, -30, 30, 44, 58].flatMap((degrees) => put(onRing(130, degrees, 45), claw(finish, 0, 0, 6.4, -3))),
  ...put(within(onRing(133, 0, 28, 4), sized(0.84)), motif(kind, finish)),
];

/**
 * Only the number of points from `around` is used. Places are 16.6 apart and each rod is 19.2
 * long, so the rods join behind the stones. The cut is round whatever the look asks for.
 */
const tennis: Draw = ({ metal }, finish) =>
  around(50, 132).flatMap((_, index) =>
    put(within(onRing(132, (360 / 50) * index, 48), HOME), [
      ...claw({ ...finish, cut: 'round' }, 0, 0, 7.4, -4),
      rod(8.4, 1.2, metalOf(metal), moved([0, 0, -2])),
    ]),
  );

const bangle: Draw = ({ motif: kind, metal, pave }, finish) => {
  // `front` needs the smaller angle first, so the left side is written from -70 to -16. Each side
  // gets 13 stones.
  const stones = pave ? [...front(139, 10.5, -70, -16), ...front(139, 10.5, 16, 70)] : [];
  return [
    hoop(135, 3.4, 6, 3, metalOf(metal), HOME),
    ...stones.flatMap((degrees) => put(onRing(138, degrees), chip(metal, [0, 0, 0.4], 5))),
    ...put(within(onRing(140, 0, 16), sized(0.84)), motif(kind, finish)),
  ];
};

const RHOMBUS = 'M0 -9L7 0L0 9L-7 0Z';
/**
 * The rhombi reach a radius of 139.4, level with the two rims and 1 above the surface between
 * them.
 */
const kada: Draw = ({ metal }) => [
  hoop(134, 4.4, 13, 2.4, metalOf(metal), HOME),
  ...[-17, 17].map((z) => hoop(134, 5.4, 3.4, 3.2, metalOf(metal), moved([0, 0, z]))),
  ...front(138, 18, -140, 140).map((degrees) => plate(shape(RHOMBUS), 1.2, 0.6, 0, engravedIn(metal), onRing(138.2, degrees))),
];

const CHARMS: Motif[] = ['heart', 'star', 'moon', 'drop'];
const anklet: Draw = ({ metal, motif: kind, stone }, finish) => {
  // There are 16 places: the even ones carry a motif, the odd ones a small drop.
  const charms = front(140, 25, -80, 80).flatMap((degrees, index) => {
    const place = onRing(143, degrees, 78);
    if (index % 2)
      return put(place, [
        rod(3, 0.7, metalOf(metal), moved([0, -3, 0], turned(0, 0, 90))),
        ...(stone === 'pearl' ? claw({ ...finish, stone }, 0, -12, 5.4, -4) : [ball(4.6, metalOf(metal), moved([0, -10, 0]))]),
      ]);
    // Odd places have returned by now, so `index / 2` is whole. For `bar` the charms alternate:
    // heart, star, moon, drop, then heart again.
    const name = kind === 'bar' ? CHARMS[(index / 2) % 4] : kind;
    return put(place, hung(name, finish, [0, -2, 0], 24));
  });
  return [...chain(wrist(140), metal, 1.2), ...chain(wrist(128), metal, 1), ...charms];
};

/** A rectangle with round corners. `width` and `height` are half its size. */
const card = (width: number, height: number, round: number) => {
  // The straight edges end at `w` and `h`, and `k` is how far the control points stay from the
  // corner; 0.45 of the radius comes close to a quarter circle. A card of 146, 128, 16 gives 130,
  // 112 and 7.2.
  const [w, h, k] = [width - round, height - round, round * 0.45];
  return (
    `M${-w} ${-height}L${w} ${-height}C${width - k} ${-height} ${width} ${k - height} ${width} ${-h}L${width} ${h}C${width} ${height - k} ${width - k} ${height} ${w} ${height}` +
    `L${-w} ${height}C${k - width} ${height} ${-width} ${height - k} ${-width} ${h}L${-width} ${-h}C${-width} ${k - height} ${k - width} ${-height} ${-w} ${-height}Z`
  );
};
const PINK = glossy([0.95, 0.19, 0.3], 0.02);
const VELVET = glossy([1.5, 1.34, 1.27], 0);

/** The open box that a piece comes in. */
const box: Draw = () => [
  plate(shape(card(146, 128, 16)), 22, 5, 0, PINK, moved([0, -44, 0])),
  plate(shape(card(130, 112, 12)), 10, 9, 420, VELVET, moved([0, -44, 16])),
  plate(shape(card(146, 44, 14)), 7, 5, 0, PINK, moved([0, 127, 10], turned(-24))),
];

/**
 * `chain` must be spelled out, since the shorthand would pick the imported helper of that name.
 */
export const PIECES: Record<Form, Draw> = {
  ring,
  band: plainBand,
  signet,
  studs,
  drops,
  hoops,
  jhumkas,
  nosepin,
  pendant,
  station,
  name,
  engraved,
  mangalsutra,
  chain: layered,
  curb,
  bracelet,
  tennis,
  bangle,
  kada,
  links,
  anklet,
  box,
};
