import { line, moved, n, solid, star, type Point } from './shapes';

type Place = { left: number; top: number; width: number; height: number };

/**
 * The lines of the brand's name, without their thickness: four capitals, of which the last is a ring. If the name is 3.9
 * times as wide as high, the ring is a circle; in a narrower name it is an upright oval.
 */
export function nameLines(width: number, height: number): string {
  const x = (part: number) => n((part * width) / 3.915);
  const y = (part: number) => n(part * height);
  const bend = (part: number) => `A${x(part)} ${x(part)} 0 0`;
  return [
    `M0 ${y(1)}V0H${x(0.26)}A${x(0.28)} ${y(0.27)} 0 0 1 ${x(0.26)} ${y(0.54)}H0M${x(0.24)} ${y(0.54)}L${x(0.55)} ${y(1)}`,
    `M${x(0.94)} 0V${n(y(1) - x(0.33))}${bend(0.33)} 0 ${x(1.6)} ${n(y(1) - x(0.33))}V0`,
    `M${x(1.92)} 0L${x(2.31)} ${y(1)} ${x(2.7)} 0`,
    `M${x(2.915)} ${x(0.5)}${bend(0.5)} 1 ${x(3.915)} ${x(0.5)}V${n(y(1) - x(0.5))}${bend(0.5)} 1 ${x(2.915)} ${n(y(1) - x(0.5))}Z`,
  ].join('');
}

/** The brand's name, drawn with a stroke of the given weight. */
export const wordmark = ({ left, top, width, height }: Place, weight: number, colour: string) =>
  moved(`translate(${n(left + weight / 2)} ${n(top + weight / 2)})`, line(nameLines(width - weight, height - weight), weight, colour, 'fill="none"'));

/** The stone that ends the name like a full stop: a square on its corner. */
export const stone = (centre: Point, reach: number, colour: string) => solid(star(centre, reach, reach, 2), colour);

/** The brand's initial as it stands on its coins. */
export const initial = ({ left, top, width, height }: Place, colour: string) =>
  moved(
    `translate(${left} ${top}) scale(${(width / 86).toFixed(4)} ${(height / 100).toFixed(4)})`,
    solid('M0 0H49C70 0 84 12 84 31 84 45 76 55 62 59.5L86 100H63L41.5 62H19V100H0zM19 17V45.5H47.5C58 45.5 64 40 64 31.2S58 17 47.5 17z', colour),
  );

/** The initial with two short bars above and below, as a currency sign. */
export function coinSymbol({ left, top, width, height }: Place, colour: string) {
  const bar = height * 0.18;
  const thick = width * 0.13;
  const x = [left + width * 0.22, left + width * 0.5];
  const bars = [top, top + height - bar].flatMap((y) =>
    x.map((start) => `M${start.toFixed(2)} ${y.toFixed(2)}h${thick.toFixed(2)}v${bar.toFixed(2)}h${(-thick).toFixed(2)}z`),
  );
  return solid(bars.join(''), colour) + initial({ left, top: top + bar, width, height: height - 2 * bar }, colour);
}
