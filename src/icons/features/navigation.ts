/*
 * Draws arrows, chevrons, plus and minus boxes and other controls. The sizing rules vary from icon
 * to icon: some scale to the screen, some use the caller's numbers as they are, and two set a
 * width alone. Where `clr` is accepted, it reaches the lines that name no colour.
 */
import { disc, frame, line, ring, solid } from '../shapes';
import { exact, exactSquareOr, exactWidth, scaled, scaledOr, scaledWidthOr } from './boxes';
import { featureIcon } from './featureIcon';
import { INK, ringTick } from './motifs';

const square = 'M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2Z';
/**
 * The stroke's width is a parameter because the plus box has a thinner frame than the minus box.
 */
const softSquare = (width: number) => frame([1, 1.5, 20, 20, 5.3], width, 'black');

/**
 * Just the width is passed on, and a size of 0 counts as missing and gives the usual 14.
 */
export const BackArrowIcon = featureIcon({
  box: scaledWidthOr(14),
  tint: 'clr',
  picture: { width: 16, height: 16, body: line('M15 8H1M8 1L1 8l7 7', 2) },
});

export const ChevronDownIcon = featureIcon({
  box: scaledOr({ width: 16, height: 8 }),
  tint: 'clr',
  picture: { width: 14, height: 9, body: line('M1 1.5l6 6 6-6', 2) },
});

export const ChevronRightBoldIcon = featureIcon({
  box: scaled,
  picture: { width: 10, height: 19, body: line('M2 3.5l6 6-6 6', 2, INK) },
});

/**
 * The chevron fills just 6 by 12 of a picture of 42 by 43, so it looks much smaller than the size
 * asked for.
 */
export const ChevronLeftIcon = featureIcon({
  box: scaled,
  picture: { width: 42, height: 43, body: line('M24 15.5l-6 6 6 6', 2, INK) },
});

/**
 * The `isReturn` picture is black throughout, so `clr` has no effect on it.
 */
export const PlusSquareIcon = featureIcon({
  box: scaled,
  tint: 'clr',
  picture: { width: 24, height: 24, body: line(`${square}M12 8v8M8 12h8`, 2) },
  looks: {
    isReturn: { width: 22, height: 23, body: softSquare(1) + line('M11 6.925v9.15M6.425 11.5h9.15', 1.17647, 'black') },
  },
});

export const MinusSquareIcon = featureIcon({
  box: scaled,
  tint: 'clr',
  picture: { width: 24, height: 24, body: line(`${square}M8 12h8`, 2) },
  looks: {
    isReturn: { width: 22, height: 23, body: softSquare(1.17647) + line('M6.425 11.5h9.15', 1.17647, 'black') },
  },
});

export const DustbinIcon = featureIcon({
  box: scaled,
  tint: 'clr',
  picture: {
    width: 24,
    height: 25,
    body: line('M3 6.45h18M8 6.45v-2a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2M19 6.45v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2v-14M10 11.45v6M14 11.45v6', 2),
  },
});

/**
 * The ring's inner edge lies at 8 and the dot ends at 5, which leaves a gap of 3.
 */
export const CircleChecked = featureIcon({
  box: exact,
  picture: {
    width: 20,
    height: 20,
    body: ring([10, 10], 9, 2, INK) + disc([10, 10], 5, INK),
  },
});

export const RingTickDarkIcon = featureIcon({
  box: exactSquareOr(15),
  picture: { width: 18, height: 18, body: line(ringTick([9, 9], 7.5), 2, INK) },
});

export const RoundChevronUpIcon = featureIcon({
  box: scaledOr({ width: 16, height: 8 }),
  picture: {
    width: 20,
    height: 20,
    body: disc([10, 10], 10, '#FDF1F3') + line('M6.667 11.667L10 8.333l3.333 3.334', 0.833333, 'black'),
  },
});

export const WaveShape = featureIcon({
  box: exactWidth,
  picture: { width: 360, height: 64, body: solid('M0 0C70 0 96 44 168 40S300 18 360 64H0Z', 'red') },
});
