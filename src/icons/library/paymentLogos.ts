/*
 * Composes rows of overlapping round payment badges. Each logo is drawn about 0 0, and `badge`
 * puts it on a white disc at the given left edge. Later badges cover the right side of earlier
 * ones, so the order of a list is also the stacking order.
 */
import { phonePe } from '../figures';
import { lettering } from '../lettering';
import { icon } from '../picture';
import { box, clipped, disc, line, moved, sharpLine } from '../shapes';
import { payLater } from './pixels/payLater';
import { wallet } from './pixels/wallet';

/** A logo, drawn about 0 0, on a white badge. */
const badge = (left: number, logo: string) =>
  disc([left + 12, 12.48], 11.75, 'white', 'stroke="#DCDBD8" stroke-width="0.5"') + moved(`translate(${left + 12} 12.48)`, logo);

const inCircle = (id: string, picture: string) =>
  clipped(id, disc([0, 0], 8), `<image x="-8" y="-8" width="16" height="16" preserveAspectRatio="none" xlink:href="${picture}"/>`);

/**
 * The shift centres the figure before scaling. Its half width of 61.44 becomes 8, the same radius
 * that `inCircle` gives the pictures.
 */
const phonePeBadge = moved('scale(.1302) translate(-61.44 -61.44)', phonePe);

const airtel =
  line('M3.2-6.2C.5-7.8-3.7-6.2-4.2-2.6-4.6.6-.8 1.2 1.3-1.2 3-3.2 2.7-5.2 1.2-5.1-.6-5-1.8-2.6-.6-1.6', 1.5, '#FF0000') +
  lettering({ text: 'airtel', left: -5.8, right: 5.8, baseline: 6.4, height: 4.4, weight: 0.95, colour: '#FF0000' });

/**
 * The four thick strokes overlap at their ends, so their order decides which colour lies on top.
 */
const googlePay = [
  ['M.5-3.6L4.5 3.4', '#EA4335'],
  ['M4.6-2.6L1.2 3.3', '#FDBD00'],
  ['M-1.5-3.7L-4.9 2.2', '#2DA94F'],
  ['M-4.7-.5L-1.2-4', '#297AEC'],
]
  .map(([path, colour]) => line(path, 4.4, colour))
  .join('');

const paytm =
  lettering({ text: 'Pay', left: -9.9, right: 1.8, baseline: 1.8, height: 5.2, weight: 1.1, colour: '#233266' }) +
  lettering({ text: 'tm', left: 2.1, right: 9.9, baseline: 1.8, height: 5.2, weight: 1.1, colour: '#54C1F0' });

/**
 * A badge with its border is 24 wide: 11.75 plus half of the .5 stroke on either side of the
 * centre. Steps of 16 therefore overlap by 8, and the last badge ends at 32 + 24 = 56, the canvas
 * width. The clip id `bank` must stay unique within this picture.
 */
export const getNetBankingImagesSvg = icon({
  width: 56,
  height: 25,
  body: [
    badge(0, disc([0, 0], 8, '#156DD1') + disc([0, 0], 1.45, 'white') + box([-0.5, 0.5, 1, 7.5], 'white')),
    badge(
      16,
      clipped(
        'bank',
        box([-7.6, -8, 15.2, 16, 1.33]),
        moved(
          'rotate(-38)',
          moved('translate(-.9 1.1) scale(1 .72)', disc([0, 0], 7.8, '#F06321')) +
            moved('translate(.5 -.3) scale(1 .7)', disc([0, 0], 7.4, '#AE282E')),
        ) +
          line('M.5-1.2L-.9 3.8', 1.9, 'white') +
          disc([1.2, -4], 1.15, 'white'),
      ),
    ),
    badge(
      32,
      box([-6, -6, 12, 12], '#ED232A') +
        box([-3.9, -3.9, 7.8, 7.8], 'white') +
        sharpLine('M0-6V6M-6 0H6', 1.2, 'white') +
        box([-1.8, -1.8, 3.6, 3.6], '#004C8F'),
    ),
  ].join(''),
});

export const getWalletImagesSvg = icon({
  width: 56,
  height: 25,
  body: [badge(0, phonePeBadge), badge(16, inCircle('wallet', wallet)), badge(32, airtel)].join(''),
});

/**
 * The steps are 17 here, so neighbours overlap by 7 and the row ends at 34 + 24 = 58.
 */
export const getUpiImagesSvg = icon({
  width: 58,
  height: 25,
  body: [badge(0, phonePeBadge), badge(17, googlePay), badge(34, paytm)].join(''),
});

export const getPayLaterImagesSvg = icon({ width: 24, height: 25, body: badge(0, inCircle('logo', payLater)) });
