/*
 * Draws wallets, gift cards and a gift box, largely as outlines. The line wallet is a shared
 * helper placed and scaled by its callers. Two other wallets are coloured by gradients, which are
 * defined in the same body and referred to by id, so an id and its `url(#…)` must be changed
 * together.
 */
import { icon } from '../picture';
import { circle, disc, dot, frame, gradient, line, moved, sharpLine, solid } from '../shapes';

/** A wallet in lines, 13 wide and 10.8 high, with a clasp pocket on its right. */
const wallet = (left: number, top: number, scale: number, width: number, colour: string) =>
  moved(
    `translate(${left} ${top}) scale(${scale})`,
    frame([0, 0, 13, 10.83, 1.4, 1.8], width / scale, colour) +
      line(`M12.9 3.1H7.87a2.07 2.32 0 0 0 0 4.64H12.9${dot([7.87, 5.42])}`, width / scale, colour),
  );

export const getWalletXml = icon({
  width: 36,
  height: 37,
  body: disc([18, 18.25], 18, '#FFF0F3') + wallet(11, 13, 1, 0.866667, 'black'),
});

/**
 * `wallet` divides the stroke by the scale before the group enlarges it again, so the width given
 * is the one seen on the canvas: 2 / 1.5577 is about 1.284, and scaling makes it 2 again.
 */
export const getCartWalletXml = icon({
  width: 27,
  height: 28,
  body: wallet(3.375, 4.78, 1.5577, 2, '#1E1F20'),
});

/**
 * The gradients are given in canvas units and span the shapes they colour, such as 4.79 to 11.21
 * for the tab. This also lets the flat clasp line take a colour, since a gradient measured by a
 * shape's own box does not work on a line without height. The tab is filled with white to hide the
 * edge of the wallet behind it.
 */
export const getNewWalletGetItForSvg = icon({
  width: 17,
  height: 16,
  body: [
    gradient(
      'body',
      [8, 0.5],
      [8, 15.5],
      [
        [0, '#F1A0B1'],
        [1, '#A65B6B'],
      ],
    ),
    gradient(
      'tab',
      [12, 4.79],
      [12, 11.21],
      [
        [0, '#F1A0B1'],
        [1, '#A45868'],
      ],
    ),
    frame([1, 0.5, 14, 15, 1.76, 2.5], 0.888889, 'url(#body)'),
    line('M10.4 4.79H15.4a1 1 0 0 1 1 1V10.21a1 1 0 0 1-1 1H10.4a2.85 3.21 0 0 1 0-6.42z', 0.888889, 'url(#tab)', 'fill="white"'),
    line('M10.4 8H13.39', 0.888889, 'url(#tab)'),
  ].join(''),
});

/**
 * One gradient from .5 to 15.5 serves all parts, so the shade runs on evenly from the coin to the
 * foot of the wallet. The clasp is a subpath of the pocket; as a separate shape in the same colour
 * it would disappear into it.
 */
export const getWalletGreenSvg = icon({
  width: 15,
  height: 16,
  body: [
    gradient(
      'green',
      [7, 0.5],
      [7, 15.5],
      [
        [0, '#7CDDB3'],
        [1, '#095C39'],
      ],
    ),
    sharpLine(
      'M3.2 4.4H2.4A1.5 1.5 0 0 0.9 5.9V13.6A1.5 1.5 0 0 0 2.4 15.1H11.8A1.5 1.5 0 0 0 13.3 13.6V12.5M13.3 8V5.9A1.5 1.5 0 0 0 11.8 4.4H11.1',
      0.75,
      'url(#green)',
    ),
    sharpLine('M4.55 5.7A3.1 3.1 0 1 1 9.75 5.7', 0.6, 'url(#green)'),
    solid('M6.85 1.9H7.45V3.3H8.85V3.9H7.45V5.3H6.85V3.9H5.45V3.3H6.85z', 'url(#green)'),
    solid('M2.75 5.8H13.3V6.4H2.75z', 'url(#green)'),
    solid(
      `M10.95 7.95H13.7A0.8 0.8 0 0 1 14.5 8.75V11.7A0.8 0.8 0 0 1 13.7 12.5H10.95A2.27 2.27 0 0 1 10.95 7.95z${circle([11.1, 10.2], 0.88)}`,
      'url(#green)',
    ),
  ].join(''),
});

/**
 * The vertical ribbon stands left of the middle to leave room for the two lines of text on the
 * right. The bow is mirrored about the ribbon at 14.69, so 11.1 on one side answers to 18.28 on
 * the other.
 */
export const getGiftCardsSectionSvg = icon({
  width: 37,
  height: 37,
  body: [
    disc([18.5, 18.83], 18, '#FFF0F3'),
    frame([9.565, 13.095, 17.75, 11.17, 1.4], 0.83, 'black'),
    sharpLine('M14.69 13.1V24.27M9.57 18.615H27.3', 0.83, 'black'),
    line(
      'M14.69 18.6C13.6 15.9 11.2 15.4 11.1 17 11.05 18.2 12.7 18.6 14.69 18.6 16.68 18.6 18.33 18.2 18.28 17 18.18 15.4 15.78 15.9 14.69 18.6',
      0.83,
      'black',
    ),
    solid('M14.69 18.7L12 21.6 13.3 21.7 13.4 22.6z M14.69 18.7L17.38 21.6 16.08 21.7 15.98 22.6z', 'black'),
    line('M20.23 20.63H22.87M20.23 22.23H25.47', 0.67, 'black'),
  ].join(''),
});

/**
 * Ribbon, bow and tails meet at 13.2 10.8, the crossing point on the middle line of the card.
 * Moving the ribbon means moving them all.
 */
export const getGiftCardTagXml = icon({
  width: 26,
  height: 20,
  body:
    frame([1.6, 1.2, 23.2, 17.6, 3.2], 1.6, 'black') +
    line(
      'M2.4 10.8H24M13.2 10.8C12.2 7.4 10 5.2 8.2 5.2 6.6 5.2 5.9 6.4 6.1 7.6 6.4 9.6 9.4 10.8 13.2 10.8 17 10.8 20 9.6 20.3 7.6 20.5 6.4 19.8 5.2 18.2 5.2 16.4 5.2 14.2 7.4 13.2 10.8L9.96 14.14M13.2 10.8L16.44 14.14',
      1.6,
      'black',
    ),
});

/**
 * The sides of the box start at 16.5, just below the lid, and are left open at the top because the
 * lid closes them. The ribbon lines run through both from 9.2 to the floor at 27.2.
 */
export const getGiftXml = icon({
  width: 23,
  height: 28,
  body: [
    frame([0.55, 9.15, 21.6, 5.7, 1], 1.1, 'black'),
    sharpLine('M9.6 9.2V27.2M13.2 9.2V27.2', 1.1, 'black'),
    line('M1.75 16.5V25.7A1.5 1.5 0 0 0 3.25 27.2H19.45A1.5 1.5 0 0 0 20.95 25.7V16.5', 1.1, 'black'),
    line(
      'M11.4 9C10.6 5 8.4 1.35 5.8 1.35 3.9 1.35 3 2.7 3.2 4.3 3.6 7.2 7 9 11.4 9 15.6 9 18.6 7.4 19 4.9 19.2 3.5 18.4 2.45 16.8 2.45 14.4 2.45 12.2 5.4 11.4 9',
      1.1,
      'black',
    ),
  ].join(''),
});
