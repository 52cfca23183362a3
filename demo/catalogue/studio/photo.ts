import { expose, FIELD } from './camera';
import type { Solid } from './solids';

/** A square picture: red, green, blue and opacity of each pixel. All but the piece and its shadow is transparent. */
export type Photo = { side: number; data: Uint8Array };

/** What the shadow falls on: a wall some way behind the piece, or the table that it lies on, seen at a slope. */
export type Ground = { slope: number; gap: number };

/** A tone curve like that of photographic film: darker shadows, and highlights that don't turn white at once. */
const FILM = Uint8Array.from({ length: 2048 }, (_, step) => {
  const light = (step / 2048) * 2.2 * 0.92;
  return 255 * Math.min(1, (light * (2.51 * light + 0.03)) / (light * (2.43 * light + 0.59) + 0.14)) ** (1 / 2.2);
});
const toneMapped = (light: number) => FILM[Math.min(2047, (light * (2048 / 2.2)) | 0)];

const SHADOW = [52, 42, 50];
/** Shadows are soft, so a coarse grid is enough for them. */
const CELLS = 100;
/** The higher above the ground, the softer and lighter the shadow: up to which height, how wide and how dark. */
const LAYERS = [
  { below: 3, softness: 1, darkness: 0.46 },
  { below: 9, softness: 2, darkness: 0.36 },
  { below: 22, softness: 4, darkness: 0.27 },
  { below: Infinity, softness: 7, darkness: 0.2 },
];

/** Blurs a grid of values three times in both directions, which looks like the blur of a lens. */
function soften(values: Float32Array, radius: number): Float32Array {
  let from = values;
  for (let pass = 0; pass < 6; pass++) {
    const to = new Float32Array(CELLS * CELLS);
    const step = pass % 2 ? CELLS : 1;
    const next = pass % 2 ? 1 : CELLS;
    for (let line = 0; line < CELLS; line++) {
      let sum = 0;
      for (let i = -radius; i < CELLS; i++) {
        if (i + radius < CELLS) sum += from[line * next + (i + radius) * step];
        if (i - radius - 1 >= 0) sum -= from[line * next + (i - radius - 1) * step];
        if (i >= 0) to[line * next + i * step] = sum / (radius * 2 + 1);
      }
    }
    from = to;
  }
  return from;
}

/** How dark the piece's shadow is on each part of the ground. */
function shadows(side: number, pixels: Float32Array, depth: Float32Array, { slope, gap }: Ground): Float32Array {
  const unit = FIELD / side;
  const up = Math.sqrt(1 - slope * slope);
  const heights = depth.map((near, at) => near * up - Math.floor(at / side) * unit * slope);
  const lowest = heights.reduce((least, height) => (height > -Infinity && height < least ? height : least), Infinity);
  const layers = LAYERS.map(() => new Float32Array(CELLS * CELLS));
  const weight = (CELLS / side) ** 2;
  for (let at = 0; at < heights.length; at++) {
    if (heights[at] === -Infinity) continue;
    const height = heights[at] - lowest + gap;
    // The lamp hangs above on the left.
    const x = (at % side) * unit + height * 0.34;
    const y = Math.floor(at / side) * unit + height * (slope ? slope - 0.12 : 0.47);
    const column = ((x / FIELD) * CELLS) | 0;
    const row = ((y / FIELD) * CELLS) | 0;
    if (column >= CELLS || row >= CELLS) continue;
    const layer = LAYERS.findIndex(({ below }) => height < below);
    layers[layer][row * CELLS + column] += weight * pixels[at * 4 + 3];
  }
  const clear = new Float32Array(CELLS * CELLS).fill(1);
  layers.forEach((layer, index) => {
    const { softness, darkness } = LAYERS[index];
    soften(layer, softness).forEach((shade, at) => (clear[at] *= 1 - Math.min(1, shade) * darkness));
  });
  // Towards the picture's edges the shadow fades, so that the photo can be set into a larger picture.
  const fade = (place: number) => Math.min(1, place / 12, (CELLS - 1 - place) / 12);
  return clear.map((light, at) => (1 - light) * fade(at % CELLS) * fade(Math.floor(at / CELLS)));
}

export function takePhoto(solids: Solid[], side: number, ground: Ground): Photo {
  const { pixels, depth } = expose(solids, side);
  const shade = shadows(side, pixels, depth, ground);
  const data = new Uint8Array(side * side * 4);
  for (let at = 0; at < side * side; at++) {
    const column = Math.min(CELLS - 2, Math.max(0, (((at % side) + 0.5) / side) * CELLS - 0.5));
    const row = Math.min(CELLS - 2, Math.max(0, ((Math.floor(at / side) + 0.5) / side) * CELLS - 0.5));
    const u = column % 1;
    const v = row % 1;
    const cell = (row | 0) * CELLS + (column | 0);
    const shadow = (shade[cell] * (1 - u) + shade[cell + 1] * u) * (1 - v) + (shade[cell + CELLS] * (1 - u) + shade[cell + CELLS + 1] * u) * v;
    const covered = pixels[at * 4 + 3];
    const opacity = covered + shadow * (1 - covered);
    const share = covered / (opacity || 1);
    for (let i = 0; i < 3; i++) data[at * 4 + i] = SHADOW[i] * (1 - share) + (covered && toneMapped(pixels[at * 4 + i] / covered)) * share;
    data[at * 4 + 3] = opacity * 255;
  }
  return { side, data };
}
