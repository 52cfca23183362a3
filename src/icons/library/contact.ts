/*
 * Draws the icons for contact, support, sharing and photos, each given to icon as a size and an
 * SVG body. The telephone icons share one outline, HANDSET, and the messenger icons share bubble,
 * so a change to either reaches several exports. Bodies are strings painted in the order they are
 * joined; several drawings rely on this to hide line ends or overlapping edges.
 */
import { icon } from '../picture';
import { box, circle, disc, frame, line, moved, pill, plus, ring, sharpLine, solid } from '../shapes';

/**
 * One step away from the PINK of coins.ts in two of its channels, so the two constants are not
 * interchangeable.
 */
const PINK = '#E9708A';
const GREEN = '#0EAD69';

/** A telephone handset in a box of 20, earpiece at the upper left. */
const HANDSET =
  'M4.2 1.2L7 1C7.6 1 8.1 1.4 8.2 2L8.8 5.2C8.9 5.7 8.7 6.2 8.3 6.5L6.5 7.9C7.7 10.3 9.7 12.3 12.1 13.5L13.5 11.7C13.8 11.3 14.3 11.1 14.8 11.2L18 11.8C18.6 11.9 19 12.4 19 13L18.8 15.8C18.6 17.6 17.2 19 15.4 19 7.5 18.6 1.4 12.5 1 4.6 1 2.8 2.4 1.4 4.2 1.2z';

/**
 * SVG applies the transforms from right to left. The outline runs from 1 to 19, so it's first
 * moved to 0, then scaled from 18 to side, then put in place. With left 11.2 and side 9.6 it
 * covers x 11.2 to 20.8.
 */
const handset = (left: number, top: number, side: number, colour: string) =>
  moved(`translate(${left} ${top}) scale(${side / 18}) translate(-1 -1)`, solid(HANDSET, colour));

/** The messenger's bubble, 24 wide and high with its outline. */
const bubble = (fill: string) => line('M12 1.4A10.6 10.6 0 1 1 6.7 21.2L1.6 22.4 2.9 17.4A10.6 10.6 0 0 1 12 1.4z', 1.9, 'white', `fill="${fill}"`);

/**
 * The bubble is scaled to about 22 and the handset is added outside that transform, in the units
 * of the full drawing. Both are centred on [16, 16.5]; resizing one means working out the other's
 * position again.
 */
const whatsapp = icon({
  width: 32,
  height: 33,
  body: moved('translate(5 5.5) scale(.917)', bubble('#1BD741')) + handset(11.2, 11.7, 9.6, 'white'),
});

/**
 * This and the next export are the same function, so they can't be changed separately through
 * whatsapp.
 */
export const getWhatsappXml = whatsapp;
export const getWhatsappOriginalXml = whatsapp;

/**
 * The fill of 'none' lets the background show inside the bubble, so only the white outline and
 * handset are drawn.
 */
export const getWhatsappWhiteXml = icon({
  width: 24,
  height: 24,
  body: bubble('none') + handset(6.8, 6.8, 10.4, 'white'),
});

export const getCallXml = icon({ width: 22, height: 23, body: handset(0.9, 1.4, 20.2, GREEN) });
export const getCallPinkXml = icon({ width: 16, height: 16, body: handset(0.5, 0.5, 15, PINK) });
/**
 * Uses the raw outline because handset fills its shape and this icon needs a stroke. The stroke is
 * scaled as well: 1.364 * 0.733 gives a line about 1 wide.
 */
export const getCallIconSvg = icon({
  width: 15,
  height: 15,
  body: moved('translate(.9 .9) scale(.733) translate(-1 -1)', line(HANDSET, 1.364, PINK)),
});

export const getEmailXml = icon({
  width: 33,
  height: 33,
  body: frame([6.5, 8.5, 20, 16, 2], 2, '#1E1F20') + line('M7 9.5L16.5 17 26 9.5', 2, '#1E1F20'),
});

/**
 * The pills belong to the same path as the sheet, so they're cut out of it and show the background
 * instead of a colour of their own.
 */
