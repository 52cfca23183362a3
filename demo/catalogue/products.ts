/*
 * Builds the catalogue while the module loads: one product for each combination of a design, one
 * of its kinds and one of its finishes. A product's handle is derived from its names, and the
 * handle in turn gives the id and the keys for price, discount, age, popularity and stock.
 * Building also numbers the SKUs and fills the stock map, so the order of the designs matters and
 * `products` must be evaluated before the opening stock is complete.
 */
import { DESIGNS, KINDS, type Design, type Kind, type KindName } from './designs';
import { choose, idOf, share } from './seeded';
import type { Metal, Stone } from './studio/materials';
import type { Product, Variant } from './types';

/**
 * These words go into titles and handles, and so into ids and the keys of the derived values. The
 * search index also compares a product's colour with 'Golden'.
 */
const COLOURS: Record<Metal, string> = { silver: 'Silver', gold: 'Golden', rose: 'Rose Gold', oxidised: 'Oxidised Silver' };
/**
 * Gold and oxidised share a name here, so a gold design with both finishes would get the same
 * handle twice.
 */
const GOLD_COLOURS: Record<Metal, string> = { silver: 'White Gold', gold: 'Yellow Gold', rose: 'Rose Gold', oxidised: 'Yellow Gold' };
/**
 * Rupees added to the price of pieces that aren't solid gold, after the variation by handle.
 */
const PLATING: Record<Metal, number> = { silver: 0, gold: 200, rose: 200, oxidised: 100 };
const STONES: Record<Stone, string> = {
  white: 'Zircon',
  pink: 'Pink Zircon',
  red: 'Red Zircon',
  green: 'Green Zircon',
  blue: 'Blue Zircon',
  sky: 'Sky Topaz',
  purple: 'Amethyst',
  yellow: 'Citrine',
  black: 'Black Onyx',
  pearl: 'Freshwater Pearl',
};
/**
 * Motifs without a stone of their own. A design with one of them still counts as set with stones
 * if it names a stone or pavé.
 */
const STONELESS = new Set(['bar', 'knot', 'feather', 'star', 'moon', 'leaf', 'eye', 'initial', 'infinity']);

/** Bracelets and drops have stones beside their motif, engraved pieces have none in it. */
const hasStones = ({ motif, pave, stone }: Design, { form }: Kind) =>
  form !== 'engraved' && (form === 'bracelet' || form === 'drops' || !STONELESS.has(motif) || Boolean(pave ?? stone));

/** Shop prices end in 99. */
const priced = (rupees: number) => Math.max(1, Math.round(rupees / 100)) * 100 - 1;

const BADGES = ['trending_badge', 'new_badge', 'designer_s_pick', 'popular_badge', 'limited_edition', 'special_offer', 'featured_badge'];

/**
 * The first rule that fits wins, so a new piece is shown as new even if it is popular or gold. An
 * empty string means no badge.
 */
function badgeOf(handle: string, { age, popularity, gold }: { age: number; popularity: number; gold: boolean }): string {
  if (age < 30) return 'new_badge';
  if (gold && share(`${handle}/pure`) < 0.3) return 'pure_gold';
  if (popularity > 0.88) return 'bestseller_badge';
  // "new_badge" is taken out of the choice, since pieces that get here are at least 30 days old.
  return share(`${handle}/flag`) < 0.22
    ? choose(
        `${handle}/badge`,
        BADGES.filter((badge) => badge !== 'new_badge'),
      )
    : '';
}

/** The initial stock of one size: none, one, a few or plenty. */
function openingPieces(variantId: string): number {
  // One number selects the range and, for a few pieces, the amount too: 0.175 gives 2 + 17 % 7 =
  // 5. That branch yields 2 to 8.
  const chance = share(`${variantId}/stock`);
  if (chance < 0.06) return 0;
  if (chance < 0.1) return 1;
  if (chance < 0.28) return 2 + (Math.floor(chance * 100) % 7);
  return 12 + Math.floor(share(`${variantId}/plenty`) * 70);
}

/** What a size adds to the price of the first one: the second anklet, the chain, the longer length. */
function sizeSurcharge(kind: Kind, index: number, price: number): number {
  // The first size has index 0 and so costs nothing extra. At a price of 1000, the second anklet
  // size adds 850 and the third chain length adds 160.
  if (kind.type === 'Anklets') return index * price * 0.85;
  if (kind.type === 'Gold Pendant') return index * 9500;
  return kind.type === 'Chains' ? index * price * 0.08 : 0;
}

/**
 * Apostrophes go first, so "men's" becomes "mens" and not "men-s". Other runs of characters become
 * one hyphen, so at most one is left to trim at either end.
 */
