/*
 * Supplies the pictures of the payment screens: UpiIcon chooses a payment app's logo at render
 * time, while the other icons are built once by featureIcon when the module loads. Drawings are
 * SVG strings put together from shape helpers and lettering, painted in the order they are joined.
 * The line icons share the outline builder, which fixes a 24 by 24 drawing and the scaled box.
 */
import { Image } from 'react-native';
import { SvgText } from '@/platform/SvgText';
import { coinSymbol, wordmark } from '../brand';
import { phonePe } from '../figures';
import { lettering } from '../lettering';
import { svgText } from '../picture';
import { disc, frame, glow, gradient, line, moved, ring, solid } from '../shapes';
import { scaled, scaledPlusTwo, type Box } from './boxes';
import { featureIcon } from './featureIcon';
import { ROSE } from './motifs';

/**
 * Shared by both halves of the wordmark so that they sit on one line. lettering scales by (31.4 -
 * 6.6) / 10 = 2.48, so the tails of p and y, 3.4 units deep, end near 38.4 with half a stroke
 * added, just inside the height of 38.52.
 */
const letters = { baseline: 30, height: 31.4, weight: 6.6 };

/**
 * Built once at load. Keys are matched exactly, so a provider in other letter case gets the
 * fallback.
 */
const upiApps: Record<string, string> = {
  paytm: svgText({
    width: 122.88,
    height: 38.52,
    body:
      lettering({ ...letters, text: 'pay', left: 0, right: 71, colour: '#20336b' }) +
      lettering({ ...letters, text: 'tm', left: 77.5, right: 122.88, colour: '#00baf2' }),
  }),
  phonepe: svgText({
    width: 122.88,
    height: 122.88,
    body: phonePe,
  }),
};

/** The logo of a payment app; a provider without one of its own is shown as Google Pay. */
export function UpiIcon({ provider, width, height }: Box & { provider?: string }) {
  // hasOwn keeps inherited names out: a plain lookup of "toString" would find a function and pass
  // it on as xml. A missing or empty provider ends at null too.
  const logo = provider && Object.hasOwn(upiApps, provider) ? upiApps[provider] : null;
  // The path in require has to stay a literal, because the bundler resolves it at build time.
  return logo ? (
    <SvgText xml={logo} width={width} height={height} />
  ) : (
    <Image source={require('@/assets/gpay-icon.png')} style={{ width, height }} resizeMode="contain" />
  );
}

/**
 * Shared by the coin's discs, rings and shadow, which must stay concentric.
 */
const centre = [9.2, 9.59] as const;

/**
 * The ids given to the gradients must match the url(#...) references below. The layers run from
 * the outside in: the shadow's radius of 7.4 exceeds the face's 6.786, so a soft edge stays
 * visible around the face. The black ring lies under the rim of 0.69 opacity and darkens it.
 */
export const PinkCoinIcon = featureIcon({
  box: scaledPlusTwo,
  picture: {
    width: 18,
    height: 19,
    body: [
      gradient(
        'coin',
        [9.2, 0.795],
        [9.2, 18.39],
        [
          [0.0398, '#FFB8C8'],
          [1, '#E86784'],
        ],
      ),
      gradient(
        'rim',
        [9.2, 0.795],
        [9.2, 12.05],
        [
          [0, '#FF9BA8'],
          [1, '#CF4A5B'],
        ],
      ),
      glow('shadow', centre, 7.4, [
        [0.9, 'black', 0.25],
        [1, 'black', 0],
      ]),
      gradient(
        'face',
        [9.2, 2.81],
        [9.2, 21.63],
        [
          [0.0402, 'white'],
          [0.9999, 'white', 0.679],
          [1, 'white', 0],
        ],
      ),
      gradient(
        'edge',
        [9.2, 2.81],
        [9.2, 11.49],
        [
          [0, '#FFCDD3'],
          [1, '#FFAAB5'],
        ],
      ),
      disc(centre, 8.67, 'url(#coin)'),
      ring(centre, 8.54, 0.258026, 'black'),
      ring(centre, 8.54, 0.258026, 'url(#rim)', 'stroke-opacity="0.69"'),
      disc(centre, 7.4, 'url(#shadow)'),
      disc(centre, 6.786, 'url(#face)'),
      ring(centre, 6.657, 0.258026, 'url(#edge)', 'stroke-opacity="0.69"'),
      wordmark({ left: 4.2, top: 8.05, width: 10, height: 3.1 }, 0.6, ROSE),
    ].join(''),
  },
});

export const UpiWordmarkIcon = featureIcon({
  box: scaled,
  picture: {
    width: 24,
    height: 7,
    body:
      lettering({ text: 'UPI', left: 0.5, right: 14, baseline: 6.5, height: 6, weight: 1.2, colour: '#6E6F71' }) +
      solid('M17 .5l2.9 3L15.6 6.5Z', '#0F8041') +
      solid('M20.6 .5l2.9 3-4.3 3Z', '#E97726'),
  },
});

export const CoinSymbolBlackIcon = featureIcon({
  box: scaled,
  picture: { width: 24, height: 24, body: coinSymbol({ left: 6, top: 2.5, width: 13, height: 19 }, 'black') },
});

const outline = (body: string) => featureIcon({ box: scaled, picture: { width: 24, height: 24, body } });
/**
 * The card body shared by the single card and the pair.
 */
const card = frame([3, 6, 18, 13, 2], 1.3) + line('M3 10H20.5', 1.3);

export const CardOutlineIcon = outline(card + line('M7 15H9', 2));
/**
 * Moving the card by (-1, 1.5) makes room at the upper right for the open edge of a second card
 * behind it.
 */
export const CardsIcon = outline(moved('translate(-1 1.5)', card + line('M6.5 15H10', 1.3)) + line('M6 4.5H20.5A2.5 2.5 0 0 1 23 7V16', 1.3));
export const UpiPhoneIcon = outline(frame([6, 2, 12, 20, 2.5], 1.3) + line('M13 7L9.5 12H14.5L11 17', 1.3));
export const BankIcon = outline(line('M3 9L12 3.5L21 9ZM6 12V17.5M10 12V17.5M14 12V17.5M18 12V17.5M3 20.5H21', 1.3));
export const PurseIcon = outline(frame([3, 7, 18, 13, 2], 1.3) + line('M5 7L16 3.5V7M21 11.5H16.5A2 2 0 0 0 16.5 15.5H21', 1.3));
export const PayLaterIcon = outline(ring([12, 12], 9, 1.3) + line('M12 7V12L15.5 14', 1.3));
/**
 * The last two strokes are only 0.5 long but 1.6 wide, so they look like dots.
 */
export const BanknoteIcon = outline(frame([2, 6, 20, 12, 2], 1.3) + ring([12, 12], 2.8, 1.3) + line('M5.5 12H6M18 12H18.5', 1.6));

/**
 * join('') is needed because adding an array to a string would put commas between the discs.
 */
export const ThreeDotsIcon = featureIcon({
  box: scaled,
  tint: 'fill',
  picture: { width: 24, height: 24, body: [5.90476, 12.0005, 18.0952].map((x) => disc([x, 11.9048], 1.90476)).join('') },
});
