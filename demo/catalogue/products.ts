import type { JewelleryType, Product } from './types';

type Draft = {
  handle: string;
  title: string;
  productType: string;
  jewelleryType: JewelleryType;
  sku: string;
  sizes: string[];
  price: number;
  mrp: number;
  appPrice?: number;
  /** Pieces on hand of each size. */
  stock: number[];
};

const DRAFTS: Draft[] = [
  { handle: 'moonlit-solitaire-silver-ring', title: 'Moonlit Solitaire Silver Ring', productType: 'Rings', jewelleryType: 'silver', sku: 'R0101', sizes: ['10', '12', '14', '16'], price: 1299, mrp: 2199, stock: [12, 1, 0, 5] },
  { handle: 'dewdrop-silver-earrings', title: 'Dewdrop Silver Earrings', productType: 'Earrings', jewelleryType: 'silver', sku: 'ER0101', sizes: ['Default Title'], price: 999, mrp: 1599, appPrice: 949, stock: [40] },
  { handle: 'evening-star-silver-pendant', title: 'Evening Star Silver Pendant with Chain', productType: 'Pendants', jewelleryType: 'silver', sku: 'PD0101', sizes: ['Default Title'], price: 1499, mrp: 2499, stock: [0] },
  { handle: 'tide-silver-anklet', title: 'Tide Silver Anklet', productType: 'Anklets', jewelleryType: 'silver', sku: 'A0101', sizes: ['Single', 'Pair'], price: 1199, mrp: 1899, stock: [9, 3] },
  { handle: 'lotus-gold-pendant', title: 'Lotus 14KT Gold Pendant', productType: 'Gold Pendant', jewelleryType: 'gold', sku: 'GDP0101', sizes: ['Default Title'], price: 14999, mrp: 17499, stock: [0] },
  { handle: 'my-name-silver-necklace', title: 'My Name Silver Necklace', productType: 'Necklaces', jewelleryType: 'personalised', sku: 'PN0101', sizes: ['Silver', 'Gold Plated'], price: 1999, mrp: 2999, stock: [30, 30] },
  { handle: 'last-light-silver-bracelet', title: 'Last Light Silver Bracelet', productType: 'Bracelets', jewelleryType: 'silver', sku: 'BR0101', sizes: ['Default Title'], price: 1799, mrp: 2599, stock: [1] },
];

/** The same handle has the same id in every run. */
export function idOf(text: string): string {
  let hash = 0xcbf29ce484222325n;
  for (const char of text) hash = ((hash ^ BigInt(char.codePointAt(0)!)) * 0x100000001b3n) & 0xffffffffffffffffn;
  return `8${(hash % 1_000_000_000_000n).toString().padStart(12, '0')}`;
}

export const products: Product[] = [];
export const openingStock = new Map<string, number>();

for (const draft of DRAFTS) {
  const id = idOf(draft.handle);
  const variants = draft.sizes.map((size, index) => {
    const variantId = idOf(`${draft.handle}/${size}`);
    openingStock.set(variantId, draft.stock[index]);
    return {
      id: variantId,
      product_id: id,
      sku: index ? `${draft.sku}-${size.toUpperCase().replace(/\W+/g, '')}` : draft.sku,
      title: size,
      price: draft.price,
      compare_at_price: draft.mrp,
      app_price: draft.appPrice ?? 0,
    };
  });
  products.push({ id, handle: draft.handle, title: draft.title, productType: draft.productType, jewelleryType: draft.jewelleryType, variants });
}
