export type Point = [x: number, y: number];

/** One unbroken line for each part of a path; a closed one ends where it began. */
export type Lines = Point[][];

const STEPS = 16;

/** The lines of an SVG path of M, L, C, Q and Z commands, with y upwards as everywhere in the studio. */
export function linesOf(path: string): Lines {
  const lines: Lines = [];
  let [x, y] = [0, 0];
  for (const [, command, rest] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const numbers = (rest.match(/-?\d*\.?\d+/g) ?? []).map(Number);
    const kind = command.toUpperCase();
    const isRelative = kind !== command;
    let line = lines[lines.length - 1];
    if (kind === 'Z') {
      line.push(line[0]);
      [x, y] = [line[0][0], -line[0][1]];
      continue;
    }
    const size = { M: 2, L: 2, H: 1, V: 1, Q: 4, C: 6 }[kind] ?? 2;
    for (let index = 0; index < numbers.length; index += size) {
      const [dx, dy] = isRelative ? [x, y] : [0, 0];
      const given = numbers.slice(index, index + size);
      const points: Point[] =
        kind === 'H'
          ? [[given[0] + dx, y]]
          : kind === 'V'
            ? [[x, given[0] + dy]]
            : Array.from({ length: size / 2 }, (_, pair) => [given[pair * 2] + dx, given[pair * 2 + 1] + dy]);
      if (kind === 'M' && index === 0) lines.push((line = []));
      const curve: Point[] = [[x, y], ...points];
      const steps = points.length > 1 ? STEPS : 1;
      for (let step = 1; step <= steps; step++) {
        let left = curve;
        // Each pass moves between neighbouring points, until only the point on the curve is left.
        while (left.length > 1)
          left = left
            .slice(1)
            .map((to, i) => [left[i][0] + ((to[0] - left[i][0]) * step) / steps, left[i][1] + ((to[1] - left[i][1]) * step) / steps]);
        line.push([left[0][0], -left[0][1]]);
      }
      [x, y] = points[points.length - 1];
    }
  }
  return lines;
}

/** `count` points around an ellipse, from the top and clockwise. */
export const around = (count: number, rx: number, ry = rx, offset = 0): Point[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = ((index + offset) / count) * 2 * Math.PI;
    return [Math.sin(angle) * rx, Math.cos(angle) * ry];
  });

export const closed = (points: Point[]): Point[] => [...points, points[0]];

export type Station = { at: Point; angle: number };

