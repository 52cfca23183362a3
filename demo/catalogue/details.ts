import { rupees } from '../wording';
import { stockOf } from './index';
import { products } from './products';
import { seed } from './seeded';
import type { Product } from './types';

const KEPT_WITH_CARE =
  '<p>Keep it dry, put it on last and take it off first. Store it in its pouch, away from perfume, and wipe it with a soft cloth.</p>';

/** The price of a gram of 24 karat gold today, in rupees. It moves a little every day. */
export function goldPrice(day = new Date()): number {
  const key = day.toISOString().slice(0, 10);
  return 9600 + (seed(key) % 240) - 120;
}

/** Whether today's gold price is the lowest of so many days. */
export function goldIsLowest(days: number, today = new Date()): boolean {
  const earlier = Array.from({ length: days - 1 }, (_, index) => goldPrice(new Date(today.getTime() - (index + 1) * 86_400_000)));
  return goldPrice(today) <= Math.min(...earlier);
}

const purity = ({ metal }: Product) => (metal === '18K Gold' ? 0.75 : 0.585);
const stoneCount = ({ look }: Product) => (look.pave ? 18 : 1) * (look.form === 'studs' || look.form === 'hoops' ? 2 : 1);

/** How a gold price is made up; the diamonds are what the metal, the making and the tax leave. */
export function priceParts(product: Product, price: number) {
  const metal = Math.round(product.weight * purity(product) * goldPrice());
  const makingCharges = Math.round(price * 0.16);
  const tax = Math.round((price * 3) / 103);
  return {
    metal: Math.min(metal, price - makingCharges - tax),
    makingCharges,
    tax,
    diamondPrice: Math.max(0, price - metal - makingCharges - tax),
  };
}


export function description(product: Product): string {
  const { story, metal, colour, stone, weight, millimetres, jewelleryType, look } = product;
  const facts = [
    jewelleryType === 'gold'
      ? `${metal.replace('K', 'KT')}, hallmarked`
      : `925 silver${look.metal === 'silver' ? ', rhodium plated' : look.metal === 'oxidised' ? ', oxidised by hand' : `, ${colour.toLowerCase()} plated`}`,
    stone && (stone === 'Lab-Grown Diamond' ? 'Lab-grown diamonds, VS-GH, certified' : stone),
    `${millimetres} mm across`,
    `About ${weight} g`,
  ].filter(Boolean);
  return `<p>${story}</p><ul>${facts.map((fact) => `<li>${fact}</li>`).join('')}</ul>${KEPT_WITH_CARE}`;
}

export const shippingDetails = ({ jewelleryType }: Product) =>
  '<ul><li>Free delivery all over India on orders of ₹450 and more</li>' +
  (jewelleryType === 'personalised'
    ? '<li>Made for you after you order, so it can’t be returned</li>'
    : `<li>${jewelleryType === 'gold' ? '15' : '30'}-day returns and exchanges</li>`) +
  `<li>${jewelleryType === 'gold' ? 'Lifetime exchange and buy-back' : '6 months of free re-plating'}</li></ul>`;

/** Gold pieces show titled chips; the others a table for each section. */
function specifications(product: Product) {
  const { metal, colour, stone, weight, millimetres, jewelleryType } = product;
  if (jewelleryType === 'gold')
    return [
      { title: 'Metal', values: [metal.replace('K', 'KT'), colour, `${weight} g`] },
      ...(stone ? [{ title: 'Diamonds', values: ['Lab-grown', 'VS-GH', `${stoneCount(product)} pcs`] }] : []),
      { title: 'Size', values: [`${millimetres} mm`] },
    ];
  return [
    { title: 'Metal', headers: ['Finish', 'Purity', 'Weight'], data: [{ values: [colour, '925', `${weight} g`], isBold: false }] },
    ...(stone ? [{ title: 'Stones', headers: ['Stone', 'Number'], data: [{ values: [stone, stoneCount(product)], isBold: false }] }] : []),
  ];
}

function priceBreakup(product: Product, price: number) {
  const { metal, makingCharges, tax, diamondPrice } = priceParts(product, price);
  const row = (isPdp: boolean, ...texts: string[]) => texts.map((text) => ({ text, isPdp }));
  return {
    price_breakup: [
      [
        { text: 'Component', isHeader: true, isPdp: true },
        { text: 'Weight', isHeader: true },
        { text: 'Value', isHeader: true },
      ],
      row(true, product.metal.replace('K', 'KT'), `${product.weight} g`, rupees(metal)),
      ...(diamondPrice ? [row(true, 'Lab-grown diamonds', `${stoneCount(product)} pcs`, rupees(diamondPrice))] : []),
      row(true, 'Making charges', '', rupees(makingCharges)),
      row(false, 'GST (3%)', '', rupees(tax)),
    ],
    diamond_details: diamondPrice ? [row(false, 'Quality', 'VS-GH'), row(false, 'Number', String(stoneCount(product)))] : [],
    total: ['<b> Total </b>', `<b> ${rupees(price)} </b>`],
  };
}

