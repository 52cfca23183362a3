/*
 * Draws a delivery bag and a map pin in fixed colours, with flags that switch to other pictures.
 */
import { disc, gradient, line, moved, ring, solid } from '../shapes';
import { scaled } from './boxes';
import { featureIcon } from './featureIcon';

const bag = (colour: string) =>
  line(
    'M3.4 3.9h6.2a1 1 0 0 1 1 .9l.5 5a1.2 1.2 0 0 1-1.2 1.3H3.1a1.2 1.2 0 0 1-1.2-1.3l.5-5a1 1 0 0 1 1-.9ZM4.5 5.4V3a2 2 0 0 1 4 0v2.4',
    0.769,
    colour,
  );

/**
 * The loyalty picture is 2 higher, so the bag moves down 1 to stay in the middle.
 */
export const DeliveryBagIcon = featureIcon({
  box: scaled,
  picture: { width: 13, height: 12, body: bag('#E9718B') },
  looks: { isLoyalty: { width: 13, height: 14, body: moved('translate(0 1)', bag('#F79903')) } },
});

/**
 * Only the tip follows the height: at 13 it lies at y 12.5, while the head stays centred on y 5.4.
 */
function shadedPin(height: number, outline: number) {
  // The height in the id keeps the gradients of the two pins apart.
  const id = `deliveryPin${height}`;
  const drop = `M5.5 ${height - 0.5}C3.4 ${height - 2.4} .6 8.2 .6 5.4a4.9 4.9 0 0 1 9.8 0C10.4 8.2 7.6 ${height - 2.4} 5.5 ${height - 0.5}Z`;
  const shade = gradient(
    id,
    [5.5, 0],
    [5.5, height],
    [
      [0, '#FDCED6'],
      [1, '#ED849B'],
    ],
  );
  return {
    width: 11,
    height,
    body: shade + solid(drop, `url(#${id})`, 'fill-opacity="0.5"') + line(drop, outline, `url(#${id})`) + disc([5.5, 5.4], 1.8, 'white'),
  };
}

export const DeliveryPinIcon = featureIcon({
  box: scaled,
  picture: {
    width: 13,
    height: 12,
    body:
      line('M6.5 11.3C4.7 9.8 2.4 7.4 2.4 4.8a4.1 4.1 0 0 1 8.2 0c0 2.6-2.3 5-4.1 6.5Z', 0.705, '#E9718B') + ring([6.5, 4.8], 1.5, 0.705, '#E9718B'),
  },
  looks: { newIcon: shadedPin(13, 0.52), isHome: shadedPin(14, 0.5) },
});
