/*
 * Turns a catalogue product into the texts and figures of its product page, some as HTML strings
 * and some as plain objects. The day's gold rate feeds `priceParts`, whose amounts `priceRows`
 * labels and `priceBreakup` lays out in cells; `productInfo` gathers these with the specifications
 * and made-to-order defaults. Whether `jewelleryType` is `gold` decides most of the wording and
 * which fields are filled. Nothing here stores a result: the rate is worked out anew from the
 * clock, so the split of an unchanged price can differ from one day to the next.
 */
import type { PriceBreakupCell } from '../../src/api/productPage';
import { rupees } from '../wording';
import { sizeInWords } from './pictures/scenes';
import { products } from './products';
import { seed } from './seeded';
import type { Look } from './studio';
import type { Product } from './types';
import { stockOf } from './index';

/** The price of a gram of 24 karat gold today, in rupees. It moves a little every day. */
export function goldPrice(day = new Date()): number {
  // Only the UTC date goes into the key, so the hour has no influence. In India the date turns at
  // 5:30 in the morning.
  const key = day.toISOString().slice(0, 10);
  // A remainder of 0 gives 9480 and one of 239 gives 9719.
  return 9600 + (seed(key) % 240) - 120;
}

/** Whether today's gold price is the lowest of the last `days` days. */
export function goldIsLowest(days: number, today = new Date()): boolean {
  // Today counts as one of the `days`: 7 compares with the six days before it. Steps of 24 hours
  // fit because the price goes by UTC dates, which know no summer time.
  const earlier = Array.from({ length: days - 1 }, (_, index) => goldPrice(new Date(today.getTime() - (index + 1) * 86_400_000)));
  // A tie still counts as lowest. With `days` at 1 the list is empty, `Math.min()` gives Infinity
  // and the answer is true.
  return goldPrice(today) <= Math.min(...earlier);
}

/**
 * The share of pure gold in the metal. Whatever isn't 18K gets the 14K share, silver too, so the
 * result means something for gold pieces only.
 */
const purity = ({ metal }: Product) => (metal === '18K Gold' ? 0.75 : 0.585);

/** Reads like the words below its size picture. */
const sizeOf = ({ look, millimetres }: Product) => {
  // The measure in millimetres steps in only when there are no words, that is null or undefined.
  // The text must not be empty, as its first letter is read next.
  const text = sizeInWords(look, millimetres) ?? `${millimetres} mm across`;
  return text[0].toUpperCase() + text.slice(1);
};
const cutOf = ({ look: { cut } }: Product) => cut[0].toUpperCase() + cut.slice(1);

/** Splits the price of a gold piece into parts. What metal, chain, making charges and tax leave is for the diamonds. Without diamonds it belongs to the making charges. */
export function priceParts(product: Product, price: number) {
  // The price includes 3% tax, so the tax is 3/103 of it: 51,500 holds 1,500.
  const tax = Math.round((price * 3) / 103);
  // A gold pendant's first variant sets the price of the piece itself, and whatever a dearer
  // variant costs beyond that goes to the chain. For other pieces `bare` is the whole price and
  // the chain comes to 0.
  const bare = product.productType === 'Gold Pendant' ? Math.min(price, product.variants[0].price) : price;
  const net = bare - Math.round((bare * 3) / 103);
  // The cap leaves room for the other parts when gold is dear or the piece is cheap. With a stone,
  // metal takes at most 70% of `net` and making charges about 16.5%, so something remains for the
  // diamonds. Example: 2 g of 18K at 9,600 make 14,400, well below the cap of 28,000 for a `net`
  // of 40,000.
  const metal = Math.min(Math.round(product.weight * purity(product) * goldPrice()), Math.round(net * (product.stone ? 0.7 : 0.88)));
  const makingCharges = product.stone ? Math.round(bare * 0.16) : net - metal;
  // Diamonds and chain are remainders, not roundings of their own, so the five parts add up to
  // `price` exactly. A pendant at 51,500 whose first variant costs 41,200 has tax 1,500, `net`
  // 40,000 and chain 10,000. With metal at 14,400 and making charges at 6,592, the diamonds get
  // 19,008.
  return { metal, makingCharges, diamondPrice: net - metal - makingCharges, chain: price - tax - net, tax };
}

