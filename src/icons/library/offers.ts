/*
 * Draws offer badges, tags, coupons and dividers. The round badges come from two helpers,
 * `sealBadge` and `burstBadge`, which both place a percent sign sized by its stroke width, so one
 * number keeps rings and slash in proportion. `TAG` is bare path data that the tag icons stroke
 * and scale for themselves. Apart from the offer tag, whose text is made on each call for the
 * colour it is given, the bodies are built when the module loads.
 */
import { RUPEE } from '../figures';
import { icon, svgText, xmlTemplate } from '../picture';
import { box, burst, disc, dot, line, moved, ring, seal, sharpLine, solid, star, type Point } from '../shapes';

const GREEN = '#0EAD69';
const PINK = '#E9718B';

/** The percent sign of the badges, sized by the width of its strokes: two rings, `apart` strokes to each side, and a slash. */
const percent = ([x, y]: Point, stroke: number, colour: string, apart: number) =>
  [-1, 1].map((side) => ring([x + side * apart * stroke, y + side * 2.5 * stroke], stroke, stroke, colour)).join('') +
  sharpLine(
    `M${(x - 2.57 * stroke).toFixed(2)} ${(y + 3.4 * stroke).toFixed(2)}L${(x + 2.5 * stroke).toFixed(2)} ${(y - 3.6 * stroke).toFixed(2)}`,
    stroke,
    colour,
  );

/** A seal with ten lobes. The outline below it keeps its edge clear at small sizes. */
function sealBadge(centre: Point, r: number, stroke: number, { badge, under, sign }: { badge: string; under: string; sign: string }) {
  // A stroke lies half outside its path, so the path is drawn in by half a stroke to end level
  // with the badge. With r 8.8 and a stroke of 1.04548 it runs at 8.28 and its outer edge returns
  // to 8.8.
  const outline = seal(centre, r - stroke / 2, r * 0.91 - stroke / 2, 10);
  // The outline has to come first, as the badge then covers all but its edge. The percent sign
  // goes on top; for a centre of 12 11.7 and a stroke of 1.04548 its rings lie at about 9.39 9.09
  // and 14.61 14.31.
  return sharpLine(outline, stroke, under) + solid(seal(centre, r, r * 0.91, 10), badge) + percent(centre, stroke, sign, 2.5);
}

const burstBadge = (width: number, stroke: number, colour: string) => {
  const height = width + 1;
  const r = width / 2;
  // The canvas is one unit taller than wide and the burst sits near its foot. A width of 12 gives
  // a height of 13 and a centre of 6 6.96, leaving .96 above and .04 below.
  const centre = [r, height - r - 0.04] as const;
  return icon({ width, height, body: solid(burst(centre, r, r * 0.87), colour) + percent(centre, stroke, 'white', 1.55) });
};

/** A price tag lying diagonally, its right-angled end at 0 0, 21.5 to each side. */
const TAG = 'M11.25 0H0V11.25L9.67 20.92a2.25 2.25 0 0 0 3.18 0L20.92 12.85a2.25 2.25 0 0 0 0-3.18z';

const OFFER_TAG = (colour = 'black') => {
  // Only the tag is shifted. The hole is placed directly on the canvas, so it has to be moved by
  // hand if the shift changes.
  const tag = moved('translate(2.25 2.53)', line(TAG, 2, colour)) + line(dot([7.9, 8.15]), 2, colour);
  return `\n${svgText({ width: 27, height: 28, body: tag })}\n\n`;
};

export const getOfferTagXml = (colour = 'black') => xmlTemplate(OFFER_TAG(colour));
export const getOfferTagSvg = () => getOfferTagXml();

/**
 * The wider white stroke goes under the pink one and leaves a white rim of (1.6 - 1.05) / 2 × .52,
 * about .14.
 */
export const getPinkInnerProgressIcon = icon({
  width: 16,
  height: 16,
  body:
    moved('translate(2.4 2.4) scale(.52)', line(TAG, 1.6, 'white') + line(TAG, 1.05, '#E9708A', 'fill="#E9708A"')) +
    disc([4.95, 4.95], 1.09375, 'white'),
});

export const getGreenOfferXml = icon({
  width: 24,
  height: 24,
  body: sealBadge([12, 11.7], 8.8, 1.04548, { badge: '#0B8222', under: '#727272', sign: 'white' }),
});

export const getNewOfferBlueTag = icon({
  width: 24,
  height: 24,
  body: sealBadge([12, 12], 9.3, 1.1, { badge: '#433B7B', under: 'white', sign: '#C0BEE6' }),
});

