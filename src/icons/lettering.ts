import { line, moved } from './shapes';

/**
 * Words drawn as strokes, so that they look the same whatever fonts a phone has. Each letter has a width and a path.
 * Capitals are 10 high, with their feet at y 0.
 */
const letters: Record<string, [width: number, path: string]> = {
  A: [9, 'M0 0L4.5-10 9 0M1.6-3.4H7.4'],
  B: [6.2, 'M0-5.2H3.6a2.4 2.4 0 0 0 0-4.8H0V0H3.6a2.6 2.6 0 0 0 0-5.2'],
  C: [8.4, 'M8.4-8.6A5 5 0 1 0 8.4-1.4'],
  D: [8, 'M0 0V-10H3a5 5 0 0 1 0 10z'],
  E: [5.6, 'M5.6-10H0V0H5.6M0-5.1H4.9'],
  I: [0, 'M0 0V-10'],
  L: [5.2, 'M0-10V0H5.2'],
  M: [9.6, 'M0 0V-10L4.8-2.4 9.6-10V0'],
  N: [7.6, 'M0 0V-10L7.6 0V-10'],
  O: [10, 'M5-10A5 5 0 1 1 5 0 5 5 0 1 1 5-10z'],
  P: [6, 'M0 0V-10H3.1a2.9 2.9 0 0 1 0 5.8H0'],
  R: [6.4, 'M0 0V-10H3.3a2.8 2.8 0 0 1 0 5.6H0M3-4.4L6.4 0'],
  S: [5.8, 'M5.5-8.2C5-9.4 4.1-10 2.9-10 1.5-10.1.3-9.1.3-7.6.3-4.7 5.8-5.5 5.8-2.6 5.8-1 4.5 0 2.9 0 1.5 0 .5-.7 0-2'],
  T: [7, 'M0-10H7M3.5-10V0'],
  U: [7.4, 'M0-10V-3.7a3.7 3.7 0 0 0 7.4 0V-10'],
  V: [8.6, 'M0-10L4.3 0 8.6-10'],
  X: [7.4, 'M0-10L7.4 0M7.4-10L0 0'],
  Y: [7.6, 'M0-10L3.8-4.9 7.6-10M3.8-4.9V0'],
  0: [6.6, 'M3.3-10A3.3 5 0 1 1 3.3 0 3.3 5 0 1 1 3.3-10z'],
  1: [2.4, 'M0-8.2L2.4-10V0'],
  '%': [9.4, 'M2.2-10a2.2 2.2 0 1 1 0 4.4 2.2 2.2 0 1 1 0-4.4zM7.2-4.4a2.2 2.2 0 1 1 0 4.4 2.2 2.2 0 1 1 0-4.4zM7.9-10L1.5 0'],
  "'": [0, 'M0-10V-8'],
  ' ': [2.4, ''],
  a: [6.8, 'M6.8-6.8V0M3.4-6.8A3.4 3.4 0 1 1 3.4 0 3.4 3.4 0 1 1 3.4-6.8z'],
  b: [6.8, 'M0-10.4V0M3.4-6.8A3.4 3.4 0 1 1 3.4 0 3.4 3.4 0 1 1 3.4-6.8z'],
  c: [5.8, 'M5.8-5.8A3.4 3.4 0 1 0 5.8-1'],
  e: [6.8, 'M0-3.4H6.8A3.4 3.4 0 1 0 5.8-1'],
  h: [5.4, 'M0-10.4V0M0-4.1a2.7 2.7 0 0 1 5.4 0V0'],
  i: [0, 'M0-6.8V0M0-9.9v.01'],
  l: [0, 'M0-10.4V0'],
  m: [9.2, 'M0-6.8V0M0-4.5a2.3 2.3 0 0 1 4.6 0V0M4.6-4.5a2.3 2.3 0 0 1 4.6 0V0'],
  o: [6.8, 'M3.4-6.8A3.4 3.4 0 1 1 3.4 0 3.4 3.4 0 1 1 3.4-6.8z'],
  p: [6.8, 'M0-6.8V3.4M3.4-6.8A3.4 3.4 0 1 1 3.4 0 3.4 3.4 0 1 1 3.4-6.8z'],
  r: [2.9, 'M0-6.8V0M0-3.9C.2-5.8 1.2-6.8 2.9-6.8'],
  s: [4.2, 'M4-5.5C3.6-6.4 2.9-6.8 2.1-6.8 1.1-6.8.3-6.2.3-5.2.3-3.1 4.2-3.8 4.2-1.8 4.2-.7 3.3 0 2.2 0 1.1 0 .3-.5 0-1.4'],
  t: [3.6, 'M1.5-9.4V-1.7Q1.5 0 3.6 0M0-6.8H3.4'],
  u: [5.4, 'M0-6.8V-2.7a2.7 2.7 0 0 0 5.4 0M5.4-6.8V0'],
  v: [5.8, 'M0-6.8L2.9 0 5.8-6.8'],
  x: [5.2, 'M0-6.8L5.2 0M5.2-6.8L0 0'],
  y: [6, 'M0-6.8L3 0M6-6.8L1.6 3.4'],
};

export type Word = {
  text: string;
  /** Where the visible letters start and end. */
  left: number;
  right: number;
  baseline: number;
  /** Height of the capitals. */
  height: number;
  /** Width of the strokes. */
  weight: number;
  colour: string;
  /** Other shapes for the letters than the usual ones. */
  face?: typeof letters;
};

/** A word or line of capitals of the given height, its letters spread evenly from left to right. */
export function lettering({ text, left, right, baseline, height, weight, colour, face }: Word) {
  const scale = (height - weight) / 10;
  const glyphs = [...text].map((letter) => face?.[letter] ?? letters[letter]);
  const inkWidth = glyphs.reduce((sum, [width]) => sum + width, 0);
  const gap = ((right - left - weight) / scale - inkWidth) / (text.length - 1);
  let x = 0;
  const drawn = glyphs.map(([width, path]) => {
    const glyph = path && line(path, Number((weight / scale).toFixed(3)), colour, `transform="translate(${x.toFixed(2)})"`);
    x += width + gap;
    return glyph;
  });
  return moved(`translate(${left + weight / 2} ${baseline - weight / 2}) scale(${scale.toFixed(4)})`, drawn.join(''));
}
