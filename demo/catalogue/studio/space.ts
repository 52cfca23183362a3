export type Vec = readonly [x: number, y: number, z: number];

/** Position, axes and size of a part in the picture: x to the right, y up, z towards the camera. The axes have length one. */
export type Frame = { at: Vec; x: Vec; y: Vec; z: Vec; scale: number };

export const HOME: Frame = { at: [0, 0, 0], x: [1, 0, 0], y: [0, 1, 0], z: [0, 0, 1], scale: 1 };

export const dot = (a: Vec, b: Vec) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const unit = (v: Vec): Vec => {
  const length = Math.hypot(...v) || 1;
  return [v[0] / length, v[1] / length, v[2] / length];
};
export const cross = (a: Vec, b: Vec): Vec => [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];

const direction = ({ x, y, z }: Frame, v: Vec): Vec => [
  x[0] * v[0] + y[0] * v[1] + z[0] * v[2],
  x[1] * v[0] + y[1] * v[1] + z[1] * v[2],
  x[2] * v[0] + y[2] * v[1] + z[2] * v[2],
];

/** Converts a point from a frame's own coordinates to those around it. */
export const outside = (frame: Frame, place: Vec): Vec => {
  const [x, y, z] = direction(frame, place);
  return [frame.at[0] + x * frame.scale, frame.at[1] + y * frame.scale, frame.at[2] + z * frame.scale];
};

/** Converts a frame from the coordinates of the outer frame to those around it. */
export const within = (outer: Frame, inner: Frame): Frame => ({
  at: outside(outer, inner.at),
  x: direction(outer, inner.x),
  y: direction(outer, inner.y),
  z: direction(outer, inner.z),
  scale: outer.scale * inner.scale,
});

const RADIANS = Math.PI / 180;

/** Turned by degrees about x, then y, then z. */
export function turned(aboutX: number, aboutY = 0, aboutZ = 0): Frame {
  const [a, b, c] = [aboutX * RADIANS, aboutY * RADIANS, aboutZ * RADIANS];
  const spin = ([x, y, z]: Vec): Vec => {
    [y, z] = [y * Math.cos(a) - z * Math.sin(a), y * Math.sin(a) + z * Math.cos(a)];
    [x, z] = [x * Math.cos(b) + z * Math.sin(b), z * Math.cos(b) - x * Math.sin(b)];
    return [x * Math.cos(c) - y * Math.sin(c), x * Math.sin(c) + y * Math.cos(c), z];
  };
  return { ...HOME, x: spin([1, 0, 0]), y: spin([0, 1, 0]), z: spin([0, 0, 1]) };
}

export const moved = (at: Vec, frame = HOME): Frame => ({ ...frame, at });
export const sized = (scale: number, frame = HOME): Frame => ({ ...frame, scale });

/** A frame whose x axis runs along a line and whose z axis is as close to `up` as possible. */
export function along(from: Vec, to: Vec, up: Vec = [0, 0, 1]): Frame {
  const x = unit([to[0] - from[0], to[1] - from[1], to[2] - from[2]]);
  const side = cross(up, x);
  const y = Math.hypot(...side) > 1e-6 ? unit(side) : unit(cross([0, 1, 0.01], x));
  return { at: [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2, (from[2] + to[2]) / 2], x, y, z: cross(x, y), scale: 1 };
}
