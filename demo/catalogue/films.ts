import { join } from 'node:path';
import type { Product } from './types';

/** The folder of the films, each named after its piece's handle. scripts/films.ts makes them. */
export const REELS = join(__dirname, '../content/media/pieces');

export const FILMED = [
  'golden-crescent-ring',
  'golden-gulmohar-bangle',
  'ira-lab-diamond-ring-in-18kt-gold',
  'rose-gold-rosewater-pendant-with-chain',
];

/** These also have an upright film, named `handle-upright`, for a phone's full screen. */
export const FILMED_UPRIGHT = ['golden-pearl-jhankar-jhumkas', 'golden-gulmohar-bangle', 'golden-starlit-eternity-band'];

export const isFilm = (file: string) => [...FILMED, ...FILMED_UPRIGHT.map((handle) => `${handle}-upright`)].some((name) => file === `${name}.mp4`);

/** The side view is the thumbnail, as the film begins with it. */
export const filmsOf = ({ id, handle }: Product, origin: string) =>
  FILMED.includes(handle)
    ? [{ id: `${id}-film`, link: `${origin}/media/pieces/${handle}.mp4`, thumbnail: `${origin}/pictures/pieces/${handle}/side.webp` }]
    : [];
