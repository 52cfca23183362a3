import { hasPrice, withAppPrice } from '@/features/cards';
import type { Id, ProductMini } from '@/records';

type Place = {
  key: string;
  /** The position of the row's first cell. The cells of all rows are counted from 0. */
  position: number;
};

export type ListingRow =
  | (Place & { kind: 'products'; products: ProductMini[] })
  /** The server's sections, shown among the products. */
  | (Place & { kind: 'section' })
  | (Place & { kind: 'similar'; productId: Id });

type Listing = {
  products: ProductMini[];
  columns: number;
  /** After how many products the server's sections are shown; 0 for no sections. */
  sectionAfter?: number;
  /** The product under whose row similar products are shown. */
  similarTo?: Id | null;
};

/** A product without a price isn't for sale, and its card would be an empty cell. */
export const hasSalePrice = (product: ProductMini) => hasPrice(withAppPrice(product));

const inRows = (products: ProductMini[], columns: number): ProductMini[][] =>
  Array.from({ length: Math.ceil(products.length / columns) }, (_, row) => products.slice(row * columns, (row + 1) * columns));

/** The listing as rows of full width. After a row of another kind the products continue in a new row. */
export function listingRows({ products, columns, sectionAfter = 0, similarTo = null }: Listing): ListingRow[] {
  const shown = products.filter(hasSalePrice);
  const rows: ListingRow[] = [];
  const add = (row: { kind: 'section' } | { kind: 'similar'; productId: Id } | { kind: 'products'; products: ProductMini[] }, key: string) =>
    rows.push({ ...row, key, position: rows.length * columns });
  const addProducts = (part: ProductMini[]) => {
    for (const row of inRows(part, columns)) {
      add({ kind: 'products', products: row }, `products ${row[0].id}`);
      if (similarTo !== null && row.some(({ id }) => id === similarTo)) add({ kind: 'similar', productId: similarTo }, `similar ${similarTo}`);
    }
  };

  const hasSection = sectionAfter > 0 && shown.length > 0;
  addProducts(hasSection ? shown.slice(0, sectionAfter) : shown);
  if (hasSection) {
    add({ kind: 'section' }, 'section');
    addProducts(shown.slice(sectionAfter));
  }
  return rows;
}
