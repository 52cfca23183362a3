import type { MtoGroup, MtoGroupOption } from '@/api/personalisation';
import type { MtoConfig } from '@/features/cards/mtoValues';
import { ringSize } from '@/features/cards/variantTitle';
import { showsRing, type PageState } from '../page';

/** The chosen option's value by its group's type. */
export type Choice = Record<string, string>;
/** What the chosen options cost in addition to the product's price. */
export type Extra = { price: number; compareAt: number };

export const NO_EXTRA: Extra = { price: 0, compareAt: 0 };

/** The size chosen on the page, if the product is a ring with several sizes. */
export const pageSize = (state: PageState): string | undefined =>
  showsRing(state) && (state.details.variants?.length ?? 0) > 1 ? ringSize(state.variant) : undefined;

/** Makes the size on the page the default one. With default options the page's variant is bought, so the sheet must show that variant's size. */
export const inSize = (groups: MtoGroup[], size: string | undefined): MtoGroup[] =>
  groups.map((group) =>
    size && group.type === 'size'
      ? { ...group, options: group.options?.map((option) => ({ ...option, is_default: String(option.value) === size })) }
      : group,
  );

export const initializeOptions = (groups: MtoGroup[]): Choice =>
  Object.fromEntries(
    groups.flatMap(({ type, options }) => (options?.length ? [[type, (options.find(({ is_default }) => is_default) ?? options[0]).value]] : [])),
  );

export const areAllSelectedOptionsDefault = (groups: MtoGroup[], choice: Choice): boolean =>
  groups.every(({ type, options }) => !options?.length || options.some(({ value, is_default }) => is_default && value === choice[type]));

/** Whether the product is in stock with this option and the other groups' choices. */
export const getStatusText = (groups: MtoGroup[], choice: Choice, { value }: MtoGroupOption, type: string) =>
  areAllSelectedOptionsDefault(groups, { ...choice, [type]: value }) ? 'In Stock' : 'Made to Order';

/** The backend expects both differences as the old price minus the new one, so a higher price gives negative numbers. */
export const mtoConfigOf = (choice: Choice, price: number, compareAt: number, extra: Extra): MtoConfig => ({
  ...choice,
  price: (price + extra.price).toFixed(2),
  originalPrice: price,
  compareAtPrice: (compareAt + extra.compareAt).toFixed(2),
  additionalPrice: 0 - extra.price,
  additionalCompareAtPrice: 0 - extra.compareAt,
});

const shortenMonthNames = (text: string) =>
  text.replace(/January|February|March|April|June|July|August|September|October|November|December/g, (month) => month.slice(0, 3));

/** The date in a sentence about the delivery, such as "12th Dec". */
export const extractDate = (sentence: string): string => /\b\d{1,2}(?:st|nd|rd|th)?\s*[A-Za-z]+/.exec(shortenMonthNames(sentence))?.[0] ?? '';