export const getSupportTicketXml = icon({
  width: 28,
  height: 28,
  body:
    solid(
      `M6.9 2.35H14.8V8.7A4.5 4.5 0 0 0 19.3 13.2H25.65V21.1A4.55 4.55 0 0 1 21.1 25.65H6.9A4.55 4.55 0 0 1 2.35 21.1V6.9A4.55 4.55 0 0 1 6.9 2.35z${pill([6.7, 15.6], 11, 1.75)}${pill([6.7, 19.8], 8.2, 1.75)}`,
      '#1C274C',
    ) + solid('M16.55 3.5C16.55 2.5 17.5 2.25 18.15 2.9L25.1 9.85C25.75 10.5 25.5 11.45 24.5 11.45H19.3A2.75 2.75 0 0 1 16.55 8.7z', '#1C274C'),
});

/**
 * The three dots are holes in the bubble, 6.5 apart around its middle at x 15.
 */
export const getHeadsetXml = icon({
  width: 30,
  height: 26,
  body: solid(
    `M15 0C23.3 0 30 5.5 30 12.4S23.3 24.8 15 24.8C12.7 24.8 10.5 24.4 8.6 23.6L2.5 25.9Q1 26.3 1.5 24.9L3.4 19.7C1.3 17.7 0 15.2 0 12.4 0 5.5 6.7 0 15 0z${[8.5, 15, 21.5].map((x) => circle([x, 12.4], 2.15)).join('')}`,
    '#326BFF',
  ),
});

export const getSupportIconSvg = icon({
  width: 21,
  height: 22,
  body: line('M7.5 4H13.5A4 4 0 0 1 17.5 8V17.2A.8.8 0 0 1 16.7 18H7.5A4 4 0 0 1 3.5 14V8A4 4 0 0 1 7.5 4zM7.9 9.5H13.15M10.55 12.75H13.15', 1, PINK),
});

export const getMessageSvgXml = icon({
  width: 82,
  height: 84,
  body:
    solid('M12 0H70A12 12 0 0 1 82 12V53A12 12 0 0 1 70 65H34L20.5 78.8Q18 81.2 18 77.6V65H12A12 12 0 0 1 0 53V12A12 12 0 0 1 12 0z', PINK) +
    box([21.2, 20, 39.6, 6.4, 3.2], 'white') +
    box([21.2, 38, 39.6, 6.4, 3.2], 'white'),
});

/**
 * The rear sheet is an open line that starts and ends where the front frame begins, so nothing of
 * it crosses the front sheet.
 */
export const getCopyXml = icon({
  width: 27,
  height: 31,
  body: frame([7.4, 6, 19, 24.4, 3], 0.8, 'black') + line('M7.4 25H3.6A3 3 0 0 1 .6 22V3.6A3 3 0 0 1 3.6.6H16.6A3 3 0 0 1 19.6 3.6V6', 0.8, 'black'),
});

export const getCopyPinkSvg = icon({
  width: 13,
  height: 14,
  body:
    frame([3, 1.9, 9.7, 11.8, 1.36], 0.5, '#FF2E7E', 'fill="#FF2E7E" fill-opacity="0.5" stroke-dasharray="1"') +
    sharpLine('M.5 11.4V1.86A1.36 1.36 0 0 1 1.86.5H9.7', 0.5, '#FF2E7E', 'stroke-dasharray="1" stroke-linecap="square"'),
});

/**
 * The discs come last to cover the ends and the bend of the line. Their centres repeat the points
 * of its path, so both must change together.
 */
export const getShareButtonSvgXml = icon({
  width: 16,
  height: 18,
  body:
    sharpLine('M13 3.2L3 9 13 14.8', 1.5, 'black') +
    [
      [13, 3.2],
      [3, 9],
      [13, 14.8],
    ]
      .map(([x, y]) => disc([x, y], 2.5, 'black'))
      .join(''),
});

export const getNewShareButtonSvg = icon({
  width: 26,
  height: 20,
  body: line('M15 1.5L24.5 9 15 16.5V12.3C8.5 12 4.3 14 1.5 18.5 2.6 11 7.5 6.2 15 5.7z', 1, 'black'),
});
export const getShareIconSvg = icon({
  width: 15,
  height: 15,
  body: line('M7.5 9.8V1.5M4.3 4.5L7.5 1.4 10.7 4.5M1.4 7.8V11.8A1.8 1.8 0 0 0 3.2 13.6H11.8A1.8 1.8 0 0 0 13.6 11.8V7.8', 1.3, 'white'),
});

