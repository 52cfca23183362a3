import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Look } from './pieces';
import type { View } from './poses';

/**
 * Photos that were taken ahead with scripts/photographs.ts, because listings show many of them at once. What is wanted
 * larger than it lies here is taken when somebody asks for it.
 */
export const ARCHIVE = join(__dirname, '../photographs');

/** Finished pictures, as they were handed out. */
export const DEVELOPED = join(__dirname, '../../../.cache/pictures');

export const SIDES: Record<View, number> = { front: 800, side: 480, detail: 480 };

export const fileOf = ({ form, motif, metal, stone, cut, pave, text }: Look, view: View): string =>
  `${[form, motif, metal, stone, cut, pave && 'pave', text && encodeURIComponent(text), view].filter(Boolean).join('-')}.avif`;

export async function archived(look: Look, view: View, side: number): Promise<Buffer | undefined> {
  return side <= SIDES[view] * 1.2 ? readFile(join(ARCHIVE, fileOf(look, view))).catch(() => undefined) : undefined;
}