/** Evenly spaced points along a line, about `step` apart, with the line's direction in degrees. */
export function stations(line: Point[], step: number): Station[] {
  const lengths = line.slice(1).map(([x, y], index) => Math.hypot(x - line[index][0], y - line[index][1]));
  const total = lengths.reduce((sum, length) => sum + length, 0);
  const isClosed = line[0][0] === line[line.length - 1][0] && line[0][1] === line[line.length - 1][1];
  const count = Math.max(1, Math.round(total / step));
  const places: Station[] = [];
  let [segment, passed] = [0, 0];
  for (let index = 0; index < count + (isClosed ? 0 : 1); index++) {
    const wanted = (total * index) / count;
    while (segment < lengths.length - 1 && passed + lengths[segment] < wanted) passed += lengths[segment++];
    const [from, to] = [line[segment], line[segment + 1]];
    const share = lengths[segment] ? Math.min(1, (wanted - passed) / lengths[segment]) : 0;
    places.push({
      at: [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share],
      angle: (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI,
    });
  }
  return places;
}

/** The distance from each point of a grid to the nearest of some lines. Negative inside closed ones. */
export type Field = { left: number; bottom: number; step: number; columns: number; rows: number; values: Float32Array };

/** Line segments in one list, each with four numbers: the coordinates of its start and of its end. */
type Segments = Float64Array;

/** Cuts the lines into segments no longer than `longest`. */
function segmentsOf(lines: Lines, longest = Infinity): Segments {
  const numbers: number[] = [];
  for (const line of lines)
    for (let end = 1; end < line.length; end++) {
      const [[x, y], [toX, toY]] = [line[end - 1], line[end]];
      const pieces = Math.ceil(Math.hypot(toX - x, toY - y) / longest) || 1;
      const at = (piece: number) => (piece === pieces ? [toX, toY] : [x + ((toX - x) * piece) / pieces, y + ((toY - y) * piece) / pieces]);
      for (let piece = 0; piece < pieces; piece++) numbers.push(...at(piece), ...at(piece + 1));
    }
  return Float64Array.from(numbers);
}

/** How many times closed lines run around a point. */
function winding(segments: Segments, x: number, y: number): number {
  let turns = 0;
  for (let i = 0; i < segments.length; i += 4) {
    const from = segments[i + 1];
    const to = segments[i + 3];
    if (from <= y === to <= y) continue;
    if (segments[i] + ((y - from) / (to - from)) * (segments[i + 2] - segments[i]) > x) turns += to > from ? 1 : -1;
  }
  return turns;
}

/** The square of a point's distance to the nearest line. */
function nearestTo(segments: Segments, x: number, y: number): number {
  let nearest = Infinity;
  for (let i = 0; i < segments.length; i += 4) {
    const px = x - segments[i];
    const py = y - segments[i + 1];
    const dx = segments[i + 2] - segments[i];
    const dy = segments[i + 3] - segments[i + 1];
    const share = Math.min(1, Math.max(0, (px * dx + py * dy) / (dx * dx + dy * dy || 1)));
    const ex = px - dx * share;
    const ey = py - dy * share;
    const square = ex * ex + ey * ey;
    if (square < nearest) nearest = square;
  }
  return nearest;
}

const CELLS = 150;

export function fieldOf(lines: Lines, isSolid: boolean): Field {
  const points = lines.flat();
  const [left, right] = [Math.min(...points.map(([x]) => x)), Math.max(...points.map(([x]) => x))];
  const [bottom, top] = [Math.min(...points.map(([, y]) => y)), Math.max(...points.map(([, y]) => y))];
  const step = Math.max(right - left, top - bottom) / CELLS;
  const [columns, rows] = [Math.ceil((right - left) / step) + 5, Math.ceil((top - bottom) / step) + 5];
  const field = { left: left - 2 * step, bottom: bottom - 2 * step, step, columns, rows, values: new Float32Array(columns * rows) };

  const whole = segmentsOf(lines);
  // Where letters overlap, segments inside the shape are not part of its edge.
  const isEdge = ([x, y, toX, toY]: Float64Array) => {
    const aside = (0.1 * step) / (Math.hypot(toX - x, toY - y) || 1);
    const isInside = (side: number) => winding(whole, (x + toX) / 2 - (toY - y) * aside * side, (y + toY) / 2 + (toX - x) * aside * side) !== 0;
    return isInside(1) !== isInside(-1);
  };
  const pieces = segmentsOf(lines, isSolid ? step * 1.5 : Infinity);
  const kept = Array.from({ length: pieces.length / 4 }, (_, index) => pieces.subarray(index * 4, index * 4 + 4)).filter(
    (piece) => !isSolid || isEdge(piece),
  );
  const edges = Float64Array.from(kept.flatMap((piece) => [...piece]));
  for (let row = 0; row < rows; row++) {
    let isInside = false;
    for (let column = 0; column < columns; column++) {
      const x = field.left + column * step;
      const y = field.bottom + row * step;
      const nearest = nearestTo(edges, x, y);
      // Only near a line can a point be on another side than the one before.
      if (isSolid && nearest < 9 * step * step) isInside = winding(whole, x, y) !== 0;
      field.values[row * columns + column] = Math.sqrt(nearest) * (isInside ? -1 : 1);
    }
  }
  return field;
}
