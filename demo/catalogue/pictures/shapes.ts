export type Point = [x: number, y: number];

/** Numbers in pictures need no more than one decimal. */
export const n = (value: number) => String(Math.round(value * 10) / 10);
export const at = ([x, y]: Point) => `${n(x)} ${n(y)}`;
export const polygon = (points: Point[]) => `M${points.map(at).join('L')}Z`;

/** `count` points around an ellipse, beginning at the top and going clockwise. */
export const around = (count: number, rx: number, ry = rx, offset = 0): Point[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = ((index + offset) / count) * 2 * Math.PI;
    return [Math.sin(angle) * rx, -Math.cos(angle) * ry];
  });

/** The points of an absolute path of M, L, C and Z commands, close enough together to measure along it. */
export function flatten(path: string): Point[] {
  const points: Point[] = [];
  for (const [, command, rest] of path.matchAll(/([MLCZ])([^MLCZ]*)/g)) {
    const numbers = (rest.match(/-?[\d.]+/g) ?? []).map(Number);
    if (command === 'Z') points.push(points[0]);
    else if (command !== 'C') for (let i = 0; i < numbers.length; i += 2) points.push([numbers[i], numbers[i + 1]]);
    else
      for (let i = 0; i < numbers.length; i += 6) {
        const [x0, y0] = points[points.length - 1];
        const [x1, y1, x2, y2, x3, y3] = numbers.slice(i, i + 6);
        for (let t = 0.05; t < 1.001; t += 0.05) {
          const u = 1 - t;
          const [a, b, c, d] = [u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t];
          points.push([a * x0 + b * x1 + c * x2 + d * x3, a * y0 + b * y1 + c * y2 + d * y3]);
        }
      }
  }
  return points;
}

export type Station = { point: Point; angle: number };

/** Evenly spaced places along a line, `step` apart as nearly as it divides, with the line's direction there. */
export function stations(line: Point[], step: number, closed = false): Station[] {
  const lengths = line.slice(1).map((point, index) => Math.hypot(point[0] - line[index][0], point[1] - line[index][1]));
  const total = lengths.reduce((sum, length) => sum + length, 0);
  const count = Math.max(1, Math.round(total / step));
  const places: Station[] = [];
  let segment = 0;
  let passed = 0;
  for (let index = 0; index < count + (closed ? 0 : 1); index++) {
    const wanted = (total * index) / count;
    while (segment < lengths.length - 1 && passed + lengths[segment] < wanted) passed += lengths[segment++];
    const [from, to] = [line[segment], line[segment + 1]];
    const share = lengths[segment] ? Math.min(1, (wanted - passed) / lengths[segment]) : 0;
    places.push({
      point: [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share],
      angle: (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI,
    });
  }
  return places;
}

/** Draws a group moved, turned and scaled. */
export const place = (content: string, x: number, y: number, scale = 1, degrees = 0) =>
  `<g transform="translate(${n(x)} ${n(y)})${degrees ? `rotate(${n(degrees)})` : ''}${scale === 1 ? '' : `scale(${Math.round(scale * 1000) / 1000})`}">${content}</g>`;

/** Repeats a drawing that the picture's definitions hold. */
export const repeat = (id: string, x: number, y: number, scale = 1, degrees = 0) =>
  `<use xlink:href="#${id}" transform="translate(${n(x)} ${n(y)})${degrees ? `rotate(${Math.round(degrees)})` : ''}${scale === 1 ? '' : `scale(${Math.round(scale * 1000) / 1000})`}"/>`;
