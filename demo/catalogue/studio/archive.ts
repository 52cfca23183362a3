import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Look } from './pieces';
import type { View } from './poses';

/**
 * Photos that scripts/photographs.ts has rendered in advance, as listings show many of them at once. Larger ones are
 * rendered on request.
 */
export const ARCHIVE = join(__dirname, '../photographs');

/** Finished pictures, kept between starts of the shop. */
export const PICTURE_CACHE = join(__dirname, '../../../.cache/pictures');

export const SIDES: Record<View, number> = { front: 800, side: 480, detail: 480 };

export const fileOf = ({ form, motif, metal, stone, cut, pave, text }: Look, view: View): string =>
  `${[form, motif, metal, stone, cut, pave && 'pave', text && encodeURIComponent(text), view].filter(Boolean).join('-')}.avif`;

export async function archived(look: Look, view: View, side: number): Promise<Buffer | undefined> {
  return side <= SIDES[view] * 1.2 ? readFile(join(ARCHIVE, fileOf(look, view))).catch(() => undefined) : undefined;
}
