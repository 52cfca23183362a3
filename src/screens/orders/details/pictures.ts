/*
 * Draws the order screens' small pictures as SVG texts, built by joining shapes. SVG paints in the
 * order of the text, so a shape covers those before it and reordering the parts changes the
 * picture.
 */
import { svgText } from '@/icons/picture';
import { cross, disc, line, moved, ring, solid, sparkle } from '@/icons/shapes';
import { GOLD, INK, LIGHT_GOLD, ORANGE, PALE_PINK, PINK, SOFT_PINK } from '@/utils/colors';

/**
 * The white disc of radius 21 under the pink one of 18 leaves a rim of 3 that sets the badge off
 * from the parcel.
 */
export const CANCELLED_PARCEL = svgText({
  width: 175,
  height: 169,
  body:
    disc([87.5, 84.5], 80, PALE_PINK) +
    solid('M85 40L125 60V108L85 128L45 108V60Z', 'white') +
    solid('M85 80L125 60V108L85 128Z', SOFT_PINK) +
    line('M85 40L125 60V108L85 128L45 108V60ZM45 60L85 80L125 60M85 80V128', 2.5, INK) +
    line('M65 50L105 70V86', 2.5, PINK) +
    disc([124, 116], 21, 'white') +
    disc([124, 116], 18, PINK) +
    line(cross([124, 116], 12), 3, 'white'),
});

export const GOLD_COIN = svgText({
  width: 32,
  height: 32,
  body: disc([16, 16], 15, GOLD) + disc([16, 16], 13, LIGHT_GOLD) + ring([16, 16], 10.5, 1, GOLD) + solid(sparkle([16, 16], 7), 'white'),
});

/**
 * The path is centred on 12, so moving it by 4 centres it in the 32 wide picture.
 */
export const SCALES = svgText({
  width: 32,
  height: 32,
  body: moved('translate(4 4)', line('M12 3V21M7 21H17M4 7H20M5 7L2 14A3 2.5 0 0 0 8 14ZM19 7L16 14A3 2.5 0 0 0 22 14Z', 1.4, GOLD)),
});

/** Not in use. */
export const TROPHY = svgText({
  width: 24,
  height: 24,
  body:
    solid('M7 3H17V9A5 5 0 0 1 7 9Z', LIGHT_GOLD) +
    line('M7 3H17V9A5 5 0 0 1 7 9ZM7 5H4A4 4 0 0 0 7 10M17 5H20A4 4 0 0 1 17 10M12 14V20M8 20H16', 1.4, ORANGE),
});
