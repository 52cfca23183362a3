import { sparkle, studio } from './light';
import { Form, type Solid } from './solids';
import { outside } from './space';

const { Ball, Hoop, Link, Rod, Plate, Cord, Bell, Stone } = Form;

// A ray tracer that renders the photos. It follows millions of rays, so its inner functions use plain numbers and module
// variables, and create no objects.

/** A solid with all its numbers in one flat object, which is faster to read. */
function bodyOf({ form, material, facets, field, frame, box, middle, a, b, c, d }: Solid) {
  const [wide, high, deep] = box;
  const [mx, my, mz] = middle;
  const [x, y, z] = outside(frame, middle);
  // The axes of its frame.
  const [[ax, ay, az], [bx, by, bz], [cx, cy, cz]] = [frame.x, frame.y, frame.z];
  const { scale } = frame;
  const reach = Math.hypot(wide, high, deep) * scale;
  return {
    form,
    material,
    facets,
    a,
    b,
    c,
    d,
    wide,
    high,
    deep,
    mx,
    my,
    mz,
    x,
    y,
    z,
    ax,
    ay,
    az,
    bx,
    by,
    bz,
    cx,
    cy,
    cz,
    scale,
    reach,
    ...field,
  };
}
type Body = ReturnType<typeof bodyOf>;

/** The distance from a point to the lines of the body's field. */
function fieldAt(body: Body, x: number, y: number): number {
  const { values, columns } = body;
  const wantedColumn = (x - body.left) / body.step;
  const wantedRow = (y - body.bottom) / body.step;
  const column = wantedColumn < 0 ? 0 : wantedColumn > columns - 1.001 ? columns - 1.001 : wantedColumn;
  const row = wantedRow < 0 ? 0 : wantedRow > body.rows - 1.001 ? body.rows - 1.001 : wantedRow;
  const i = column | 0;
  const j = row | 0;
  const u = column - i;
  const v = row - j;
  const at = j * columns + i;
  const near = (values[at] * (1 - u) + values[at + 1] * u) * (1 - v) + (values[at + columns] * (1 - u) + values[at + columns + 1] * u) * v;
  if (column === wantedColumn && row === wantedRow) return near;
  const past = wantedColumn - column;
  const above = wantedRow - row;
  return near + Math.sqrt(past * past + above * above) * body.step;
}

/** The distance from a point to a body's surface. The point is given in the body's own coordinates. */
function distance(body: Body, x: number, y: number, z: number): number {
  let across = 0;
  let up = 0;
  let round = 0;
  switch (body.form) {
    case Hoop:
      across = Math.abs(Math.sqrt(x * x + y * y) - body.a) - body.b;
      up = Math.abs(z) - body.c;
      round = body.d;
      break;
    case Plate:
      across = fieldAt(body, x, y) + body.b;
      up = Math.abs(z) - body.a;
      round = body.b;
      break;
    case Link: {
      const past = Math.max(Math.abs(x) - body.a, 0);
      across = Math.sqrt(past * past + y * y) - body.b;
      return Math.sqrt(across * across + z * z) - body.c;
    }
    case Rod: {
      const past = Math.max(Math.abs(x) - body.a, 0);
      return Math.sqrt(past * past + y * y + z * z) - body.b;
    }
    case Cord:
      across = fieldAt(body, x, y);
      return Math.sqrt(across * across + z * z) - body.a;
    default:
      return fieldAt(body, Math.sqrt(x * x + z * z), y);
  }
  if (across <= 0 || up <= 0) return (across > up ? across : up) - round;
  return Math.sqrt(across * across + up * up) - round;
}

const CLOSE = 0.01;
/** A reflected ray starts this far above the surface, or it would hit the same surface again. */
const CLEAR = 0.35;

// Set by `meet`: the ray in the body's own coordinates. Set by `meetStone` and `face`: the normal of the surface it hit.
let ox = 0;
let oy = 0;
let oz = 0;
let dx = 0;
let dy = 0;
let dz = 0;
let nx = 0;
let ny = 0;
let nz = 0;

