/*
 * Builds the coin drawings, each passed to icon as a size and an SVG body. namedCoin draws coins
 * that carry the wordmark, in colours taken from a Metal, and stamp adds the initial to coins
 * whose discs are drawn in place. Bodies are joined strings: gradients are declared under short
 * ids, then discs and rings refer to them by url(#id) and paint from back to front. The ids are
 * fixed, so a single drawing can hold one namedCoin or one stamp without clashes.
 */
import { coinSymbol, initial, wordmark } from '../brand';
import { rupee } from '../figures';
import { icon } from '../picture';
import { box, disc, glow, gradient, ring, solid, sparkle, type Point } from '../shapes';

const PINK = '#E9718B';

/**
 * A gradient's first and last colour, the first being the upper one where the gradient runs
 * downwards.
 */
type Shade = readonly [from: string, to: string];

type Metal = {
  body: Shade;
  /** How far down the body keeps its first colour, from 0 to 1. */
  bodyHold: number;
  /**
   * Outline of the whole coin, as opposed to rim, which outlines the raised face.
   */
  edge: Shade;
  /**
   * Colour at the top of the face; from there it fades towards translucent white.
   */
  face: string;
  rim: Shade;
  name: string;
};

/** A coin that bears the brand's name: a rim, and a raised face that catches the light from above. */
function namedCoin(centre: Point, r: number, metal: Metal) {
  const [x, y] = centre;
  // The other measures follow from r, so a coin keeps its proportions at any size. With r 8.67 the
  // face is 6.79, a hairline 0.26 and the shadow 6.79 + 3 * 0.26 = 7.57, which leaves 0.78 of it
  // showing around the face.
  const face = r * 0.783;
  const hair = r * 0.03;
  // Order matters: the black ring lies under the partly transparent edge and darkens it, and the
  // shadow lies under the face. The face's gradient ends 5 units below the face whatever r is, so
  // the face itself never reaches the last stop.
  return [
    gradient(
      'body',
      [x, y - r],
      [x, y + r],
      [
        [metal.bodyHold, metal.body[0]],
        [1, metal.body[1]],
      ],
    ),
    gradient(
      'edge',
      [x, y - r],
      [x, y + r * 0.2],
      [
        [0, metal.edge[0]],
        [1, metal.edge[1], 0.69],
      ],
    ),
    glow('shadow', centre, face + 3 * hair, [
      [0.86, 'black', 0.25],
      [1, 'black', 0],
    ]),
    gradient(
      'face',
      [x, y - face],
      [x, y + face + 5],
      [
        [0.04, metal.face],
        [1, 'white', 0.68],
      ],
    ),
    gradient(
      'rim',
      [x, y - face],
      [x, y],
      [
        [0, metal.rim[0]],
        [1, metal.rim[1], 0.69],
      ],
    ),
    disc(centre, r, 'url(#body)'),
    ring(centre, r, hair, 'black'),
    ring(centre, r, hair, 'url(#edge)'),
    disc(centre, face + 3 * hair, 'url(#shadow)'),
    disc(centre, face, 'url(#face)'),
    ring(centre, face - hair / 2, hair, 'url(#rim)'),
    wordmark({ left: x - r * 0.57, top: y - r * 0.18, width: r * 1.14, height: r * 0.36 }, Number((r * 0.065).toFixed(2)), metal.name),
  ].join('');
}

/** The brand's initial stamped into a coin: the same outline in three layers, over a sharp shadow. */
function stamp([x, y]: Point, height: number, [top, bottom]: Shade) {
  // Keeps the initial's proportions; a height of 6.5 gives a width of 5.62. The point passed in is
  // the middle of the letter, so half of each measure is taken off for left and top.
  const width = height * 0.865;
  const place = { left: x - width / 2, top: y - height / 2, width, height };
  // In the initial's own units, which the gradient that fills it uses.
  const ends: [Point, Point] = [
    [0, 0],
    [0, 100],
  ];
  // The dark copy goes first and 3.9% of the height lower, so it shows as a thin shadow below the
  // letter: about 0.25 at a height of 6.5.
  return [
    gradient('gold', ...ends, [
      [0, '#CA9604'],
      [0.45, '#FEDAD1'],
      [1, '#FFA508'],
    ]),
    gradient('stamp', ...ends, [
      [0, top],
      [1, bottom],
    ]),
    initial({ ...place, top: place.top + height * 0.039 }, '#360600'),
    initial(place, 'url(#gold)'),
    initial(place, 'url(#stamp)'),
  ].join('');
}

/**
 * as const makes this a pair that fits Shade; without it the type would be string[].
 */
const DARK_PINK = ['#440F01', '#812036'] as const;

