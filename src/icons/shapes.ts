/**
 * Functions that draw icons, in the units of each icon's own canvas. The first half returns SVG elements; `more` is further
 * attributes, as text. The second half returns path data for these elements.
 */

export type Point = readonly [x: number, y: number];

/** A coordinate, rounded to three decimals. */
export const n = (value: number) => Number(value.toFixed(3));
const at = ([x, y]: Point) => `${n(x)} ${n(y)}`;

/** A stroke with round ends and bends. */
export const line = (d: string, width: number, colour = 'currentColor', more = '') =>
  `<path d="${d}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A stroke with flat ends and sharp corners. */
export const sharpLine = (d: string, width: number, colour = 'currentColor', more = '') =>
  `<path d="${d}" stroke="${colour}" stroke-width="${width}" ${more}/>`;

/** A filled shape; an outline inside another cuts a hole. */
export const solid = (d: string, colour = 'currentColor', more = '') =>
  `<path d="${d}" fill="${colour}" fill-rule="evenodd" clip-rule="evenodd" ${more}/>`;

export const disc = ([x, y]: Point, r: number, colour = 'currentColor', more = '') =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" fill="${colour}" ${more}/>`;

export const ring = ([x, y]: Point, r: number, width: number, colour = 'currentColor', more = '') =>
  `<circle cx="${n(x)}" cy="${n(y)}" r="${n(r)}" stroke="${colour}" stroke-width="${width}" ${more}/>`;

/** Where a rectangle lies, and how far its corners are rounded across and, where that differs, down. */
type Box = readonly [x: number, y: number, width: number, height: number, rx?: number, ry?: number];

const rect = ([x, y, width, height, rx = 0, ry = rx]: Box) =>
  `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" rx="${rx}" ry="${ry}"`;

export const box = (place: Box, colour = 'currentColor', more = '') => `${rect(place)} fill="${colour}" ${more}/>`;

export const frame = (place: Box, width: number, colour = 'currentColor', more = '') =>
  `${rect(place)} stroke="${colour}" stroke-width="${width}" ${more}/>`;

/** `change` as SVG writes it, e.g. "translate(4 4) scale(2)". */
export const moved = (change: string, body: string) => `<g transform="${change}">${body}</g>`;

export const clipped = (id: string, area: string, body: string) => `<clipPath id="${id}">${area}</clipPath><g clip-path="url(#${id})">${body}</g>`;

/** Where a colour stands on the way from start (0) to end (1), and how opaque it is. */
type Stop = readonly [offset: number, colour: string, opacity?: number];

