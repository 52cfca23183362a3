/*
 * Fetches a shared love letter, separates its offer from the note, and holds the offer's type, the
 * reporting helper and the title splitter used by the letter screens.
 */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import type { Note } from '@/features/gifts/notes';
import type { PageTarget } from '@/navigation/routes';

type Heading = `scratch_card_${'title' | 'subtitle'}`;
type OfferText =
  | `${Heading}${'' | '_after_scratched' | '_font_color' | '_font_family'}`
  | `scratch_card_${'image' | 'scratched_image'}`
  | `offer_${'heading' | 'title' | 'description'}`
  | 'aftersell_bg'
  | 'coupon_code'
  | 'claim_text'
  | 'claim_text_bg_color';

export type LoveLetterOffer = Partial<Record<OfferText, string> & Record<`${Heading}_font_size`, number> & { navigation: Partial<PageTarget> }>;

export const report = (event: string, field: string) => sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], event, { [field]: 'yes' });

export async function loadLetter(id: string): Promise<{ note: Partial<Note>; offer?: LoveLetterOffer }> {
  // Everything except offer_data forms the note. If the request fails, the error goes to the
  // caller and no page view is reported.
  const { offer_data: offer, ...note } = await dataOf(CartApi.fetchSharedLoveLetterData(id));
  report('LoveLetterPageViewed', 'pageViewed');
  // An empty object, a string or null all become undefined, so callers can test for an offer by
  // truthiness alone.
  return { note, offer: offer && typeof offer === 'object' && Object.keys(offer).length ? offer : undefined };
}

/** Splits an offer's title around its first amount in rupees; null if it names none. */
export function splitAtAmount(title: string): { before: string; amount: string; after: string } | null {
  // A comma belongs to the amount only when digits follow: '₹1,000' is taken whole, but '₹200,
  // just for you' yields '₹200'.
  const found = /₹\d+(,\d+)*/.exec(title);
  return found && { before: title.slice(0, found.index).trim(), amount: found[0], after: title.slice(found.index + found[0].length).trim() };
}
