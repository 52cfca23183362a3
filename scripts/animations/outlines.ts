/** A closed or open curve as Lottie stores it: its points, and for each the directions of its two handles. */
export type Outline = { c: boolean; v: number[][]; i: number[][]; o: number[][] };
type Point = [number, number];

/**
 * Rounding -0.0004 gives -0, and adding 0 turns that into a plain 0.
 */
const tidy = (value: number) => Number(value.toFixed(3)) + 0;

/** An SVG arc as cubic curves: for each the two handles and the end. */
function arc([x1, y1]: Point, rx: number, ry: number, turn: number, large: number, sweep: number, [x2, y2]: Point): Point[][] {
  const phi = (turn * Math.PI) / 180;
  const [cos, sin] = [Math.cos(phi), Math.sin(phi)];
  const [dx, dy] = [(x1 - x2) / 2, (y1 - y2) / 2];
  const [px, py] = [cos * dx + sin * dy, -sin * dx + cos * dy];
  // Radii too short to span the two ends are enlarged in proportion: a radius of 10 between points
  // 30 apart becomes 15.
  const grow = Math.max(1, Math.sqrt((px / rx) ** 2 + (py / ry) ** 2));
  const [a, b] = [rx * grow, ry * grow];
  const spread = a * a * py * py + b * b * px * px;
  // Two ellipses fit most pairs of ends, and the sign picks the centre that the flags ask for. The
  // inner maximum keeps a rounding error below zero out of the root.
  const factor = Math.sqrt(Math.max(0, (a * a * b * b - spread) / spread)) * (large === sweep ? -1 : 1);
  const [cx, cy] = [(factor * a * py) / b, (-factor * b * px) / a];
  const first = Math.atan2((py - cy) / b, (px - cx) / a);
  let sum = Math.atan2((-py - cy) / b, (-px - cx) / a) - first;
  // The angles' difference may run the wrong way round: -90 degrees with the sweep flag set
  // becomes 270.
  if (sweep && sum < 0) sum += 2 * Math.PI;
  if (!sweep && sum > 0) sum -= 2 * Math.PI;
  // One curve covers a quarter turn at most. The small subtraction stops a rounding error from
  // turning an exact half circle into three pieces instead of two.
  const pieces = Math.ceil(Math.abs(sum) / (Math.PI / 2) - 1e-6);
  const step = sum / pieces;
  // The handle length, on a unit circle, with which a cubic follows the arc: about 0.552 for a
  // quarter turn.
  const pull = (4 / 3) * Math.tan(step / 4);
  const at = (x: number, y: number): Point => [
    cos * a * x - sin * b * y + cos * cx - sin * cy + (x1 + x2) / 2,
    sin * a * x + cos * b * y + sin * cx + cos * cy + (y1 + y2) / 2,
  ];
  return Array.from({ length: pieces }, (_, index) => {
    const [from, to] = [first + index * step, first + (index + 1) * step];
    return [
      at(Math.cos(from) - pull * Math.sin(from), Math.sin(from) + pull * Math.cos(from)),
      at(Math.cos(to) + pull * Math.sin(to), Math.sin(to) - pull * Math.cos(to)),
      at(Math.cos(to), Math.sin(to)),
    ];
  });
}

/**
 * How many numbers one use of a command takes. It is also the list of known commands: S and T, for
 * example, make `outlines` throw.
 */
const sizes: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, Q: 4, A: 7, Z: 0 };

const number = '-?(?:\\d+\\.?\\d*|\\.\\d+)';
const anyNumber = new RegExp(number, 'g');
/** The two flags of an arc may be written without spaces. */
const arcNumbers = new RegExp([number, number, number, '[01]', '[01]', number, number].map((part) => `(${part})`).join('[\\s,]*'), 'g');

/** Reads the path data of an SVG; each of its outlines becomes one of a Lottie shape. */
export function outlines(d: string): Outline[] {
  const found: Outline[] = [];
  let here: Point = [0, 0];
  let start: Point = here;

  const open = (to: Point) => {
    found.push({ c: false, v: [to], i: [[0, 0]], o: [[0, 0]] });
    here = start = to;
  };
  const curve = (first: Point, second: Point, to: Point) => {
    // Drawing may go on after a Z without a new M; the next outline then starts at the current
    // point.
    if (found.length === 0 || found[found.length - 1].c) open(here);
    const { v, i, o } = found[found.length - 1];
    // Handles are stored relative to their own corner, so the first one belongs to the previous
    // corner, which had [0, 0] until now. A straight line leaves both at zero.
    o[o.length - 1] = [first[0] - here[0], first[1] - here[1]];
    i.push([second[0] - to[0], second[1] - to[1]]);
    o.push([0, 0]);
    v.push(to);
    here = to;
  };
  const close = () => {
    const shape = found[found.length - 1];
    const { v, i, o } = shape;
    // The last corner often lies on the first one: they are one corner then.
    if (v.length > 1 && Math.hypot(here[0] - start[0], here[1] - start[1]) < 0.01) {
      // The dropped corner's incoming handle moves to the first corner, or the last curve would
      // lose its bend.
      v.pop();
      o.pop();
      i[0] = i.pop()!;
    }
    shape.c = true;
    here = start;
  };

  for (const [, letter, rest] of d.matchAll(/([a-z])([^a-z]*)/gi)) {
    const kind = letter.toUpperCase();
    if (!(kind in sizes)) throw new Error(`No outline knows "${letter}": ${d}`);
    const relative = letter !== kind;
    // Arcs need their own pattern because flags can touch what follows: "0 015 5" means 0, 0, 1,
    // 5, 5, which the plain pattern would read as 0, 15, 5.
    const numbers =
      kind === 'A' ? [...rest.matchAll(arcNumbers)].flatMap(([, ...seven]) => seven.map(Number)) : (rest.match(anyNumber) ?? []).map(Number);
    if (kind === 'Z') close();
    for (let index = 0; index < numbers.length; index += sizes[kind]) {
      const given = numbers.slice(index, index + sizes[kind]);
      const [ox, oy] = relative ? here : [0, 0];
      const point = (at: number): Point => [given[at] + ox, given[at + 1] + oy];
      const line = (to: Point) => curve(here, to, to);
      if (kind === 'M') {
        if (index === 0) open(point(0));
        else line(point(0));
      } else if (kind === 'L') line(point(0));
      else if (kind === 'H') line([given[0] + ox, here[1]]);
      else if (kind === 'V') line([here[0], given[0] + oy]);
      else if (kind === 'C') curve(point(0), point(2), point(4));
      else if (kind === 'Q') {
        // A quadratic curve has one control point; the cubic's handles lie two thirds of the way
        // to it. From 0 to 6 with a pull at 3 they are at 2 and 4.
        const [pull, to] = [point(0), point(2)];
        const towards = ([x, y]: Point): Point => [x + (2 / 3) * (pull[0] - x), y + (2 / 3) * (pull[1] - y)];
        curve(towards(here), towards(to), to);
      } else for (const [first, second, to] of arc(here, given[0], given[1], given[2], given[3], given[4], point(5))) curve(first, second, to);
    }
  }
  // Rounding waits until everything is read, so relative commands don't add up rounded positions.
  for (const shape of found) for (const part of [shape.v, shape.i, shape.o]) part.forEach((point, index) => (part[index] = point.map(tidy)));
  return found;
}
