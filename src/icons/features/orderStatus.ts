/*
 * Draws the round badges for the states of an order, and two award badges. The order badges go
 * through one of two builders: plain puts a glyph on a coloured disc, and done puts it on a pink
 * disc and adds a green tick at the lower right. Glyphs are SVG strings made for a disc centred on
 * [12.8333, 12.8333], so the same glyph fits either builder. Painting follows the order of
 * joining, so the disc comes first and the tick last.
 */
import { circle, disc, heart, line, moved, seal, sharpLine, solid, sparkle } from '../shapes';
import { ownSize, scaled, scaledSquareOr } from './boxes';
import { featureIcon } from './featureIcon';
import { GREEN, PINK } from './motifs';

/**
 * Centre and radius are equal, so the disc touches the left and top edges and ends at 25.67,
 * inside plain's 26. The tick reaches 21.389 + 6.417 = 27.8 across, which is why done needs a
 * width of 28.
 */
const ground = (colour: string) => disc([12.8333, 12.8333], 12.8333, colour);

const plain = (colour: string, glyph: string) => featureIcon({ box: ownSize, picture: { width: 26, height: 26, body: ground(colour) + glyph } });

/** The green tick stands for a step that is done: the parcel arrived, the claim was accepted. */
const done = (glyph: string) =>
  featureIcon({
    box: ownSize,
    picture: {
      width: 28,
      height: 27,
      body: ground(PINK) + glyph + disc([21.389, 20.32], 6.41667, GREEN) + line('M18.6 20.5l1.9 1.9 3.7-3.9', 0.855556, 'white'),
    },
  });

/**
 * Shared by the confirmed and the delivered badge, so a change here shows in both.
 */
const parcel = line(
  'M12.35 5.9a1 1 0 0 1 .97 0l5.3 2.95a1 1 0 0 1 .51.87v6.2a1 1 0 0 1-.51.87l-5.3 2.95a1 1 0 0 1-.97 0l-5.3-2.95a1 1 0 0 1-.51-.87v-6.2a1 1 0 0 1 .51-.87ZM6.7 9.25l6.133 3.45 6.133-3.45M12.833 12.7v7.1',
  0.658178,
  'white',
);

export const OrderConfirmedIcon = plain(GREEN, parcel);
/**
 * circle yields path data, not an element, so the dial and the hands are stroked as one path.
 */
export const OrderPendingIcon = plain('#F79009', line(`${circle([12.833, 12.833], 7)}M12.833 8.6v4.233h3.5`, 0.875, 'white'));
export const OrderCancelledIcon = plain('#DA3A33', sharpLine('M7.49 7.49L18.18 18.18M18.18 7.49L7.49 18.18', 1.63333, 'white'));
export const OrderDeliveredIcon = done(parcel);
export const OrderReturnIcon = done(line('M7.6 7.9h6.9a3.7 3.7 0 0 1 0 7.4H6.9M9.9 12.3l-3 3 3 3', 1.06944, 'white'));
export const OrderExchangeIcon = done(
  line(
    'M6.7 11.8v-.7a2.7 2.7 0 0 1 2.7-2.7h8.6M15.5 5.9l2.5 2.5-2.5 2.5M18 12.8v.4a2.7 2.7 0 0 1-2.7 2.7H6.7M9.2 13.4l-2.5 2.5 2.5 2.5',
    1.06944,
    'white',
  ),
);
export const OrderReplatingIcon = done(
  line(
    'M6.3 19.1c1-.6.8-1.7 1.2-2.7a2.35 2.35 0 1 1 4.1 2.2c-1.1 1.2-3.3 1.3-5.3.5ZM8.9 14.9l7.9-8.1a1.25 1.25 0 0 1 1.8 1.75l-7.5 8.3M10.7 13.1l2 1.9',
    0.935764,
    'white',
  ),
);
export const OrderWarrantyIcon = done(
  line(
    'M7.3 7.2h10.6a.5.5 0 0 1 .5.5v4.7c0 3.6-2.4 5.9-5.8 7.4-3.4-1.5-5.8-3.8-5.8-7.4V7.7a.5.5 0 0 1 .5-.5ZM10.1 12.6l1.9 1.9 3.4-3.6',
    1.16667,
    'white',
  ),
);

/**
 * The seal and both discs share this centre, and the mirroring of the ribbons below depends on its
 * x.
 */
const MEDAL = [15.4, 11.2] as const;
const ribbons = solid('M10.6 16l5 2.2-4.2 9.8-1.7-3.2-3.5 1Z', '#FF991F') + solid('M10.6 16l5 2.2-2.9 6.8-1.7-3.1-3.5 1Z', '#FF761A');

/**
 * The mirrored ribbons map x to 30.8 - x, so 10.6 lands on 20.2. The axis is 15.4, the x of MEDAL,
 * and 30.8 must stay twice that. Ribbons come first so that the seal covers their upper ends.
 */
export const CertificateMedalIcon = featureIcon({
  box: scaledSquareOr(30),
  picture: {
    width: 30,
    height: 30,
    body:
      ribbons +
      moved('translate(30.8 0) scale(-1 1)', ribbons) +
      solid(seal(MEDAL, 9.25, 8.3, 12), '#FFC533') +
      disc(MEDAL, 7, '#F2AC0F') +
      disc(MEDAL, 5.2, '#FCEA81') +
      solid(sparkle([19.9, 7.8], 2.4), 'white') +
      solid(sparkle([21.6, 10.4], 1), 'white'),
  },
});

export const HeartBadgeIcon = featureIcon({
  box: scaled,
  picture: { width: 24, height: 25, body: line(heart(2, 3.3, 20), 2, 'white', 'fill="#FF8EA7"') },
});
