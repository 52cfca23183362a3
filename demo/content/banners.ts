/*
 * Describes the shop's banners as data: measurements, mood, texts and the pieces that are placed
 * on them. Small helpers supply the measurements that banners of one shape share, and each piece
 * is named by its handle, which is resolved to its look in the catalogue. All of this runs while
 * the module loads, so a wrong handle stops the import at once, and a price quoted in a banner is
 * the one that held at that moment. Where an entry spreads a ready banner and adds fields, the
 * later fields win, and a new list of pieces replaces the old one as a whole.
 */
import { findByHandle } from '../catalogue';
import { collection } from '../catalogue/collections';
import type { Placed, Poster } from '../catalogue/pictures/posters';
import type { Look } from '../catalogue/studio';
import { MEMBERS_PERCENT } from '../shoppers/membership';
import { rupees } from '../wording';

/** The look of a piece in the catalogue. */
export function lookOf(handle: string): Look {
  // The handle has to be spelled as in the catalogue. It includes the finish, as in
  // "silver-titli-ring", so the same design in another finish needs another handle.
  const product = findByHandle(handle);
  // Since the table of banners calls this while it is being built, a piece that was renamed or
  // removed from the catalogue shows up at start and not as a faulty picture later. The message
  // names the handle; without this check the next line would fail with an error that doesn't say
  // which banner piece is meant.
  if (!product) throw new Error(`No piece "${handle}"`);
  // This is the product's own look and not a copy. Banners that show the same piece can therefore
  // share one object with the catalogue, and changing it for one banner would change it for the
  // others too.
  return product.look;
}

/** "₹1,499": what the cheapest piece of a collection costs. */
export function lowestPrice(handle: string, types?: string[]): string {
  // Without a list of types the whole collection counts; with one, just the pieces whose product
  // type is in it, spelled as in the catalogue ("Rings", not "rings"). An empty list is not the
  // same as none: it lets no piece through. Each piece is represented by the regular price of its
  // first variant, the default one, so a cheaper second size or a lower app price has no
  // influence. Default prices of 1799, 1499 and 2499 give 1499.
  const prices = collection(handle)
    .products.filter(({ productType }) => !types || types.includes(productType))
    .map(({ variants: [{ price }] }) => price);
  // At least one piece has to be left after the filter, because the minimum of no numbers is
  // Infinity and not 0. A new banner that quotes a price therefore needs a collection and types
  // that really have pieces in common.
  return rupees(Math.min(...prices));
}

/**
 * Places a piece by coordinates in the banner's own measurements, so they have to be chosen anew
 * if the banner gets another width or height. For example, x 200 is the middle of a banner 400
 * wide, and x 150 the middle of one 300 wide. The look is fetched right here, which makes the call
 * throw for an unknown handle. None of the banners below passes a turn, so they all use 0.
 */
const piece = (handle: string, x: number, y: number, reach: number, turn = 0): Placed => ({ look: lookOf(handle), x, y, reach, turn });

/**
 * The type keeps callers from setting width, height or side, so that all banners of this shape
 * stay alike. The size is just a default: the banner is spread last, and a size of its own would
 * replace the 62. The side is left unset here, unlike in the upright shapes, which ask for "top".
 * A banner that needs other measurements is written out in full below, as "own-box" is with its
 * height of 414.
 */
const hero = (banner: Omit<Poster, 'width' | 'height' | 'side'>): Poster => ({ width: 828, height: 440, size: 62, ...banner });
/**
 * An upright shape with its side set to "top"; the pieces of these banners lie in the lower half,
 * at y 334 or 336 of 480. The order of the spread matters: "coins-studs" passes size 42, which
 * comes after the 46 and wins, while "look-vows" passes none and keeps 46. With the spread in
 * front, the defaults would overwrite what the banner asks for.
 */
const tall = (banner: Omit<Poster, 'width' | 'height' | 'side'>): Poster => ({ width: 400, height: 480, size: 46, side: 'top', ...banner });
/** For three in a row, where only large words can be read. */
const small = (banner: Omit<Poster, 'width' | 'height' | 'side'>): Poster => ({ width: 300, height: 340, size: 50, side: 'top', ...banner });
/**
 * As wide as the large banners but just 260 high, which is why the pieces need their own
 * coordinates: in all banners of this shape they stand at x 632, right of the middle, and at y 134
 * to 148, close to half the height. Copying a piece from a banner 440 high without adapting y and
 * reach would move it towards the lower edge.
 */
const strip = (banner: Omit<Poster, 'width' | 'height' | 'side'>): Poster => ({ width: 828, height: 260, size: 58, ...banner });
/** Low, as it is at the very top of the home page. */
const ostra = (title: string, line: string): Poster => ({
  width: 828,
  height: 182,
  size: 54,
  mood: 'night',
  kicker: 'RUVO Ostra',
  title,
  line,
  pieces: [piece('golden-chandni-halo-studs', 629, 95, 60)],
});

