/*
 * Finds products for a typed search and suggests searches while the shopper types. At load, the
 * words of the products go into an index with weights, and a list of phrases is made from the same
 * products. A query has its price limit taken out, split words joined and filler words dropped;
 * then each remaining word is looked up, by synonym and if necessary by similar spelling, and the
 * products are ranked by the weights. Index and queries must go through the same `wordsOf` and
 * `stem`, or their words wouldn't meet.
 */
import { entry } from '../lookup';
import { collections } from './collections';
import { ATTRIBUTES, countValues, filterProducts, priceRange, sortProducts } from './listing';
import { products } from './products';
import type { Product } from './types';

/** Synonyms and common misspellings. */
const SYNONYMS: Record<string, string> = {
  angoothi: 'ring',
  bali: 'hoops',
  balis: 'hoops',
  huggies: 'hoops',
  tops: 'studs',
  jhumki: 'jhumkas',
  jhumka: 'jhumkas',
  payal: 'anklet',
  pajeb: 'anklet',
  kangan: 'bangle',
  chudi: 'bangle',
  kara: 'kada',
  haar: 'necklace',
  choker: 'necklace',
  locket: 'pendant',
  nath: 'nosepin',
  nathni: 'nosepin',
  nosering: 'nosepin',
  nose: 'nosepin',
  evil: 'nazar',
  chandi: 'silver',
  sterling: 'silver',
  925: 'silver',
  sona: 'gold',
  diamond: 'diamond',
  cz: 'zircon',
  moti: 'pearl',
  gents: 'mens',
  men: 'mens',
  man: 'mens',
  boys: 'mens',
  him: 'mens',
  husband: 'mens',
  boyfriend: 'mens',
  women: 'womens',
  ladies: 'womens',
  girls: 'womens',
  her: 'womens',
  wife: 'womens',
  mom: 'mother',
  mummy: 'mother',
  bday: 'birthday',
  valentine: 'romantic',
  love: 'heart',
  customised: 'personalised',
  customized: 'personalised',
  personalized: 'personalised',
  engraving: 'engraved',
  infinite: 'infinity',
  om: 'traditional',
  neckless: 'necklace',
  '14kt': '14k',
  '18kt': '18k',
  golden: 'gold',
  plated: 'gold',
};
/**
 * Callers rely on undefined for a word without a synonym: they go on with `??`.
 */
const synonym = (word: string) => entry(SYNONYMS, word);
/**
 * Left out of the keywords, because a word that matches nothing would still count towards the half
 * of the words that a product must match. "gift" gets special treatment in `findProducts` if
 * nothing else is left.
 */
const SMALL_WORDS = new Set([
  'a',
  'an',
  'and',
  'the',
  'for',
  'of',
  'in',
  'with',
  'to',
  'my',
  'jewellery',
  'jewelry',
  'jewelery',
  'gift',
  'gifts',
  'pin',
  'eye',
  'best',
  'buy',
  'ruvo',
  'size',
]);

/**
 * Only the letters a to z and digits survive, so a text in another script gives no words. The last
 * step removes the empty strings that punctuation leaves at the ends.
 */
