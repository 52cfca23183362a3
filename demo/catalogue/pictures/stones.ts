/*
 * Draws the stones of a picture as SVG text, in units where a stone has a radius of about 10. An
 * outline is computed per cut and divided into facets, whose colours come from the stone's list of
 * tints and their position relative to the light. A picture must put `stoneDefinitions` into its
 * definitions once; `gem` and `chip` then only refer to those drawings by id, moved and scaled.
 * `profile` draws the side view directly, except for a pearl, which reuses the "gem" definition.
 */
import { around, n, polygon, repeat, type Point } from './shapes';

export type Cut = 'round' | 'oval' | 'pear' | 'marquise' | 'heart' | 'square' | 'emerald';
export type Stone = 'white' | 'pink' | 'red' | 'green' | 'blue' | 'sky' | 'purple' | 'yellow' | 'black' | 'pearl';

/** From the darkest facet to the brightest. */
const TINTS: Record<Stone, string[]> = {
  white: ['#8d9cb0', '#b3c0cf', '#d3dce6', '#e9eff5', '#f8fbfd', '#ffffff'],
  pink: ['#b04b74', '#d4769b', '#eb9dba', '#f6c2d4', '#fde3ec', '#ffffff'],
  red: ['#5f0a20', '#8f1230', '#b81f42', '#d9476a', '#f08ba3', '#ffe3ea'],
  green: ['#06382a', '#0c5a43', '#17805f', '#3aa782', '#83d2b5', '#e2f8ee'],
  blue: ['#0a1b5a', '#152f86', '#2549b4', '#4e74d6', '#94b0f0', '#e6edff'],
  sky: ['#3c7d9d', '#64a5c3', '#8fc6dd', '#b8dfee', '#def3fa', '#ffffff'],
  purple: ['#3f1c6b', '#5f3097', '#8250bd', '#a67cd9', '#ceb2ef', '#f5ecff'],
  yellow: ['#a2721a', '#cb9a2c', '#e7be4f', '#f5d982', '#fdefbf', '#ffffff'],
  black: ['#08090b', '#16181c', '#272a30', '#43474f', '#7b818b', '#e6e9ee'],
  pearl: ['#b9aba2', '#d9ccc3', '#efe6de', '#faf5f0', '#ffffff', '#ffffff'],
};

/** The girdle of each cut, `count` points clockwise from the top, within a circle of radius 10. */
function girdle(cut: Cut, count: number): Point[] {
  // The shapes are bent out of evenly spaced points of an ellipse. Index 0 must stay at the top
  // and the order clockwise, because `facets` picks points by index.
  switch (cut) {
    case 'oval':
      return around(count, 7.6, 10);
    case 'pear':
      // Only the upper half is narrowed: the factor is 1 at y = 0, 0.79 at y = -5 and 0.58 at the
      // tip.
      return around(count, 7.4, 10).map(([x, y]) => [y < 0 ? x * (1 + (y / 10) * 0.42) : x, y]);
    case 'marquise':
      // The cube leaves the middle full and narrows the ends: the factor is about 0.94 at y = 5
      // and 0.5 at y = 10.
      return around(count, 5.2, 10).map(([x, y]) => [x * (1 - Math.abs(y / 10) ** 3 * 0.5), y]);
    case 'heart':
      return around(count, 10).map(([x, y]) => {
        // Recovers the angle, clockwise from the top, that `around` used for this point, as the
        // heart curve is a function of that angle.
        const t = Math.atan2(x, -y);
        // At t = 0 this gives y = -4.1, the notch between the lobes, and at t = π it gives y =
        // 9.54, the lower tip.
        return [9.4 * Math.sin(t) ** 3, -0.62 * (13 * Math.cos(t) - 5 * Math.cos(2 * t) - 2 * Math.cos(3 * t) - Math.cos(4 * t)) - 1];
      });
    case 'square':
    case 'emerald': {
      const [width, height] = cut === 'square' ? [8, 8] : [6.4, 9];
      return around(count, 1).map(([x, y]) => {
        // Pushes a point of the unit circle out to the unit square by dividing by its larger
        // coordinate. The limit cuts the corners: on a diagonal the factor would be 1.41, so 1.32
        // leaves the point at 0.93 instead of 1.
        const reach = Math.min(1.2 / Math.max(Math.abs(x), Math.abs(y)) / 1.2, 1.32);
        return [x * reach * width, y * reach * height];
      });
    }
    default:
      return around(count, 10);
  }
}