/**
 * A side of -1 or 1 mirrors the outer cards: centres at x 4.8 and 13.2, turned by -14 and 14
 * degrees. Their frames are centred on the origin so that they turn about their own middle. The
 * opaque front card is added last and hides the inner edges.
 */
export const getSimilarSvgXml = icon({
  width: 18,
  height: 13,
  body:
    [-1, 1]
      .map((side) =>
        moved(
          `translate(${9 + side * 4.2} 6.8) rotate(${side * 14})`,
          frame([-3, -4.4, 6, 8.8, 1], 0.3, '#555555', 'fill="white" fill-opacity="0.5"'),
        ),
      )
      .join('') + frame([5.6, 1.4, 6.8, 10.2, 1], 0.3, '#555555', 'fill="white"'),
});

export const getCameraSvg = icon({
  width: 15,
  height: 14,
  body:
    line(
      'M2.2 3.2H4L4.7 1.8Q5 1.2 5.7 1.2H9.3Q10 1.2 10.3 1.8L11 3.2H12.8A1.5 1.5 0 0 1 14.3 4.7V11.2A1.5 1.5 0 0 1 12.8 12.7H2.2A1.5 1.5 0 0 1 .7 11.2V4.7A1.5 1.5 0 0 1 2.2 3.2z',
      0.59,
      'white',
    ) +
    ring([7.5, 7.7], 2.5, 0.59, 'white') +
    disc([2.9, 5.2], 0.4, 'black', 'stroke="white" stroke-width="0.3"'),
});

/**
 * The camera's outline is left open at the lower right. The white disc fills that gap and has to
 * come before the plus, which it would otherwise cover.
 */
export const getAddPhotosSvgXml = icon({
  width: 26,
  height: 25,
  body:
    line(
      'M13.5 20.5H3.4A2.4 2.4 0 0 1 1 18.1V7.4A2.4 2.4 0 0 1 3.4 5H6.3L7.5 2.7Q8 1.8 9 1.8H14.6Q15.6 1.8 16.1 2.7L17.3 5H20.2A2.4 2.4 0 0 1 22.6 7.4V12.3',
      1.11,
      PINK,
    ) +
    ring([11.8, 12.2], 3.9, 1.11, PINK) +
    disc([20.3, 19.2], 4.85, 'white', `stroke="${PINK}" stroke-width="1.11"`) +
    line(plus([20.3, 19.2], 5.4), 1.11, PINK),
});

/**
 * Sky and hills are translucent and meet along the same points, listed in opposite directions.
 * Change both paths together, since an overlap would look darker and a gap would show.
 */
export const getAddPhotosReviewSvgXml = icon({
  width: 35,
  height: 36,
  body: [
    solid(
      'M5.3 2.5H20.5V8.5A5 5 0 0 0 25.5 13.5H33.4V24L24 17 13 26 7 22.5 0 28V7.8A5.3 5.3 0 0 1 5.3 2.5z',
      PINK,
      'fill-opacity="0.33" opacity="0.4"',
    ),
    disc([9, 11.5], 3.9, PINK, 'fill-opacity="0.33"'),
    solid('M0 28L7 22.5 13 26 24 17 33.4 24V30.2A5.3 5.3 0 0 1 28.1 35.5H5.3A5.3 5.3 0 0 1 0 30.2z', PINK, 'fill-opacity="0.33"'),
    solid(
      'M25.5.3H32A3 3 0 0 1 35 3.3V9A3 3 0 0 1 32 11.8H26.3A3 3 0 0 1 23.3 8.8V3.3A3 3 0 0 1 26.3.3zM28.6 2.8V5.5H25.9V6.6H28.6V9.3H29.7V6.6H32.4V5.5H29.7V2.8z',
      PINK,
      'fill-opacity="0.33"',
    ),
  ].join(''),
});
