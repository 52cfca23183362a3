import { keyValue } from '../keyValue';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export const randomText = (length: number) =>
  Array.from({ length }, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join('');

/** An id that a service gives to this installation: made once, the same at every launch. */
export function installationId(key: string, make: () => string): () => Promise<string> {
  let id: Promise<string> | undefined;
  const readOrMake = async () => {
    const stored = await keyValue.get(key);
    if (stored) return stored;
    const made = make();
    keyValue.set(key, made).catch(() => undefined);
    return made;
  };
  return () => (id ??= readOrMake());
}