/**
 * Drops false and empty points, so callers can pass a missing stone as it is.
 */
const bullets = (points: (string | false)[]) =>
  `<ul>${points
    .filter(Boolean)
    .map((point) => `<li>${point}</li>`)
    .join('')}</ul>`;
const heading = (text: string) => `<p><b>${text}</b></p>`;

/**
 * Used for silver pieces only; gold ones name their metal instead. The `Record` type makes the
 * compiler ask for an entry when a metal is added.
 */
const FINISHES: Record<Look['metal'], string> = {
  silver: 'rhodium plated',
  gold: 'gold plated',
  rose: 'rose gold plated',
  oxidised: 'oxidised by hand',
};

const STYLING: Record<Look['form'], string> = {
  ring: 'Wear it alone where it can be seen, or stack it between two thin bands.',
  band: 'Wear it alone, or next to a ring with a stone.',
  signet: 'Give it a hand of its own. It needs no other ring beside it.',
  studs: 'Right for the office, and for whatever comes after it.',
  drops: 'Tuck your hair behind one ear and leave the neck bare.',
  hoops: 'They go with a white shirt as well as with a lehenga.',
  jhumkas: 'Put your hair up, so that they have room to swing.',
  nosepin: 'Wear it alone, or with small studs in the same colour.',
  pendant: 'It sits best on an open collar. Layer it with a shorter chain for the evening.',
  station: 'It sits best on an open collar, alone or above a longer pendant.',
  name: 'Wear it over a plain top, where it can be read.',
  engraved: 'Wear it over your shirt to be asked about it, or under it to keep it to yourself.',
  mangalsutra: 'Wear it with silk, and with a plain shirt on all the days between.',
  chain: 'Wear it by itself, or hang a pendant from the longer strand.',
  curb: 'Wear it over a T-shirt, or inside an open collar.',
  bracelet: 'Wear it next to your watch, or alone below a rolled-up sleeve.',
  tennis: 'Let it have a bare wrist to itself.',
  bangle: 'Wear it alone, or among glass bangles in the colour of your sari.',
  kada: 'It goes with a kurta as well as with a T-shirt.',
  links: 'Wear it opposite your watch, so that neither scratches the other.',
  anklet: 'One with rolled-up jeans, two under a sari.',
  box: 'Fill it, close it and give it away.',
};

export function description(product: Product): string {
  const { story, metal, stone, weight, jewelleryType, look } = product;
  const isGold = jewelleryType === 'gold';
  return [
    `<p>${story}</p>`,
    heading('The design'),
    bullets([
      isGold ? `${metal.replace('K', 'KT')}, hallmarked` : `925 silver, ${FINISHES[look.metal]}`,
      stone === 'Lab-Grown Diamond' ? 'Lab-grown diamonds, VS-GH, certified' : stone,
      sizeOf(product),
      `About ${weight} g`,
    ]),
    heading('How to wear it'),
    `<p>${STYLING[look.form]}</p>`,
    heading('In the box'),
    bullets(['The piece in a soft pouch, inside a RUVO gift box', 'Its certificate of authenticity', 'A polishing cloth']),
    heading('Keeping it bright'),
    '<p>Keep it dry, put it on last and take it off first. Store it in its pouch, away from perfume, and wipe it with a soft cloth.</p>',
  ].join('');
}

/**
 * `origin` must come without a slash at its end, since the path brings its own. Gold has separate
 * terms, so `returns` and `leaves` matter only to the other pieces, where personalised ones differ
 * in both.
 */
export function shippingDetails({ jewelleryType }: Product, origin: string): string {
  const more = `<p>More in our <a href="${origin}/pages/shipping-and-handling">shipping policy</a>.</p>`;
  const returns = jewelleryType === 'personalised' ? 'Made for you after you order, so it can’t be returned' : '30-day returns and exchanges';
  const leaves = jewelleryType === 'personalised' ? 'It leaves our workshop within a week' : 'Order by 5 pm and it leaves the same day';
  if (jewelleryType !== 'gold')
    return bullets(['Free delivery all over India from ₹450', returns, '6 months of warranty and free re-plating', leaves]) + more;
  return [
    bullets(['Free, insured delivery all over India', '15-day returns and exchanges', 'Lifetime exchange and buy-back']),
    heading('On its way'),
    '<p>Gold travels in a sealed, unmarked parcel and is handed only to you. Please don’t accept one whose seal is broken.</p>',
    heading('Made to order'),
    '<p>Another size, metal or colour takes our workshop about four weeks. We write to you when it leaves.</p>',
    heading('Sending it back'),
    '<p>Keep the certificate and the box. We pick the piece up at your door, and refund you once it is checked.</p>',
    more,
  ].join('');
}

