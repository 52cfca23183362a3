/*
 * Draws the shop's pictures as SVG text and tells their aspect ratios. `picture` cuts a path into
 * folder, name and detail; the folder picks a function in FOLDERS, which looks the name up and
 * hands what it finds to a drawing function. A name that isn't found comes back as undefined
 * through each of these steps. Results are kept in `drawn` under their path, and `shapeOf` goes
 * through `picture` too, so asking for a ratio also fills that map.
 */
import { findByHandle } from '../catalogue';
import { findCollectionByHandle, type Collection } from '../catalogue/collections';
import { coinHeap } from '../catalogue/pictures/coins';
import { initialCharm } from '../catalogue/pictures/initials';
import { leaflet, promiseBadge, promiseCard, type Point, type Tone } from '../catalogue/pictures/leaflets';
import { backdrop, badge, hasIcon, icon, locked, logo, medallion, poster, storefront, ticket, type Mood } from '../catalogue/pictures/posters';
import { piecePicture, VIEWS, type View } from '../catalogue/pictures/scenes';
import { choose } from '../catalogue/seeded';
import { entry } from '../lookup';
import { BANNERS, lookOf } from './banners';
import { LEAFLETS, PROMISES } from './promises';

/** The piece on a collection's picture, where the first one of the collection isn't typical. */
const FACES: Record<string, string> = {
  rings: 'silver-moonlit-solitaire-ring',
  earrings: 'golden-pearl-jhankar-jhumkas',
  necklaces: 'rose-gold-little-heart-pendant-with-chain',
  bracelets: 'rose-gold-forever-bracelet',
  anklets: 'silver-ghungroo-anklet',
  mangalsutras: 'golden-saath-mangalsutra',
  mens: 'oxidised-silver-yoddha-kada',
  chains: 'silver-harbour-curb-chain',
  'gold-jewellery': 'aurora-lab-diamond-ring-in-14kt-gold',
  'lab-grown-diamonds': 'ira-lab-diamond-pendant-in-18kt-gold',
  personalised: 'golden-aanya-signature-name-necklace',
  'new-arrivals': 'rose-gold-titli-pendant-with-chain',
  bestsellers: 'silver-chandni-halo-ring',
  offers: 'golden-panna-ring',
  gifts: 'rose-gold-ribbon-studs',
  pearls: 'golden-pearl-tide-studs',
  'evil-eye': 'silver-nazar-bracelet',
  jhumkas: 'golden-pearl-jhankar-jhumkas',
  minimal: 'silver-love-knot-ring',
  'birthday-gifts': 'rose-gold-titli-studs',
  'anniversary-gifts': 'rose-gold-forever-ring',
  'wedding-jewellery': 'golden-gulmohar-bangle',
  'under-1499': 'golden-everyday-hoops',
  'from-1500-to-2999': 'rose-gold-sitara-bracelet',
  'above-3000': 'golden-starlit-eternity-tennis-bracelet',
  'oxidised-silver': 'oxidised-silver-rani-jhumkas',
  all: 'silver-starlit-eternity-band',
};
const LIGHT_MOODS: Mood[] = ['blush', 'cream', 'sage', 'lilac', 'sky'];

/**
 * A collection without an entry in FACES must hold at least one piece, since `products[0]` is read
 * without a check.
 */
const faceOf = ({ handle, products }: Collection) => (FACES[handle] ? lookOf(FACES[handle]) : products[0].look);
/**
 * The seed holds nothing but the handle and a fixed suffix, so a collection's tile, cover and
 * search picture ask for their mood with the same seed.
 */
const moodOf = ({ handle }: Collection) => choose(`${handle}/mood`, LIGHT_MOODS);

const TICKETS: Record<string, [Mood, string, string]> = {
  FLAT200: ['blush', 'FLAT200', '₹200 off above ₹1,499'],
  RUVO10: ['cream', 'RUVO10', '10% off, up to ₹500'],
  PREPAID5: ['sage', 'PREPAID5', 'Extra 5% off, paid online'],
  GOLD1000: ['lilac', 'GOLD1000', '₹1,000 off gold jewellery'],
};
const BADGES: Record<string, [string, string]> = {
  'pure-silver': ['silver', 'Pure silver'],
  'free-shipping': ['shipping', 'Free shipping'],
  returns: ['returns', '30-day returns'],
};
/**
 * Keys are what follows "search-" in an app picture's name, values are collection handles:
 * "search-gold" shows the medallion of `gold-jewellery`.
 */
const SEARCHES: Record<string, string> = {
  mangalsutras: 'mangalsutras',
  mens: 'mens',
  rings: 'rings',
  gold: 'gold-jewellery',
  silver: 'bestsellers',
  'evil-eye': 'evil-eye',
};

/**
 * Each name is also a segment of a picture's path, so a space is written as a hyphen.
 */
export const STORES = ['Indiranagar', 'Bandra', 'Connaught-Place'];