const between = (a: Point, b: Point, share: number): Point => [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share];

/** A faceted stone seen from above, with a radius of 10: table, stars, kites and girdle facets, each catching its own light. */
function facets(cut: Cut, stone: Stone): string {
  // Sixteen points: the even ones lie at the kites' outer tips, the odd ones between them. The
  // tables of eight below and the wrap-around at 16 depend on this number.
  const outline = girdle(cut, 16);
  // Heart and pear aren't symmetrical from top to bottom, so the point where the facets meet is
  // moved towards their wider part.
  const centre: Point = [0, cut === 'heart' ? -1.5 : cut === 'pear' ? 1.2 : 0];
  const table = outline.filter((_, index) => index % 2 === 0).map((point) => between(centre, point, 0.54));
  const crown = outline.filter((_, index) => index % 2 === 1).map((point) => between(centre, point, 0.76));
  const tints = TINTS[stone];
  // Facets of one layer never overlap, so those of one tone can share a path. The upper left ones see the lamp.
  const layer = (shapes: [tone: number, ...points: Point[]][]) => {
    // One path per tint, so the number of tints and the limits 0 to 5 below must agree.
    const byTone = tints.map(() => '');
    for (const [tone, ...points] of shapes) {
      // The mean of the corners stands for the facet's position. With tone 2.8, a facet around
      // (-6, -6) gets 2.8 + 1.1, rounded to tint 4, while one around (6, 6) gets 1.7, rounded to
      // tint 2.
      const [x, y] = points.reduce((sum, point) => [sum[0] + point[0] / points.length, sum[1] + point[1] / points.length], [0, 0]);
      byTone[Math.max(0, Math.min(5, Math.round(tone - (x + y * 1.2) / 12)))] += polygon(points);
    }
    return byTone.map((d, tone) => (d ? `<path fill="${tints[tone]}" d="${d}"/>` : '')).join('');
  };
  // `before` adds 7 instead of subtracting 1, because the remainder of a negative number would be
  // negative.
  const eight = table.map((point, i) => ({ point, i, before: (i + 7) % 8, next: (i + 1) % 8, odd: i % 2 }));
  // Four entries per eighth: the star beside the table, the kite, and the two girdle facets on
  // either side of `outline[i * 2 + 1]`. Alternating tones keep neighbours apart.
  const crownFacets = eight.flatMap(({ point, i, before, next, odd }): [number, ...Point[]][] => [
    [odd ? 4.4 : 2.8, point, crown[i], table[next]],
    [odd ? 2.2 : 3.4, point, crown[before], outline[i * 2], crown[i]],
    [1.4, outline[i * 2], crown[i], outline[i * 2 + 1]],
    [3.4, outline[i * 2 + 1], crown[i], outline[(i * 2 + 2) % 16]],
  ]);
  // Each arrow runs from the centre to a table corner and 26% along both edges beside it. The
  // middle of an edge stays free, so the table's own tone shows between two arrows.
  const arrows = eight.map(({ point, before, next, odd }): [number, ...Point[]] => [
    odd ? 1.6 : 2.6,
    centre,
    between(point, table[before], 0.26),
    point,
    between(point, table[next], 0.26),
  ]);
  // Later paths cover earlier ones, so the order matters: the body, the crown, the table, the
  // arrows, and last a translucent reflection at the upper left. The body uses 48 points, so the
  // edge looks curved although the facets have only 16.
  return (
    `<path d="${polygon(girdle(cut, 48))}" fill="${tints[2]}" stroke="${tints[0]}" stroke-width=".6" stroke-linejoin="round"/>` +
    layer(crownFacets) +
    layer([[4.2, ...table]]) +
    layer(arrows) +
    `<path fill="#fff" fill-opacity=".5" d="${polygon([table[7], table[0], between(centre, table[0], 0.55), between(centre, table[7], 0.3)])}"/>`
  );
}

