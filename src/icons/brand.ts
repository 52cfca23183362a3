import { line, moved, solid } from './shapes';

type Place = { left: number; top: number; width: number; height: number };

/** The brand's name in four capitals of one width, drawn with a stroke of the given weight. */
export function wordmark({ left, top, width, height }: Place, weight: number, colour: string) {
  const inkWidth = width - weight;
  const h = height - weight;
  const w = inkWidth * 0.19;
  const gap = inkWidth * 0.08;
  const half = w / 2;
  const letters = [
    `M0 ${h}V0H${w * 0.48}a${w * 0.48} ${h * 0.28} 0 0 1 0 ${h * 0.56}H0M${w * 0.42} ${h * 0.56}L${w} ${h}`,
    `M0 0V${h - half}a${half} ${half} 0 0 0 ${w} 0V0`,
    `M0 0L${half} ${h} ${w} 0`,
    `M0 ${half}a${half} ${half} 0 0 1 ${w} 0V${h - half}a${half} ${half} 0 0 1 ${-w} 0z`,
  ];
  const short = (path: string) => path.replace(/\d+\.\d+/g, value => String(Number(Number(value).toFixed(3))));
  return letters
    .map((path, index) => line(short(path), weight, colour, `transform="${short(`translate(${left + weight / 2 + index * (w + gap)} ${top + weight / 2})`)}"`))
    .join('');
}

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
  const bars = [top, top + height - bar].flatMap(y => x.map(start => `M${start.toFixed(2)} ${y.toFixed(2)}h${thick.toFixed(2)}v${bar.toFixed(2)}h${(-thick).toFixed(2)}z`));
  return solid(bars.join(''), colour) + initial({ left, top: top + bar, width, height: height - 2 * bar }, colour);
}
