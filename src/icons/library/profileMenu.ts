/*
 * Draws the icons of the profile menu, each a glyph passed to `tile`, which adds the common disc
 * and canvas. Glyphs use the coordinates of the 36 by 37 canvas, whose disc is centred at 18
 * 18.25, and not coordinates of their own.
 */
import { icon } from '../picture';
import { disc, heart, line, ring, sharpLine, solid } from '../shapes';

/** A black glyph on the pale pink disc of a profile menu row. */
const tile = (glyph: string) => icon({ width: 36, height: 37, body: disc([18, 18.25], 18, '#FFF0F3') + glyph });

/**
 * The arrowhead covers the open start of the arc at 11.7 18.25 and points down, so the circle
 * reads as turning back.
 */
export const getOrderHistoryXml = tile(
  line('M11.7 18.25A6.3 6.3 0 1 1 14 23.1', 1.6, 'black') +
    line('M18 14.4V18.25L20.8 19.9', 1.4, 'black') +
    solid('M8.9 17.4H14.5L11.7 20.5z', 'black'),
);

/**
 * The top edge of the box is left open from 14.6 to 21.4 to let the arrow pass through.
 */
export const getAppUpdateXml = tile(
  line(
    'M14.6 13.6H12.7A2 2 0 0 0 10.7 15.6V23.2A2 2 0 0 0 12.7 25.2H23.3A2 2 0 0 0 25.3 23.2V15.6A2 2 0 0 0 23.3 13.6H21.4M18 10.6V21M14.9 18.1L18 21.2 21.1 18.1',
    1.36,
    'black',
  ),
);

export const getNotificationXml = tile(
  line(
    'M18 11.9A4.3 4.3 0 0 0 13.7 16.2V19.2Q13.7 20.3 12.9 21.3L12.45 21.9H23.55L23.1 21.3Q22.3 20.3 22.3 19.2V16.2A4.3 4.3 0 0 0 18 11.9zM18 10.7V11.5',
    1.6,
    'black',
  ) + solid('M15.7 24H20.3A2.3 2.3 0 0 1 15.7 24z', 'black'),
);

export const getRewardsXml = tile(
  line(
    'M13.7 12.1H22.3V16.3A4.3 4.3 0 0 1 13.7 16.3zM13.7 13.3H10.5V14.7A3 3 0 0 0 13.9 17.6M22.3 13.3H25.5V14.7A3 3 0 0 1 22.1 17.6M18 20.6V23.6M14.7 23.8H21.3',
    0.9,
    'black',
  ),
);

/**
 * The four scallops of the awning are 3.95 wide each and together fill the 15.8 from 10.1 to 25.9.
 * The walls break off at the lower right to make room for the pin. The pin's eye is a white disc
 * painted over it, so it has to come last.
 */
export const getStoreLocatorXml = tile(
  line(
    'M12.3 10.8H23.7L25.9 14.9H10.1zM10.1 14.9A1.975 1.975 0 0 0 14.05 14.9 1.975 1.975 0 0 0 18 14.9 1.975 1.975 0 0 0 21.95 14.9 1.975 1.975 0 0 0 25.9 14.9M11.4 17V25.2H20.6M24.6 17V18.2',
    0.87,
    'black',
  ) +
    solid('M24 19.9A2.3 2.3 0 0 1 26.3 22.2C26.3 23.8 24.9 25.1 24 26.1 23.1 25.1 21.7 23.8 21.7 22.2A2.3 2.3 0 0 1 24 19.9z', 'black') +
    disc([24, 22.2], 1.05, 'white'),
);

/**
 * The heart starts at 10.7 and is 14.6 wide, which puts its middle at 18, that of the disc.
 */
export const getWishlistXml = tile(line(heart(10.7, 11.6, 14.6), 1.2, 'black'));

export const getSavedAddressXml = tile(
  sharpLine(
    'M11.6 16.6L17.4 11.7Q18 11.2 18.6 11.7L24.4 16.6V23.7A1.3 1.3 0 0 1 23.1 25H12.9A1.3 1.3 0 0 1 11.6 23.7zM16.35 25V20.5A.8.8 0 0 1 17.15 19.7H18.85A.8.8 0 0 1 19.65 20.5V25',
    1,
    'black',
  ),
);

export const getRingSizerXml = tile(
  ring([18, 21.8], 5.6, 1, 'black') +
    line('M15.7 9.1H20.3L21.6 11.1 18 15 14.4 11.1z', 0.65, 'black') +
    line('M18.2 19.5H20.3V21.6M17.8 24.1H15.7V22', 0.56, 'black'),
);
