export const TIMEOUT_MS = 10_000;

export type Texts = Record<string, string>;

function asText(value: unknown): string {
  if (Array.isArray(value)) return value.join(',');
  return value !== null && typeof value === 'object' ? JSON.stringify(value) : String(value ?? '');
}

/** Remote configuration holds only texts. A list becomes its entries, separated by commas. */
export function asTexts(values: unknown): Texts {
  if (values === null || typeof values !== 'object' || Array.isArray(values)) throw new Error('Remote configuration must be an object');
  return Object.fromEntries(Object.entries(values).map(([key, value]) => [key, asText(value)]));
}
