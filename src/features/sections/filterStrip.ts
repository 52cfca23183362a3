import { optionsOf, records } from './sectionStyles';
import type { DynamicSection } from './types';

/** One chip of the strip: values to filter by, or a price range. */
export type StripFilter = {
  title?: string;
  filter?: Record<string, unknown>;
  min_price?: number | null;
  max_price?: number | null;
};

const PRICE = 'Price';
const HIGHEST = 10000;

/** The combined filter of the chosen chips. If the strip has a price chip, it always includes a price range. */
export function filterOf(filters: StripFilter[], titles: string[]): Record<string, unknown> {
  const combined: Record<string, unknown> = {};
  for (const { title = '', filter, min_price, max_price } of filters) {
    const isChosen = titles.includes(title);
    if (title === PRICE) {
      combined.min_price = (isChosen && min_price) || 0;
      combined.max_price = (isChosen ? max_price : null) ?? HIGHEST;
    } else if (isChosen) {
      for (const [key, values] of Object.entries(filter ?? {})) {
        if (Array.isArray(values)) combined[key] = [...new Set([...((combined[key] as unknown[]) ?? []), ...values])];
      }
    }
  }
  return combined;
}

/** The chips in `titles` that the listing's `request` still includes. Other filters of the listing may have removed some. */
export function stillApplied(page: unknown, titles: string[], request: Record<string, unknown> | null): string[] {
  const strips = records<DynamicSection>(page).filter(({ type }) => type === 'filters_on_collection');
  const chips = strips.flatMap((strip) => records<StripFilter>(optionsOf(strip).filters));
  const isIncluded = ([key, wanted]: [string, unknown]) => {
    const current = request?.[key];
    return Array.isArray(wanted) ? Array.isArray(current) && wanted.every((value) => current.includes(value)) : wanted === (current ?? 0);
  };
  return titles.filter((title) =>
    Object.entries(
      filterOf(
        chips.filter((chip) => chip.title === title),
        [title],
      ),
    ).every(isIncluded),
  );
}
