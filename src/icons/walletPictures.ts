/*
 * Draws the wallet banner and the gift cards as bare SVG texts, once, when the module loads. The
 * order of each `body` is the order of painting: the left coin reaches down to y 54 + 19 = 73, and
 * the purse, which starts at 68, hides its lower edge. Gradients are defined in the same text as
 * the boxes that name them by id.
 */
import { initial, wordmark } from './brand';
import { lettering } from './lettering';
import { svgText } from './picture';
import { box, disc, gradient, line, moved, ring, solid, sparkle, type Point } from './shapes';

/**
 * All parts scale with `r`: at 19 the inner ring has radius 15.2 and a stroke of 1.52.
 */
const coin = ([x, y]: Point, r: number) =>
  disc([x, y], r, '#F7D17E') +
  ring([x, y], r * 0.8, r * 0.08, '#CBA05A') +
  initial({ left: x - r * 0.3, top: y - r * 0.4, width: r * 0.68, height: r * 0.8 }, '#B4853A');

const sparkles = (colour: string, ...places: [x: number, y: number, reach: number][]) =>
  places.map(([x, y, reach]) => solid(sparkle([x, y], reach), colour)).join('');

/** Coins that drop into a purse; its left half is empty, for a text. */
export const WALLET_OFFERS = svgText({
  width: 360,
  height: 160,
  body:
    gradient(
      'ground',
      [0, 0],
      [360, 160],
      [
        [0, '#FFF0F3'],
        [1, '#FFD3DD'],
      ],
    ) +
    box([0, 0, 360, 160, 12], 'url(#ground)') +
    moved('rotate(-8 275 100)', box([222, 58, 96, 40, 8], '#C9506C')) +
    coin([252, 54], 19) +
    coin([290, 42], 15) +
    box([214, 68, 118, 70, 12], '#E9718B') +
    line('M224 79H322M224 127H322', 1, '#FFDDE4', 'stroke-dasharray="3 4"') +
    box([296, 90, 42, 26, 13], '#890025') +
    disc([310, 103], 5, '#F7D17E') +
    sparkles('white', [214, 36, 9], [326, 26, 7], [338, 54, 4]),
});

/**
 * Two loops and two tails that meet at (290, 96). That is also where the middles of the two ribbon
 * bands cross (281 + 9, 87 + 9) and where the knot's disc sits, so move them together.
 */
const BOW = 'M290 96C262 56 234 74 252 92C260 99 276 98 290 96C318 56 346 74 328 92C320 99 304 98 290 96M290 96L266 128M290 96L314 128';

/**
 * The gradient runs between opposite corners of the card's box, 52 + 310 = 362 and 42 + 192 = 234.
 * `from` also colours the sparkles around the card.
 */
const giftCard = (ground: string, [from, to]: [string, string], ink: string, ribbon: string) =>
  svgText({
    width: 414,
    height: 276,
    body:
      gradient(
        'card',
        [52, 42],
        [362, 234],
        [
          [0, from],
          [1, to],
        ],
      ) +
      box([0, 0, 414, 276], ground) +
      box([58, 52, 304, 190, 16], 'black', 'opacity="0.08"') +
      box([52, 42, 310, 192, 16], 'url(#card)') +
      box([281, 42, 18, 192], ribbon, 'opacity="0.45"') +
      box([52, 87, 310, 18], ribbon, 'opacity="0.45"') +
      line(BOW, 5, ribbon) +
      disc([290, 96], 8, ribbon) +
      wordmark({ left: 78, top: 146, width: 118, height: 30 }, 3.4, ink) +
      lettering({ text: 'CARD', left: 78, right: 136, baseline: 204, height: 11, weight: 1.4, colour: ink }) +
      sparkles(from, [28, 60, 9], [386, 206, 10], [380, 28, 6]),
  });

export const GIFT_CARDS = [
  giftCard('#FFF0F3', ['#F592A8', '#D9536F'], 'white', 'white'),
  giftCard('#FEF4E6', ['#A3163C', '#5E0019'], '#F7D17E', '#F7D17E'),
  giftCard('#EBEEFF', ['#9192D6', '#55569B'], 'white', '#FFDDE4'),
];
