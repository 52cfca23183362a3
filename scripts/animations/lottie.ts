/**
 * The parts of a Lottie document. Colours are "#RRGGBB", lengths are in the document's own units, times in its frames,
 * and whatever can move takes either a value or `keys`.
 */
import { outlines, type Outline } from './outlines';

type Value = number | readonly number[];
/** Where a curve leaves a key and where it enters the next one: x1, y1, x2, y2 as in CSS's cubic-bezier. */
export type Ease = readonly [number, number, number, number];
/** A moment and its value; the ease leads on to the next key. */
export type Key<T = Value> = readonly [frame: number, value: T, ease?: Ease | 'hold'];

export const linear: Ease = [0.167, 0.167, 0.833, 0.833];
export const smooth: Ease = [0.4, 0, 0.2, 1];
export const out: Ease = [0.15, 0.7, 0.3, 1];
/** Overshoots a little. */
export const spring: Ease = [0.3, 1.6, 0.6, 1];

const list = (value: Value) => (typeof value === 'number' ? [value] : [...value]);

/** The easing between two keys of an animated value. */
const easing = (ease: Ease | 'hold' = smooth) => {
  if (ease === 'hold') return { h: 1 };
  const [x1, y1, x2, y2] = ease;
  return { o: { x: x1, y: y1 }, i: { x: x2, y: y2 } };
};

class Keys {
  constructor(readonly keys: readonly Key[]) {}
}
export const keys = (...list: Key[]) => new Keys(list);
type Moving = Value | Keys;

const property = (value: Moving) => {
  if (!(value instanceof Keys)) return { a: 0, k: value };
  const last = value.keys.length - 1;
  return { a: 1, k: value.keys.map(([t, s, ease], index) => ({ t, s: list(s), ...(index < last ? easing(ease) : null) })) };
};

type Transform = { position?: Moving; anchor?: Moving; scale?: Moving; rotation?: Moving; opacity?: Moving };

const transform = ({ position = [0, 0], anchor = [0, 0], scale = [100, 100], rotation = 0, opacity = 100 }: Transform) => ({
  o: property(opacity),
  r: property(rotation),
  p: property(position),
  a: property(anchor),
  s: property(scale),
});

// Shapes.

export const rgb = (hex: string) => [1, 3, 5].map((at) => Number((parseInt(hex.slice(at, at + 2), 16) / 255).toFixed(4)));

/** Outlines written as in an SVG path. */
export const path = (d: string) => outlines(d).map((k) => ({ ty: 'sh', ks: { a: 0, k } }));
/** One outline that changes its form; every form has the same corners. */
export const morph = (...forms: Key<Outline>[]) => {
  const last = forms.length - 1;
  return { ty: 'sh', ks: { a: 1, k: forms.map(([t, form, ease], index) => ({ t, s: [form], ...(index < last ? easing(ease) : null) })) } };
};
export const ellipse = (centre: Moving, size: Moving) => [{ ty: 'el', p: property(centre), s: property(size), d: 1 }];
export const box = (centre: Moving, size: Moving, radius: Moving = 0) => [
  { ty: 'rc', p: property(centre), s: property(size), r: property(radius), d: 1 },
];

export const fill = (colour: string, opacity: Moving = 100) => ({
  ty: 'fl',
  c: { a: 0, k: [...rgb(colour), 1] },
  o: property(opacity),
  r: 1,
});

const caps = { butt: 1, round: 2 };
export const stroke = (colour: string, width: Moving, { opacity = 100, cap = 'round' }: { opacity?: Moving; cap?: keyof typeof caps } = {}) => ({
  ty: 'st',
  c: { a: 0, k: [...rgb(colour), 1] },
  o: property(opacity),
  w: property(width),
  lc: caps[cap],
  lj: cap === 'round' ? 2 : 1,
  ...(cap === 'round' ? null : { ml: 4 }),
});

