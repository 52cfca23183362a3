/** What a stored text holds; null when there is none or it is not JSON. The shape is the caller's to check. */
export function parseJson<Value = unknown>(text: string | null | undefined): Value | null {
  if (!text) return null;
  try {
    return JSON.parse(text) as Value;
  } catch {
    return null;
  }
}
