import { loadAsync } from 'expo-font';

/** Families by name: a font file of the app, or the address of one. */
export type FontSources = Record<string, number | string>;

export const fonts = {
  /** Settles when each family has loaded or failed; a failed one is drawn in the device's own face. */
  async load(families: FontSources): Promise<void> {
    await Promise.allSettled(Object.entries(families).map(([family, source]) => loadAsync(family, source)));
  },

  /** Makes the families usable by name soon, without holding anybody up. */
  register(families: FontSources): void {
    fonts.load(families);
  },
};
