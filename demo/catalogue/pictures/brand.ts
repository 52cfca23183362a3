import { lettering, textWidth } from './lettering';
import { n } from './shapes';

/** The wordmark, centred on `x`: three letters, and for the O a ring that carries a stone. `size` is the height of the capitals. */
export function wordmark(x: number, y: number, size: number, colour: string): string {
  const em = size / 0.63;
  const [radius, gap, cut] = [size * 0.5, size * 0.2, size * 0.2];
  const letters = textWidth('RUV', em, 'serif', 10);
  const left = x - (letters + gap + radius * 2) / 2;
  const centre = left + letters + gap + radius;
  const top = y - radius * 2 - cut * 0.55;
  const stone = [
    [-1, 0],
    [-0.55, -0.62],
    [0.55, -0.62],
    [1, 0],
    [0, 1.05],
  ].map(([px, py]) => `${n(centre + px * cut)} ${n(top + py * cut)}`);
  return (
    lettering('RUV', { x: left, y, size: em, fill: colour, tracking: 10 }) +
    `<circle cx="${n(centre)}" cy="${n(y - radius + size * 0.04)}" r="${n(radius - size * 0.04)}" fill="none" stroke="${colour}" stroke-width="${n(size * 0.085)}"/><path fill="${colour}" d="M${stone.join('L')}Z"/>`
  );
}