/** The app shows those of gold pieces as chips under a title, the others as tables. */
function specifications(product: Product) {
  const { metal, colour, stone, weight, jewelleryType } = product;
  if (jewelleryType === 'gold')
    return [
      { title: 'Metal', values: [metal.replace('K', 'KT'), colour, `${weight} g`] },
      ...(stone ? [{ title: 'Diamonds', values: ['Lab-grown', 'VS-GH', `${cutOf(product)} cut`] }] : []),
      { title: 'Size', values: [sizeOf(product)] },
    ];
  // The values stand in the order of the headers, so change both together. A piece without a stone
  // gets no second table.
  return [
    { title: 'Metal', headers: ['Finish', 'Purity', 'Weight'], data: [{ values: [colour, '925', `${weight} g`], isBold: false }] },
    ...(stone ? [{ title: 'Stones', headers: ['Stone', 'Shape'], data: [{ values: [stone, cutOf(product)], isBold: false }] }] : []),
  ];
}

/** The name, measure and value of each part of the price. The values add up to it. */
function priceRows(product: Product, price: number): string[][] {
  const { metal, makingCharges, tax, diamondPrice, chain } = priceParts(product, price);
  const parts: [string, string, number][] = [
    [product.metal.replace('K', 'KT'), `${product.weight} g`, metal],
    ['Lab-grown diamonds', 'VS-GH', diamondPrice],
    ['Chain', '18 in', chain],
    ['Making charges <i>Casting, setting and polishing by hand in our workshop</i>', '', makingCharges],
    ['GST', '3%', tax],
  ];
  // Leaves out parts that come to 0, such as the chain of a ring or the diamonds of a plain band.
  // The sum stays the same without them.
  return parts.filter(([, , value]) => value > 0).map(([name, measure, value]) => [name, measure, rupees(value)]);
}

function priceBreakup(product: Product, price: number) {
  // Puts the same flags on each cell of a row. `header` builds on it.
  const row = (texts: string[], flags: PriceBreakupCell = {}) => texts.map((text) => ({ text, ...flags }));
  const header = (texts: string[]) => row(texts, { isHeader: true, isBold: true, isPdp: true });
  const rule = [{ isSeparator: true, isModal: true }];
  return {
    price_breakup: [
      header(['Component', 'Measure', 'Value']),
      rule,
      ...priceRows(product, price).map((texts) => row(texts, { isPdp: true })),
      row([`Today’s price of 24KT gold: ${rupees(goldPrice())} a gram`], { isSubtitle: true }),
      rule,
    ],
    diamond_details: product.stone ? [header(['Type', 'Quality', 'Cut']), rule, row(['Lab-grown, certified', 'VS-GH', cutOf(product)])] : [],
    total: ['<b> Total </b>', `<b> ${rupees(price)} </b>`],
  };
}

/** A piece’s design in all finishes, each of which is a product of its own. */
const otherFinishes = (product: Product) => products.filter(({ design }) => design === product.design);

const DIAMOND_QUESTIONS = [
  {
    title: 'Are lab-grown diamonds real diamonds?',
    description: 'Yes. They have the same crystal, hardness and fire as mined ones. Only their birthplace differs.',
  },
  {
    title: 'Do they come with a certificate?',
    description: 'Every piece comes with a certificate that names the cut, colour, clarity and weight of its diamonds.',
  },
  { title: 'Can I exchange them later?', description: 'Yes, for their full current value at any RUVO store.' },
];

