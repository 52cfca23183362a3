/** What a table holds under a name from outside, never what every object inherits. */
export const entry = <T>(table: Record<string, T>, name: unknown): T | undefined => (Object.hasOwn(table, String(name)) ? table[String(name)] : undefined);

export const PAGE_SIZE = 20;

/** Pages count from 1. */
export const pageOf = <T>(items: T[], page: unknown, size = PAGE_SIZE): T[] => {
  const first = (Math.max(1, Math.floor(Number(page) || 1)) - 1) * size;
  return items.slice(first, first + size);
};