const stopList = (stops: Stop[]) =>
  stops.map(([offset, colour, opacity = 1]) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`).join('');

/** A gradient between two points of the canvas. To fill a shape with it, use the colour `url(#id)`. */
export const gradient = (id: string, from: Point, to: Point, stops: Stop[]) =>
  `<linearGradient id="${id}" x1="${from[0]}" y1="${from[1]}" x2="${to[0]}" y2="${to[1]}" gradientUnits="userSpaceOnUse">${stopList(stops)}</linearGradient>`;

/** A gradient from a centre outwards. */
export const glow = (id: string, centre: Point, r: number, stops: Stop[]) =>
  `<radialGradient id="${id}" cx="${centre[0]}" cy="${centre[1]}" r="${r}" gradientUnits="userSpaceOnUse">${stopList(stops)}</radialGradient>`;

// Path data.

/** As part of a solid shape it can cut a hole. */
export const circle = ([x, y]: Point, r: number) => `M${at([x - r, y])}a${n(r)} ${n(r)} 0 1 0 ${n(2 * r)} 0a${n(r)} ${n(r)} 0 1 0 ${n(-2 * r)} 0z`;

/** A path so short that the round ends of its line make it a disc. */
export const dot = (place: Point) => `M${at(place)}h.01`;

/** A bar with fully rounded ends. The point is its left end. As part of a solid shape it can cut a hole. */
export const pill = ([x, y]: Point, length: number, thickness: number) => {
  const [r, straight] = [n(thickness / 2), n(length - thickness)];
  return `M${at([x + thickness / 2, y])}h${straight}a${r} ${r} 0 0 1 0 ${thickness}h${-straight}a${r} ${r} 0 0 1 0 ${-thickness}z`;
};

export const cross = ([x, y]: Point, side: number) => {
  const half = side / 2;
  return `M${at([x - half, y - half])}L${at([x + half, y + half])}M${at([x + half, y - half])}L${at([x - half, y + half])}`;
};

export const plus = ([x, y]: Point, width: number, height = width) =>
  `M${at([x - width / 2, y])}h${n(width)}M${at([x, y - height / 2])}v${n(height)}`;

/** An open arrowhead centred on a point: `span` between its ends, `depth` from them to the tip. */
export function chevron(direction: 'up' | 'down' | 'left' | 'right', [x, y]: Point, span: number, depth = span / 2) {
  const tip = direction === 'down' || direction === 'right' ? depth / 2 : -depth / 2;
  const half = span / 2;
  return direction === 'up' || direction === 'down'
    ? `M${at([x - half, y - tip])}L${at([x, y + tip])}L${at([x + half, y - tip])}`
    : `M${at([x - tip, y - half])}L${at([x + tip, y])}L${at([x - tip, y + half])}`;
}

/** A four-pointed star with hollow sides. */
export function sparkle([x, y]: Point, rx: number, ry = rx) {
  const side = (toX: number, toY: number, endX: number, endY: number) =>
    `Q${at([x + toX * rx * 0.06, y + toY * ry * 0.06])} ${at([x + endX * rx, y + endY * ry])}`;
  return `M${at([x, y - ry])}${side(1, -1, 1, 0)}${side(1, 1, 0, 1)}${side(-1, 1, -1, 0)}${side(-1, -1, 0, -1)}z`;
}

export function heart(left: number, top: number, width: number) {
  const point = (x: number, y: number) => at([left + x * width, top + y * width]);
  const lobe = `A${n(0.28 * width)} ${n(0.28 * width)} 0 0 1`;
  return `M${point(0.5, 0.914)}C${point(0.34, 0.78)} ${point(0, 0.56)} ${point(0, 0.28)}${lobe} ${point(0.5, 0.107)}${lobe} ${point(1, 0.28)}C${point(1, 0.56)} ${point(0.66, 0.78)} ${point(0.5, 0.914)}z`;
}

/** Points around a centre, alternating between two radii, the first one straight up. */
const corners = ([x, y]: Point, outer: number, inner: number, count: number): Point[] =>
  Array.from({ length: 2 * count }, (_, index) => {
    const turn = (Math.PI * index) / count;
    const r = index % 2 ? inner : outer;
    return [x + r * Math.sin(turn), y - r * Math.cos(turn)];
  });

const between = (a: Point, b: Point, part = 0.5): Point => [a[0] + (b[0] - a[0]) * part, a[1] + (b[1] - a[1]) * part];

/** A star with one point straight up. */
export const star = (centre: Point, outer: number, inner: number, points = 5) => `M${corners(centre, outer, inner, points).map(at).join('L')}z`;

/** A star whose points are softened. */
export function burst(centre: Point, outer: number, inner: number, points = 12) {
  const all = corners(centre, outer, inner, points);
  const soft = all.map((corner, index) => {
    if (index % 2) return at(corner);
    const [before, after] = [all.at(index - 1)!, all[index + 1]];
    return `${at(between(corner, before, 0.2))}Q${at(corner)} ${at(between(corner, after, 0.2))}`;
  });
  return `M${soft.join('L')}z`;
}

/** A seal whose rim swings in round lobes between two radii, one lobe at the top. */
export function seal(centre: Point, outer: number, inner: number, lobes: number) {
  // The curve passes halfway between its control points, so these swing twice as far out and in as the rim.
  const swing = (outer - inner) / 2;
  const controls = corners(centre, outer + swing, inner - swing, lobes);
  const curves = controls.map((control, index) => `Q${at(control)} ${at(between(control, controls[(index + 1) % controls.length]))}`);
  return `M${at(between(controls.at(-1)!, controls[0]))}${curves.join('')}z`;
}
