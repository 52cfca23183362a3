import faces from './lettering.json';

// Pictures can't load fonts, so their letters are outlines: Cormorant SemiBold, Jost Medium and
// Great Vibes with a rupee sign and four Devanagari letters from Mukta, all under the SIL Open Font License 1.1 (see lettering-licence.txt).
type Face = { glyphs: Record<string, [number, string]>; kern: Record<string, number> };
const FACES = faces as unknown as Record<'serif' | 'sans' | 'script', Face>;
const EM = 500;

export type Lettering = {
  x?: number;
  y?: number;
  size: number;
  face?: keyof typeof FACES;
  fill?: string;
  /** Extra space after each letter, in hundredths of the size. */
  tracking?: number;
  anchor?: 'start' | 'middle' | 'end';
};

const round = (value: number) => Math.round(value * 10000) / 10000;

function place(text: string, face: Face, tracking: number) {
  let x = 0;
  const letters = Array.from(text.replaceAll("'", '’'), (char, index) => {
    const [advance, outline] = face.glyphs[char] ?? face.glyphs[' '];
    const at = x;
    x += advance + tracking + (face.kern[char + text[index + 1]] ?? 0);
    return { at, outline };
  });
  return { letters, width: x - tracking };
}

export const textWidth = (text: string, size: number, face: keyof typeof FACES = 'serif', tracking = 0) =>
  (place(text, FACES[face], tracking * 5).width * size) / EM;

/** The outline of a line of text as one path, its baseline at 0 and its size that of the em square. */
export function textOutline(text: string, face: keyof typeof FACES = 'serif', tracking = 0) {
  const { letters, width } = place(text, FACES[face], tracking * 5);
  // Each outline starts at its own letter's origin, so its first move is made absolute.
  const d = letters.map(({ at, outline }) => outline.replace(/^m(-?\d+)/, (_, x) => `M${at + Number(x)}`)).join('');
  return { d, width };
}

export function lettering(text: string, options: Lettering): string {
  const { x = 0, y = 0, size, face = 'serif', fill = '#3b2a2f', tracking = 0, anchor = 'start' } = options;
  const { d, width } = textOutline(text, face, tracking);
  const scale = size / EM;
  const left = x - (anchor === 'middle' ? (width * scale) / 2 : anchor === 'end' ? width * scale : 0);
  return `<path fill="${fill}" transform="translate(${Math.round(left)} ${y})scale(${round(scale)})" d="${d}"/>`;
}