const withCollection = (handle: string, draw: (found: Collection) => string) => {
  const found = findCollectionByHandle(handle);
  return found && draw(found);
};
/** Draws the entry of a table with the given name. Undefined for an unknown name. */
const from =
  <T>(table: Record<string, T>, draw: (found: T) => string) =>
  (name: string) => {
    const found = entry(table, name);
    return found && draw(found);
  };
const banner = from(BANNERS, poster);
const trustBadge = from(BADGES, ([subject, words]) => badge(subject, words));
/**
 * A tone other than "gold" becomes silver, and so does the empty detail of a path without a third
 * part.
 */
const promise = (draw: (point: Point, tone: Tone) => string) => (name: string, tone: string) =>
  from(PROMISES, (point) => draw(point, tone === 'gold' ? 'gold' : 'silver'))(name);

/** Pictures whose names are built into the app. */
function appPicture(name: string): string | undefined {
  const [kind, ...rest] = name.split('-');
  const subject = rest.join('-');
  if (kind === 'tab') {
    // `tab-rakhi-active` arrives here as `rakhi-active` and becomes `gifts`. The suffix has to go
    // before `hasIcon` is asked, so the active state is read from `subject` instead.
    const tab = subject.replace('-active', '').replace('rakhi', 'gifts');
    return hasIcon(tab) ? icon(tab, subject.endsWith('-active')) : undefined;
  }
  if (kind === 'badge') return trustBadge(subject);
  // False for another kind of name and undefined for an unknown search. Both fall through to the
  // banners, which get the whole name, prefix included.
  const searched = kind === 'search' && entry(SEARCHES, subject);
  if (searched) return withCollection(searched, (found) => medallion(faceOf(found), moodOf(found)));
  return banner(name);
}

const FOLDERS: Record<string, (name: string, detail: string) => string | undefined> = {
  pieces: (handle, view) => {
    const product = findByHandle(handle);
    // `view` is whatever text the path contains, so the casts only hold because of the check
    // against VIEWS.
    return product && VIEWS.includes(view as View) ? piecePicture(product.look, view as View, product.millimetres) : undefined;
  },
  tiles: (handle) => withCollection(handle, (found) => medallion(faceOf(found), moodOf(found))),
  covers: (handle) =>
    withCollection(handle, (found) =>
      poster({
        width: 828,
        height: 300,
        mood: moodOf(found),
        title: found.name,
        line: found.line,
        size: 50,
        pieces: [{ look: faceOf(found), x: 630, y: 158, reach: faceOf(found).form === 'name' ? 70 : 92 }],
      }),
    ),
  banners: banner,
  locked: from(BANNERS, (found) => locked(found.width, found.height, poster(found))),
  backdrops: (mood) => (mood === 'night' || mood === 'blush' ? backdrop(828, mood === 'night' ? 200 : 1200, mood) : undefined),
  tickets: from(TICKETS, (words) => ticket(400, 200, ...words)),
  // `replace` with a string changes just the first hyphen, which is enough for `Connaught-Place`.
  stores: (place) => (STORES.includes(place) ? storefront(choose(place, LIGHT_MOODS), place.replace('-', ' ')) : undefined),
  promises: promise(promiseBadge),
  'promise-cards': promise(promiseCard),
  leaflets: from(LEAFLETS, leaflet),
  initials: initialCharm,
  prizes(name) {
    const piece = findByHandle(name);
    return name === 'coins' ? coinHeap() : piece && medallion(piece.look, 'cream');
  },
  app: appPicture,
  brand: (name) => (name === 'logo-white' ? logo('#ffffff') : name === 'logo' ? logo('#E9718B') : undefined),
};

const drawn = new Map<string, string>();

/** Draws the picture at "folder/name.svg" or "folder/name/detail.webp", once. Undefined when there is none. */
export function picture(path: string): string | undefined {
  const known = drawn.get(path);
  if (known) return known;
  // `pieces/x/detail.webp` gives `pieces`, `x` and `detail`. The extension may be missing, as it
  // is when coin offers ask for their shape.
  const [folder, name, detail = ''] = path.replace(/\.\w+$/, '').split('/');
  const svg = name ? entry(FOLDERS, folder)?.(name, detail) : undefined;
  // The key is the whole path, extension included. A path without a picture isn't stored, so it is
  // looked up again next time.
  if (svg) drawn.set(path, svg);
  return svg;
}

/** A picture's aspect ratio: its width divided by its height. */
export function shapeOf(path: string): number | undefined {
  // Takes the first width and height that stand side by side as whole numbers, so a drawing has to
  // write them in this form. No picture or no match leaves an empty array, and the result is
  // undefined.
  const [, width, height] = picture(path)?.match(/ width="(\d+)" height="(\d+)"/) ?? [];
  // 828 by 300 gives 2.76, and 400 by 300 gives 1.3333.
  return width ? Number((Number(width) / Number(height)).toFixed(4)) : undefined;
}
