import { around, type Point } from './outlines';

export type Cut = 'round' | 'oval' | 'pear' | 'square' | 'emerald';

/** The outline (girdle) of a cut stone as `count` points, clockwise from the top, within a circle of radius 1. */
export function girdle(cut: Cut, count: number): Point[] {
  if (cut === 'oval') return around(count, 0.76, 1);
  if (cut === 'pear') return around(count, 0.74, 1).map(([x, y]) => [y > 0 ? x * (1 - y * 0.42) : x, y]);
  if (cut === 'round') return around(count, 1);
  const [width, height] = cut === 'square' ? [0.82, 0.82] : [0.66, 0.94];
  // Straight sides and cut corners.
  return around(count, 1).map(([x, y]) => {
    const reach = 1 / Math.max(Math.abs(x), Math.abs(y), (Math.abs(x) + Math.abs(y)) / 1.7);
    return [x * reach * width, y * reach * height];
  });
}

const TURN = 2 * Math.PI;
/** Height of the table over the girdle. */
const CROWN = 0.33;

/**
 * The flat faces of a cut stone of radius 1 with its girdle at height 0. Each takes four numbers: its normal, and its
 * distance from the centre.
 */
function facetsOf(cut: Cut, isSmall: boolean): Float64Array {
  const outline = girdle(cut, 96);
  const faces = [0, 0, 1, CROWN];
  /** `count` faces around the stone that lean by the given degrees and touch the girdle, or run `inside` of it. */
  const row = (count: number, degrees: number, offset = 0, inside = 0) => {
    const [across, up] = [Math.sin((degrees * TURN) / 360), Math.cos((degrees * TURN) / 360)];
    for (let index = 0; index < count; index++) {
      const angle = ((index + offset) / count) * TURN;
      const [x, y] = [Math.sin(angle), Math.cos(angle)];
      const reach = Math.max(...outline.map(([px, py]) => px * x + py * y));
      faces.push(x * across, y * across, up, reach * Math.abs(across) - inside);
    }
  };
  if (isSmall) {
    row(8, 36);
    row(8, 139);
  } else if (cut === 'square' || cut === 'emerald') {
    // These cuts have facets in steps, not in stars.
    row(8, 50);
    row(8, 38, 0, -0.028);
    row(8, 24, 0, -0.096);
    row(8, 130);
    row(8, 141, 0, -0.037);
    row(8, 150, 0, -0.129);
  } else {
    row(8, 34.5);
    row(8, 21, 0.5, -0.137);
    row(16, 41, 0.5, -0.004);
    row(8, 139.2);
    row(16, 137.8, 0.5, 0.002);
  }
  return Float64Array.from(faces);
}

const known = new Map<string, Float64Array>();

/** Small stones have fewer faces. */
export function facets(cut: Cut, isSmall = false): Float64Array {
  const key = `${cut} ${isSmall}`;
  const found = known.get(key) ?? facetsOf(cut, isSmall);
  known.set(key, found);
  return found;
}
