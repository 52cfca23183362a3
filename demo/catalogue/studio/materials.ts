/*
 * Turns the names of metals and stones into the material records that solids are made of. A metal
 * takes its colour and dullness from SHINE. A clear stone gets an absorption for red, green and
 * blue and the colour of the metal that it is seated in, while black stones and pearls are plain
 * glossy surfaces.
 */
import { SHINE } from './light';
import type { Material } from './solids';
import type { Vec } from './space';

export type Metal = 'silver' | 'gold' | 'rose' | 'oxidised';
export type Stone = 'white' | 'pink' | 'red' | 'green' | 'blue' | 'sky' | 'purple' | 'yellow' | 'black' | 'pearl';

export const metalOf = (metal: Metal): Material => ({ kind: 'metal', ...SHINE[metal] });

/** Like `metalOf`, at the bottom of an engraving, where it isn't polished. */
export const engravedIn = (metal: Metal): Material => {
  const [r, g, b] = SHINE[metal].colour;
  return { kind: 'metal', colour: [r * 0.34, g * 0.3, b * 0.28], dullness: 0.25 };
};

const ABSORPTION: Record<Exclude<Stone, 'black' | 'pearl'>, Vec> = {
  white: [0.012, 0.01, 0.006],
  pink: [0.03, 0.34, 0.2],
  red: [0.08, 1.7, 1.15],
  green: [1.15, 0.16, 0.72],
  blue: [1.3, 0.72, 0.1],
  sky: [0.42, 0.12, 0.05],
  purple: [0.36, 0.9, 0.14],
  yellow: [0.04, 0.2, 1.1],
};

export const glossy = (colour: Vec, sheen = 0.05): Material => ({ kind: 'glossy', colour: () => colour, sheen });
export const ONYX = glossy([0.006, 0.006, 0.009], 0.04);
export const PEARL = glossy([0.84, 0.76, 0.725], 0.16);

export const stoneOf = (stone: Stone, metal: Metal): Material => {
  // Black and pearl have to return first: ABSORPTION has no entry for them, and these two checks
  // narrow the type for the lookup below.
  if (stone === 'black') return ONYX;
  if (stone === 'pearl') return PEARL;
  return { kind: 'stone', absorption: ABSORPTION[stone], refraction: stone === 'white' ? 2.3 : 1.9, seat: SHINE[metal].colour };
};
