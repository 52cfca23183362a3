import { Asset } from 'expo-asset';
import type { FontSources } from './fonts';

export const fontFamily = (name: string): string => JSON.stringify(name);

function addFace(family: string, source: number | string): FontFace | undefined {
  try {
    const address = typeof source === 'string' ? new URL(source, document.baseURI).href : Asset.fromModule(source).uri;
    const face = new FontFace(family, `url("${address}")`, { display: 'swap' });
    (document.fonts as unknown as Set<FontFace>).add(face);
    return face;
  } catch {
    return undefined;
  }
}

export const fonts = {
  async load(families: FontSources): Promise<void> {
    await Promise.allSettled(Object.entries(families).map(([family, source]) => addFace(family, source)?.load()));
  },

  /** The browser loads a registered font when a text first uses it. */
  register(families: FontSources): void {
    Object.entries(families).forEach(([family, source]) => addFace(family, source));
  },
};
