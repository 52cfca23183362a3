import type { Field } from './outlines';
import { dot, outside, within, type Frame, type Vec } from './space';

/** What a solid is made of. Colours are shares of red, green and blue light. */
export type Material =
  | { kind: 'metal'; colour: Vec; dullness: number }
  /** How much of each colour the stone absorbs, its refractive index, and the colour of the metal behind it. */
  | { kind: 'stone'; absorption: Vec; refraction: number; seat: Vec }
  /** A coat of clear lacquer or glass over a colour. */
  | { kind: 'glossy'; colour: (x: number, y: number) => Vec; sheen: number };

/** The form of a solid, and what its measures a to d mean. */
export enum Form {
  /** Radius. */
  Ball,
  /** Radius, half of width and height without the rounding, and the rounding. */
  Hoop,
  /** Half a straight side, radius of the bends, radius of the wire. */
  Link,
  /** Half the length without the round ends, radius. */
  Rod,
  /** Half the thickness without the rounding, the rounding, the radius of its dome. */
  Plate,
  /** Radius of the wire. */
  Cord,
  Bell,
  Stone,
}

const NO_FIELD: Field = { left: 0, bottom: 0, step: 1, columns: 0, rows: 0, values: new Float32Array(0) };
const NO_FACETS = new Float64Array(0);

export type Solid = {
  form: Form;
  a: number;
  b: number;
  c: number;
  d: number;
  field: Field;
  facets: Float64Array;
  /** Half the size of the box around it. */
  box: Vec;
  /** Where the middle of that box lies. */
  middle: Vec;
  frame: Frame;
  material: Material;
};

const solid = (form: Form, box: Vec, measures: number[], material: Material, frame: Frame, more: Partial<Solid> = {}): Solid => {
  const [a = 0, b = 0, c = 0, d = 0] = measures;
  return { form, a, b, c, d, field: NO_FIELD, facets: NO_FACETS, box, middle: [0, 0, 0], frame, material, ...more };
};

const boxOf = ({ left, bottom, step, columns, rows }: Field, more: number, depth: number): Pick<Solid, 'box' | 'middle'> => {
  const [width, height] = [(columns - 1) * step, (rows - 1) * step];
  return { box: [width / 2 + more, height / 2 + more, depth], middle: [left + width / 2, bottom + height / 2, 0] };
};

export const ball = (radius: number, material: Material, frame: Frame) => solid(Form.Ball, [radius, radius, radius], [radius], material, frame);

/** A ring that lies flat in x and y: `width` and `height` are half its thickness across and along its axis. */
export const hoop = (radius: number, width: number, height: number, round: number, material: Material, frame: Frame) =>
  solid(Form.Hoop, [radius + width, radius + width, height], [radius, width - round, height - round, round], material, frame);

/** A link of a chain, its straight sides along x. */
export const link = (straight: number, radius: number, wire: number, material: Material, frame: Frame) =>
  solid(Form.Link, [straight + radius + wire, radius + wire, wire], [straight, radius, wire], material, frame);

/** A straight round piece along x. */
export const rod = (half: number, radius: number, material: Material, frame: Frame) =>
  solid(Form.Rod, [half + radius, radius, radius], [half, radius], material, frame);

/** Sheet metal in the shape of a field. `dome` is the radius of its curved surface; 0 is flat. */
export const plate = (field: Field, depth: number, round: number, dome: number, material: Material, frame: Frame) =>
  solid(Form.Plate, [0, 0, 0], [depth - round, round, dome], material, frame, { field, ...boxOf(field, 0, depth) });

/** Round wire along the lines of a field. */
export const cord = (field: Field, radius: number, material: Material, frame: Frame) =>
  solid(Form.Cord, [0, 0, 0], [radius], material, frame, { field, ...boxOf(field, radius, radius) });

/** A shape from the lathe: the field's right half, turned around y. */
export function bell(field: Field, material: Material, frame: Frame) {
  const { box, middle } = boxOf(field, 0, 0);
  const reach = middle[0] + box[0];
  return solid(Form.Bell, [reach, box[1], reach], [], material, frame, { field, middle: [0, middle[1], 0] });
}

export const stone = (facets: Float64Array, material: Material, frame: Frame) => solid(Form.Stone, [1, 1, 0.95], [], material, frame, { facets });

export const put = (frame: Frame, solids: Solid[]): Solid[] => solids.map((part) => ({ ...part, frame: within(frame, part.frame) }));

/** How far a solid reaches along a direction. */
export function reachOf({ form, frame, box, middle }: Solid, direction: Vec): number {
  const [x, y, z] = [dot(frame.x, direction), dot(frame.y, direction), dot(frame.z, direction)];
  // A ring's corners are round.
  const flat = form === Form.Hoop || form === Form.Ball ? Math.hypot(x, y) * box[0] : Math.abs(x) * box[0] + Math.abs(y) * box[1];
  return dot(outside(frame, middle), direction) + (flat + Math.abs(z) * box[2]) * frame.scale;
}
