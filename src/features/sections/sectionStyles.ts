import { isRecord } from '@/utils/json';
import type { DynamicSection, DynamicSectionItem, SectionOptions } from './types';

/** A section's options; empty when the server sent something else. */
export const optionsOf = (section: DynamicSection | null | undefined): SectionOptions =>
  isRecord(section?.additional_data) ? section.additional_data : {};

/** The objects in a list. Anything else in it is left out. */
export const records = <Item extends object = DynamicSectionItem>(list: unknown): Item[] =>
  Array.isArray(list) ? (list.filter(isRecord) as Item[]) : [];

/** The whole number that a value begins with; the fallback when there is none. */
export function wholeNumber(value: unknown, fallback = 0): number {
  const number = parseInt(String(value), 10);
  return Number.isNaN(number) ? fallback : number;
}

const SPACINGS = ['paddingTop', 'paddingBottom', 'paddingLeft', 'paddingRight', 'marginTop', 'marginBottom', 'marginLeft', 'marginRight'] as const;

export type SectionSpacing = Record<(typeof SPACINGS)[number], number>;

/** The padding and margins of a section, in points. They don't scale with the window. */
export function getSectionStyles(section: DynamicSection | null | undefined): SectionSpacing {
  const options = optionsOf(section);
  return Object.fromEntries(SPACINGS.map((side) => [side, wholeNumber(options[side])])) as SectionSpacing;
}

export function computeTotalPadding(section: DynamicSection | null | undefined): { vertical: number; horizontal: number } {
  const spacing = getSectionStyles(section);
  return {
    vertical: spacing.paddingTop + spacing.paddingBottom + spacing.marginTop + spacing.marginBottom,
    horizontal: spacing.paddingLeft + spacing.paddingRight + spacing.marginLeft + spacing.marginRight,
  };
}