/** The distance along a ray to a body. Infinity if the ray misses it, or if it is farther than `limit`. */
function meet(body: Body, px: number, py: number, pz: number, vx: number, vy: number, vz: number, limit: number): number {
  const rx = px - body.x;
  const ry = py - body.y;
  const rz = pz - body.z;
  const along = rx * vx + ry * vy + rz * vz;
  const { reach, scale } = body;
  if (rx * rx + ry * ry + rz * rz - along * along > reach * reach || along > reach || -along - reach > limit) return Infinity;
  ox = (rx * body.ax + ry * body.ay + rz * body.az) / scale;
  oy = (rx * body.bx + ry * body.by + rz * body.bz) / scale;
  oz = (rx * body.cx + ry * body.cy + rz * body.cz) / scale;
  dx = vx * body.ax + vy * body.ay + vz * body.az;
  dy = vx * body.bx + vy * body.by + vz * body.bz;
  dz = vx * body.cx + vy * body.cy + vz * body.cz;
  // Where the ray enters and leaves the body's box.
  const ix = 1 / (dx || 1e-9);
  const iy = 1 / (dy || 1e-9);
  const iz = 1 / (dz || 1e-9);
  const hx = Math.abs(body.wide * ix);
  const hy = Math.abs(body.high * iy);
  const hz = Math.abs(body.deep * iz);
  let t = Math.max(-ox * ix - hx, -oy * iy - hy, -oz * iz - hz, 0);
  const end = Math.min(-ox * ix + hx, -oy * iy + hy, -oz * iz + hz, limit / scale);
  if (t > end) return Infinity;
  ox += body.mx;
  oy += body.my;
  oz += body.mz;
  if (body.form === Stone) {
    const hit = meetStone(body.facets) * scale;
    return hit < limit ? hit : Infinity;
  }
  if (body.form === Ball) {
    const half = ox * dx + oy * dy + oz * dz;
    const under = half * half - ox * ox - oy * oy - oz * oz + body.a * body.a;
    const hit = under < 0 ? -1 : (-half - Math.sqrt(under)) * scale;
    return hit > 0 && hit < limit ? hit : Infinity;
  }
  const close = CLOSE / scale;
  for (let step = 0; step < 60 && t < end; step++) {
    const free = distance(body, ox + dx * t, oy + dy * t, oz + dz * t);
    if (free < close) return t * scale;
    t += free;
  }
  return Infinity;
}

/** Where the ray enters a cut stone. */
function meetStone(facets: Float64Array): number {
  let enter = -Infinity;
  let leave = Infinity;
  let face = 0;
  for (let i = 0; i < facets.length; i += 4) {
    const speed = facets[i] * dx + facets[i + 1] * dy + facets[i + 2] * dz;
    const until = (facets[i + 3] - facets[i] * ox - facets[i + 1] * oy - facets[i + 2] * oz) / speed;
    if (speed < 0) {
      if (until > enter) {
        enter = until;
        face = i;
      }
    } else if (until < leave) leave = until;
  }
  nx = facets[face];
  ny = facets[face + 1];
  nz = facets[face + 2];
  return enter > 0 && enter < leave ? enter : Infinity;
}

/** Sets the normal of the surface that the ray hit after `t`. */
function face(body: Body, t: number): void {
  if (body.form === Stone) return;
  const x = ox + dx * t;
  const y = oy + dy * t;
  const z = oz + dz * t;
  if (body.form === Ball) {
    nx = x;
    ny = y;
    nz = z;
  } else {
    const e = body.form === Bell ? body.step * 1.8 : body.columns ? body.step * 0.7 : 0.01;
    const a = distance(body, x + e, y - e, z - e);
    const b = distance(body, x - e, y - e, z + e);
    const c = distance(body, x - e, y + e, z - e);
    const d = distance(body, x + e, y + e, z + e);
    nx = a - b - c + d;
    ny = -a - b + c + d;
    nz = -a + b - c + d;
    if (body.form === Plate && body.c) {
      // A domed plate is calculated as flat; only its normals make it look curved.
      const steep = Math.sqrt(nx * nx + ny * ny + nz * nz) / body.c;
      nx += (x - body.mx) * steep;
      ny += (y - body.my) * steep;
    }
  }
  const length = Math.sqrt(nx * nx + ny * ny + nz * nz) || 1;
  nx /= length;
  ny /= length;
  nz /= length;
}

// The colour of the last ray, set by `shade`.
let red = 0;
let green = 0;
let blue = 0;

