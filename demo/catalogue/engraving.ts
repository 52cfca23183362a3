import type { EngravingConfig } from '../../src/api/personalisation';
import { products } from './products';
import type { Product } from './types';

type Rules = Partial<EngravingConfig>;

/** The font files for engraved names, by the font names that the app knows. */
export const FONT_FILES: Record<string, string> = {
  Vivaldi: 'GreatVibes.ttf',
  Cookie: 'Cookie.ttf',
  'Norican-Regular': 'Norican.ttf',
  Streetwear: 'Yellowtail.ttf',
  MuktaBold: 'Mukta-Bold.ttf',
};

const ONE_NAME: Rules = {
  setType: 'personalised',
  font: 'Vivaldi',
  numText: 1,
  minChars: 2,
  maxCharsText1: 10,
  fontSizeText1: 12,
  allowFirstLetterCapText1: true,
};
const SEVERAL: Rules = {
  maxCharsText2: 10,
  maxCharsText3: 10,
  maxCharsText4: 10,
  fontSizeText1: 9,
  fontSizeText2: 9,
  fontSizeText3: 9,
  fontSizeText4: 9,
  allowFirstLetterCapText1: false,
  firstCharCaps: true,
};
const PLATE: Rules = { setType: 'engraved', maxCharsText1: 14, allowSpaceText1: true, allowNumbersText1: true, allowFirstLetterCapText1: false };

/** What differs from `ONE_NAME`, by design. */
const RULES: Record<string, Rules> = {
  'Meera Signature': { priceDynamic: true, maxFreeChar: 5, pricePerChar: 100, maxCharsText1: 12 },
  Always: PLATE,
  Maa: { ...PLATE, maxCharsText1: 8 },
  Couple: { ...SEVERAL, numText: 2, font: 'Streetwear', minCharsText2: 2, priceDynamic: true, maxFreeChar: 6, pricePerChar: 100 },
  'Our Year': { ...SEVERAL, numText: 3, font: 'Norican-Regular', allowOnlyNumbersText3: true, minCharsText3: 4, maxCharsText3: 4 },
  Family: { ...SEVERAL, numText: 4, font: 'Cookie', fontSizeText1: 11, fontSizeText2: 11, fontSizeText3: 11, fontSizeText4: 11 },
  Hindi: { font: 'MuktaBold', fontScript: 'hindi', fontSizeText1: 11 },
  'Two Initials': { setType: 'jadore', maxCharsText1: 2, allowFirstLetterCapText1: false },
};

const rulesOf = ({ design }: Product): Rules => ({ ...ONE_NAME, ...RULES[design.split('/')[0]] });

/** For pieces with initials, `textColor` is the colour `initials`: by it the app finds the pictures of the letters. */
const FINISHES: Record<string, { selectionColor: string; textColor: string; initials: string; background: string }> = {
  Silver: { selectionColor: '#C0C0C0', textColor: '#55585E', initials: '#C0C0C0', background: 'engravedSilver.png' },
  Golden: { selectionColor: '#E3B55B', textColor: '#7A4E0E', initials: '#F2C73C', background: 'engravedGold.png' },
  'Rose Gold': { selectionColor: '#E0A692', textColor: '#824434', initials: '#E38492', background: 'engravedRoseGold.png' },
};

/** The rules for the text on a personalised piece, and the finishes in which it is made. */
export function engraving(product: Product, variantId: string, origin: string): EngravingConfig {
  const finishes = products.filter(({ design }) => design === product.design);
  const rules = rulesOf(product);
  return {
    ...rules,
    id: product.id,
    variant_id: variantId,
    price: product.variants[0].price,
    ids: finishes.map(({ id, variants, handle }) => ({
      product_id: id,
      variant_id: variants[0].id,
      image_url: `${origin}/pictures/pieces/${handle}/front.webp`,
    })),
    colors: finishes.map(({ colour }) => {
      const { initials, ...finish } = FINISHES[colour] ?? FINISHES.Silver;
      return { ...finish, title: colour, ...(rules.setType === 'jadore' && { textColor: initials }) };
    }),
  };
}

/** What the letters beyond the free ones cost. */
export function engravingExtra(product: Product, properties: unknown): number {
  const { priceDynamic, maxFreeChar, pricePerChar } = rulesOf(product);
  if (!priceDynamic) return 0;
  // A gift note can be among the names.
  const names = Object.entries(Object(properties)).filter(([key]) => key.startsWith('Text'));
  return names.reduce((sum, [, name]) => sum + Math.max(0, String(name).length - Number(maxFreeChar)) * Number(pricePerChar), 0);
}

const pairs = (list: string) => Object.fromEntries(list.split(' ').map((pair) => pair.split(':')));
const CONSONANTS = pairs(
  'KH:ख GH:घ CH:च JH:झ TH:थ DH:ध PH:फ BH:भ SH:श K:क C:क Q:क G:ग J:ज Z:ज़ T:त D:द N:न P:प F:फ़ B:ब M:म Y:य R:र L:ल V:व W:व S:स H:ह X:क्स',
);
const VOWELS = pairs('AA:आ EE:ई OO:ऊ AI:ऐ AU:औ A:अ I:इ U:उ E:ए O:ओ');
const VOWEL_SIGNS = pairs('AA:ा EE:ी OO:ू AI:ै AU:ौ A: I:ि U:ु E:े O:ो');

/** Transliterates sound by sound, which is right for most names: "MEERA" is मीरा. A final A or I is long. */
export function inDevanagari(text: string): string {
  const sounds =
    text
      .toUpperCase()
      .replace(/([^AEIOU])A\b/g, '$1AA')
      .replace(/([^AEIOU])I\b/g, '$1EE')
      .match(/[KGCJTDPBS]H|AA|EE|OO|AI|AU|./g) ?? [];
  return sounds
    .map((sound, place) => {
      const followsConsonant = !!CONSONANTS[sounds[place - 1]];
      if (CONSONANTS[sound]) return (followsConsonant ? '्' : '') + CONSONANTS[sound];
      return (followsConsonant ? VOWEL_SIGNS : VOWELS)[sound] ?? sound;
    })
    .join('');
}
