/** What a table holds under a name from outside, never what every object inherits. */
export const entry = <T>(table: Record<string, T>, name: unknown): T | undefined => (Object.hasOwn(table, String(name)) ? table[String(name)] : undefined);
