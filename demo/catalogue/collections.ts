/*
 * Sorts the products into the shop's collections, once, when the module loads. Each rule has a
 * test that picks its pieces and may have an order of its own; the others use the mixed order. A
 * piece can be in several collections, for instance by type, by price and by occasion. The
 * finished list is then indexed by id and by handle for the lookups at the end. Later changes to
 * the products' fields don't move them from one collection to another.
 */
import { products } from './products';
import type { Product } from './types';

export type Collection = {
  id: string;
  handle: string;
  name: string;
  /** Stands for a whole kind of jewellery, so that search offers it first. */
  isCategory?: boolean;
  /** The text on its cover. */
  line: string;
  /**
   * Already filtered and in the collection's default order.
   */
  products: Product[];
};

/**
 * A collection before its pieces are known. `holds` and `order` are taken off again when the list
 * is built, so they don't reach the finished collections.
 */
type Rule = Omit<Collection, 'products'> & { holds: (product: Product) => boolean; order?: (a: Product, b: Product) => number };

/**
 * Takes several types, because necklaces and pendants share one collection. The words must match
 * productType exactly, including the plural.
 */
const type =
  (...types: string[]) =>
  (product: Product) =>
    types.includes(product.productType);
const occasion = (name: string) => (product: Product) => product.occasions.includes(name);
/**
 * The lower limit belongs to the range and the upper one doesn't: 1499 is in costs(0, 1500), while
 * 1500 starts the next collection, so no piece falls between the two. It goes by the first
 * variant's price and ignores app_price.
 */
const costs = (from: number, below: number) => (product: Product) => product.variants[0].price >= from && product.variants[0].price < below;
/**
 * A smaller age is newer, so this sorts upwards, unlike mostLoved.
 */
const newest = (a: Product, b: Product) => a.age - b.age;
const mostLoved = (a: Product, b: Product) => b.popularity - a.popularity;