/** The same design in other finishes, each a product of its own. */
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

/** What a gold piece can be made in on request. The first size, metal and colour are those of the piece in the shop. */
export function madeToOrder(product: Product) {
  if (product.jewelleryType !== 'gold') return [];
  const option = (value: string, is_default: boolean) => ({ value, label: value, is_default });
  const group = (type: string, title: string, values: string[], own: string) => ({
    type,
    title,
    options: values.map((value) => option(value, value === own)),
  });
  return [
    ...(product.productType === 'Rings'
      ? [group('size', 'Select Ring Size', ['8', '10', '12', '14', '16', '18', '20'], product.variants[0].title)]
      : []),
    group('metal', 'Choice of Metal', ['14KT', '18KT'], product.metal === '18K Gold' ? '18KT' : '14KT'),
    group('color', 'Choice of Colour', ['Yellow Gold', 'Rose Gold', 'White Gold'], product.colour),
  ];
}

const defaultsOf = (product: Product) =>
  Object.fromEntries(
    madeToOrder(product).map(({ title, options }) => [title, options.find(({ is_default }) => is_default)?.value ?? options[0].value]),
  );

/** What another choice of metal costs over the piece in the shop; colours and sizes cost the same. */
export function madeToOrderExtra(product: Product, metal: unknown): { additional_price: number; additional_compare_at_price: number } {
  const chosen = metal === '18KT' ? 0.75 : metal === '14KT' ? 0.585 : purity(product);
  const extra = Math.round((product.weight * (chosen - purity(product)) * goldPrice() * 1.2) / 100) * 100;
  return { additional_price: extra, additional_compare_at_price: extra };
}

/** Everything that a product page shows beside the piece itself. */
export function productInfo(product: Product, price: number, origin: string) {
  const gold = product.jewelleryType === 'gold';
  const cost = price || product.variants[0].price;
  const { makingCharges, diamondPrice } = priceParts(product, cost);
  const sold = Math.round(product.popularity ** 3 * 420);
  const finishes = otherFinishes(product);
  return {
    info_title: gold ? `Made with ${product.metal.replace('K', 'KT')}` : 'Made with 925 Silver',
    offer_text_new: [],
    limited_offer_texts: [],
    text_strip: null,
    photo_booth_active: false,
    frequently_bought: [],
    frequently_bought_gold: [],
    swatch:
      finishes.length > 1
        ? finishes.map(({ id, colour, handle }) => ({ id, color: colour, url: `${origin}/pictures/pieces/${handle}/front.webp` }))
        : [],
    show_promo_offer: false,
    mto_customization: gold ? defaultsOf(product) : {},
    new_images: [],
    new_ui_specifications: specifications(product),
    price_breakup_new: gold ? priceBreakup(product, cost) : {},
    price_breakup: [],
    price_variables: gold ? { makingCharges, diamondPrice } : { makingCharges: 0, diamondPrice: 0 },
    lgd_faq_questions: product.stone === 'Lab-Grown Diamond' ? DIAMOND_QUESTIONS : [],
    orders_in_week: sold >= 10 && stockOf(product.variants[0].id) ? sold : 0,
    orders_in_month: sold * 4,
    sale_end_date: 0,
    product_page_order: [],
  };
}

const FINISHES: Record<string, { selectionColor: string; textColor: string; background: string }> = {
  Silver: { selectionColor: '#C0C0C0', textColor: '#767676', background: 'engravedSilver.png' },
  Golden: { selectionColor: '#E3B55B', textColor: '#8A5A14', background: 'engravedGold.png' },
  'Rose Gold': { selectionColor: '#E0A692', textColor: '#91503F', background: 'engravedRoseGold.png' },
};

/** What a shopper may have written on a personalised piece, and in which finishes it is made. */
export function engraving(product: Product, variantId: string, origin: string) {
  const finishes = otherFinishes(product);
  return {
    id: product.id,
    variant_id: variantId,
    price: product.variants[0].price,
    ids: finishes.map(({ id, variants, handle }) => ({
      product_id: id,
      variant_id: variants[0].id,
      image_url: `${origin}/pictures/pieces/${handle}/front.webp`,
    })),
    colors: finishes.map(({ colour }) => ({ ...(FINISHES[colour] ?? FINISHES.Silver), title: colour })),
    setType: product.look.form === 'engraved' ? 'engraved' : 'name',
    font: 'Default',
    fontScript: 'english',
    numText: 1,
    minChars: 2,
    maxChars: 10,
    maxCharsText1: 10,
    allowFirstLetterCapText1: true,
    allowSpaceText1: false,
    maxCap: 1,
    priceDynamic: false,
    pricePerChar: 0,
    maxFreeChar: 10,
  };
}
