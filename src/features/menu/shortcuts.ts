import { dataOf } from '@/api/answers';
import { CollectionApi } from '@/api/products';
import type { Id } from '@/records';
import { store } from '@/store';
import { capitalizeWords } from '@/utils/format';

/** A link that opens a listing with a filter. `label` is its name in the reports. */
export type Shortcut = { title: string; label: string; filter: Record<string, number | string[]> };
export type ShortcutColumn = { title: string; shortcuts: Shortcut[] };

const price = (title: string, filter: Shortcut['filter']): Shortcut => ({ title, label: title, filter });

export const BY_PRICE: ShortcutColumn = {
  title: 'Shop By Price',
  shortcuts: [
    price('Under ₹1500', { max_price: 1500 }),
    price('₹1500 - ₹3000', { min_price: 1500, max_price: 3000 }),
    price('₹3000 - ₹5000', { min_price: 3000, max_price: 5000 }),
    price('Above ₹5000', { min_price: 5000 }),
  ],
};

const GROUPS = ['metal', 'color', 'style'];

/** Turns a collection's filter options into columns of links. The values of an option are a list, or a text separated by commas. */
export function columnsOf(options: unknown): ShortcutColumn[] {
  const entries: ({ key: string; value?: unknown } | null)[] = Array.isArray(options) ? options : [];
  const groups = new Map(entries.flatMap((entry) => (entry && GROUPS.includes(entry.key) ? [[entry.key, String(entry.value ?? '')] as const] : [])));
  return [...groups]
    .map(([key, values]) => ({
      title: capitalizeWords(`Shop By ${key}`),
      shortcuts: values.split(',').flatMap((value) => (value ? [{ title: capitalizeWords(value), label: key, filter: { [key]: [value] } }] : [])),
    }))
    .filter(({ shortcuts }) => shortcuts.length > 0);
}

export async function fetchFilters(id: Id): Promise<ShortcutColumn[]> {
  const pincode = store.getState().pincode.pincode || undefined;
  return columnsOf(await dataOf(CollectionApi.fetchCollectionFilter(id, { pincode })));
}
