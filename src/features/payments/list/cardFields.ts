/*
 * Converts between the strings of a `CardInfo` and the text of an input; what `typed` returns is a
 * partial update to merge into the card.
 */
import { digitsOf } from '@/utils/checks';
import type { CardInfo } from '../options';

type CardField = {
  shown: (card: CardInfo) => string;
  /** The card's data after the shopper has typed `text`. */
  typed: (text: string) => Partial<CardInfo>;
};

export const CARD_FIELDS = {
  number: {
    shown: ({ number }) => number.replace(/(.{4})/g, '$1 ').trim(),
    // A seventeenth digit gives an empty update, so merging it leaves the stored number unchanged.
    typed: (text) => (digitsOf(text).length > 16 ? {} : { number: digitsOf(text) }),
  },
  expiry: {
    shown: ({ expiry_month, expiry_year }) => (expiry_year ? `${expiry_month}/${expiry_year}` : expiry_month),
    typed: (text) => ({ expiry_month: digitsOf(text).slice(0, 2), expiry_year: digitsOf(text).slice(2, 4) }),
  },
  cvv: { shown: ({ cvv }) => cvv, typed: (cvv) => ({ cvv }) },
  name: { shown: ({ name }) => name, typed: (name) => ({ name }) },
} satisfies Record<string, CardField>;