const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .replace(/['’]/g, '')
    .split(/[^a-z0-9]+/)
    .filter(Boolean);
/**
 * Cuts a plural s: "rings" becomes "ring", while "glass" and words of three letters stay.
 */
const stem = (word: string) => (word.length > 3 && word.endsWith('s') && !word.endsWith('ss') ? word.slice(0, -1) : word);

/** How many letters must be replaced, swapped, added or removed to turn one word into the other. More than `most` counts as `most + 1`. */
function editDistance(a: string, b: string, most: number): number {
  // The difference in length is the least number of changes, so the table needn't be built.
  if (Math.abs(a.length - b.length) > most) return most + 1;
  // Only the two previous rows of the table are kept. `last` begins as the cost of building each
  // beginning of `b` from nothing.
  let [before, last] = [[] as number[], Array.from({ length: b.length + 1 }, (_, index) => index)];
  for (let i = 1; i <= a.length; i++) {
    const row = [i];
    for (let j = 1; j <= b.length; j++) {
      row[j] = Math.min(row[j - 1] + 1, last[j] + 1, last[j - 1] + (a[i - 1] === b[j - 1] ? 0 : 1));
      // Two neighbouring letters in the wrong order count as one slip, not two: "rign" is 1 away
      // from "ring". This is why the row before the last one is needed.
      if (i > 1 && j > 1 && a[i - 1] === b[j - 2] && a[i - 2] === b[j - 1]) row[j] = Math.min(row[j], before[j - 2] + 1);
    }
    // Later rows can't get below this row's minimum again. A swap does reach back two rows, but it
    // costs 1, as much as the deletion already counted here.
    if (Math.min(...row) > most) return most + 1;
    [before, last] = [last, row];
  }
  return last[b.length];
}

type Weights = Map<Product, number>;
/**
 * Keeps the highest weight instead of adding up, so a word repeated in several texts doesn't push
 * a piece up. It returns the map, which `addToIndex` relies on.
 */
const raise = (weights: Weights, product: Product, weight: number) => weights.set(product, Math.max(weights.get(product) ?? 0, weight));

/** The search index: for each word the pieces that it describes, with a weight. */
const index = new Map<string, Weights>();
function addToIndex(product: Product, text: string, weight: number) {
  for (const word of wordsOf(text)) {
    const key = stem(word);
    index.set(key, raise(index.get(key) ?? new Map(), product, weight));
  }
}
// Weights fall from what a piece is (5) and its title (4) to its details (3) and whom or what it
// suits (2).
for (const product of products) {
  const { look, productType, metal, colour, stone, style, gender, occasions, jewelleryType } = product;
  addToIndex(product, `${productType} ${look.form}`, 5);
  addToIndex(product, product.title, 4);
  // "round" is left out; it is also what a design without a cut gets, so it says little about a
  // piece.
  addToIndex(product, `${look.motif} ${look.cut === 'round' ? '' : look.cut} ${stone} ${colour} ${metal} ${jewelleryType} ${look.text ?? ''}`, 3);
  addToIndex(product, `${style} ${gender} ${occasions.join(' ')} ${occasions.length ? 'gift' : ''}`, 2);
  // Solid gold ranks before pieces that are only gold in colour.
  if (jewelleryType === 'gold') addToIndex(product, 'gold', 6);
  if (colour === 'Golden') addToIndex(product, 'gold', 4);
  // Weight 3 lets pendants appear for "necklace", but below pieces that have the word as their
  // type or form.
  if (productType === 'Pendants' || productType === 'Gold Pendant') addToIndex(product, 'necklace', 3);
  if (look.form === 'kada' || look.form === 'bangle') addToIndex(product, 'bangle', 3);
}

/** The pieces for a typed word. If it isn't in the index, words count that begin with it or are spelt similarly. */
function meanings(typed: string): Weights {
  // The typed form is tried before its singular. "jhumkis" has no entry, but "jhumki" leads to
  // "jhumkas", which is then stemmed to "jhumka" like the index's keys.
  const word = stem(synonym(typed) ?? synonym(stem(typed)) ?? typed);
  const found: Weights = new Map();
  // Looks up the typed word as well as its synonym, so "love" finds hearts and also pieces that
  // have "love" in their own texts.
  for (const same of new Set([word, stem(typed)])) {
    for (const [product, weight] of index.get(same) ?? index.get(same.replace(/s+$/, '')) ?? []) raise(found, product, weight);
  }
  if (found.size) return found;
  // Words of up to 3 letters allow no slip, those of 4 to 6 one, and longer ones two.
  const slips = word.length < 4 ? 0 : word.length < 7 ? 1 : 2;
  let nearest = slips;
  const candidates = [...index.keys(), ...Object.keys(SYNONYMS)].flatMap((known) => {
    if (word.length > 1 && known.startsWith(word)) return [{ known, distance: 0 }];
    // A wrong first letter is accepted only as the single slip of a long word: it counts 1.5,
    // which exceeds the limit of 1 for shorter ones. Without slips the result is 1, above the
    // limit of 0, so short words match only as beginnings.
    const distance = slips && known[0] === word[0] ? editDistance(word, known, slips) : slips && editDistance(word, known, 1) === 1 ? 1.5 : slips + 1;
    return distance <= slips ? [{ known, distance }] : [];
  });
  for (const { distance } of candidates) nearest = Math.min(nearest, distance);
  for (const { known, distance } of candidates) {
    if (distance > nearest) continue;
    // Only the nearest candidates get here, and their weights are reduced: 5 becomes 3.3 for a
    // beginning and 2 for one slip. A known synonym is first translated into the word that the
    // index holds.
    for (const [product, weight] of index.get(stem(synonym(known) ?? known)) ?? []) raise(found, product, weight / (1.5 + distance));
  }
  return found;
}

/** Reads a price limit from a search like "rings under 1500". */
function readPrice(query: string): { words: string; filter: Record<string, number> } {
  const filter: Record<string, number> = {};
  const words = query
    .replace(/,(?=\d{3})/g, '')
    .replace(/(under|below|upto|up to|within|above|over|less than|more than)\s*(?:rs\.?|₹|inr)?\s*(\d{3,6})/gi, (_, side: string, amount: string) => {
      // "above", "over" and "more than" set the lower limit, the other words the upper one.
      filter[/above|over|more/i.test(side) ? 'min_price' : 'max_price'] = Number(amount);
      // The phrase is removed, or its words and amount would be searched for as keywords.
      return ' ';
    });
  return { words, filter };
}

/** Joins words that the catalogue writes as one, such as "ear ring". */
const joined = (words: string[]): string[] =>
  words.flatMap((word, position) => {
    const isKnown = (text: string) => index.has(stem(text)) || synonym(stem(text)) !== undefined;
    const [before, after] = [words[position - 1], words[position + 1]];
    // The word before has already taken this one in: for "ear ring" the first word yields
    // "earring" and the second nothing.
    if (before && isKnown(before + word)) return [];
    return after && isKnown(word + after) ? [word + after] : [word];
  });

/** The pieces that match a search, best first. If no piece matches all words, those that match the most are found. */
function findProducts(query: string): Product[] {
  const { words, filter } = readPrice(query);
  const typed = joined(wordsOf(words));
  const keywords = typed.filter((word) => !SMALL_WORDS.has(word));
  // For a search such as "gift for my", "gift" becomes the keyword, as pieces with an occasion are
  // indexed under it.
  const wanted = keywords.length ? keywords : typed.filter((word) => stem(word) === 'gift');
  // Filler words or a price alone, such as "under 1000", list the whole catalogue within the
  // limit. An empty query finds nothing.
  if (!wanted.length) return typed.length || Object.keys(filter).length ? filterProducts(products, filter) : [];
  const isNamed = ({ title }: Product) => wordsOf(title).join(' ') === wordsOf(query).join(' ');
  const scores = new Map<Product, { hits: number; score: number }>();
  for (const word of wanted) {
    for (const [product, weight] of meanings(word)) {
      // The piece whose whole title was typed starts at 100. Others start with their popularity, a
      // fraction that decides between equal weights.
      const so = scores.get(product) ?? { hits: 0, score: isNamed(product) ? 100 : product.popularity };
      scores.set(product, { hits: so.hits + 1, score: so.score + weight });
    }
  }
  // The 0 is for a search without matches, as `Math.max` of nothing is -Infinity.
  const most = Math.max(0, ...[...scores.values()].map(({ hits }) => hits));
  // Only pieces with the highest number of hits remain, and only if that is at least half of the
  // words: one of three isn't enough, two of four are.
  const found = [...scores].filter(([, { hits }]) => hits === most && hits >= wanted.length / 2);
  return filterProducts(
    found.sort(([, a], [, b]) => b.score - a.score).map(([product]) => product),
    filter,
  );
}

/** Reads `attributes.metal: ANY("Silver","14K Gold") AND price: IN(500,999)`. A backslash escapes a quote. */
function readFilterText(text: string): Record<string, unknown> {
  const filter: Record<string, unknown> = {};
  // Collects each `name: ANY(...)` under its name without the "attributes." prefix. Quoted values
  // may contain escaped quotes, so a bracket or comma inside them doesn't end the list.
  for (const [, name, values] of text.matchAll(/(?:attributes\.)?(\w+)\s*:\s*ANY\(((?:\s*,?\s*"(?:\\.|[^"\\])*")*)\)/g)) {
    filter[name] = Array.from(values.matchAll(/"((?:\\.|[^"\\])*)"/g), ([, value]) => value.replace(/\\(.)/g, '$1'));
  }
  const range = text.match(/price\s*:\s*IN\(\s*([\d.]+)\s*,\s*([\d.]+)\s*\)/);
  if (range) [filter.min_price, filter.max_price] = [Number(range[1]), Number(range[2])];
  // Read after the range, so a limit written with >= or <= replaces the one from IN. Text in no
  // known form is ignored.
  const [least, most] = [text.match(/price\s*>=\s*([\d.]+)/), text.match(/price\s*<=\s*([\d.]+)/)];
  if (least) filter.min_price = Number(least[1]);
  if (most) filter.max_price = Number(most[1]);
  return filter;
}

export function search(query: string, { filter = '', order = '' }: { filter?: string; order?: string } = {}) {
  const all = findProducts(query);
  const found = sortProducts(filterProducts(all, readFilterText(filter)), order);
  // The price range and the facets are taken from the matches before filtering, so the choices
  // don't disappear once the shopper picks one.
  const [minValue, maxValue] = priceRange(all);
  const facets = [
    ...Object.entries(ATTRIBUTES).map(([key, read]) => ({ key: `attributes.${key}`, values: countValues(all, read) as object[] })),
    { key: 'price', values: [{ minValue, maxValue }] },
  ].filter(({ key, values }) => key === 'price' || values.length > 1);
  return { found, facets };
}

/** The usual words for some of the forms. */
const FORMS: Partial<Record<string, string>> = {
  studs: 'stud earrings',
  drops: 'drop earrings',
  hoops: 'hoop earrings',
  jhumkas: 'jhumkas',
  nosepin: 'nose pins',
  bangle: 'bangles',
  kada: 'kada for men',
  name: 'name necklace',
  engraved: 'engraved necklace',
};

/** Suggested searches, all with results: kinds of jewellery with a finish, a stone or a motif. */
const PHRASES = [
  ...new Set(
    products.flatMap(({ title, productType, colour, design, metal, jewelleryType, look, gender }) => {
      // Gold pendants share the plain name; a separate phrase below adds their metal.
      const kind = (productType === 'Gold Pendant' ? 'Pendants' : productType).toLowerCase();
      // Motifs missing from this table give undefined, and their phrase is dropped by the filter
      // at the end.
      const motif = {
        eye: 'evil eye',
        heart: 'heart',
        butterfly: 'butterfly',
        infinity: 'infinity',
        star: 'star',
        moon: 'moon',
        flower: 'flower',
        solitaire: 'solitaire',
        lotus: 'lotus',
      }[look.motif as string];
      // Conditions that don't hold leave false, undefined or an empty string, which the filter
      // removes. The set around it merges equal phrases of different products.
      return [
        kind,
        `${colour.toLowerCase()} ${kind}`,
        motif && `${motif} ${kind}`,
        jewelleryType === 'gold' && `${metal.toLowerCase()} ${kind}`,
        gender === 'Mens' && `${kind} for men`,
        design.split('/')[0].toLowerCase(),
        FORMS[look.form],
        FORMS[look.form] && `${colour.toLowerCase()} ${FORMS[look.form]}`,
        look.stone === 'pearl' && `pearl ${kind}`,
        title.includes('Lab Diamond') && `lab diamond ${kind}`,
      ].filter((text): text is string => Boolean(text));
    }),
  ),
];

/** Suggestions while the shopper types. */
export function suggest(typed: string) {
  const words = wordsOf(typed);
  if (!words.length) return { queries: [], collections: [] };
  const near = (word: string, text: string) => {
    const slips = word.length < 4 ? 0 : word.length < 7 ? 1 : 2;
    const isMeant = (beginning: string) => beginning[0] === word[0] && editDistance(word, beginning, slips) <= slips;
    // The typed word may be unfinished, so it is compared with beginnings of the same length and
    // one letter longer. "neckal" is one swap from "neckla", and "neclac" lacks one letter of
    // "necklac".
    return wordsOf(text).some((other) => other.startsWith(word) || isMeant(other.slice(0, word.length)) || isMeant(other.slice(0, word.length + 1)));
  };
  const keywords = words.filter((word) => !SMALL_WORDS.has(word));
  // Each keyword must fit, itself or through its synonym. If there are only filler words, they are
  // used after all.
  const fits = (text: string) => (keywords.length ? keywords : words).every((word) => near(word, text) || near(synonym(word) ?? word, text));
  const first = words.join(' ');
  // Phrases that begin with the typed text come first, then those with a later word that does,
  // then the rest; within a group the shorter one wins. For "ring", "rings" gets 5 and "silver
  // rings" 112. The groups stay apart as long as phrases are shorter than 100 characters.
  const rank = (text: string) => (text.startsWith(first) ? 0 : text.includes(` ${first}`) ? 1 : 2) * 100 + text.length;
  // Filtering copies the list, so the sort leaves `PHRASES` as it is. Collections without products
  // aren't suggested.
  return {
    queries: PHRASES.filter(fits)
      .sort((a, b) => rank(a) - rank(b))
      .slice(0, 8)
      .map((text) => ({ text })),
    collections: collections
      .filter(({ name, products }) => products.length && fits(name))
      .slice(0, 4)
      .map(({ name, handle }) => ({ title: name, handle })),
  };
}
