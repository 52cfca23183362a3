import { hasPrice } from '@/features/cards/prices';
import type { Id, ProductMini } from '@/records';

/** `first` is the place of the row's first card in its section. */
export type WishRow = { key: string; kind: 'cards'; products: ProductMini[]; first: number } | { key: string; kind: 'heading' };

function inRows(section: string, products: ProductMini[], columns: number): WishRow[] {
  const starts = Array.from({ length: Math.ceil(products.length / columns) }, (_, row) => row * columns);
  return starts.map((first) => ({ key: `${section}-${first}`, kind: 'cards', products: products.slice(first, first + columns), first }));
}

/** First the products in stock, then the sold-out ones under a heading. Those without a price are left out. */
export function wishRows(products: ProductMini[], soldOut: Id[], columns: number): WishRow[] {
  const priced = products.filter(hasPrice);
  const gone = priced.filter(({ id }) => soldOut.includes(id));
  const rows = inRows(
    'wished',
    priced.filter((product) => !gone.includes(product)),
    columns,
  );
  return gone.length ? [...rows, { key: 'heading', kind: 'heading' }, ...inRows('gone', gone, columns)] : rows;
}
