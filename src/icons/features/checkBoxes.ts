import { line, solid } from '../shapes';
import { scaled } from './boxes';
import { featureIcon } from './featureIcon';
import { INK } from './motifs';

const softSquare = 'x="0.7985" y="0.7985" width="13.403" height="13.403" rx="4.54068" stroke-width="0.825578"';
const downwards = (from: string, to: string) =>
  `<defs><linearGradient id="pink" x1="7.5" y1="0.8" x2="7.5" y2="14.2" gradientUnits="userSpaceOnUse"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

export const CheckedBoxIcon = featureIcon({
  box: scaled,
  tint: 'fill',
  ink: INK,
  picture: {
    width: 24,
    height: 24,
    body: `<rect x="2" y="2" width="20" height="20" rx="3" fill="currentColor"/>${line('M7 12.4l3.4 3.4L17 9', 2, 'white')}`,
  },
  looks: {
    isNew: {
      width: 15,
      height: 15,
      body: `<rect ${softSquare} fill="url(#pink)" stroke="white"/>${line('M4.5 7.8l2.1 2.1 4-4.3', 1.23837, 'white')}${downwards('#F4A6B7', '#E9718B')}`,
    },
    isLoyalty: {
      width: 16,
      height: 16,
      body:
        '<rect x="0.38265" y="0.38265" width="15.2347" height="15.2347" rx="2.76995" fill="url(#gold)"/>' +
        line('M4.7 8.3l2.3 2.3 4.4-4.8', 1.5, 'white') +
        '<defs><linearGradient id="gold" x1="0.4" y1="0.4" x2="15.6" y2="15.6" gradientUnits="userSpaceOnUse"><stop offset="0.197917" stop-color="#FFD385"/><stop offset="1" stop-color="#CBA05A"/></linearGradient></defs>',
    },
  },
});

export const UncheckedBoxIcon = featureIcon({
  box: scaled,
  picture: {
    width: 24,
    height: 24,
    body: solid('M5 2h14a3 3 0 0 1 3 3v14a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V5a3 3 0 0 1 3-3ZM5 4a1 1 0 0 0-1 1v14a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1V5a1 1 0 0 0-1-1Z', INK),
  },
  looks: {
    isNew: {
      width: 15,
      height: 15,
      body: `<rect ${softSquare} fill="white" fill-opacity="0.5" stroke="url(#pink)"/>${downwards('#FDCED6', '#ED849B')}`,
    },
  },
});