/**
 * The white symbol covers a grey copy that sits 2 to the right and 0.7 lower, which gives it a
 * raised look.
 */
export const getRuvoCoinXml = icon({
  width: 64,
  height: 65,
  body: [
    disc([32, 32.5], 30, '#ABABAB'),
    disc([32, 32.5], 25, '#6F6F6F'),
    disc([32.7, 33.2], 24.4, '#D5D5D5'),
    coinSymbol({ left: 24.5, top: 15.7, width: 20, height: 36 }, '#6F6F6F'),
    coinSymbol({ left: 22.5, top: 15, width: 20, height: 36 }, 'white'),
    solid(sparkle([16.5, 17], 9), 'white'),
    solid(sparkle([50.5, 49], 5.5), 'white'),
  ].join(''),
});

export const getRuvoCoinOrderItemXml = icon({
  width: 19,
  height: 19,
  body: namedCoin([9.47, 9.35], 8.67, {
    body: ['#FFB8C8', '#E86784'],
    bodyHold: 0.04,
    edge: ['#FF9BA8', '#CF4A5B'],
    face: 'white',
    rim: ['#FFCDD3', '#FFAAB5'],
    name: PINK,
  }),
});

/**
 * A bodyHold of 0.425 keeps the light grey from the top at y 3.12 down to about 9.82, before it
 * darkens. The white square fills the background behind the coin.
 */
export const getRuvoCoinNewXml = icon({
  width: 22,
  height: 22,
  body:
    box([0, 0, 22, 22], 'white') +
    namedCoin([11, 11], 7.88, {
      body: ['#E3E3E3', '#5B5B5B'],
      bodyHold: 0.425,
      edge: ['#A0A0A0', '#232323'],
      face: '#D2D2D2',
      rim: ['black', '#474747'],
      name: 'black',
    }),
});

/**
 * The rim's stops put a light band at radius 7.48 between two pinks. The face is 0.22 smaller than
 * the groove, so only a thin dark line of the groove remains.
 */
export const getRuvoCoinRatingXml = icon({
  width: 16,
  height: 17,
  body: [
    glow('rim', [8, 8.5], 8, [
      [0.885, PINK],
      [0.935, '#FFF5F5'],
      [1, PINK],
    ]),
    gradient(
      'groove',
      [14.3, 8.4],
      [1.6, 8.4],
      [
        [0, '#BC495E'],
        [1, '#5F150B'],
      ],
    ),
    gradient(
      'face',
      [3.5, 4],
      [12.3, 12.8],
      [
        [0, '#EF91A5'],
        [1, '#FFCFD6'],
      ],
    ),
    disc([8, 8.5], 8, 'url(#rim)'),
    disc([7.92, 8.42], 6.35, 'url(#groove)'),
    disc([7.9, 8.4], 6.13, 'url(#face)'),
    stamp([8, 8.4], 6.5, DARK_PINK),
  ].join(''),
});

/**
 * The sign is centred on the disc: 5.4 + 5.2 / 2 = 8 and 4.55 + 7.9 / 2 = 8.5.
 */
export const getRuvoCashXml = icon({
  width: 16,
  height: 17,
  body: disc([8, 8.5], 8, '#0EAD69') + rupee({ left: 5.4, top: 4.55, width: 5.2, height: 7.9 }, 'white'),
});

/**
 * The first stop has opacity 0, so the middle stays clear up to radius 7.3 and the stamp stands
 * directly on the background.
 */
export const getNewRuvoCoinRSvg = icon({
  width: 17,
  height: 17,
  body: [
    glow('rim', [8.75, 8.25], 8.25, [
      [0.885, PINK, 0],
      [0.935, '#FFF5F5'],
      [1, PINK],
    ]),
    disc([8.75, 8.25], 8.25, 'url(#rim)'),
    stamp([8.75, 8.15], 6.7, DARK_PINK),
  ].join(''),
});

/**
 * The white disc leaves 0.2 of the green one visible as a thin rim. Between that rim and the outer
 * ring the background shows through.
 */
export const getGreenRuvoCoinSvg = icon({
  width: 16,
  height: 16,
  body: [
    gradient(
      'ring',
      [8, 0],
      [8, 16],
      [
        [0, '#7CDDB3'],
        [1, '#0A5D3A'],
      ],
    ),
    gradient(
      'rim',
      [14, 8],
      [2, 8],
      [
        [0, '#11945C'],
        [1, '#71E4B3'],
      ],
    ),
    ring([8, 8], 7.5, 1, 'url(#ring)'),
    disc([8, 8], 5.95, 'url(#rim)'),
    disc([8, 8], 5.75, 'white'),
    stamp([8, 7.9], 6.1, ['#6DEBB5', '#15744B']),
  ].join(''),
});