/**
 * The fill refers to the gradient in `PEARL_LIGHT`, which must therefore be in the same picture.
 */
const pearl = `<circle r="10" fill="url(#pearl)"/><ellipse cx="-3.4" cy="-4" rx="2.6" ry="1.9" fill="#fff" fill-opacity=".9" transform="rotate(-40 -3.4 -4)"/>`;
const PEARL_LIGHT =
  '<radialGradient id="pearl" cx=".38" cy=".34" r=".72"><stop offset="0" stop-color="#fff"/><stop offset=".45" stop-color="#f6efe9"/><stop offset=".78" stop-color="#dccfc8"/><stop offset=".92" stop-color="#b9a8a4"/><stop offset="1" stop-color="#d6c8c2"/></radialGradient>';

/** Definitions for a picture's stones: "gem" is the main one, "chip" the small white one of pavé work. */
export const stoneDefinitions = (cut: Cut, stone: Stone) =>
  (stone === 'pearl' ? PEARL_LIGHT : '') +
  `<g id="gem">${stone === 'pearl' ? pearl : facets(cut, stone)}</g>` +
  `<g id="chip"><circle r="10" fill="#b3c0cf"/><path fill="#fff" d="M0-9L3-3 9 0 3 3 0 9-3 3-9 0-3-3Z"/><path fill="#d8e1ea" d="M-4-4L4-4 4 4-4 4Z"/><path fill="#fff" d="M-4-4L4-4-4 4Z"/></g>`;

/**
 * The definition has a radius of 10, hence the division: a radius of 5 gives a scale of 0.5.
 */
export const gem = (x: number, y: number, radius: number, degrees = 0) => repeat('gem', x, y, radius / 10, degrees);
export const chip = (x: number, y: number, radius: number) => repeat('chip', x, y, radius / 10);

/** A cut stone from the side, with a girdle of radius 10 at height 0: the crown above it, the pavilion below. */
export function profile(stone: Stone, x: number, y: number, radius: number): string {
  const tints = TINTS[stone];
  const s = radius / 10;
  const shape = (tone: number, points: Point[]) =>
    `<path fill="${tints[tone]}" d="${polygon(points.map(([px, py]) => [x + px * s, y + py * s]))}"/>`;
  // A pearl has no facets; its whole drawing is raised by 0.4 of the radius. This needs the
  // picture's "gem" to be a pearl too.
  if (stone === 'pearl') return repeat('gem', x, y - radius * 0.4, s);
  // The first shape is the whole silhouette, and the facets are laid over it. The middle triangle
  // of the crown and the pavilion's strip from 0 to 3 have no facet of their own and show its
  // tint.
  return (
    shape(2, [
      [-10, 0],
      [-5.6, -3.8],
      [5.6, -3.8],
      [10, 0],
      [0, 9],
    ]) +
    shape(4, [
      [-10, 0],
      [-5.6, -3.8],
      [-3, 0],
    ]) +
    shape(5, [
      [-5.6, -3.8],
      [0, -3.8],
      [-3, 0],
    ]) +
    shape(3, [
      [0, -3.8],
      [5.6, -3.8],
      [3, 0],
    ]) +
    shape(1, [
      [5.6, -3.8],
      [10, 0],
      [3, 0],
    ]) +
    shape(3, [
      [-10, 0],
      [-3, 0],
      [0, 9],
    ]) +
    shape(5, [
      [-3, 0],
      [0, 0],
      [0, 9],
    ]) +
    shape(1, [
      [3, 0],
      [6, 0],
      [0, 9],
    ]) +
    shape(4, [
      [6, 0],
      [10, 0],
      [0, 9],
    ]) +
    `<path d="M${n(x - radius)} ${n(y)}H${n(x + radius)}" stroke="#fff" stroke-width="${n(s * 0.8)}"/>`
  );
}
