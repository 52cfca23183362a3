/*
 * Draws the ornaments of the jewellery pictures as SVG fragments. Each entry of MOTIFS takes a
 * finish and builds its drawing around the origin from plates, wires and seated stones; motif then
 * scales, turns and moves it, and hung first lowers it so that its top meets a given point. Later
 * shapes cover earlier ones, so the order within an entry matters. Many fills refer to the `face`
 * gradient, so the picture around them must include metalLights for the same metal.
 */
import { textOutline } from './lettering';
import { ball, plate, TONES, wire, type Metal } from './metals';
import { around, at, flatten, n, place, stations, type Point } from './shapes';
import { chip, gem } from './stones';

/** A finish is what a motif is made of: the metal, and whether small white stones line it. */
export type Finish = { metal: Metal; pave?: boolean; letter?: string };
/**
 * The result is drawn for a radius of 50 around the origin, since motif divides the wanted radius
 * by 50.
 */
type Draw = (finish: Finish) => string;

/** A seat for a stone: a collar with four prongs that reach over its edge. */
const claw = (metal: Metal, x: number, y: number, radius: number) =>
  `<circle cx="${n(x + radius * 0.05)}" cy="${n(y + radius * 0.1)}" r="${n(radius * 1.1)}" fill="${TONES[metal][1]}"/><circle cx="${n(x)}" cy="${n(y)}" r="${n(radius * 1.08)}" fill="url(#face)"/>` +
  gem(x, y, radius) +
  around(4, radius * 0.98, radius * 0.98, 0.5)
    .map(([px, py]) => ball(metal, x + px, y + py, radius * 0.13))
    .join('');

/**
 * These outlines surround the origin because plate's bevel and the stones of lined are both shrunk
 * towards it.
 */
const HEART = 'M0 -20C-7 -40 -42 -42 -44 -12C-45 12 -18 28 0 44C18 28 45 12 44 -12C42 -42 7 -40 0 -20Z';
const DROP = 'M0 -46C8 -26 30 -6 30 16C30 33 17 45 0 45C-17 45 -30 33 -30 16C-30 -6 -8 -26 0 -46Z';
const MOON = 'M16 -43C-12 -46 -42 -26 -42 4C-42 30 -20 46 4 45C22 44 36 34 42 18C32 26 18 28 6 22C-14 13 -18 -20 16 -43Z';
/**
 * The line on which the moon's stones sit. Shrinking MOON itself would not do: its inner curve
 * passes near (-9, -5) with the metal to the left, so moving that curve towards the origin would
 * put stones outside the crescent.
 */
const MOON_MIDDLE = 'M2 -40C-20 -36 -34 -18 -33 4C-31 26 -14 38 8 37C18 37 26 34 32 30';
const LEAF = 'M0 -48C24 -30 32 -2 0 48C-32 -2 -24 -30 0 -48Z';
const PAISLEY = 'M-6 46C-34 42 -40 10 -22 -10C-10 -24 8 -26 14 -46C38 -26 40 8 26 28C18 40 8 48 -6 46Z';
/**
 * The right wing only; the butterfly mirrors it.
 */
const WING = 'M3 -4C8 -34 30 -46 44 -40C52 -30 40 -4 4 2C34 2 36 22 26 32C16 38 6 20 3 6Z';
const INFINITY = 'M0 0C-14 -20 -44 -24 -46 0C-44 24 -14 20 0 0C14 -20 44 -24 46 0C44 24 14 20 0 0Z';
/**
 * Its base is at the origin, so turning it fans petals out from one point.
 */
const PETAL = 'M0 0C-17 -10 -15 -38 0 -46C15 -38 17 -10 0 0Z';
const BOW =
  'M0 0C-14 -30 -46 -34 -46 -8C-46 14 -20 12 0 0C14 -30 46 -34 46 -8C46 14 20 12 0 0C-4 18 -16 30 -26 40L-10 36L-6 46C2 30 4 14 0 0C4 18 16 30 26 40L10 36L6 46C-2 30 -4 14 0 0Z';

/**
 * Even corners lie at 47 and odd ones at `inner`: star(5, 22) joins ten corners, alternately 47
 * and 22 from the middle.
 */
const star = (spikes: number, inner: number): string => {
  const tips = around(spikes * 2, 1).map(([x, y], index): Point => [x * (index % 2 ? inner : 47), y * (index % 2 ? inner : 47)]);
  return `M${tips.map(at).join('L')}Z`;
};

/** Small stones along the inside of an outline. */
const lined = (path: string, radius = 3.4, share = 0.8) =>
  stations(flatten(path), (radius * 2.25) / share, true)
    .map(({ point: [x, y] }) => chip(x * share, y * share, radius))
    .join('');