/** Pictures with text, by the name in their address. */
export const BANNERS: Record<string, Poster> = {
  'every-day': hero({
    mood: 'blush',
    kicker: '925 silver',
    title: 'Wear it every day',
    line: `Rings and studs from ${lowestPrice('minimal', ['Rings', 'Earrings'])}`,
    button: 'Shop now',
    pieces: [piece('silver-moonlit-solitaire-ring', 590, 190, 118), piece('rose-gold-monsoon-blossom-studs', 704, 326, 78)],
  }),
  'lab-diamonds': hero({
    mood: 'night',
    kicker: 'Lab-grown diamonds',
    title: 'Real fire, gently grown',
    line: 'In 14K and 18K gold',
    button: 'Explore',
    pieces: [piece('ira-lab-diamond-ring-in-18kt-gold', 630, 226, 150)],
  }),
  'wedding-season': hero({
    mood: 'cream',
    kicker: 'Wedding season',
    title: 'Jhumkas that dance',
    line: 'For every function',
    button: 'See them all',
    pieces: [piece('golden-pearl-jhankar-jhumkas', 630, 214, 138)],
  }),
  'your-name': hero({
    mood: 'sage',
    kicker: 'Made for one',
    title: 'Your name in silver',
    line: 'Ready in seven days',
    button: 'Make yours',
    pieces: [piece('golden-aanya-signature-name-necklace', 628, 240, 100)],
  }),
  'new-arrivals': hero({
    mood: 'lilac',
    kicker: 'Just in',
    title: 'Fresh from the workshop',
    line: 'New designs every Friday',
    button: 'See what’s new',
    pieces: [piece('rose-gold-titli-pendant-with-chain', 628, 258, 100)],
  }),
  'bg-refferal': {
    width: 828,
    height: 828,
    size: 72,
    side: 'top',
    mood: 'blush',
    kicker: 'Refer and earn',
    title: 'Share the sparkle',
    line: 'A gift for your friend, and one for you',
    pieces: [piece('silver-evening-star-studs', 414, 580, 190)],
  },
  'own-box': {
    width: 828,
    height: 414,
    size: 62,
    mood: 'blush',
    kicker: 'Chosen by you',
    title: 'A box of your own',
    line: 'Packed and ribboned by hand',
    pieces: [piece('rose-gold-titli-studs', 616, 207, 108)],
  },
  gifting: hero({
    mood: 'blush',
    kicker: 'The gift store',
    title: 'Wrapped, ribboned, ready',
    line: 'A letter in your words is on us',
    button: 'Find a gift',
    pieces: [piece('rose-gold-little-heart-pendant-with-chain', 628, 258, 104)],
  }),

  'under-999': tall({ mood: 'blush', title: 'Under ₹999', line: 'Solid silver', pieces: [piece('silver-monsoon-blossom-studs', 200, 336, 112)] }),
  'under-1499': tall({
    mood: 'cream',
    title: 'Under ₹1,499',
    line: 'Gifts that feel bigger',
    pieces: [piece('silver-everyday-hoops', 200, 336, 96)],
  }),
  'for-her': small({ mood: 'lilac', title: 'For her', pieces: [piece('rose-gold-forever-bracelet', 150, 240, 97)] }),
  'for-him': small({ mood: 'sky', title: 'For him', pieces: [piece('oxidised-silver-yoddha-kada', 150, 240, 95)] }),
  'for-mother': small({ mood: 'sage', title: 'For mother', pieces: [piece('golden-pearl-tide-studs', 150, 240, 84)] }),
  'for-sister': small({ mood: 'cream', title: 'For sister', pieces: [piece('silver-ghungroo-anklet', 150, 232, 117)] }),

  minimal: small({ mood: 'sage', title: 'Minimal', pieces: [piece('silver-love-knot-ring', 150, 238, 84)] }),
  pearls: small({ mood: 'lilac', title: 'Pearls', pieces: [piece('silver-pearl-tide-drop-earrings', 150, 238, 81)] }),
  'evil-eye': small({ mood: 'sky', title: 'Evil eye', pieces: [piece('silver-nazar-bracelet', 150, 238, 98)] }),
  oxidised: small({ mood: 'cream', title: 'Oxidised', pieces: [piece('oxidised-silver-rani-jhumkas', 150, 238, 81)] }),

  'sale-rings': small({ mood: 'night', size: 44, title: 'Rings', line: 'Up to 45% off', pieces: [piece('golden-crescent-ring', 150, 238, 84)] }),
  'sale-earrings': small({
    mood: 'night',
    size: 44,
    title: 'Earrings',
    line: 'Up to 45% off',
    pieces: [piece('golden-crescent-studs', 150, 238, 87)],
  }),
  'sale-bracelets': small({
    mood: 'night',
    size: 44,
    title: 'Bracelets',
    line: 'Up to 45% off',
    pieces: [piece('rose-gold-monsoon-blossom-bracelet', 150, 238, 97)],
  }),

  'try-in-store': strip({
    mood: 'cream',
    kicker: 'Visit us',
    title: 'Try it on today',
    line: 'In twelve stores across India',
    pieces: [piece('golden-starlit-eternity-band', 632, 136, 92)],
  }),
  mangalsutras: strip({
    mood: 'blush',
    kicker: 'For every day',
    title: 'The old promise, lighter',
    pieces: [piece('golden-saath-mangalsutra', 632, 148, 66)],
  }),
  care: strip({
    mood: 'sage',
    kicker: 'Free for six months',
    title: 'We make it shine again',
    pieces: [piece('silver-chandni-halo-ring', 632, 134, 88)],
  }),
  'wishlist-share': strip({
    mood: 'blush',
    kicker: 'My wishlist',
    title: 'A little hint from me',
    pieces: [piece('rose-gold-little-heart-ring', 632, 134, 88)],
  }),
  'search-banner': strip({
    mood: 'cream',
    kicker: '14K & 18K',
    title: 'New in gold',
    pieces: [piece('aurora-lab-diamond-ring-in-14kt-gold', 632, 134, 88)],
  }),
  'login-banner': strip({
    mood: 'blush',
    kicker: 'Join RUVO',
    title: 'Coins on every order',
    pieces: [piece('silver-moonlit-solitaire-ring', 632, 134, 88)],
  }),
  'bg-register-warranty': hero({
    mood: 'blush',
    kicker: 'RUVO warranty',
    title: 'Six months of care',
    line: 'For plating and making',
    pieces: [piece('silver-chandni-halo-ring', 640, 220, 110)],
  }),
  'tavin-benefit': strip({
    mood: 'lilac',
    kicker: 'RUVO Tavin',
    title: '5% back on every order',
    pieces: [piece('silver-starlit-eternity-tennis-bracelet', 632, 134, 104)],
  }),

  'new-arrivals-strip': strip({ mood: 'lilac', kicker: 'Just in', title: 'New every Friday', pieces: [piece('silver-titli-ring', 632, 134, 88)] }),

  'ostra-response-banner': {
    ...ostra('Welcome to the club', 'Two years of Ostra prices'),
    height: 286,
    size: 60,
    pieces: [piece('golden-chandni-halo-studs', 629, 148, 92)],
  },
  'ostra-join': ostra(`Get ${MEMBERS_PERCENT}% back`, 'Join for ₹50, which returns to your wallet'),
  'ostra-partial': ostra('Tell us about you', 'A few questions and your birthday'),
  'ostra-member': ostra('You are in the club', `Your ${MEMBERS_PERCENT}% comes back with every delivery`),

  'gold-post': {
    width: 250,
    height: 420,
    side: 'top',
    mood: 'cream',
    size: 40,
    title: 'Gold, grown up',
    pieces: [piece('mira-lab-diamond-pendant-in-14kt-rose-gold', 125, 316, 62)],
  },
  'gifts-post': {
    width: 400,
    height: 620,
    side: 'top',
    mood: 'blush',
    kicker: 'The gift store',
    size: 58,
    title: 'For someone you love',
    button: 'Find a gift',
    pieces: [piece('rose-gold-ribbon-studs', 200, 470, 116)],
  },
  'wedding-post': {
    width: 400,
    height: 560,
    side: 'top',
    mood: 'night',
    kicker: 'Wedding season',
    size: 56,
    title: 'The wedding edit',
    pieces: [piece('golden-gulmohar-bangle', 200, 410, 132)],
  },

  'look-sangeet': tall({ mood: 'night', title: 'The sangeet', line: 'with Meher', pieces: [piece('golden-pearl-jhankar-jhumkas', 200, 334, 104)] }),
  'look-mehendi': tall({ mood: 'sage', title: 'The mehendi', line: 'with Ira', pieces: [piece('golden-gulmohar-bangle', 200, 334, 120)] }),
  'look-vows': tall({ mood: 'blush', title: 'The vows', line: 'with Tara', pieces: [piece('golden-starlit-eternity-band', 200, 334, 112)] }),

  'coins-jhumkas': tall({
    mood: 'cream',
    title: 'Early look',
    line: 'The Diwali jhumkas',
    size: 42,
    pieces: [piece('golden-kamal-jhumkas', 200, 334, 104)],
  }),
  'coins-studs': tall({
    mood: 'lilac',
    title: 'Members’ pick',
    line: 'Earrings at kinder prices',
    size: 42,
    pieces: [piece('silver-love-knot-studs', 200, 334, 112)],
  }),
};
