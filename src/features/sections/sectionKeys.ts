import type { DynamicSection } from './types';

/** Sections keep their identity while a page grows or changes; one that comes twice gets a number. */
export function sectionKeys(sections: DynamicSection[]): string[] {
  const seen = new Map<string, number>();
  return sections.map(({ id, type }) => {
    const name = String(id ?? type);
    const count = seen.get(name) ?? 0;
    seen.set(name, count + 1);
    return count ? `${name} ${count}` : name;
  });
}