type Stop = readonly [offset: number, colour: string, opacity?: number];
/** A gradient from one point to another, or from a centre to a point on its rim. */
export const shade = (kind: 'linear' | 'radial', from: Value, to: Value, stops: readonly Stop[]) => ({
  ty: 'gf',
  o: property(100),
  r: 1,
  t: kind === 'linear' ? 1 : 2,
  s: property(from),
  e: property(to),
  ...(kind === 'radial' ? { h: property(0), a: property(0) } : null),
  g: {
    p: stops.length,
    k: {
      a: 0,
      k: [
        ...stops.flatMap(([offset, colour]) => [offset, ...rgb(colour)]),
        ...(stops.some(([, , opacity]) => opacity !== undefined) ? stops.flatMap(([offset, , opacity = 1]) => [offset, opacity]) : []),
      ],
    },
  },
});

/** Shows only a part, in percent, of the outlines before it. */
export const trim = (start: Moving, end: Moving, offset: Moving = 0) => ({
  ty: 'tm',
  s: property(start),
  e: property(end),
  o: property(offset),
  m: 1,
});

export type Shape = { ty: string; [field: string]: unknown };
export const group = (items: readonly (Shape | readonly Shape[])[], place: Transform = {}, nm?: string): Shape & { it: unknown[] } => ({
  ty: 'gr',
  ...(nm ? { nm } : null),
  it: [...items.flat(), { ty: 'tr', ...transform(place), sk: property(0), sa: property(0) }],
});

// Layers: the first of a document lies on top.

type Place = Transform & {
  name?: string;
  index?: number;
  parent?: number;
  /** First frame, and the one after the last. */
  from?: number;
  to?: number;
  start?: number;
};

const layer = (ty: number, { name, index, parent, from = 0, to = 900, start = 0, ...place }: Place) => ({
  ddd: 0,
  ty,
  ...(name ? { nm: name } : null),
  ...(index ? { ind: index } : null),
  ...(parent ? { parent } : null),
  sr: 1,
  ks: transform(place),
  ao: 0,
  ip: from,
  op: to,
  st: start,
  bm: 0,
});

export type Layer = ReturnType<typeof layer>;
export const shapes = (items: readonly (Shape | readonly Shape[])[], place: Place = {}) => ({ ...layer(4, place), shapes: items.flat() });
/** Moves the layers that name it as their parent. */
export const carrier = (place: Place) => layer(3, { opacity: 0, ...place });
export const picture = (refId: string, place: Place) => ({ ...layer(2, place), refId });
export const scene = (refId: string, size: readonly [number, number], place: Place) => ({
  ...layer(0, place),
  refId,
  w: size[0],
  h: size[1],
});
export const ground = (colour: string, size: readonly [number, number], place: Place) => ({
  ...layer(1, place),
  sc: colour,
  sw: size[0],
  sh: size[1],
});

/** Shows only what lies within a rectangle of the layer, given by two corners. */
export const windowed = <T extends Layer>(content: T, [left, top]: Point, [right, bottom]: Point) => ({
  ...content,
  hasMask: true,
  masksProperties: [
    {
      inv: false,
      mode: 'a',
      nm: 'Mask 1',
      o: property(100),
      x: property(0),
      pt: { a: 0, k: outlines(`M${left} ${top}H${right}V${bottom}H${left}Z`)[0] },
    },
  ],
});
type Point = readonly [number, number];

type Sheet = { name: string; size: readonly [number, number]; rate?: number; from?: number; to: number; version?: string };

export const document = (
  { name, size, rate = 60, from = 0, to, version = '5.9.0' }: Sheet,
  layers: readonly Layer[],
  assets: readonly object[] = [],
) => ({
  v: version,
  fr: rate,
  ip: from,
  op: to,
  w: size[0],
  h: size[1],
  nm: name,
  ddd: 0,
  assets,
  layers: layers.map((content, index) => ({ ind: index + 1, ...content })),
  markers: [],
});
