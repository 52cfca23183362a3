/** Null when there is no text or it isn't JSON. The type isn't checked, so the caller must do that. */
export function parseJson<Value = unknown>(text: string | null | undefined): Value | null {
  if (!text) return null;
  try {
    return JSON.parse(text) as Value;
  } catch {
    return null;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null && !Array.isArray(value);

const FLAGS = new Map([
  ['true', true],
  ['false', false],
]);
const unquoted = (text: string) => text.replace(/^"|"$/g, '').replace(/^'|'$/g, '');

/** Not in use. Reads a text or flag that was stored with quotes around it, sometimes two pairs. */
export function trim11(text: string): string | boolean {
  const bare = unquoted(text).trim();
  return FLAGS.get(text) ?? FLAGS.get(bare) ?? unquoted(bare);
}
