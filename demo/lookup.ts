/** Looks up a name from a request. Properties that every object inherits, such as "constructor", are not found. */
export const entry = <T>(table: Record<string, T>, name: unknown): T | undefined =>
  Object.hasOwn(table, String(name)) ? table[String(name)] : undefined;

export const PAGE_SIZE = 20;

/** Pages count from 1. */
export const pageOf = <T>(items: T[], page: unknown, size = PAGE_SIZE): T[] => {
  const first = (Math.max(1, Math.floor(Number(page) || 1)) - 1) * size;
  return items.slice(first, first + size);
};
