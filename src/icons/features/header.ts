/*
 * Draws the cart, heart, bag and edit icons at sizes scaled to the screen. The cart and the bag
 * take their colour from the `color` prop and are black without it; the others have fixed colours.
 */
import { disc, heart, line, moved } from '../shapes';
import { scaled } from './boxes';
import { featureIcon } from './featureIcon';
import { INK } from './motifs';

/**
 * Used at full size by `EditPencilIcon` and at half size by `RoundEditIcon`, so a change here
 * shows in both.
 */
const pencilOverSquare = 'M11.5 3.6H4.2a2 2 0 0 0-2 2v13.2a2 2 0 0 0 2 2h13.2a2 2 0 0 0 2-2v-7.3M18 2.2a2.1 2.1 0 0 1 2.9 2.9l-9 9-3.9 1 1-3.9Z';

export const CartIcon = featureIcon({
  box: scaled,
  tint: 'color',
  picture: {
    width: 24,
    height: 24,
    body:
      line(
        'M1.9 3.2H3.8A1 1 0 0 1 4.77 3.96L7.1 14.1A1.6 1.6 0 0 0 8.66 15.34H18.3A1.6 1.6 0 0 0 19.85 14.13L21.5 7.5A.8.8 0 0 0 20.72 6.5H5.4',
        1.6,
        'currentColor',
      ) +
      disc([9.4, 19.6], 1.6, 'currentColor') +
      disc([17.7, 19.6], 1.6, 'currentColor'),
  },
});

export const WishlistHeartIcon = featureIcon({
  box: scaled,
  picture: { width: 23, height: 23, body: line(heart(1.5, 2.5, 20), 1.66892, '#1B1C1E') },
});

export const EditPencilIcon = featureIcon({
  box: scaled,
  picture: { width: 23, height: 23, body: line(pencilOverSquare, 2, INK) },
});

/**
 * Scaling by 0.5 also halves the stroke, from 1.916666 to about 0.96. The disc with half its rim
 * reaches 11.75 from the centre, just inside the height of 24.
 */
export const RoundEditIcon = featureIcon({
  box: scaled,
  picture: {
    width: 25,
    height: 24,
    body:
      disc([12.5, 12], 11.5, 'white', `stroke="${INK}" stroke-width="0.5"`) +
      moved('translate(6.9 6.4) scale(0.5)', line(pencilOverSquare, 1.916666, INK)),
  },
});

export const ShoppingBagIcon = featureIcon({
  box: scaled,
  tint: 'color',
  picture: {
    width: 25,
    height: 24,
    body: line(
      'M4.4 8.2h16.2a1.4 1.4 0 0 1 1.4 1.56l-1.24 10.2a1.8 1.8 0 0 1-1.8 1.59H6.04a1.8 1.8 0 0 1-1.8-1.59L3 9.76A1.4 1.4 0 0 1 4.4 8.2ZM8.5 8.2V6.4a4 4 0 0 1 8 0v1.8',
      1.6,
    ),
  },
});
