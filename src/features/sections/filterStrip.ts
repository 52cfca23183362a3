import { optionsOf, records } from './sectionStyles';
import type { DynamicSection } from './types';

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

/** Of the chips that were sent, those that a request still asks for: the listing's own chips and sheet may have taken some off. */
export function stillApplied(page: unknown, titles: string[], request: Record<string, unknown> | null): string[] {
  const strips = records<DynamicSection>(page).filter(({ type }) => type === 'filters_on_collection');
  const chips = strips.flatMap((strip) => records<StripFilter>(optionsOf(strip).filters));
  const isAsked = ([key, wanted]: [string, unknown]) => {
    const asked = request?.[key];
    return Array.isArray(wanted) ? Array.isArray(asked) && wanted.every((value) => asked.includes(value)) : wanted === (asked ?? 0);
  };
  return titles.filter((title) => Object.entries(filterOf(chips.filter((chip) => chip.title === title), [title])).every(isAsked));
}