/** An outline that is a frame of small stones when the finish asks for them, else polished metal; a stone may sit in its middle. */
const shaped =
  (path: string, heart?: Point, size = 11): Draw =>
  ({ metal, pave }) =>
    plate(path, metal) + (pave ? lined(path) : '') + (heart ? claw(metal, heart[0], heart[1], size) : '');

/**
 * Turns copies about the origin in equal steps, 72 degrees for five, so the drawing must already
 * stand at its distance from the middle.
 */
const petals = (count: number, drawing: string) =>
  Array.from({ length: count }, (_, index) => place(drawing, 0, 0, 1, (360 / count) * index)).join('');

export const MOTIFS = {
  solitaire: ({ metal }) => claw(metal, 0, 0, 34),
  halo: ({ metal }) =>
    `<circle cx="1" cy="2.5" r="46" fill="${TONES[metal][0]}"/><circle r="45.5" fill="url(#face)"/>` +
    around(16, 39)
      .map(([x, y]) => chip(x, y, 6.3))
      .join('') +
    claw(metal, 0, 0, 28),
  // The middle stone comes last because its collar, 23 wide on each side, overlaps those of its
  // neighbours, which begin near 15.6.
  trio: ({ metal }) => claw(metal, -31, 3, 14) + claw(metal, 31, 3, 14) + claw(metal, 0, 0, 21),
  // Six seats on a circle of 28 have centres 28 apart, and a collar of 12.5 * 1.1 is 27.5 across,
  // so larger stones would overlap.
  cluster: ({ metal }) =>
    around(6, 28)
      .map(([x, y]) => claw(metal, x, y, 12.5))
      .join('') + claw(metal, 0, 0, 15),
  heart: shaped(HEART, [0, 0]),
  drop: shaped(DROP, [0, 14], 13),
  star: shaped(star(5, 22)),
  // The sine makes the stones largest mid-crescent and smaller towards the horns: of ten, the
  // first has radius 2.9, the fifth 5 and the last 2.7.
  moon: ({ metal, pave }) =>
    plate(MOON, metal) +
    (pave
      ? stations(flatten(MOON_MIDDLE), 9.5)
          .map(({ point: [x, y] }, index, all) => chip(x, y, 2.4 + 2.6 * Math.sin((Math.PI * (index + 0.6)) / all.length)))
          .join('')
      : ''),
  sun: ({ metal }) => plate(star(14, 32), metal, 1.6) + claw(metal, 0, 0, 17),
  leaf: ({ metal, pave }) =>
    plate(LEAF, metal) +
    (pave ? lined(LEAF) : '') +
    `<path d="M0 -38V44M0 -18L12 -26M0 -18L-12 -26M0 2L16 -10M0 2L-16 -10M0 20L11 10M0 20L-11 10" fill="none" stroke="${TONES[metal][1]}" stroke-width="1.6" stroke-linecap="round"/>`,
  paisley: ({ metal, pave }) => plate(PAISLEY, metal) + (pave ? lined(PAISLEY, 3.2, 0.78) : '') + claw(metal, 0, 16, 10),
  // The seat comes last and hides the point where the petals meet.
  flower: ({ metal, pave }) =>
    petals(
      5,
      plate(PETAL, metal, 1.6) + (pave ? chip(0, -31, 6) : `<path d="M0 -10V-34" stroke="${TONES[metal][1]}" stroke-width="1.2"/>`),
    ) + claw(metal, 0, 0, 12),
  // At half size and 24 up, a heart's tip lands at 44 * 0.5 - 24 = -2, so four of them meet in the
  // middle. Edge and stones are given larger because they are halved too.
  clover: ({ metal, pave }) => petals(4, place(plate(HEART, metal, 3) + (pave ? lined(HEART, 5) : ''), 0, -24, 0.5)) + claw(metal, 0, 0, 7),
  // Outer petals come first so that the larger upright one lies on top. It reaches 30 - 46 * 1.45
  // = -36.7, which is why TOPS has 37 for the lotus.
  lotus: ({ metal }) =>
    [-72, 72, -38, 38, 0].map((degrees) => place(plate(PETAL, metal, 1.8), 0, 30, degrees ? 1.2 : 1.45, degrees)).join('') +
    claw(metal, 0, 26, 8),
  butterfly: ({ metal, pave }) => {
    const wing = plate(WING, metal, 1.6) + (pave ? gem(27, -25, 9, 30) + chip(20, 19, 6) : '');
    return `${wing}<g transform="scale(-1 1)">${wing}</g>${wire('M0 -14V22', metal, 6)}${wire('M-1 -15C-4 -26 -10 -30 -14 -31M1 -15C4 -26 10 -30 14 -31', metal, 1.8)}`;
  },
  // The path runs round its left loop first, so keeping the first half of the stations sets stones
  // in that loop and leaves the right one plain.
  infinity: ({ metal, pave }) =>
    wire(INFINITY, metal, 8) +
    (pave
      ? stations(flatten(INFINITY), 7.4, true)
          .filter((_, index, all) => index < all.length / 2)
          .map(({ point: [x, y] }) => chip(x, y, 3))
          .join('')
      : ''),
  bow: ({ metal }) => plate(BOW, metal, 1.8) + claw(metal, 0, 0, 8),
  eye: ({ metal }) =>
    `<circle cx="1" cy="2.5" r="44" fill="${TONES[metal][0]}"/><circle r="43.5" fill="url(#face)"/><circle r="37" fill="#183c8c"/><path d="M-30 -20A37 37 0 0 1 10 -35" fill="none" stroke="#7fa2e6" stroke-width="4" stroke-linecap="round"/><circle r="24" fill="#fff"/><circle r="16.5" fill="#5db4dc"/><circle r="8.5" fill="#10142a"/><circle cx="-3" cy="-3.4" r="2.6" fill="#fff"/>`,
  feather: ({ metal }) =>
    plate('M2 -48C24 -30 22 6 4 30C-18 14 -20 -24 2 -48Z', metal) +
    wire('M3 -34C4 -4 4 20 -6 48', metal, 2.6) +
    `<path d="M4 -20L14 -30M5 -8L17 -18M5 4L16 -4M4 16L13 9M3 -16L-7 -25M4 -4L-10 -12M4 8L-8 1" fill="none" stroke="${TONES[metal][0]}" stroke-width="1.3"/>`,
  // Two rings, one passing over the other and back under it.
  knot: ({ metal }) =>
    wire('M10 0A24 24 0 1 1 10 -.1Z', metal, 7.5) +
    wire('M38 0A24 24 0 1 1 38 -.1Z', metal, 7.5) +
    wire('M5.7 13.8A24 24 0 0 1 -7.8 23.2', metal, 7.5),
  bar: ({ metal, pave }) =>
    plate('M-46 -6C-46 -9 -44 -10 -42 -10L42 -10C44 -10 46 -9 46 -6L46 6C46 9 44 10 42 10L-42 10C-44 10 -46 9 -46 6Z', metal) +
    (pave ? [-36, -24, -12, 0, 12, 24, 36].map((x) => chip(x, 0, 5.4)).join('') : ''),
  coin: ({ metal }) =>
    `<circle cx="1" cy="2.5" r="45" fill="${TONES[metal][0]}"/><circle r="44.5" fill="url(#face)" stroke="${TONES[metal][1]}"/>` +
    around(28, 39)
      .map(([x, y]) => ball(metal, x, y, 2))
      .join('') +
    place(MOTIFS.lotus({ metal }), 0, -3, 0.52),
  // The letter starts at the left end of its baseline, so it is moved back by half its scaled
  // width. The bevel is off because it shrinks towards the origin, which here is that corner and
  // not the letter's middle.
  initial: ({ metal, letter = 'A' }) => {
    const { d, width } = textOutline(letter);
    return place(plate(d, metal, 12, false), (-width * 0.27) / 2, 44, 0.27);
  },
} satisfies Record<string, Draw> as Record<string, Draw>;

/**
 * MOTIFS is typed with plain string keys, so the compiler doesn't compare it with this list. A
 * name added here without a drawing there would fail only when motif calls it.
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

/** How far above its middle a motif of radius 50 takes the ring that it hangs from. */
const TOPS: Partial<Record<Motif, number>> = {
  solitaire: 37,
  trio: 22,
  cluster: 41,
  heart: 26,
  moon: 42,
  clover: 33,
  lotus: 37,
  butterfly: 15,
  infinity: 4,
  bow: 6,
  knot: 21,
  bar: 10,
  initial: 43,
};

/** A motif that hangs from the point given. */
export const hung = (name: Motif, finish: Finish, x: number, y: number, radius: number) =>
  motif(name, finish, x, y + ((TOPS[name] ?? 46) * radius) / 50, radius);

/**
 * A radius of 25 draws at half size, edges and stones included.
 */
export const motif = (name: Motif, finish: Finish, x: number, y: number, radius: number, degrees = 0) =>
  place(MOTIFS[name](finish), x, y, radius / 50, degrees);
export { claw };
