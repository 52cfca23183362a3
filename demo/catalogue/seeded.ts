/** A hash of the text, so that made-up data is the same at each start. */
export function seed(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index++) hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822519);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489917);
  return (hash ^ (hash >>> 16)) >>> 0;
}

/** A number from 0 to 1 that is always the same for the same text. */
export const share = (text: string) => seed(text) / 2 ** 32;
export const choose = <T>(text: string, choices: readonly T[]): T => choices[seed(text) % choices.length];

/** A 13-digit id like those of a real backend, always the same for the same text. */
export const idOf = (text: string) => `8${String(seed(text) % 1e6).padStart(6, '0')}${String(seed(`${text}#`) % 1e6).padStart(6, '0')}`;
