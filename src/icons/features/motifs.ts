import { circle, n, type Point } from '../shapes';

export const INK = '#1E1F20';
export const SLATE = '#25282B';
export const PINK = '#E9708A';
export const ROSE = '#E9718B';
export const GREEN = '#0EAD69';

/** An open ring with a tick whose long arm leaves through the gap. */
export function ringTick([cx, cy]: Point, radius: number) {
  const at = (x: number, y: number) => `${n(cx + x * radius)} ${n(cy + y * radius)}`;
  return `M${at(1, -0.09)}V${n(cy)}A${radius} ${radius} 0 1 1 ${at(0.407, -0.913)}M${at(1, -0.8)}L${at(0, 0.2)}L${at(-0.3, -0.1)}`;
}

/** A percent sign about its centre: two rings and the slanted stroke between them. */
export const percent = ([cx, cy]: Point, reach: number, ring: number) =>
  `${circle([cx - reach, cy - reach], ring)}${circle([cx + reach, cy + reach], ring)}M${n(cx + reach)} ${n(cy - 1.4 * reach)}L${n(cx - reach)} ${n(cy + 1.4 * reach)}`;
