import { loadAsync } from 'expo-font';

/** Families by name: a font file of the app, or the address of one. */
export type FontSources = Record<string, number | string>;

/** A family as a text's style takes it. Names that come from data need it: to a browser, "Default" without quotes is no name. */
export const fontFamily = (name: string): string => name;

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
