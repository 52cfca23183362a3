import type { DynamicSection } from './types';

/** React keys that stay the same while a page grows or changes. A repeated section gets a number. */
export function sectionKeys(sections: DynamicSection[]): string[] {
  const seen = new Map<string, number>();
  return sections.map(({ id, type }) => {
    const name = String(id ?? type);
    const count = seen.get(name) ?? 0;
    seen.set(name, count + 1);
    return count ? `${name} ${count}` : name;
  });
}
