import { keyValue } from '../keyValue';

/** An id that belongs to this installation: made once, the same at every launch. */
export function installationId(key: string, make: () => string): () => Promise<string> {
  let id: Promise<string> | undefined;
  const readOrMake = async () => {
    try {
      const stored = await keyValue.read(key);
      if (stored) return stored;
    } catch {
      // The storage can't be read now. This launch uses another id, and the stored one isn't overwritten.
      return make();
    }
    const made = make();
    keyValue.set(key, made).catch(() => undefined);
    return made;
  };
  return () => (id ??= readOrMake());
}

export const randomPart = () => Math.random().toString(36).slice(2);
