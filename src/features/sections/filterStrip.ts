/** One chip of the strip: values to ask for, or a range of prices. */
export type StripFilter = {
  title?: string;
  filter?: Record<string, unknown>;
  min_price?: number | null;
  max_price?: number | null;
};

const PRICE = 'Price';
const HIGHEST = 10000;

/** What the chosen chips ask for together. A strip with a price always asks for one. */
export function filterOf(filters: StripFilter[], titles: string[]): Record<string, unknown> {
  const asked: Record<string, unknown> = {};
  for (const { title = '', filter, min_price, max_price } of filters) {
    const isChosen = titles.includes(title);
    if (title === PRICE) {
      asked.min_price = (isChosen && min_price) || 0;
      asked.max_price = (isChosen ? max_price : null) ?? HIGHEST;
    } else if (isChosen) {
      for (const [key, values] of Object.entries(filter ?? {})) {
        if (Array.isArray(values)) asked[key] = [...new Set([...((asked[key] as unknown[]) ?? []), ...values])];
      }
    }
  }
  return asked;
}
