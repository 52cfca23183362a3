/*
 * Makes the plus and minus buttons of a quantity control, each in a pink and a grey form on the
 * same canvas.
 */
import { icon, type Picture } from '../picture';
import { box, frame, line, plus } from '../shapes';

const canvas = { width: 22, height: 22 };
const minus = 'M6.425 11h9.15';
const greySquare = frame([0.65, 0.65, 20.7, 20.7, 5.6], 0.5, '#BABABA');

/**
 * Only the exact word `grey` selects the grey form; any other colour, or none, gives the pink one.
 */
const step = (pink: Picture, grey: Picture) => (colour?: string) => icon(colour === 'grey' ? grey : pink)();

export const getAddCartSvgXml = step(
  { ...canvas, body: box([0.8, 0, 21.2, 21.2, 5.9], '#E9708A') + line(plus([11.4, 10.6], 9.15), 1.18, 'white') },
  { ...canvas, body: greySquare + line(plus([11, 11], 9.15), 1, 'black') },
);
export const getRemoveCartSvgXml = step(
  { ...canvas, body: frame([1, 1, 20, 20, 5.3], 1.18, '#E9708A') + line(minus, 1.18, '#E9718B') },
  { ...canvas, body: greySquare + line(minus, 1.18, 'black') },
);
