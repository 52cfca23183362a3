import { pendantOf, photo, REACH, type Look } from '../studio';
import { wordmark } from './brand';
import { lettering } from './lettering';

/** Numbers in pictures need no more than one decimal. */
export const n = (value: number) => String(Math.round(value * 10) / 10);

export const svg = (width: number, height: number, definitions: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${definitions}</defs>${content}</svg>`;

export const VIEWS = ['front', 'side', 'detail', 'box', 'size'] as const;
export type View = (typeof VIEWS)[number];

const BACKGROUNDS = {
  silver: ['#fdfcfe', '#e4e2eb'],
  oxidised: ['#fafaf9', '#dcdedf'],
  gold: ['#fffdf8', '#f1e4ce'],
  rose: ['#fffbf9', '#f4dfd7'],
};
const background = ([centre, edge]: string[]) =>
  `<radialGradient id="room" cx=".5" cy=".42" r=".75"><stop offset=".2" stop-color="${centre}"/><stop offset="1" stop-color="${edge}"/></radialGradient>`;

/**
 * A piece in a picture: its centre, or that of its pendant, is at (x, y), and it extends by `reach` to either side.
 * A chain fades out at the top, where its photo ends.
 */
export function piece(look: Look, x: number, y: number, reach: number): string {
  const pendant = pendantOf(look);
  if (!pendant) return photo(look, x - (200 * reach) / REACH, y - (200 * reach) / REACH, (400 * reach) / REACH);
  const size = (400 * reach) / 104;
  const [left, top] = [x - size / 2 - (pendant[0] * size) / 400, y - size / 2 + (pendant[1] * size) / 400];
  const id = `fade${Math.round(x)}-${Math.round(y)}`;
  return (
    `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#000"/><stop offset=".28" stop-color="#fff"/></linearGradient>` +
    `<mask id="${id}-mask"><rect x="${n(left)}" y="${n(top)}" width="${n(size)}" height="${n(size)}" fill="url(#${id})"/></mask><g mask="url(#${id}-mask)">${photo(look, left, top, size)}</g>`
  );
}

export const BOX: Look = { form: 'box', motif: 'bar', metal: 'gold', stone: 'white', cut: 'round' };

const boxed = (look: Look) =>
  photo(BOX, 0, 0, 400) +
  wordmark(200, 88, 24, '#fff') +
  `<clipPath id="tray"><rect x="76" y="138" width="248" height="212" rx="12"/></clipPath><g clip-path="url(#tray)">${piece(look, 200, pendantOf(look) ? 266 : 242, pendantOf(look) ? 56 : 100)}</g>`;

const IN_WORDS: Partial<Record<Look['form'], [before: string, after: string]>> = {
  studs: ['each ', ''],
  hoops: ['each ', ''],
  drops: ['each ', ' long'],
  jhumkas: ['each ', ' long'],
  station: ['each ', ''],
  nosepin: ['', ' wide'],
  name: ['', ' wide'],
  chain: ['', ' wide'],
  curb: ['', ' wide'],
};

/** The size of a piece whose picture is wider than what is measured: one earring of a pair, a chain's pendant or its thickness. */
export function sizeInWords(look: Look, millimetres: number): string | undefined {
  const [before, after] = IN_WORDS[look.form] ?? (pendantOf(look) ? ['pendant ', ''] : []);
  return before === undefined ? undefined : `${before}${millimetres} mm${after}`;
}

/** The piece with its size below it, and a line as wide as the piece if that is what the size means. */
function sized(look: Look, millimetres: number): string {
  const half = pendantOf(look) ? 80 : 118;
  const y = 336;
  const words = sizeInWords(look, millimetres);
  const line = `<path d="M${200 - half} ${y}H${200 + half}M${200 - half} ${y - 7}v14M${200 + half} ${y - 7}v14" stroke="#8c7a80" stroke-width="1.4" fill="none"/>`;
  return (
    piece(look, 200, pendantOf(look) ? 226 : 184, half) +
    (words ? '' : line) +
    lettering(words ?? `${millimetres} mm`, { x: 200, y: y + 30, size: 19, face: 'sans', fill: '#5d4c52', anchor: 'middle' })
  );
}

/** The background of a piece's pictures, without the piece. */
export const emptyBackground = (look: Look, content = '') =>
  svg(400, 400, background(BACKGROUNDS[look.metal]), `<path fill="url(#room)" d="M0 0H400V400H0Z"/>${content}`);

export function piecePicture(look: Look, view: View, millimetres = 20): string {
  const content = view === 'box' ? boxed(look) : view === 'size' ? sized(look, millimetres) : photo(look, 0, 0, 400, view);
  return emptyBackground(look, content);
}
