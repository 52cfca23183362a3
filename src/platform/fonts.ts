import { loadAsync } from 'expo-font';

/** Families by name: a font file of the app, or the address of one. */
export type FontSources = Record<string, number | string>;

/** A family's name as a style needs it. Use this for names that come from data: browsers need quotes around some, such as "Default". */
export const fontFamily = (name: string): string => name;

export const fonts = {
  /** Resolves when each family has loaded or failed. Text in a failed one appears in the device's own font. */
  async load(families: FontSources): Promise<void> {
    await Promise.allSettled(Object.entries(families).map(([family, source]) => loadAsync(family, source)));
  },

  /** Starts to load the families, without waiting for them. */
  register(families: FontSources): void {
    fonts.load(families);
  },
};