// Don't change the ids: the app's built-in tabs and menus open some of these collections.
const RULES: Rule[] = [
  {
    id: '975ae91a-d013-4338-a483-4577b6c816b4',
    handle: 'rings',
    name: 'Rings',
    isCategory: true,
    line: 'From first promises to Friday nights',
    holds: type('Rings'),
  },
  {
    id: 'a9fae27c-f292-4d5f-af71-45dbc626f0d7',
    handle: 'earrings',
    name: 'Earrings',
    isCategory: true,
    line: 'Studs, hoops, drops and jhumkas',
    holds: type('Earrings'),
  },
  {
    id: '3acd597b-430f-48f0-983c-a105f10b2928',
    handle: 'necklaces',
    name: 'Necklaces & Pendants',
    isCategory: true,
    line: 'Close to the heart',
    holds: type('Pendants', 'Necklaces', 'Gold Pendant'),
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e01',
    handle: 'bracelets',
    name: 'Bracelets',
    isCategory: true,
    line: 'Chains, bangles and kadas',
    holds: type('Bracelets'),
  },
  {
    id: 'f9d745c9-14ce-4b41-86fa-0264d7c08aa8',
    handle: 'anklets',
    name: 'Anklets',
    isCategory: true,
    line: 'Heard before you are seen',
    holds: type('Anklets'),
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e02',
    handle: 'mangalsutras',
    name: 'Mangalsutras',
    isCategory: true,
    line: 'The old promise, lighter',
    holds: type('Mangalsutras'),
  },
  {
    id: '50b8d648-1ef3-46e6-bae5-b53477f57d8a',
    handle: 'mens',
    name: "Men's",
    isCategory: true,
    line: 'Solid silver, no fuss',
    // Unisex pieces don't count as men's.
    holds: (product) => product.gender === 'Mens',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e03',
    handle: 'chains',
    name: 'Chains',
    isCategory: true,
    line: 'Fine, layered or heavy',
    holds: type('Chains'),
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e04',
    handle: 'nose-pins',
    name: 'Nose Pins',
    isCategory: true,
    line: 'Small, and the first thing they notice',
    holds: type('Nose Pins'),
  },
  {
    id: '3068110d-6609-47ba-b773-1e1c43875c21',
    handle: 'gold-jewellery',
    name: 'Gold Jewellery',
    isCategory: true,
    line: 'Solid 14K and 18K gold',
    // The kind of jewellery decides and not the colour: silver pieces come in a gold finish too,
    // and gold ones in a silver finish.
    holds: (product) => product.jewelleryType === 'gold',
  },
  {
    id: 'e32d576c-382e-4005-94eb-dd1c0136ee81',
    handle: 'lab-grown-diamonds',
    name: 'Lab-Grown Diamonds',
    line: 'Real diamonds, grown with care',
    holds: (product) => product.stone === 'Lab-Grown Diamond',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e05',
    handle: 'personalised',
    name: 'Personalised Jewellery',
    line: 'Made for one person',
    // The designs with a single initial aren't marked as personalised, so their motif brings them
    // in.
    holds: (product) => product.jewelleryType === 'personalised' || product.look.motif === 'initial',
  },
  {
    id: 'fd2f676f-5384-470c-8c6f-ea9046e19c5f',
    handle: 'new-arrivals',
    name: 'New Arrivals',
    line: 'Fresh from the workshop',
    // An age of exactly 120 is no longer new.
    holds: (product) => product.age < 120,
    order: newest,
  },
  {
    id: '536c1141-a502-4bf9-b597-0330a30ac684',
    handle: 'bestsellers',
    name: 'Bestsellers',
    line: 'What everyone is wearing',
    holds: (product) => product.popularity > 0.78,
    order: mostLoved,
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e06',
    handle: 'offers',
    name: 'Offers',
    line: 'Good silver, kinder prices',
    holds: (product) => product.onOffer,
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e07',
    handle: 'gifts',
    name: 'Gifts',
    line: 'Wrapped, ribboned, ready',
    // Pieces without an occasion are left out, and so is gold, even where it has occasions.
    holds: (product) => product.occasions.length > 0 && product.jewelleryType !== 'gold',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e08',
    handle: 'pearls',
    name: 'Pearls',
    line: 'No two alike',
    // Goes by the stone. A piece of another style, such as a bow with a pearl, belongs here too.
    holds: (product) => product.stone === 'Freshwater Pearl',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e09',
    handle: 'evil-eye',
    name: 'Evil Eye',
    line: 'The blue that looks out for you',
    holds: (product) => product.style === 'Evil Eye',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e10',
    handle: 'jhumkas',
    name: 'Jhumkas',
    line: 'A little music with every nod',
    // The product type can't tell them apart, as jhumkas are listed under 'Earrings'. The form
    // can.
    holds: (product) => product.look.form === 'jhumkas',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e11',
    handle: 'oxidised-silver',
    name: 'Oxidised Silver',
    line: 'Old stories in dark silver',
    holds: (product) => product.colour === 'Oxidised Silver',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e12',
    handle: 'rose-gold',
    name: 'Rose Gold',
    line: 'A warm blush for every skin',
    holds: (product) => product.colour === 'Rose Gold',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e13',
    handle: 'minimal',
    name: 'Minimal Edit',
    line: 'Less, worn more',
    holds: (product) => product.style === 'Minimal',
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e14',
    handle: 'birthday-gifts',
    name: 'Birthday Gifts',
    line: 'For the day that is theirs',
    holds: occasion('Birthday'),
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e15',
    handle: 'anniversary-gifts',
    name: 'Anniversary Gifts',
    line: 'Another year of us',
    holds: occasion('Anniversary'),
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e16',
    handle: 'wedding-jewellery',
    name: 'Wedding Jewellery',
    line: 'For the bride and her people',
    holds: occasion('Wedding'),
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e17',
    handle: 'gifts-for-mother',
    name: 'For Mother',
    line: 'She saved the best for you',
    // Women's pearl pieces are added whatever their occasions are. The style must be 'Pearl'; a
    // pearl in a romantic design doesn't suffice.
    holds: (product) => product.occasions.includes("Mother's Day") || (product.style === 'Pearl' && product.gender === 'Womens'),
  },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e18',
    handle: 'rakhi-gifts',
    name: 'Rakhi Gifts',
    line: 'For brothers and sisters',
    holds: occasion('Rakhi'),
  },
  { id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e19', handle: 'under-999', name: 'Under ₹999', line: 'Small prices, solid silver', holds: costs(0, 1000) },
  { id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e20', handle: 'under-1499', name: 'Under ₹1,499', line: 'Gifts that feel bigger', holds: costs(0, 1500) },
  {
    id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e21',
    handle: 'from-1500-to-2999',
    name: '₹1,500 to ₹2,999',
    line: 'A little something more',
    holds: costs(1500, 3000),
  },
  { id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e22', handle: 'above-3000', name: 'Above ₹3,000', line: 'For the big days', holds: costs(3000, Infinity) },
  { id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e23', handle: 'all', name: 'All Jewellery', line: 'Everything we make', holds: () => true },
];

/** The default order mixes bestsellers with new pieces. */
const mixed = (a: Product, b: Product) => b.popularity - b.age / 1500 - (a.popularity - a.age / 1500);

/**
 * filter() returns a new array, so sort() leaves the shared product list as it is. In the mixed
 * order, 1500 of age weigh as much as 1 of popularity: a piece with popularity 0.5 and age 0
 * scores 0.5 and comes before one with 0.9 and age 750, which scores 0.9 - 0.5 = 0.4.
 */
export const collections: Collection[] = RULES.map(({ holds, order = mixed, ...collection }) => ({
  ...collection,
  products: products.filter(holds).sort(order),
}));

/**
 * Ids and handles must be unique. If two rules shared one, the map would keep the later rule and
 * the lookup would never find the earlier.
 */
const byId = new Map(collections.map((collection) => [collection.id, collection]));
const byHandle = new Map(collections.map((collection) => [collection.handle, collection]));

/**
 * Takes whatever a request contains. A missing id becomes the text 'undefined', which matches
 * nothing, so the caller gets undefined and has to deal with it.
 */
export const findCollection = (id: unknown) => byId.get(String(id));
export const findCollectionByHandle = (handle: unknown) => byHandle.get(String(handle));

/** Finds a collection for the shop's own content, where a wrong handle is a mistake in the code. */
export function collection(handle: string): Collection {
  const found = byHandle.get(handle);
  // Fails at once with the handle in the message, instead of leaving a gap in the shop's content.
  if (!found) throw new Error(`No collection "${handle}"`);
  return found;
}
