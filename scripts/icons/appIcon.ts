/** Paints the app's own icon, its splash picture and the browser's small one. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { withPainter } from '../painter';

const ASSETS = join(__dirname, '../../src/assets/app');
mkdirSync(ASSETS, { recursive: true });

type Colours = { ring: string; stone: string[] };

const ON_PINK: Colours = { ring: '#fff', stone: ['#fff', '#FFE9EF', '#FFD3DF', '#FFC1D1', '#FFF6F8'] };
const ON_WHITE: Colours = { ring: '#F0597B', stone: ['#FF8FA6', '#FFC1D1', '#FFE0E8', '#E9718B', '#F5A3B5'] };

/** A ring with one cut stone, standing in a square of 100. */
const ring = ({ ring, stone: [left, crown, table, right, middle] }: Colours) => `
  <circle cx="50" cy="61" r="21.5" fill="none" stroke="${ring}" stroke-width="5.4"/>
  <path d="M50 40.5 34.5 26.5 42 18H58L65.5 26.5z" fill="${middle}"/>
  <path d="M34.5 26.5 42 18 44.5 26.5z" fill="${crown}"/>
  <path d="M42 18H50L44.5 26.5z" fill="${left}"/>
  <path d="M50 18 55.500 26.5H44.5z" fill="${table}"/>
  <path d="M50 18H58L55.500 26.5z" fill="${crown}"/>
  <path d="M58 18 65.5 26.5H55.5z" fill="${left}"/>
  <path d="M34.5 26.5H44.5L50 40.5z" fill="${left}"/>
  <path d="M55.5 26.5H65.5L50 40.5z" fill="${right}"/>`;

const PINK = '#E9638A';
const scaled = (drawing: string, scale: number) => `<g transform="translate(50 50) scale(${scale}) translate(-50 -49)">${drawing}</g>`;

const square = (side: number, body: string) => ({ width: side, height: side, viewBox: '0 0 100 100', body });

withPainter(async (painter) => {
  const paint = async (name: string, side: number, body: string) =>
    writeFileSync(join(ASSETS, name), await painter.soft(square(side, body), 'image/png'));
  const onPink = `<rect width="100" height="100" fill="${PINK}"/>${scaled(ring(ON_PINK), 1.05)}`;
  await paint('icon.png', 1024, onPink);
  // Android cuts the foreground to the shape of its launcher: a third of it may go.
  await paint('foreground.png', 512, scaled(ring(ON_PINK), 0.68));
  await paint('splash.png', 512, scaled(ring(ON_WHITE), 1.2));
  await paint('favicon.png', 64, `<rect width="100" height="100" rx="22" fill="${PINK}"/>${scaled(ring(ON_PINK), 1.25)}`);
});
