import { circle, line, solid } from '../shapes';
import { scaled } from './boxes';
import { featureIcon } from './featureIcon';
import { heart, INK } from './motifs';

const pencilOverSquare =
  'M11.5 3.6H4.2a2 2 0 0 0-2 2v13.2a2 2 0 0 0 2 2h13.2a2 2 0 0 0 2-2v-7.3M18 2.2a2.1 2.1 0 0 1 2.9 2.9l-9 9-3.9 1 1-3.9Z';

export const CartIcon = featureIcon({
  box: scaled,
  picture: {
    width: 24,
    height: 24,
    body:
      line(
        'M1.9 3.4h1.9a1.2 1.2 0 0 1 1.17.93L7.3 14.9a1.6 1.6 0 0 0 1.56 1.25h9.9M5.3 6.4h15.3a.9.9 0 0 1 .88 1.1l-.95 4.1a1.3 1.3 0 0 1-1.2 1L6.7 12.9',
        1.6,
        'black',
      ) + solid(circle([9.3, 19.6], 1.6) + circle([17.6, 19.6], 1.6), 'black'),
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

export const RoundEditIcon = featureIcon({
  box: scaled,
  picture: {
    width: 25,
    height: 24,
    body: `<circle cx="12.5" cy="12" r="11.5" fill="white" stroke="${INK}" stroke-width="0.5"/><g transform="translate(6.9 6.4) scale(0.5)">${line(pencilOverSquare, 1.916666, INK)}</g>`,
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