/** The light that a cut stone gets from a direction, given in the stone's own coordinates. */
const seen = (body: Body, x: number, y: number, z: number) =>
  sparkle(x * body.ax + y * body.bx + z * body.cx, x * body.ay + y * body.by + z * body.cy, x * body.az + y * body.bz + z * body.cz);

/** Follows the light through a cut stone, from face to face, until too little of it is left. */
function throughStone(body: Body, t: number, absorption: readonly number[], refraction: number, seat: readonly number[]): void {
  const { facets } = body;
  let x = ox + dx * t;
  let y = oy + dy * t;
  let z = oz + dz * t;
  const facing = -(dx * nx + dy * ny + dz * nz);
  const outer = ((refraction - 1) / (refraction + 1)) ** 2;
  const away = 1 - facing;
  const mirrored = outer + (1 - outer) * away * away * away * away * away;
  const glare = mirrored * seen(body, dx + 2 * facing * nx, dy + 2 * facing * ny, dz + 2 * facing * nz);
  red = glare;
  green = glare;
  blue = glare;
  let left = 1 - mirrored;

  const ratio = 1 / refraction;
  const bent = ratio * facing - Math.sqrt(1 - ratio * ratio * (1 - facing * facing));
  let vx = dx * ratio + nx * bent;
  let vy = dy * ratio + ny * bent;
  let vz = dz * ratio + nz * bent;
  let way = 0;
  for (let bounce = 0; bounce < 7 && left > 0.05; bounce++) {
    let leave = Infinity;
    let at = 0;
    for (let i = 0; i < facets.length; i += 4) {
      const speed = facets[i] * vx + facets[i + 1] * vy + facets[i + 2] * vz;
      if (speed <= 1e-9) continue;
      const until = (facets[i + 3] - facets[i] * x - facets[i + 1] * y - facets[i + 2] * z) / speed;
      if (until < leave) {
        leave = until;
        at = i;
      }
    }
    if (leave < 0) leave = 0;
    x += vx * leave;
    y += vy * leave;
    z += vz * leave;
    way += leave;
    const fx = facets[at];
    const fy = facets[at + 1];
    const fz = facets[at + 2];
    const out = vx * fx + vy * fy + vz * fz;
    const cosineSquared = 1 - refraction * refraction * (1 - out * out);
    if (cosineSquared > 0) {
      const steep = Math.sqrt(cosineSquared);
      const flat = 1 - steep;
      const kept = outer + (1 - outer) * flat * flat * flat * flat * flat;
      const turn = steep - refraction * out;
      const ez = vz * refraction + fz * turn;
      const passed = left * (1 - kept);
      if (ez < -0.1) {
        // Behind the stone there is metal, not the studio.
        red += passed * 0.24 * seat[0] * Math.exp(-absorption[0] * way);
        green += passed * 0.24 * seat[1] * Math.exp(-absorption[1] * way);
        blue += passed * 0.24 * seat[2] * Math.exp(-absorption[2] * way);
      } else {
        const ex = vx * refraction + fx * turn;
        const ey = vy * refraction + fy * turn;
        const light = seen(body, ex, ey, ez);
        // Red and blue leave at other angles than green, which makes the stone sparkle in colours.
        const fire = 0.35 * (seen(body, ex + 0.035 * fx, ey + 0.035 * fy, ez + 0.035 * fz) - light);
        red += passed * Math.max(0, light - fire) * Math.exp(-absorption[0] * way);
        green += passed * light * Math.exp(-absorption[1] * way);
        blue += passed * Math.max(0, light + fire) * Math.exp(-absorption[2] * way);
      }
      left *= kept;
    }
    vx -= 2 * out * fx;
    vy -= 2 * out * fy;
    vz -= 2 * out * fz;
  }
  red += left * 0.25 * Math.exp(-absorption[0] * way);
  green += left * 0.25 * Math.exp(-absorption[1] * way);
  blue += left * 0.25 * Math.exp(-absorption[2] * way);
}

// Set by `nearest`: the distance to the body, the ray in the body's own coordinates, and the normal of a stone's face.
let metAt = Infinity;
let hox = 0;
let hoy = 0;
let hoz = 0;
let hdx = 0;
let hdy = 0;
let hdz = 0;
let hnx = 0;
let hny = 0;
let hnz = 0;

