/*
 * Builds the drawings of the account's pages as SVG text from small shape helpers. The avatars,
 * the emblem and the presents are strings made once when the module loads, while the menu icons
 * are functions that build theirs when called. SVG paints in document order, so the order in which
 * the parts are joined decides what covers what.
 */
import { svgText } from '@/icons/picture';
import { box, disc, gradient, heart, line, moved, solid, sparkle } from '@/icons/shapes';
import { GOLD, LIGHT_GOLD, LIGHT_PINK, PALE_PINK, PALE_VIOLET, PINK, SOFT_PINK, VIOLET } from '@/utils/colors';

/** The background of the account's pages. */
export const BACKGROUND = '#F4F6FB';
export const TAVIN_PURPLE = '#7E388E';

const SKIN = '#EDB992';
const HAIR = '#3B2621';

/**
 * Shoulders, neck and face, in that order, so the face lies over the neck. The coordinates fit the
 * 80 by 80 square of portrait.
 */
const bust = (cloth: string) =>
  solid('M14 80C14 64 25 59 40 59S66 64 66 80z', cloth) + solid('M34 48H46V60Q40 68 34 60z', '#DFA47B') + box([27, 20, 26, 33, 13], SKIN);
/**
 * Shared by both avatars. It has to be joined after bust, whose face would otherwise hide it.
 */
const features = disc([35, 37], 1.3, HAIR) + disc([45, 37], 1.3, HAIR) + line('M36.5 44.5Q40 47.5 43.5 44.5', 1.3, '#A5524C');
const portrait = (ground: string, body: string) => svgText({ width: 80, height: 80, body: box([0, 0, 80, 80], ground) + body });

/**
 * The hair comes in two parts: one before bust, so that it lies behind the head, and one after it,
 * across the forehead.
 */
export const FEMALE_AVATAR = portrait(
  SOFT_PINK,
  solid('M21 36C21 20 29 13 40 13S59 20 59 36C59 46 63 54 60 63H20C17 54 21 46 21 36z', HAIR) +
    bust(PINK) +
    solid('M25 37C24 22 32 17 40 17S56 22 55 37C49 35 44 31 42 25 39 31 32 35 25 37z', HAIR) +
    features +
    disc([27, 44], 1.8, LIGHT_GOLD) +
    disc([53, 44], 1.8, LIGHT_GOLD),
);

/**
 * The two skin discs come before bust so that the face covers their inner halves: the left one
 * spans x 24 to 30 and the face starts at 27.
 */
export const MALE_AVATAR = portrait(
  PALE_VIOLET,
  disc([27, 38], 3, SKIN) +
    disc([53, 38], 3, SKIN) +
    bust(VIOLET) +
    solid('M26.5 36C22 22 30 14 41 14 52 14 58 22 53.5 36L50.5 27C44 29 36 28 30 26z', HAIR) +
    features,
);

/**
 * The gradient's name and the url in the disc's fill must stay the same, or the disc loses its
 * colour.
 */
export const TAVIN_EMBLEM = svgText({
  width: 40,
  height: 40,
  body:
    gradient(
      'tavin',
      [4, 4],
      [36, 36],
      [
        [0, '#A36BC4'],
        [1, '#5B3A78'],
      ],
    ) +
    disc([20, 20], 20, 'url(#tavin)') +
    solid('M11.5 25L10 14.5L15.8 18.5L20 11L24.2 18.5L30 14.5L28.5 25zM11.5 26.5H28.5V28.7H11.5z', LIGHT_GOLD),
});

/**
 * Drawn 52 units wide. The ribbon runs from x 22 to 30, so its middle, 26, is also where the two
 * loops of the bow meet.
 */
const present = (colour: string) =>
  box([4, 22, 44, 34, 3], colour) +
  box([0, 12, 52, 12, 3], colour, 'opacity="0.8"') +
  box([22, 12, 8, 44], LIGHT_GOLD) +
  line('M26 12C20 -2 8 4 14 10Q17 12 26 12C32 -2 44 4 38 10Q35 12 26 12', 3, GOLD);

/** Two presents: one for the shopper, one for the friend whom she refers. */
export const TWO_PRESENTS = svgText({
  width: 120,
  height: 90,
  body:
    moved('translate(56 18) rotate(8) scale(1.1)', present(PINK)) +
    moved('translate(10 40) rotate(-8) scale(0.85)', present(VIOLET)) +
    solid(heart(32, 12, 14), LIGHT_PINK) +
    solid(sparkle([12, 22], 6) + sparkle([112, 12], 5), GOLD),
});

/**
 * Returns a function, as the icon field of a menu entry expects. The paths are drawn as strokes
 * over the disc, in its 36 by 37 space.
 */
const glyph = (path: string) => () => svgText({ width: 36, height: 37, body: disc([18, 18.25], 18, PALE_PINK) + line(path, 1.3, 'black') });

export const getChatXml = glyph('M11 25.5L12.1 21.7A7 7 0 1 1 14.8 24.4zM15.5 16.8H21M15.5 19.8H19');
export const getTermsXml = glyph('M12.5 11H20L23.5 14.5V25.5H12.5zM15.5 17H20.5M15.5 19.5H20.5M15.5 22H18.5');
export const getPrivacyXml = glyph('M18 10.5L24.5 13V18C24.5 22 21.5 24.8 18 26 14.5 24.8 11.5 22 11.5 18V13zM15.3 18.2L17.3 20.2 20.8 16.4');
export const getDoorXml = glyph('M17 11.5H12V25H17M16 18.25H25M22 15.25L25 18.25 22 21.25');
