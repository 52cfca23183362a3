/**
 * Renders the missing photos of the demo shop's pieces, and deletes those of pieces that no longer exist.
 * After a change in demo/catalogue/studio render all of them again: npx tsx scripts/photographs.ts all
 * Then make the films (scripts/films.ts) and the sign-in screen's pictures (scripts/signin/pictures.ts) anew, which show the same pieces.
 */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { ALBUM } from '../demo/catalogue/album';
import { ARCHIVE, PICTURE_CACHE } from '../demo/catalogue/studio/archive';
import { renderPhoto } from '../demo/catalogue/studio/renderPool';

async function main() {
  rmSync(PICTURE_CACHE, { recursive: true, force: true });
  mkdirSync(ARCHIVE, { recursive: true });
  const there = new Set(readdirSync(ARCHIVE));
  for (const file of there) if (!ALBUM.has(file)) rmSync(join(ARCHIVE, file));
  const missing = [...ALBUM].filter(([file]) => process.argv[2] === 'all' || !there.has(file));
  const photographs = missing.map(async ([file, wanted]) => {
    const png = await renderPhoto(wanted);
    writeFileSync(join(ARCHIVE, file), await sharp(png).avif({ quality: 52, effort: 6 }).toBuffer());
  });
  await Promise.all(photographs);
  console.log(`${photographs.length} photographs taken`);
}
main();
