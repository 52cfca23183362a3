/*
 * Draws menu icons whose lines all follow a colour prop, black if it isn't given. The prop is
 * `color` for `GiftBoxIcon` and `clr` for the others. The coupon and the gift are scaled to the
 * screen, while the rest use the caller's numbers unchanged, so equal props can give different
 * sizes.
 */
import { box, disc, line, seal, solid } from '../shapes';
import { exact, scaled } from './boxes';
import { featureIcon } from './featureIcon';
import { percent } from './motifs';

/**
 * An opaque ground that fills the whole picture and must come first in a body. Its white is fixed
 * and doesn't follow the colour prop.
 */
const whiteSquare = box([0, 0, 24, 24], 'white');

/**
 * The percent sign has its rings centred on (9.5, 9.5) and (14.5, 14.5), with the stroke from
 * (14.5, 8.5) to (9.5, 15.5).
 */
export const CouponOfferIcon = featureIcon({
  box: scaled,
  tint: 'clr',
  picture: { width: 24, height: 24, body: line(seal([12, 12], 9.3, 7.9, 8), 1.1) + line(percent([12, 12], 2.5, 1.1), 1.1) },
});

export const GiftBoxIcon = featureIcon({
  box: scaled,
  tint: 'color',
  picture: {
    width: 24,
    height: 24,
    body:
      whiteSquare +
      line(
        'M10.8 8.5H3.7a.2.2 0 0 0-.2.2v3.1c0 .11.09.2.2.2H10.8M4.5 12v8.3c0 .11.09.2.2.2h6.1M13.2 8.5h7.1c.11 0 .2.09.2.2v3.1a.2.2 0 0 1-.2.2H13.2M19.5 12v8.3a.2.2 0 0 1-.2.2H13.2M10.8 8.5h2.4v12h-2.4ZM10.8 12h2.4',
        1,
      ) +
      line(
        'M12 8.3C10.9 5.3 9.3 3.3 7.5 3.3a2.15 2.15 0 0 0-1.2 3.95C7.4 8 9.6 8.3 12 8.3ZM12 8.3C13.1 5.3 14.7 3.3 16.5 3.3a2.15 2.15 0 0 1 1.2 3.95C16.6 8 14.4 8.3 12 8.3Z',
        1,
      ),
  },
});

export const Menu_Home = featureIcon({
  box: exact,
  tint: 'clr',
  picture: {
    width: 24,
    height: 24,
    body:
      whiteSquare +
      line('M3.5 11.2L12 3.8l8.5 7.4M5.7 9.5v9.7a1 1 0 0 0 1 1h10.6a1 1 0 0 0 1-1V9.5M9.7 20.2v-5.4a1 1 0 0 1 1-1h2.6a1 1 0 0 1 1 1v5.4', 1.5),
  },
});

export const Support_icon = featureIcon({
  box: exact,
  tint: 'clr',
  picture: {
    width: 24,
    height: 24,
    body:
      whiteSquare +
      line('M4.8 13v-1.8a7.2 7.2 0 0 1 14.4 0V13M19.2 17v.9a2.2 2.2 0 0 1-2.2 2.2h-2.7', 1.5) +
      solid(
        'M4.9 12.3h1.5a1.2 1.2 0 0 1 1.2 1.2v3a1.2 1.2 0 0 1-1.2 1.2H5.7a2 2 0 0 1-2-2v-2.2a1.2 1.2 0 0 1 1.2-1.2ZM17.6 12.3h1.5a1.2 1.2 0 0 1 1.2 1.2v2.2a2 2 0 0 1-2 2h-.7a1.2 1.2 0 0 1-1.2-1.2v-3a1.2 1.2 0 0 1 1.2-1.2Z',
      ) +
      disc([13.1, 20.1], 1.4),
  },
});

export const Menu_Referral = featureIcon({
  box: exact,
  tint: 'clr',
  picture: {
    width: 24,
    height: 24,
    body: whiteSquare + line('M15.8 7.6a3.8 3.8 0 1 1-7.6 0 3.8 3.8 0 0 1 7.6 0ZM4.5 20.2v-.7a5 5 0 0 1 5-5h5a5 5 0 0 1 5 5v.7', 1.5),
  },
});

/**
 * Has no white ground, so what lies behind the icon shows through.
 */
export const Menu_Reels = featureIcon({
  box: exact,
  tint: 'clr',
  picture: { width: 25, height: 24, body: line('M22.5 12a10 10 0 1 1-20 0 10 10 0 0 1 20 0ZM10.5 8l6 4-6 4Z', 2) },
});
