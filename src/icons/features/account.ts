/*
 * Builds icons from fixed SVG shapes by handing `featureIcon` a sizing rule and one picture. The
 * numbers in a body are in the units of that picture's `width` and `height`, while `box` alone
 * decides the size on screen, so the two can differ freely. None of these icons has alternative
 * looks, and `EditSquareIcon` is the one whose colour a caller can set. Shapes are joined in
 * painting order, so a later one covers an earlier one.
 */
import { coinSymbol, wordmark } from '../brand';
import { disc, frame, gradient, line, moved, ring, seal, sharpLine, solid, star, type Point } from '../shapes';
import { always, scaled, scaledPlusTwo } from './boxes';
import { featureIcon } from './featureIcon';
import { INK, SLATE } from './motifs';

export const ChevronRightIcon = featureIcon({
  box: scaled,
  picture: { width: 8, height: 14, body: line('M1 1l6 6-6 6', 2, INK) },
});

export const ParcelIcon = featureIcon({
  box: scaled,
  picture: { width: 24, height: 24, body: frame([3, 3, 18, 18, 2], 2, INK) + line('M9 3v10.5l3-2.4 3 2.4V3', 2, INK) },
});

/**
 * The bars take 18% of the height of 19, so they are 3.42 high and start at y 3 and 18.58; the
 * initial is squeezed into the 12.16 between them.
 */
export const CoinSymbolIcon = featureIcon({
  box: scaledPlusTwo,
  picture: { width: 24, height: 25, body: coinSymbol({ left: 6, top: 3, width: 13, height: 19 }, INK) },
});

/** The stone of the brand's name in four facets, each bright at the stone's middle and dark at its own corner. */
const facets = ([x, y]: Point, reach: number) =>
  [0, 90, 180, 270]
    .map((turn) => moved(`rotate(${turn} ${x} ${y})`, solid(star([x, y - reach / 2], reach / 2, reach / 2, 2), 'url(#facet)')))
    .join('');

/**
 * The gradient and the facets must agree on the id `facet` and on the stone's middle and reach.
 * The gradient runs 6.6 up from the middle, twice the reach of 3.3, so a facet's outer corner at y
 * 19.7 falls on the 0.5 stop and the darkest stop is never reached.
 */
export const BrandWordmarkIcon = featureIcon({
  box: scaled,
  picture: {
    width: 70,
    height: 38,
    body:
      wordmark({ left: 2, top: 11, width: 58, height: 15.6 }, 1, SLATE) +
      gradient(
        'facet',
        [64.4, 23],
        [64.4, 16.4],
        [
          [0, 'white'],
          [0.12, '#FBFBFB'],
          [0.5, '#3D3D3D'],
          [1, '#090909'],
        ],
      ) +
      facets([64.4, 23], 3.3),
  },
});

export const HomeIcon = featureIcon({
  box: scaled,
  picture: {
    width: 20,
    height: 20,
    body: line(
      'M2.5 9.2L10 2.5l7.5 6.7M4.4 7.5v8.9a1 1 0 0 0 1 1h2.9v-4.7a.8.8 0 0 1 .8-.8h1.8a.8.8 0 0 1 .8.8v4.7h2.9a1 1 0 0 0 1-1V7.5',
      1.10353,
      'black',
    ),
  },
});

export const VerifiedBadgeIcon = featureIcon({
  box: scaled,
  picture: { width: 19, height: 19, body: solid(seal([9.5, 9.5], 9, 8.2, 20), '#0073E6') + line('M5.9 9.8l2.5 2.5 4.8-5', 1.5, 'white') },
});

/**
 * `scaled` runs once, when the module loads, and `always` returns that result for whatever size a
 * caller passes.
 */
export const TavinIcon = featureIcon({
  box: always(scaled({ width: 15, height: 19 })),
  picture: {
    width: 21,
    height: 20,
    body:
      sharpLine('M3.1 12.6L1.9 5.6l4.5 2.8L10.5 2.2l4.1 6.2 4.5-2.8-1.2 7Z', 1.5, 'black', 'stroke-linejoin="round"') +
      solid('M2.8 15.6h15.4v2.2H2.8Z', 'black'),
  },
});

export const EditSquareIcon = featureIcon({
  box: always({ width: 20, height: 20 }),
  tint: 'selectedColor',
  picture: {
    width: 512,
    height: 512,
    body:
      line('M262 92H104a48 48 0 0 0-48 48v268a48 48 0 0 0 48 48h268a48 48 0 0 0 48-48V250', 40) +
      solid('M418 44a36 36 0 0 1 50.9 50.9l-16 16-50.9-50.9ZM382 80l50.9 50.9L268 296l-74 23 23-74Z'),
  },
});

export const ShieldIcon = featureIcon({
  box: scaledPlusTwo,
  picture: { width: 24, height: 24, body: line('M12 2.5l8 3v6.2c0 4.9-3.3 8.1-8 10-4.7-1.9-8-5.1-8-10V5.5Z', 2, 'black') },
});

/**
 * The shop's outline stops short at the lower right to leave room for the pin. The pin's white
 * line goes before its fill, so that just a thin rim stays visible against the shop.
 */
export const StoreIcon = featureIcon({
  box: always({ width: 19.795, height: 19.795 }),
  picture: {
    width: 29,
    height: 27,
    body:
      line(
        'M4.5 2.5h18l2.5 6.5h-23ZM2 9a2.87 2.87 0 0 0 5.75 0 2.87 2.87 0 0 0 5.75 0 2.87 2.87 0 0 0 5.75 0A2.87 2.87 0 0 0 25 9M4 12v11.5h12M23 12v1',
        1.5,
        'black',
      ) +
      line('M22.5 26c-2.6-2.5-4.7-4.8-4.7-7.2a4.7 4.7 0 0 1 9.4 0c0 2.4-2.1 4.7-4.7 7.2Z', 0.5, 'white') +
      solid('M22.5 25.6c-2.6-2.5-4.7-4.5-4.7-6.9a4.7 4.7 0 0 1 9.4 0c0 2.4-2.1 4.4-4.7 6.9Z', SLATE) +
      disc([22.5, 18.7], 1.7, 'white'),
  },
});

export const TrophyOutlineIcon = featureIcon({
  box: scaledPlusTwo,
  picture: {
    width: 96,
    height: 96,
    body: line('M32 24h32v17a16 16 0 0 1-32 0ZM32 29H22c0 11 4 16 11 17M64 29h10c0 11-4 16-11 17M48 57v12M36 73h24M41 69h14', 4.5, '#000000'),
  },
});

export const RingSizeIcon = featureIcon({
  box: scaled,
  picture: {
    width: 13,
    height: 20,
    body:
      ring([6.5, 13.2], 5.6, 1.2, 'black') +
      line('M4.4 1.1h4.2l1.5 1.9-3.6 3.9L2.9 3ZM2.9 3h7.2M5.1 3l1.4 3.9L7.9 3', 0.6, 'black') +
      sharpLine('M7 11h1.7v1.7M6 15.4H4.3v-1.7', 1, 'black'),
  },
});