/** The first body that a ray hits. */
function nearest(bodies: Body[], px: number, py: number, pz: number, vx: number, vy: number, vz: number): Body | null {
  let found: Body | null = null;
  metAt = Infinity;
  for (let i = 0; i < bodies.length; i++) {
    const t = meet(bodies[i], px, py, pz, vx, vy, vz, metAt);
    if (t < metAt) {
      metAt = t;
      found = bodies[i];
      hox = ox;
      hoy = oy;
      hoz = oz;
      hdx = dx;
      hdy = dy;
      hdz = dz;
      hnx = nx;
      hny = ny;
      hnz = nz;
    }
  }
  return found;
}

/** Calculates the colour of a ray that hit the body which `nearest` has just found. */
function shade(body: Body, mirrors: Body[], px: number, py: number, pz: number, vx: number, vy: number, vz: number, bounces: number): void {
  const far = metAt;
  const t = far / body.scale;
  ox = hox;
  oy = hoy;
  oz = hoz;
  dx = hdx;
  dy = hdy;
  dz = hdz;
  nx = hnx;
  ny = hny;
  nz = hnz;
  face(body, t);
  const { material } = body;
  if (material.kind === 'stone' && !bounces) return throughStone(body, t, material.absorption, material.refraction, material.seat);
  const wx = nx * body.ax + ny * body.bx + nz * body.cx;
  const wy = nx * body.ay + ny * body.by + nz * body.cy;
  const wz = nx * body.az + ny * body.bz + nz * body.cz;
  const facing = Math.min(1, Math.max(0, -(vx * wx + vy * wy + vz * wz)));
  const mx = vx + 2 * facing * wx;
  const my = vy + 2 * facing * wy;
  const mz = vz + 2 * facing * wz;
  const away = 1 - facing;
  const edge = away * away * away * away * away;
  if (material.kind === 'metal') {
    const { colour, dullness } = material;
    const hx = px + vx * far + wx * CLEAR;
    const hy = py + vy * far + wy * CLEAR;
    const hz = pz + vz * far + wz * CLEAR;
    const other = bounces < 2 ? nearest(mirrors, hx, hy, hz, mx, my, mz) : null;
    if (other) shade(other, mirrors, hx, hy, hz, mx, my, mz, bounces + 1);
    else {
      // The position counts too, as the studio isn't infinitely far away. Otherwise flat metal would reflect one even colour.
      red = studio(mx + hx * 0.0042, my + hy * 0.0042, mz, dullness);
      green = red;
      blue = red;
    }
    red *= colour[0] + (1 - colour[0]) * edge;
    green *= colour[1] + (1 - colour[1]) * edge;
    blue *= colour[2] + (1 - colour[2]) * edge;
    return;
  }
  const shine = studio(mx, my, mz, 0.06);
  if (material.kind === 'stone') {
    // A stone that is only seen as a reflection is simplified to a gleam.
    red = 0.4 + shine * 0.5;
    green = red;
    blue = red;
    return;
  }
  const soft = 0.3 + 0.72 * Math.max(0, wx * -0.45 + wy * 0.62 + wz * 0.64);
  const colour = material.colour(hox + hdx * t, hoy + hdy * t);
  const mirrored = (material.sheen + (1 - material.sheen) * edge) * shine;
  red = colour[0] * soft + mirrored;
  green = colour[1] * soft + mirrored;
  blue = colour[2] * soft + mirrored;
}

/** The picture's width and height in units. Its centre is at 0. */
export const FIELD = 400;
const TILE = 8;
/** Wires and small parts are left out of reflections, where they would hardly be visible. */
const isMirrored = ({ form, reach }: Body) => reach > 14 && (form === Hoop || form === Plate || form === Bell || form === Stone);

/** Offsets of the further samples that smooth a pixel, beside the one at its centre. */
const SAMPLES = [-0.375, -0.125, 0.125, -0.375, 0.375, 0.125, -0.125, 0.375];
const MOST_LIGHT = 2.2;
/** The distance of the camera from the picture. */
const START = 1000;

type Exposure = {
  /** Red, green, blue and coverage of each pixel. */
  pixels: Float32Array;
  /** How near to the camera the surface in each pixel is; -Infinity where there is none. */
  depth: Float32Array;
};

