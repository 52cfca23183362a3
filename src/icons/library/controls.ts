/*
 * Builds the drawings for arrows, close buttons, plus signs, radio buttons and other small
 * controls. Most are a background disc or box followed by a stroked glyph, and that order keeps
 * the glyph on top. Glyphs come from chevron, cross and plus, which return path data for line or
 * sharpLine to stroke. The two pink cart getters have no drawing here and pass the call to
 * quantitySteps.
 */
import { icon, type Picture } from '../picture';
import { box, chevron, cross, disc, line, plus, ring, sharpLine, type Point } from '../shapes';
import { getAddCartSvgXml, getRemoveCartSvgXml } from './quantitySteps';

const PINK = '#E9708A';
/**
 * Extra attributes for sharpLine, which let a little of the background through the stroke.
 */
const SOFT_BLACK = 'stroke-opacity="0.75"';

/**
 * The radii are fixed, so side changes only the margin. The ring reaches 9 + 1 = 10 from the
 * centre, which leaves 6 around it at 32 and 2 at 24; below 20 it would be cut off.
 */
const radio = (side: number, colour: string, chosen: boolean): Picture => ({
  width: side,
  height: side,
  body: ring([side / 2, side / 2], 9, 2, colour) + (chosen ? disc([side / 2, side / 2], 6, colour) : ''),
});

/**
 * Drawn on 32 units against 24 for the inactive one, so at equal display size its circle looks
 * smaller.
 */
const ACTIVE_RADIO_BUTTON = radio(32, '#E9718B', true);
const INACTIVE_RADIO_BUTTON = radio(24, 'black', false);

/**
 * The track runs from x 1 to 13 at the knob's height, so the knob's x should stay in that range.
 * The knob is added second to cover the line beneath it.
 */
const slider = (knob: Point, colour: string) => line(`M1 ${knob[1]}h12`, 1, '#333333') + disc(knob, 1.14, colour, 'stroke="#333333"');

export const getArrowDownXml = icon({
  width: 20,
  height: 20,
  body: disc([10, 10], 10, '#FDF1F3') + sharpLine(chevron('down', [10, 10], 8.3, 4.2), 0.83, 'black'),
});
export const getArrowUpXml = icon({
  width: 20,
  height: 20,
  body: disc([10, 10], 10, '#FDF1F3') + sharpLine(chevron('up', [10, 10], 8.3, 4.2), 0.83, 'black'),
});
/**
 * The chevron sits 0.2 below the middle, and 0.2 above it in the white up arrow: each is nudged
 * the way it points.
 */
export const getArrowDownWhiteXml = icon({
  width: 20,
  height: 20,
  body: disc([10, 10], 10, 'white') + sharpLine(chevron('down', [10, 10.2], 8, 4), 1, '#121212', SOFT_BLACK),
});
export const getArrowUpWhiteXml = icon({
  width: 20,
  height: 20,
  body: disc([10, 10], 10, 'white') + sharpLine(chevron('up', [10, 9.8], 8, 4), 1, '#121212', SOFT_BLACK),
});
export const getDownBlackSvgXml = icon({ width: 6, height: 4, body: sharpLine(chevron('down', [3, 1.8], 5.4, 2.7), 0.7, '#121212', SOFT_BLACK) });
export const getUpBlackSvgXml = icon({ width: 9, height: 5, body: sharpLine(chevron('up', [4.5, 2.7], 7, 3.5), 0.7, '#545454') });
export const getForwardArrowXml = icon({
  width: 10,
  height: 11,
  body: disc([5, 5.5], 5, 'black') + line(chevron('right', [5.2, 5.5], 4, 2), 1.2, 'white'),
});
export const getForwardArrowWhiteXml = icon({
  width: 13,
  height: 13,
  body: disc([6.5, 6.5], 5.75, 'white') + line(chevron('right', [6.7, 6.5], 4.6, 2.3), 1.39, '#6F70B5'),
});
export const getPinkForwardArrow = icon({
  width: 15,
  height: 16,
  body: disc([7.5, 8], 7.3, PINK) + line(chevron('right', [7.8, 8], 5.6, 2.8), 1.28, 'white'),
});
export const getNewBackSvgXml = icon({
  width: 28,
  height: 28,
  body: box([0, 0, 28, 28, 5.8], 'black') + line('M19.5 14H8.5M14.1 8.4L8.5 14 14.1 19.6', 2, 'white'),
});
export const getRedirectionSvg = icon({ width: 16, height: 17, body: line('M11.33 11.83L4.67 5.17M4.67 11.87V5.17H11.37', 1, '#8A8A8A') });

