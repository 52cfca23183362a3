import { scaled, scaledOr } from '@/icons/features/boxes';
import { featureIcon } from '@/icons/features/featureIcon';
import { percent, ROSE } from '@/icons/features/motifs';
import { burst, circle, heart, line, seal, solid } from '@/icons/shapes';
import { PAPER } from '@/utils/colors';

/** The icons of product cards. `width` and `height` are in pixels of the design, which are scaled to the screen. */

export const WishlistAddIcon = featureIcon({
  box: scaledOr({ width: 22, height: 19 }),
  picture: { width: 22, height: 19, body: line(heart(1.7, 1.1, 18.6), 1.66892, 'black') },
  looks: { isNew: { width: 21, height: 19, body: line(heart(1, 0.9, 19), 1, 'black') } },
});

export const WishlistAddedIcon = featureIcon({
  box: scaledOr({ width: 15, height: 14 }),
  picture: { width: 15, height: 14, body: line(heart(0.9, 1, 13.2), 1.0928, ROSE, `fill="${ROSE}"`) },
});

/** The bin that removes a product from the wishlist. */
export const WishModeIcon = featureIcon({
  box: scaledOr({ width: 25, height: 25 }),
  picture: {
    width: 25,
    height: 25,
    body: line(
      'M6.6 8.2l.8 10.9a1.7 1.7 0 0 0 1.7 1.6h6.8a1.7 1.7 0 0 0 1.7-1.6l.8-10.9M10.7 11.6v5.6M14.3 11.6v5.6M4.8 7.6h15.4M9.3 7.4l.6-1.9a1.2 1.2 0 0 1 1.1-.8h3a1.2 1.2 0 0 1 1.1.8l.6 1.9',
      1,
      'black',
    ),
  },
});

export const MemberDealIcon = featureIcon({
  box: scaled,
  tint: 'color',
  picture: {
    width: 32,
    height: 32,
    body: solid(burst([16, 16], 15.4, 13)) + line(percent([16, 16], 3.4, 1.9), 1.7, PAPER),
  },
});

export const LockedDealIcon = featureIcon({
  box: scaled,
  tint: 'color',
  picture: {
    width: 32,
    height: 32,
    body:
      solid('M16 1.5l11.5 4.2v9.1c0 7.1-4.7 12.6-11.5 15.7C9.2 27.4 4.5 21.9 4.5 14.8V5.7Z') +
      solid(`M11.6 14.4h8.8a1 1 0 0 1 1 1v5.4a1 1 0 0 1-1 1h-8.8a1 1 0 0 1-1-1v-5.4a1 1 0 0 1 1-1Z${circle([16, 17.9], 1.2)}`, 'white') +
      line('M13.1 14.2v-2a2.9 2.9 0 0 1 5.8 0v2', 1.6, 'white'),
  },
});

/** The background for the discount of an offer after an order. */
export const DiscountSealIcon = featureIcon({
  box: scaled,
  picture: { width: 33, height: 34, body: solid(seal([16.5, 17], 16.3, 14.2, 8), '#B4E6D1') },
});
