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

/** Texts are readable without their fonts, and get them whenever they arrive. */
const LONGEST_WAIT_MS = 5000;

export const fonts = {
  async load(families: FontSources): Promise<void> {
    const loading = Object.entries(families).map(([family, source]) => addFace(family, source)?.load());
    await Promise.race([Promise.allSettled(loading), new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_MS))]);
  },

  /** The browser loads a registered font when a text first uses it. */
  register(families: FontSources): void {
    Object.entries(families).forEach(([family, source]) => addFace(family, source));
  },
};
