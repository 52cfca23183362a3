import type { Vec } from './space';

const between = (from: number, to: number, value: number) => {
  const share = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
};

/** A soft lamp: its direction, how wide it is and how bright. */
const lamp = (x: number, y: number, z: number, edge: number, soft: number, power: number) => {
  const length = Math.hypot(x, y, z);
  return { x: x / length, y: y / length, z: z / length, edge, soft, power };
};

const LAMPS = [lamp(-0.55, 0.75, 0.36, 0.62, 0.26, 2.3), lamp(0.92, 0.22, 0.25, 0.84, 0.1, 1.7), lamp(-0.97, -0.1, -0.05, 0.8, 0.15, 1.3)];

/** How bright the studio is in a direction: a white table below, lamps, and darkness between them. In dull metal the edges are softer. */
export function studio(x: number, y: number, z: number, dullness: number): number {
  let light = 0.035 + 0.5 * between(-0.05, -0.85, y) + 0.5 * between(0.1, 1, z);
  for (const one of LAMPS) {
    const facing = one.x * x + one.y * y + one.z * z;
    light += one.power * between(one.edge - dullness, one.edge + one.soft + dullness, facing);
  }
  return light;
}

/** The light around a cut stone: many small lamps around a dark camera, which make it sparkle. */
export function sparkle(x: number, y: number, z: number): number {
  const spots = Math.sin(x * 9 + 1.3) * Math.sin(y * 8 + 0.4) * Math.sin(z * 7 + 2.1);
  const light = 0.06 + 0.32 * between(-0.2, 0.9, y) + studio(x, y, z, 0) * 0.6 + 4 * between(0.4, 0.7, spots);
  return light * (1 - 0.4 * between(0.95, 0.99, z));
}

export const SHINE: Record<'silver' | 'gold' | 'rose' | 'oxidised', { colour: Vec; dullness: number }> = {
  silver: { colour: [0.95, 0.95, 0.96], dullness: 0 },
  gold: { colour: [1, 0.64, 0.23], dullness: 0.02 },
  rose: { colour: [1, 0.6, 0.46], dullness: 0.02 },
  oxidised: { colour: [0.4, 0.41, 0.43], dullness: 0.1 },
};
