/*
 * Supplies the terms and the reasons for each kind of claim, from a built-in table or from the
 * server. The reasons chosen here end up in the claim lines: answerOf in lineRules joins category
 * and label into one text and copies the photo count of the matching label. Labels are therefore
 * both what the shopper reads and the key by which the photo count is found.
 */
import { dataOf } from '@/api/answers';
import { StaticsApi } from '@/api/home';
import { useLoaded } from '@/components/async';

/**
 * `mandatory_images` is the least number of photos. leastPhotos counts a missing one as 0 and caps
 * it at MOST_PHOTOS.
 */
export type Reason = { label: string; mandatory_images?: number };
/** By category, in the order shown. "Others" has none: the shopper types one. */
export type Reasons = Record<string, Reason[]>;
/** By kind of claim: its terms, and the reasons to choose from. */
export type ReturnTypes = Partial<Record<string, { title?: string; points?: string[]; reasons?: Reasons }>>;

/**
 * Gives all labels the same photo count: `reasonList(1, 'Too small', 'Too big')` makes two reasons
 * that require one photo each.
 */
export const reasonList = (photos: number, ...labels: string[]): Reason[] => labels.map((label) => ({ label, mandatory_images: photos }));

/**
 * `mode` only fills in the first point. `dislikes` come before the two shared entries of "Did not
 * like", the one category with labels here that requires no photos.
 */
const sendingBack = (mode: string, dislikes: string[]) => ({
  title: "What's next?",
  points: [
    `${mode} order will be created with a new item.`,
    'Reverse pickup will be generated for current item.',
    'Reverse pickup can take upto 4 days.',
  ],
  reasons: {
    'Item looks different': reasonList(
      1,
      'Not as shiny as in images',
      'Small compared to image',
      'Colour different from image',
      'Design different from image',
    ),
    'Did not like': reasonList(0, ...dislikes, "Didn't like designs", 'Product is very fragile'),
    Damaged: reasonList(
      1,
      'Received in damaged condition',
      'Stones fell after use',
      'Plating issues after use',
      'Item broke after use',
      'Locking/clasp issue',
    ),
    'Size issue': reasonList(1, 'Too small', 'Too big', 'Jewellery is very thin', 'Jewellery is very short'),
    'Wrong item': reasonList(1, 'Received wrong item but correct invoice/label', "Received someone else's package"),
    Others: [],
  },
});

const EXCHANGE_DISLIKES = ["Didn't like design", "Didn't like product quality"];

/**
 * Kinds without an entry here, such as Repair, have neither terms nor reasons, so a lookup by mode
 * can give undefined. For Return, "Size issue" with "Too big" becomes the reason "Size issue - Too
 * big" with one photo.
 */
export const BUILT_IN: ReturnTypes = {
  Return: sendingBack('Return', ['Product felt dull', 'Surface had scratches', 'Didn’t look good on me', 'Product deformed/out of shape']),
  Exchange: sendingBack('Exchange', EXCHANGE_DISLIKES),
  Replacement: sendingBack('Replacement', EXCHANGE_DISLIKES),
  Warranty: {
    points: [
      'All RUVO jewellery carries a six-month limited warranty, except perfumes, candles and coins.',
      'The warranty covers only plating and manufacturing defects, and only when the piece was handled according to its care instructions.',
      'It does not cover lost or stolen items, normal wear and tear, or damage by accident, abuse, misuse or misapplication.',
      'Physical damage from heavy impact, scratching or mishandling is not covered.',
      'For a legitimate claim RUVO may repair or replace the piece. There are no refunds.',
      'If the piece is out of stock, you may choose another product.',
      'Claims are handled only on the channel where the piece was bought.',
      '*The company may amend the warranty terms at any time.',
    ],
    reasons: { Damaged: reasonList(0, 'Fading Issue', 'Breakage Issue', 'Stone Falling') },
  },
};

export const fetchReturnTypes = () => dataOf(StaticsApi.getReturnTypes()) as Promise<ReturnTypes>;

/** The built-in table until the server's is loaded, which replaces it completely, so any entry may be missing. */
export function useReturnTypes(builtIn = BUILT_IN): ReturnTypes {
  // The two tables are not merged. `builtIn` also stays in use if loading leaves no data.
  return useLoaded('returnTypes', fetchReturnTypes).data ?? builtIn;
}