const slug = (text: string) =>
  text
    .toLowerCase()
    .replace(/['’]/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/**
 * Filled by `build` and declared above `products`, because a `const` can't be used before its line
 * has run.
 */
const stock = new Map<string, number>();
const numbers = new Map<string, number>();

/** Numbers the SKUs of each family separately: ER0001, R0001. */
function nextSku(family: string): string {
  // A family that ends in 0 gets one digit less, so its SKUs still show four digits after the
  // letters.
  const number = (numbers.get(family) ?? 0) + 1;
  numbers.set(family, number);
  return `${family}${String(number).padStart(family.endsWith('0') ? 3 : 4, '0')}`;
}

/** A card shows only the beginning of a title, so the words that distinguish two pieces come first. */
function namesOf(design: Design, kind: Kind, finish: Metal, gold: boolean): { title: string; handle: string } {
  const colour = (gold ? GOLD_COLOURS : COLOURS)[finish];
  const name = `${colour} ${design.name} ${kind.noun}`;
  if (!gold) return { title: name, handle: slug(name) };
  // For gold pieces only the kind decides this, unlike in the function of the same name. For a
  // chain the empty string leaves two spaces in the handle's text, which `slug` turns into one
  // hyphen.
  const hasStones = kind.type !== 'Chains';
  return {
    title: `${name} in ${karat(design)}${hasStones ? ' with Lab Diamonds' : ''}`,
    handle: slug(`${design.name} ${hasStones ? 'lab diamond' : ''} ${kind.noun} in ${karat(design)} ${colour.replace('Yellow ', '')}`),
  };
}

/**
 * The title shows "14KT", the product's metal "14K Gold". The search turns a typed "14kt" into
 * "14k" to match the latter.
 */
const karat = (design: Design) => (['Ira', 'Sia'].includes(design.name) ? '18KT' : '14KT');

function build(design: Design, kindName: KindName, finish: Metal): Product {
  const kind: Kind = KINDS[kindName];
  const gold = design.type === 'gold';
  const { title, handle } = namesOf(design, kind, finish, gold);
  const id = idOf(handle);
  const sku = nextSku(kind.sku);

  // The factor lies between 0.94 and 1.14. A silver design of 1500 in the gold finish, with a
  // share of 0.5, costs 1560 + 200 = 1760, which `priced` makes 1799.
  const price = (kind.price + (design.extra ?? 0)) * (0.94 + share(`${handle}/price`) * 0.2) + (gold ? 0 : PLATING[finish]);
  // 6 to 18% for gold and 16 to 46% for the rest. It doesn't lower the price but raises the
  // compared one: 1799 at 31% gives 2607, shown as 2599.
  const discount = gold ? 0.06 + share(`${handle}/off`) * 0.12 : 0.16 + share(`${handle}/off`) * 0.3;

  const variants = (kind.sizes ?? ['One Size']).map((size, index): Variant => {
    // The size is part of the key, so a kind must not list the same size twice.
    const variantId = idOf(`${handle}/${size}`);
    const own = priced(price + sizeSurcharge(kind, index, price));
    // Personalised pieces are made after the order, so they don't run out.
    stock.set(variantId, design.type === 'personalised' ? 500 : openingPieces(variantId));
    // The first size keeps the plain SKU; the others add their name without spaces and signs, so
    // "18 inch" becomes "18INCH".
    return {
      id: variantId,
      product_id: id,
      sku: index ? `${sku}-${size.replace(/\W+/g, '').toUpperCase()}` : sku,
      title: size,
      price: own,
      compare_at_price: priced(own / (1 - discount)),
      // 0 for none: the product page doesn't show a special price for the app, but the card would.
      app_price: 0,
    };
  });

  const popularity = share(`${handle}/popularity`);
  // The exponent favours young pieces: a share of 0.5 gives 341 days instead of 450.
  const age = Math.floor(share(`${handle}/age`) ** 1.4 * 900);
  // The picture needs a stone in its look even where the piece has none; the product's own `stone`
  // is then empty.
  const stone = design.stone ?? 'white';
  return {
    id,
    handle,
    title,
    productType: kind.type,
    jewelleryType: design.type ?? 'silver',
    variants,
    design: `${design.name}/${kindName}`,
    story: design.story,
    look: { form: kind.form, motif: design.motif, metal: finish, stone, cut: design.cut ?? 'round', pave: design.pave, text: design.text },
    colour: gold ? GOLD_COLOURS[finish] : COLOURS[finish],
    metal: gold ? `${karat(design).replace('KT', 'K')} Gold` : 'Silver',
    stone: gold ? (kind.type === 'Chains' ? '' : 'Lab-Grown Diamond') : hasStones(design, kind) ? STONES[stone] : '',
    style: design.style,
    gender: design.gender ?? 'Womens',
    occasions: design.occasions ?? [],
    weight: Math.round(kind.grams * (0.9 + share(`${handle}/weight`) * 0.3) * 100) / 100,
    millimetres: kind.millimetres,
    popularity,
    age,
    badge: badgeOf(handle, { age, popularity, gold }),
    onOffer: discount > (gold ? 0.15 : 0.38),
    deliveryDays: gold
      ? 4 + Math.floor(share(`${handle}/days`) * 4)
      : design.type === 'personalised'
        ? 7
        : 1 + Math.floor(share(`${handle}/days`) ** 2 * 4),
  };
}

export const products: Product[] = DESIGNS.flatMap((design) =>
  design.kinds.flatMap((kind) => design.finishes.map((finish) => build(design, kind, finish))),
);
/**
 * The same map under a read-only type, not a copy.
 */
export const openingStock: ReadonlyMap<string, number> = stock;