/**
 * Filled and stroked in the same green, so the stroke thickens the arrowhead by 0.8 on each side.
 */
export const getNavigateArrowXml = icon({
  width: 20,
  height: 21,
  body: line('M15.6 4.9L11.4 16.1 9.3 11.2 4.4 9.1z', 1.6, '#0EAD69', 'fill="#0EAD69"'),
});

/**
 * The box starts at y 0.43, so the cross is centred at 0.43 + 21 = 21.43 and not at half the
 * drawing's height.
 */
export const getCloseXml = icon({ width: 42, height: 43, body: box([0, 0.43, 42, 42, 10], '#F6F6F6') + line(cross([21, 21.43], 12), 2, '#1E1F20') });
export const getMinimalCloseXml = icon({ width: 6, height: 6, body: line(cross([3, 2.85], 3.9), 0.6, 'black') });
export const getCancelBlackSvgXml = icon({
  width: 28,
  height: 28,
  body: disc([14, 14], 14, 'black') + sharpLine(cross([14, 14], 9.3), 1.17, 'white'),
});
export const getCancelCircleSvgXml = icon({
  width: 11,
  height: 11,
  body: disc([5.5, 5.5], 5.5, '#8A8A8A') + line(cross([5.5, 5.5], 4.4), 0.65, '#FFFCFC'),
});
export const getPinkCancelSvg = icon({ width: 12, height: 13, body: disc([6, 6.62], 6, PINK) + sharpLine(cross([6, 6.62], 4), 0.5, 'white') });
export const getPlusXml = icon({ width: 12, height: 12, body: sharpLine(plus([6, 6], 10.7), 1.26, 'white') });
/**
 * The vertical arm gets its own length of 10.5, because 11.6 would not fit into a height of 11.
 */
export const getPlusBlackSvg = icon({ width: 13, height: 11, body: sharpLine(plus([6.5, 5.5], 11.6, 10.5), 1.05, 'black') });
/**
 * Calls quantitySteps each time and hands on no arguments; the look of this icon is changed there.
 */
export const getAddCartPinkSvgXml = () => getAddCartSvgXml();
export const getRemoveCartPinkSvgXml = () => getRemoveCartSvgXml();
/**
 * Dots 6.7 apart around the middle at y 12; join('') keeps the array's commas out of the markup.
 */
export const getMenuXml = icon({ width: 24, height: 24, body: [5.3, 12, 18.7].map((y) => disc([12, y], 2, 'black')).join('') });
export const getActiveRadioButtonXml = icon(ACTIVE_RADIO_BUTTON);
export const getInActiveRadioButtonXml = icon(INACTIVE_RADIO_BUTTON);
export const getPinkSelectSvgXml = icon({ width: 15, height: 11, body: line('M1.5 5.6L5.2 9.3 13.5 1.5', 2, PINK) });

/**
 * The bars are 1 wide and start at 9.5 and 13.5, so their middles, 10 and 14, lie evenly about the
 * bin's centre at x 12.
 */
export const getDustbinXml = icon({
  width: 24,
  height: 24,
  body:
    line('M4 7.5H20M9 7.5V6A1.5 1.5 0 0 1 10.5 4.5H13.5A1.5 1.5 0 0 1 15 6V7.5M6.5 8V16A2 2 0 0 0 8.5 18H15.5A2 2 0 0 0 17.5 16V8', 1, 'black') +
    box([9.5, 8.9, 1, 8, 0.5], 'black') +
    box([13.5, 8.9, 1, 8, 0.5], 'black'),
});

/**
 * Three tracks 4.2 apart. The knobs at 4.3 and 9.7 are equally far from the middle at x 7, so the
 * rows alternate evenly.
 */
export const getFilterSvgXml = icon({
  width: 14,
  height: 13,
  body: slider([4.3, 2.3], '#FFF4E9') + slider([9.7, 6.5], '#FFF5EA') + slider([4.3, 10.7], '#FFF4E9'),
});