/** The made-to-order options of a gold piece. The defaults describe the piece as it is in stock. */
export function madeToOrder(product: Product) {
  // The empty list also gives `defaultsOf` an empty object for these pieces.
  if (product.jewelleryType !== 'gold') return [];
  const option = (value: string, is_default: boolean) => ({ value, label: value, is_default });
  // An option is the default when it equals `own` to the letter, so `own` must be spelled like one
  // of the `values`. That is why '18K Gold' is turned into '18KT' below.
  const group = (type: string, title: string, values: string[], own: string) => ({
    type,
    title,
    options: values.map((value) => option(value, value === own)),
  });
  return [
    ...(product.productType === 'Rings'
      ? [
          group(
            'size',
            'Select Ring Size',
            product.variants.map(({ title }) => title),
            product.variants[0].title,
          ),
        ]
      : []),
    group('metal', 'Choice of Metal', ['14KT', '18KT'], product.metal === '18K Gold' ? '18KT' : '14KT'),
    group('color', 'Choice of Colour', ['Yellow Gold', 'Rose Gold', 'White Gold'], product.colour),
  ];
}

/**
 * Maps each group's title to its default value, such as 'Choice of Metal' to '18KT'. If no option
 * matches the piece, say for a colour outside the list, the first one is taken.
 */
const defaultsOf = (product: Product) =>
  Object.fromEntries(
    madeToOrder(product).map(({ title, options }) => [title, options.find(({ is_default }) => is_default)?.value ?? options[0].value]),
  );

/** The surcharge for another metal than that of the piece in stock. Other colours and sizes cost nothing extra. */
export function madeToOrderExtra(product: Product, metal: unknown): { additional_price: number; additional_compare_at_price: number } {
  // Any other value, also a missing one, counts as the piece's own metal and so costs nothing
  // extra.
  const chosen = metal === '18KT' ? 0.75 : metal === '14KT' ? 0.585 : purity(product);
  // Rounds to whole hundreds. A 14K piece of 5 g in 18KT at a rate of 9,600 gives 5 × 0.165 ×
  // 9,600 × 1.2 = 9,504, so 9,500. From 18K to 14KT the difference is negative and lowers the
  // price.
  const extra = Math.round((product.weight * (chosen - purity(product)) * goldPrice() * 1.2) / 100) * 100;
  return { additional_price: extra, additional_compare_at_price: extra };
}

/** The facts about a piece on its product page. */
export function productInfo(product: Product, price: number, origin: string) {
  const gold = product.jewelleryType === 'gold';
  // A price of 0 falls back to that of the first variant. Everything about the price below uses
  // `cost`, so that rows and total agree.
  const cost = price || product.variants[0].price;
  const { makingCharges, diamondPrice } = priceParts(product, cost);
  // The cube keeps middling pieces far below the favourites: a popularity of 1 gives 420, one of
  // 0.5 only 53. The weekly figure shows from 10 upwards, and only while the first variant is in
  // stock.
  const sold = Math.round(product.popularity ** 3 * 420);
  // The piece itself is among them, which is why the swatch needs more than one.
  const finishes = otherFinishes(product);
  // Fields that don't apply are still present, as an empty text, list or object, or as zeros.
  return {
    info_title: gold ? `Made with ${product.metal.replace('K', 'KT')}` : 'Made with 925 Silver',
    chain_text: product.title.endsWith('with Chain') ? 'Comes with an adjustable chain of 16 to 18 inches' : '',
    photo_booth_active: product.design.startsWith('Keepsake Photo/'),
    swatch:
      finishes.length > 1
        ? finishes.map(({ id, colour, handle }) => ({ id, color: colour, url: `${origin}/pictures/pieces/${handle}/front.webp` }))
        : [],
    mto_customization: gold ? defaultsOf(product) : {},
    new_ui_specifications: specifications(product),
    price_breakup_new: gold ? priceBreakup(product, cost) : {},
    price_breakup: gold ? [...priceRows(product, cost), ['<b>Total</b>', '', `<b>${rupees(cost)}</b>`]] : [],
    price_variables: gold ? { makingCharges, diamondPrice } : { makingCharges: 0, diamondPrice: 0 },
    lgd_faq_questions: product.stone === 'Lab-Grown Diamond' ? DIAMOND_QUESTIONS : [],
    orders_in_week: sold >= 10 && stockOf(product.variants[0].id) ? sold : 0,
    orders_in_month: sold * 4,
    product_page_order: [],
  };
}
