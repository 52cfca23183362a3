import { lettering } from './lettering';
import { ICONS } from './posters';
import { svg } from './scenes';

/** What the shop promises or explains: an icon, a few words, and the lines behind them. */
export type Point = { icon: string; title: string; lines: string[] };

const TONES = {
  silver: { ground: '#fff5f6', fill: '#ffe6eb', accent: '#d9536f', ink: '#4a3238' },
  gold: { ground: '#fff9ec', fill: '#fcecc6', accent: '#b47a21', ink: '#4d3a18' },
};
export type Tone = keyof typeof TONES;

const mark = (name: string, x: number, y: number, side: number, tone: Tone) =>
  `<path transform="translate(${x} ${y})scale(${side / 24})" d="${ICONS[name]}" fill="${TONES[tone].fill}" stroke="${TONES[tone].accent}" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round"/>`;

const sheet = (width: number, height: number, tone: Tone, content: string) =>
  svg(width, height, '', `<rect width="${width}" height="${height}" rx="24" fill="${TONES[tone].ground}"/>${content}`);

/** A badge of the product page, which shows two side by side. On pages of gold pieces they are taller. */
export function promiseBadge({ icon, title }: Point, tone: Tone): string {
  const height = tone === 'gold' ? 90 : 62;
  const words = lettering(title, { x: 60, y: height / 2 + 9, size: 25, face: 'sans', fill: TONES[tone].ink });
  return svg(330, height, '', mark(icon, 2, height / 2 - 23, 46, tone) + words);
}

/** The card that opens when that badge is tapped. */
export function promiseCard({ icon, title, lines }: Point, tone: Tone): string {
  const centred = { x: 260, fill: TONES[tone].ink, anchor: 'middle' as const };
  const words = lines.map((line, index) => lettering(line, { ...centred, y: 226 + index * 36, size: 24, face: 'sans' }));
  return sheet(520, 320, tone, mark(icon, 220, 34, 80, tone) + lettering(title, { ...centred, y: 174, size: 44 }) + words.join(''));
}

/** Several points, one under the other. */
export function leaflet(points: Point[]): string {
  const { ink } = TONES.gold;
  const rows = points.map(({ icon, title, lines }, index) => {
    const top = 36 + index * 144;
    const words = lines.map((line, place) => lettering(line, { x: 140, y: top + 70 + place * 34, size: 25, face: 'sans', fill: ink }));
    return mark(icon, 36, top + 14, 72, 'gold') + lettering(title, { x: 140, y: top + 30, size: 38, fill: ink }) + words.join('');
  });
  return sheet(750, 40 + points.length * 144, 'gold', rows.join(''));
}
