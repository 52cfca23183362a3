/*
 * Holds the wording and icon names for the promise badges and the diamond leaflets, as plain data
 * without logic. The keys are part of picture paths: `promotions` in productOffers.ts puts names
 * such as "hallmark" into `promises/hallmark/gold`. A key that is renamed here must therefore
 * change there too, and as the records are typed by plain strings, the compiler doesn't report a
 * name that has no entry.
 */
import type { Point } from '../catalogue/pictures/leaflets';

/** The badges of a product's page, by the name of their picture. */
export const PROMISES: Record<string, Point> = {
  'fine-silver': { icon: 'silver', title: 'Fine 925 Silver', lines: ['Stamped for purity, free of nickel', 'and kind to the skin.'] },
  warranty: { icon: 'shield', title: '6-Month Warranty', lines: ['A loose stone or a tired clasp?', 'We mend it for free.'] },
  plating: { icon: 'shine', title: 'Free Re-plating', lines: ['For six months we bring back', 'the shine of the first day.'] },
  'returns-30': { icon: 'returns', title: 'Easy 30-Day Return', lines: ['Unworn and in its box.', 'We pick it up at your door.'] },
  hallmark: { icon: 'seal', title: 'Hallmarked Gold', lines: ['Every piece is assayed', 'and carries its own mark.'] },
  insured: { icon: 'shipping', title: 'Insured Delivery', lines: ['Sealed, tracked and insured', 'until it is in your hands.'] },
  exchange: { icon: 'shield', title: 'Lifetime Exchange', lines: ['At the day’s gold price,', 'in any RUVO store.'] },
  'returns-15': { icon: 'returns', title: 'Easy 15-Day Return', lines: ['Unworn and with its certificate.', 'We pick it up at your door.'] },
};

/**
 * Each leaflet is an ordered list of points, under the last part of its picture's path.
 * `promotions` links to both leaflets, but only for pieces whose stone is "Lab-Grown Diamond".
 */
export const LEAFLETS: Record<string, Point[]> = {
  'our-diamonds': [
    { icon: 'silver', title: 'Real diamonds', lines: ['The same carbon crystal as a mined stone,', 'just as hard and just as bright.'] },
    { icon: 'seal', title: 'Certified, every one', lines: ['VS clarity and G-H colour, graded by', 'an independent laboratory.'] },
    { icon: 'shine', title: 'Set by hand', lines: ['In hallmarked 14KT and 18KT gold,', 'in our own workshop.'] },
  ],
  'diamond-benefits': [
    { icon: 'offers', title: 'More stone for the price', lines: ['A larger, clearer diamond than the same', 'budget buys from a mine.'] },
    { icon: 'leaf', title: 'No mine behind it', lines: ['Grown in weeks from a seed of diamond,', 'and traceable from its first day.'] },
    { icon: 'returns', title: 'Yours to exchange', lines: ['For its full current value,', 'for as long as you own it.'] },
  ],
};
