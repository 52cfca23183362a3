import { n, type Point } from '../src/icons/shapes';

/** The brand's ring is the O of its name with the stone set on top: the app's icon, and what shows while it starts. */
export const brandRing = (radius: number) => {
  const reach = radius * 0.56;
  const [corners, table] = [reach, reach / 2].map((far): Point[] => [
    [0, -far],
    [far, 0],
    [0, far],
    [-far, 0],
  ]);
  const outline = (points: Point[]) => `M${points.map(([x, y]) => `${n(x)} ${n(y)}`).join('L')}Z`;
  return {
    /** How thick the band is. */
    band: radius * 0.18,
    /** How far the stone's middle lies above the ring's. */
    rise: radius * 1.2,
    /** The stone about its own middle: its table, then the sides from the upper right on clockwise. */
    stone: [outline(table), ...corners.map((corner, index) => outline([corner, corners[(index + 1) % 4], table[(index + 1) % 4], table[index]]))],
  };
};
