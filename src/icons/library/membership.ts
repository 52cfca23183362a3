/*
 * Draws the labels, stars, dots, lock and logo of the membership screens. Text is drawn by
 * `lettering`, which is given a left and right limit, a baseline and a height, so a new wording
 * has to suit the same span. Several shapes are white or half transparent and need a darker
 * background to be seen.
 */
import { stone, wordmark } from '../brand';
import { lettering } from '../lettering';
import { icon } from '../picture';
import { box, disc, ring, solid, sparkle } from '../shapes';

const claimStar = icon({
  width: 18,
  height: 23,
  body: solid('M17.8.2Q9.8 10.9 17 20.9 9.3 11.9.2 22.1 8.2 11.4 1 1.4 8.7 10.4 17.8.2z', 'white', 'fill-opacity="0.6"'),
});

/** Capitals whose arms end in a flare. */
const flared = {
  E: [5.8, 'M5.8-8.2V-10H0V0H5.8V-1.8M0-5.2H4.6M4.6-6.2V-4.2'],
  L: [5.4, 'M0-10V0H5.4V-1.8'],
} satisfies Record<string, [number, string]>;

export const getStarXml = claimStar;
export const getStarClaimNowXml = claimStar;

/**
 * The text is centred by its baseline: the ribbon's middle is 9.25, and half the height of 7.1
 * below it gives 12.8. The right edge is notched 1.7 deep.
 */
export const getBecomeMemberXml = icon({
  width: 156,
  height: 18,
  body:
    solid('M.5.75H155.5L153.8 9.25 155.5 17.75H.5z', '#25282B') +
    lettering({ text: 'BECOME A MEMBER TODAY', left: 6.9, right: 148, baseline: 12.8, height: 7.1, weight: 0.6, colour: 'white' }),
});

export const getZennoDiscountXml = icon({
  width: 156,
  height: 18,
  body:
    box([0.5, 0.25, 155, 17], '#25282B') +
    lettering({ text: 'EXCLUSIVE 10% DISCOUNT', left: 6.6, right: 150.2, baseline: 12.3, height: 7.1, weight: 0.85, colour: 'white' }),
});

/**
 * Both lines end at 154, the full width. The capital L in `CLub` matches an entry in `flared`,
 * which a small l would not.
 */
export const getExclusiveClubXml = icon({
  width: 154,
  height: 44,
  body:
    lettering({ text: "RUVO's Exclusive", left: 0, right: 154, baseline: 15.5, height: 14.6, weight: 1.5, colour: '#1E1F20', face: flared }) +
    lettering({ text: 'CLub', left: 107.7, right: 154, baseline: 43.5, height: 14.6, weight: 1.5, colour: '#1E1F20', face: flared }),
});

export const getDotClaimNowXml = icon({ width: 6, height: 6, body: disc([2.7, 2.7], 2.7, 'white', 'fill-opacity="0.6"') });

/**
 * Both openings run against the outline, which leaves a wall 1.27 thick around the body and the
 * shackle.
 */
export const getLockWhiteXml = icon({
  width: 15,
  height: 20,
  body: solid(
    'M.94 7.3H3.6V3.9A3.9 3.9 0 0 1 11.4 3.9V7.3H14.06A.64.64 0 0 1 14.7 7.94V19.16A.64.64 0 0 1 14.06 19.8H.94A.64.64 0 0 1 .3 19.16V7.94A.64.64 0 0 1 .94 7.3zM4.87 7.3H10.13V3.9A2.63 2.63 0 0 0 4.87 3.9zM1.57 8.57V18.53H13.43V8.57z',
    'white',
  ),
});

export const getStarInfoSvgXml = icon({ width: 23, height: 20, body: solid(sparkle([11.5, 10], 11.5, 10), 'white', 'fill-opacity="0.6"') });
export const getDotInfoSvgXml = icon({ width: 13, height: 13, body: ring([6.21, 6.21], 4.45, 3.54, 'white') });

/**
 * The stone ends at 22.05 + 1.95 = 24, the canvas width, and its foot at 10.7 is level with the
 * bottom of the wordmark.
 */
export const getRuvoProfileLogoSvgXml = icon({
  width: 24,
  height: 11,
  body: wordmark({ left: 0, top: 0.3, width: 19.3, height: 10.4 }, 0.65, '#231F20') + stone([22.05, 8.75], 1.95, '#231F20'),
});