export const getPinkPercentIcon = burstBadge(12, 0.7, PINK);
export const getGreenPercentIcon = burstBadge(12, 0.7, GREEN);
/**
 * The stroke grows with the badge: .7 × 17 / 12 is .991667.
 */
export const getPinkPercentCircle = burstBadge(17, 0.991667, PINK);

/**
 * The perforation needs the flat ends of `sharpLine`. Round ends on a stroke .5 wide would add .25
 * to both sides of each dash and close the gaps of .4.
 */
export const getOffersBlueSvg = icon({
  width: 12,
  height: 8,
  body: [
    solid(
      'M1.23.73H10.93a.4.4 0 0 1 .4.4V2.7q0 .2-.25.25a1.45 1.45 0 0 0 0 2.85q.25.05.25.25V7.59a.4.4 0 0 1-.4.4H1.23a.4.4 0 0 1-.4-.4V1.13a.4.4 0 0 1 .4-.4z',
      '#4F6FB3',
    ),
    line('M3 6.4L7.1 2.3', 0.5, 'white'),
    disc([3.9, 3.1], 0.598485, 'white', 'stroke="white" stroke-width="0.5"'),
    disc([6.2, 5.6], 0.598485, 'white', 'stroke="white" stroke-width="0.5"'),
    sharpLine('M8.3.73V7.99', 0.5, 'white', 'stroke-dasharray="0.4 0.4"'),
  ].join(''),
});

export const getLowestPriceSvg = icon({
  width: 9,
  height: 9,
  body: [
    solid('M2.2.6H7.4a.4.4 0 0 1 .4.4V4.6H8.15q.5 0 .15.4L4.95 8.45q-.2.2-.4 0L1.2 5q-.35-.4.15-.4H1.8V1a.4.4 0 0 1 .4-.4z', '#00824A'),
    sharpLine('M3.45 2.48H5.87M3.45 2.48H4.1C5.6 2.48 5.6 4.15 4.1 4.15H3.6L5.27 5.71', 0.403847, 'white'),
    sharpLine('M3.45 3.29H5.87', 0.403847, '#FFFCFC'),
  ].join(''),
});

/**
 * The seal spans 99.35 to 124.65, which leaves an equal gap of 2.35 to the rule on each side.
 */
export const getOfferDividerSvg = icon({
  width: 224,
  height: 30,
  body:
    box([0, 14.4949, 97, 1, 0.5], GREEN) +
    box([127, 14.4949, 97, 1, 0.5], GREEN) +
    sealBadge([112, 15], 12.65, 1.5, { badge: GREEN, under: '#727272', sign: 'white' }),
});

export const getOfferThunderSvgXml = icon({
  width: 16,
  height: 22,
  body: solid('M6.2.62H16L10.7 9.54H15L.46 21.19 5.2 12.28H0z', '#15A758'),
});

export const getTopPickBgSvg = icon({
  width: 39,
  height: 13,
  body: solid('M6 0H38.71L34.96 6.74 38.71 13H0V6A6 6 0 0 1 6 0z', '#0D9D60'),
});

/**
 * The mask paints the sign itself black, so only the outer half of the 3.4 stroke shows and the
 * faint fill is not tinted by it. Its units are those of the element that uses it, so it turns
 * with the sign. The shadow is set on the group outside the rotation and therefore falls straight
 * down. The innermost shift of -27 -43 puts the middle of the sign at 0 0 before it is turned.
 */
export const getRupeesSvgXml = icon({
  width: 102,
  height: 112,
  body: [
    '<filter id="shadow" x="-10" y="-10" width="122" height="132" filterUnits="userSpaceOnUse"><feDropShadow dx="0" dy="4.77648" stdDeviation="2.38824" flood-color="black" flood-opacity="0.25"/></filter>',
    `<mask id="outside" x="-10" y="-10" width="80" height="110" maskUnits="userSpaceOnUse">${box([-10, -10, 80, 110], 'white')}${solid(RUPEE, 'black')}</mask>`,
    `<g filter="url(#shadow)">`,
    moved(
      'translate(51 58) rotate(-31.6) translate(-27 -43)',
      solid(RUPEE, '#5051A9', 'fill-opacity="0.2" shape-rendering="crispEdges"') +
        sharpLine(RUPEE, 3.4, 'white', 'stroke-opacity="0.3" mask="url(#outside)"'),
    ),
    '</g>',
  ].join(''),
});

export const getRatingStarXml = icon({
  width: 12,
  height: 12,
  body: line(star([6.25, 6.15], 5, 2.35), 0.9, '#FF9900', 'fill="#FF9900"'),
});
