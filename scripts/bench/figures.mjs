/**
 * Formats figures and prints them in aligned columns: 2048 bytes give `2 kB`, and names are padded
 * to 62 characters.
 */
export const kB = (bytes) => `${(bytes / 1024).toFixed(0)} kB`;
export const MB = (bytes) => `${(bytes / 1024 / 1024).toFixed(1)} MB`;
export const ms = (time) => `${Math.round(time)} ms`;
export const print = (name, value) => console.log(`  ${name.padEnd(62)} ${value}`);

/** The page's own clock, in milliseconds. */
export const sinceOpening = (page) => page.evaluate(() => performance.now());