/** Sorts the bodies by the tiles of the picture that may show them, so that each ray is tested against a few only. */
function sorted(bodies: Body[], side: number): { tiles: Body[][]; across: number } {
  const across = Math.ceil(side / TILE);
  const tiles: Body[][] = Array.from({ length: across * across }, () => []);
  const tileAt = (units: number) => Math.min(across - 1, Math.max(0, Math.floor(((units / FIELD + 0.5) * side) / TILE)));
  for (const body of bodies) {
    const { x, y, scale } = body;
    const wide = (Math.abs(body.ax) * body.wide + Math.abs(body.bx) * body.high + Math.abs(body.cx) * body.deep) * scale;
    const high = (Math.abs(body.ay) * body.wide + Math.abs(body.by) * body.high + Math.abs(body.cy) * body.deep) * scale;
    if (Math.abs(x) - wide > FIELD / 2 || Math.abs(y) - high > FIELD / 2) continue;
    for (let row = tileAt(-y - high); row <= tileAt(-y + high); row++)
      for (let column = tileAt(x - wide); column <= tileAt(x + wide); column++) tiles[row * across + column].push(body);
  }
  return { tiles, across };
}

/** Renders a square picture, seen from the front and without perspective. Pixels on edges and in sparkling places get several samples. */
export function expose(solids: Solid[], side: number): Exposure {
  const bodies = solids.map(bodyOf);
  const mirrors = bodies.filter(isMirrored);
  const { tiles, across } = sorted(bodies, side);
  const unit = FIELD / side;

  const pixels = new Float32Array(side * side * 4);
  const depth = new Float32Array(side * side).fill(-Infinity);
  function takeSample(candidates: Body[], column: number, row: number, at: number): Body | null {
    const x = column * unit - FIELD / 2;
    const y = FIELD / 2 - row * unit;
    const body = nearest(candidates, x, y, START, 0, 0, -1);
    if (!body) return null;
    if (START - metAt > depth[at]) depth[at] = START - metAt;
    shade(body, mirrors, x, y, START, 0, 0, -1, 0);
    // Limited, or one bright sample would outweigh the others.
    pixels[at * 4] += Math.min(red, MOST_LIGHT);
    pixels[at * 4 + 1] += Math.min(green, MOST_LIGHT);
    pixels[at * 4 + 2] += Math.min(blue, MOST_LIGHT);
    pixels[at * 4 + 3] += 1;
    return body;
  }

  const places = new Map(bodies.map((body, index) => [body, index + 1]));
  const first = new Uint16Array(side * side);
  /** Runs through the pixels that may show something. */
  function everyPixel(visit: (at: number, column: number, row: number, candidates: Body[]) => void) {
    for (const [tile, candidates] of tiles.entries()) {
      if (!candidates.length) continue;
      const [left, top] = [(tile % across) * TILE, Math.floor(tile / across) * TILE];
      for (let row = top; row < Math.min(top + TILE, side); row++)
        for (let column = left; column < Math.min(left + TILE, side); column++) visit(row * side + column, column, row, candidates);
    }
  }
  everyPixel((at, column, row, candidates) => {
    const body = takeSample(candidates, column + 0.5, row + 0.5, at);
    if (body) first[at] = places.get(body)!;
  });
  // A copy, as the further samples change the pixels with which their neighbours are compared.
  const light = new Float32Array(side * side);
  for (let at = 0; at < light.length; at++) light[at] = pixels[at * 4 + 1];
  const differs = (at: number, other: number) => first[other] !== first[at] || Math.abs(light[other] - light[at]) > 0.15;
  everyPixel((at, column, row, candidates) => {
    const isCalm =
      !(column && differs(at, at - 1)) &&
      !(column < side - 1 && differs(at, at + 1)) &&
      !(row && differs(at, at - side)) &&
      !(row < side - 1 && differs(at, at + side));
    if (isCalm) return;
    for (let i = 0; i < SAMPLES.length; i += 2) takeSample(candidates, column + 0.5 + SAMPLES[i], row + 0.5 + SAMPLES[i + 1], at);
    for (let i = 0; i < 4; i++) pixels[at * 4 + i] /= SAMPLES.length / 2 + 1;
  });
  return { pixels, depth };
}
